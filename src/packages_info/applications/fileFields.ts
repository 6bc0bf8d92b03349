import { omit, pick } from 'es-toolkit'
import type { FormModel } from '@/forms/rules'

const keysOf = (file: string) => [`${file}Id`, `${file}Name`]

/** Records have a file as an object, such as `attachmentDto`. Forms need its id and its name as two fields. */
export const fromFiles = (record: FormModel, ...files: string[]): FormModel =>
  Object.assign({}, record, ...files.map((file) => pick(record[`${file}Dto`] ?? {}, keysOf(file))))

export const intoFiles = (values: FormModel, ...files: string[]): FormModel => ({
  ...omit(values, files.flatMap(keysOf)),
  ...Object.fromEntries(files.map((file) => [`${file}Dto`, pick(values, keysOf(file))])),
})
