export interface NativePlugin {
  call: (operation: string, params?: unknown) => Promise<any>
}

const plugins = new Map<string, NativePlugin>()

/** A phone shell registers its plugins here; a development build registers substitutes. */
export const registerPlugin = (name: string, plugin: NativePlugin) => void plugins.set(name, plugin)

export function nativePlugin(name: string): NativePlugin {
  return plugins.get(name) ?? { call: () => Promise.reject(new Error('此功能需要在手机App中使用')) }
}
