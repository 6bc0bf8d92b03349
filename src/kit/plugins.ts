import { untilGivenUp } from './notices'
import { phoneShell, type NativePlugin } from './shell'

const plugins = new Map(Object.entries(phoneShell.plugins ?? {}))

/** Plays a plugin where no phone brings it. */
export const registerPlugin = (name: string, plugin: NativePlugin) => void plugins.set(name, plugin)

const missing = (name: string) => (phoneShell.plugins ? `当前App缺少组件${name}` : '此功能需要在手机App中使用')

/** A phone's plugin. Some show their own screens, and never report that these were closed. */
export function nativePlugin(name: string): NativePlugin {
  const plugin = plugins.get(name) ?? { call: () => Promise.reject(new Error(missing(name))) }
  return { call: (operation, params) => untilGivenUp(plugin.call(operation, params)) }
}
