import { useQuery } from '@/kit'

const [NEW, READ, CORRECT] = [0, 2, 3]

/** What the form of an application was opened for: by its `type` to write a new one, to read one or to correct it. */
export function useFormPurpose() {
  const { id, type } = useQuery()
  const purpose = Math.max(NEW, Number(type) || NEW)
  return {
    id,
    isNew: purpose === NEW,
    isEditable: purpose !== READ,
    isCorrected: purpose === CORRECT,
  }
}
