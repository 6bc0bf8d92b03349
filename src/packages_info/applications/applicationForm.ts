import { useFreshLoad, useLoad } from '@/components/loading/useLoad'
import { onAppShow, useQuery } from '@/kit'
import type { Kind } from './subjectApplications'

export type FormPurpose = ReturnType<typeof useFormPurpose>

/** What the form of an application was opened for: by its `type` to write a new one, to correct one or to read one. */
export function useFormPurpose({ write, read }: Kind) {
  const { id, subjectId, type } = useQuery()
  const purpose = Math.max(0, Number(type) || 0)
  return { id, subjectId, isNew: purpose === write.type, isEditable: purpose !== read.type }
}

/** What waits for a review: the person may hear elsewhere that it has passed. */
export function useReviewLoad<Data>(fetch: () => Promise<Data>) {
  const load = useFreshLoad(fetch)
  onAppShow(load.reload)
  return load
}

/** What the form shows. It comes anew only where nobody writes in it. */
export const useApplicationLoad = <Data>({ isEditable }: FormPurpose, fetch: () => Promise<Data>) =>
  isEditable ? useLoad(fetch) : useReviewLoad(fetch)
