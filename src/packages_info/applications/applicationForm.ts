import { useFreshLoad, useLoad } from '@/components/loading/useLoad'
import { onAppShow, useQuery } from '@/kit'
import { findApplication, type Kind } from './subjectApplications'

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

/** What the form shows. Whoever only reads it also sees how far its review has come by now. */
export function useApplicationLoad<Data extends object>(
  kind: Kind,
  { isEditable, id, subjectId }: FormPurpose,
  fetch: () => Promise<Data>,
) {
  if (isEditable) return useLoad(async () => ({ ...(await fetch()), application: undefined }))
  return useReviewLoad(async () => {
    const [data, application] = await Promise.all([fetch(), findApplication(kind, { id, subjectId })])
    return { ...data, application }
  })
}
