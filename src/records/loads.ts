import { pick } from 'es-toolkit'
import { getByMatterCode, type SignatureQuery } from '@/domain/services/signature'
import { fetchFormJson } from '@/forms/definition'
import type { DetailPageParams } from './params'

/** Parts that many records load beside their own data. */

/** The parameters that say how something is purchased. The platform's forms, signatures and methods depend on them. */
export const wayOf = (params: DetailPageParams) => pick(params, ['tradeDomainId', 'organizeFormId', 'purchaseMethodId'])

/** The fields of a form. */
export const formFields = (formCode: string) => (params: DetailPageParams) =>
  fetchFormJson({ ...wayOf(params), stage: params.stage, formCode })

/** Whether the documents of a matter are signed electronically. */
export const howSigned = (matterCode: SignatureQuery['matterCode']) => (params: DetailPageParams) =>
  getByMatterCode({ ...wayOf(params), matterCode })
