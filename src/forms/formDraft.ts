import { isEqual, omitBy } from 'es-toolkit'
import { holdsFiles } from '@/components/files/listFiles'
import { isEmpty } from '@/values'
import type { FormField } from './fields'
import type { FormModel } from './rules'
import { useDraft } from './useDraft'

/** Beside passwords, fields that are never kept in a draft, such as codes, by their `autocomplete`. */
const SECRET = /password|one-time-code|off/

interface DraftedForm {
  title?: string
  fields?: FormField[]
  isPtFile?: boolean
}

/**
 * Keeps what a person has typed in a form, until it is sent. Only fields that differ from the record are kept, so a
 * newer record shows in all others.
 */
export function useFormDraft(props: DraftedForm, model: FormModel, record: () => FormModel) {
  const typed = () => {
    const secrets = (props.fields ?? []).filter(
      ({ config: { entry, autocomplete = '' } }) => entry === 'password' || SECRET.test(autocomplete),
    )
    const isSecret = (key: string) => secrets.some((field) => field.key === key)
    const isSame = (value: unknown, was: unknown) => isEqual(value, was) || (isEmpty(value) && isEmpty(was))
    return omitBy(model, (value, key) => isSecret(key) || isSame(value, record()[key]))
  }
  const putBack = (...keys: string[]) => keys.forEach((key) => (model[key] = record()[key] ?? null))

  function restore(kept: FormModel) {
    Object.assign(model, kept)
    for (const field of props.fields ?? []) if (field.type === 'file' && kept[field.key]) void checkFile(field)
  }

  /** If the files of the draft are gone from the server, the record's own ones show again. */
  async function checkFile({ key, config }: FormField) {
    const pathId = model[key]
    if (await holdsFiles({ pathId: String(pathId), isPtFile: props.isPtFile })) return
    if (model[key] === pathId) putBack(key, ...(config.fileNameKey ? [config.fileNameKey] : []))
  }

  const draft = useDraft(props.title ?? '', { typed, restore })
  return {
    ...draft,
    startAfresh(): void {
      putBack(...Object.keys(typed()))
      draft.startAfresh()
    },
  }
}
