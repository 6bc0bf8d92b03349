import { fetchProjectTypeOptions } from '@/domain/services/dictionaries'
import { recordScreen, type DetailPageParams } from '@/records'
import { accepted, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isSameId } from '@/values/texts'
import { returnApplications, type ReturnApplication } from '../../shared/returnApplications'
import screen from './bid-bond-return'

/** The applications of a section or of a project; without either, all that this person manages. */
function applications({ bidSectionId, purchaseProjectId }: DetailPageParams) {
  const { returnGetReturnListForBid, returnGetReturnListForProject, getAllReturnListForManager } = purchaseExecuteApi
  const ofProject = purchaseProjectId ? returnGetReturnListForProject : getAllReturnListForManager
  const ask = bidSectionId ? returnGetReturnListForBid : ofProject
  return accepted(wholeList(ask<{ list?: ReturnApplication[] }>, { bidSectionId, purchaseProjectId }))
}

export default recordScreen({
  record: applications,
  more: { types: () => fetchProjectTypeOptions() },
  view: ({ list }, { types }) =>
    returnApplications(list, {
      title: '退还列表',
      drawer: '保证金退还',
      screen,
      typeOf: (id) => types?.find((type) => isSameId(type.id, id))?.name,
    }),
})
