import { useFreshLoad, useLoad } from '@/components/loading/useLoad'
import { onAppShow, useQuery } from '@/kit'
import type { Kind } from './subjectApplications'

export type FormPurpose = ReturnType<typeof useFormPurpose>

/**
 * Whether the form was opened to write a new application, to correct one or to read one. The parameter `type` says so.
 */
export function useFormPurpose({ write, read }: Kind) {
  const { id, subjectId, type } = useQuery()
  const purpose = Math.max(0, Number(type) || 0)
  return { id, subjectId, isNew: purpose === write.type, isEditable: purpose !== read.type }
}

/**
 * Loads something that is under review. It loads again whenever the person comes back to the app, because the review
 * may have ended.
 */
export function useReviewLoad<Data>(fetch: () => Promise<Data>) {
  const load = useFreshLoad(fetch)
  onAppShow(load.reload)
  return load
}

/** Loads the application. It is not loaded again while the person edits it. */
export const useApplicationLoad = <Data>({ isEditable }: FormPurpose, fetch: () => Promise<Data>) =>
  isEditable ? useLoad(fetch) : useReviewLoad(fetch)
