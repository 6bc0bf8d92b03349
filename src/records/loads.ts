import { pick } from 'es-toolkit'
import { getByMatterCode, type SignatureQuery } from '@/domain/services/signature'
import { fetchFormJson } from '@/forms/definition'
import type { DetailParams } from './params'

/** What many records load besides their own data. */

/** How something is purchased. Platforms set up forms, signatures and methods for each way. */
export const wayOf = (params: DetailParams) => pick(params, ['tradeDomainId', 'organizeFormId', 'purchaseMethodId'])

/** The fields of a form. */
export const formFields = (formCode: string) => (params: DetailParams) =>
  fetchFormJson({ ...wayOf(params), stage: params.stage, formCode })

/** How the documents of a matter are signed. */
export const howSigned = (matterCode: SignatureQuery['matterCode']) => (params: DetailParams) =>
  getByMatterCode({ ...wayOf(params), matterCode })
