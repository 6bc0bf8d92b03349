import { files, minute, recordScreen, rows, type DetailPageParams } from '@/records'
import { acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { getReviews, REGISTRATION, reviewRecords } from './reviews'

interface Registration {
  bidderName?: string
  bidderCode?: string
  contactPerson?: string
  contactNumber?: string
  registrationFileId?: string
}

/** A supplier's registration for a section. */
export default recordScreen({
  title: '报名资料递交情况',
  approval: 'none',
  // Without an id nothing has been handed in yet.
  record: async ({ id }: DetailPageParams) =>
    id ? acceptedAnyway(purchaseExecuteApi.fetchTenderSignUpDetail<Registration>({ id })) : ({} as Registration),
  more: { reviews: getReviews(REGISTRATION) },
  view: (registration, { reviews }, { isNeedRegistration }: DetailPageParams<'isNeedRegistration'>) => [
    rows('递交报名资料', registration, [
      ['企业名称', 'bidderName'],
      ['企业代码', 'bidderCode'],
      ['联系人', 'contactPerson'],
      ['联系电话', 'contactNumber'],
      ['报名资料', 'registrationFileId', files],
    ]),
    reviewRecords('报名资料记录', reviews, {
      time: minute,
      words: isNeedRegistration === '0' ? undefined : ['操作人', '操作结果'],
    }),
  ],
})
