import { untilGivenUp } from './notices'

export interface NativePlugin {
  call: (operation: string, params?: unknown) => Promise<any>
}

const plugins = new Map<string, NativePlugin>()

/** A phone shell registers its plugins here; a development build registers substitutes. */
export const registerPlugin = (name: string, plugin: NativePlugin) => void plugins.set(name, plugin)

/** A plugin may show screens of its own, and never say that they were closed. */
export function nativePlugin(name: string): NativePlugin {
  const plugin = plugins.get(name) ?? { call: () => Promise.reject(new Error('此功能需要在手机App中使用')) }
  return { call: (operation, params) => untilGivenUp(plugin.call(operation, params)) }
}
