import type { NamedForm } from '../table'

/** Every form of this folder. Whatever a file exports as `…Forms` counts. */
const files = import.meta.glob<Record<string, Record<string, NamedForm>>>(['./*.ts', '!./index.ts'], { eager: true })

const found = Object.values(files).flatMap((file) =>
  Object.entries(file).flatMap(([name, forms]) => (name.endsWith('Forms') ? [forms] : [])),
)
export default Object.assign({}, ...found) as Record<string, NamedForm>
