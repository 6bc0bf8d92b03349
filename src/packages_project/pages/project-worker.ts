import { getProcessControlInfoByProjectId, type ProcessSettings } from '@/domain/services/processControl'
import { getProjectBaseInfo } from '@/domain/services/project'
import afterTender from '../workbench/cards/afterTender.project'
import bidFile from '../workbench/cards/bidFile.project'
import caliTender from '../workbench/cards/caliTender.project'
import evalTender from '../workbench/cards/evalTender.project'
import invitation from '../workbench/cards/invitation.project'
import notice from '../workbench/cards/notice.project'
import openTender from '../workbench/cards/openTender.project'
import { planOfProject } from '../workbench/cards/plan'
import { qualificationOfProject } from '../workbench/cards/qualification'
import { collectedForProject } from '../workbench/cards/supplierCollect'
import tender from '../workbench/cards/tender.project'
import type { ProjectBase } from '../workbench/facts'
import { openDetail } from '../workbench/openDetail'
import { stageOf } from '../workbench/shared/stage'
import { workbench } from '../workbench/workbench'

/** A whole project, for whoever purchases. */
export default workbench<ProjectBase, ProcessSettings[]>({
  title: '项目详情',
  cards: {
    notice,
    invitation,
    document: bidFile,
    tender,
    opening: openTender,
    evaluation: evalTender,
    qualification: qualificationOfProject,
    award: caliTender,
    partOfAward: undefined,
    afterAward: afterTender,
    collection: collectedForProject,
    plan: planOfProject,
  },
  settings: ({ purchaseProjectId }) => getProcessControlInfoByProjectId(purchaseProjectId!),
  noSettings: [],
  info: ({ purchaseProjectId }, projectStage) =>
    getProjectBaseInfo({ purchaseProjectId: purchaseProjectId!, projectStage }),
  hasPost: ({ arrivePostStage }) => arrivePostStage,
  isWhole: true,
  first: (steps, info, query) => (stageOf(query).projectStage === stageOf(info).projectStage ? steps[0] : undefined),
  open: openDetail,
})
