import { isEqual, omitBy } from 'es-toolkit'
import { holdsFiles } from '@/components/files/listFiles'
import { sentNext } from '@/components/loading/submit'
import { onScreenHide } from '@/kit'
import { isEmpty } from '@/values'
import type { FormField } from './fields'
import type { FormModel } from './rules'
import { useDraft } from './useDraft'

/** What a browser may not remember, such as a password or a code, is in no draft either. */
const SECRET = /password|one-time-code|off/

interface DraftedForm {
  title?: string
  fields?: FormField[]
  isPtFile?: boolean
}

/** The draft of a form: what differs from its record. So a record that has changed since shows wherever nobody has typed. */
export function useFormDraft(props: DraftedForm, model: FormModel, record: () => FormModel) {
  const typed = () => {
    const secrets = (props.fields ?? []).filter(({ config }) => SECRET.test(config.autocomplete ?? ''))
    const isSecret = (key: string) => secrets.some((field) => field.key === key)
    const isSame = (value: unknown, was: unknown) => isEqual(value, was) || (isEmpty(value) && isEmpty(was))
    return omitBy(model, (value, key) => isSecret(key) || isSame(value, record()[key]))
  }
  const putBack = (...keys: string[]) => keys.forEach((key) => (model[key] = record()[key] ?? null))

  function restore(kept: FormModel) {
    Object.assign(model, kept)
    for (const field of props.fields ?? []) if (field.type === 'file' && kept[field.key]) void checkFile(field)
  }

  /** An attachment that the file service no longer has gives way to that of the record. */
  async function checkFile({ key, config }: FormField) {
    const pathId = model[key]
    if (await holdsFiles({ pathId: String(pathId), isPtFile: props.isPtFile })) return
    if (model[key] === pathId) putBack(key, ...(config.fileNameKey ? [config.fileNameKey] : []))
  }

  const { isRestored, forget } = useDraft(props.title ?? '', { typed, restore })

  const stay = () => sentNext.clear()
  onScreenHide(stay)
  return {
    isRestored,
    discard(): void {
      putBack(...Object.keys(typed()))
      forget()
    },
    /** It has passed, and is sent next. */
    handIn: () => void sentNext.add(forget),
    /** It has a fault, and so nothing is sent of the forms beside it either. */
    stay,
  }
}
