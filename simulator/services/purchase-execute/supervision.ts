import { paged, service, type Answer, type Call, type Params } from '../../service'
import { isRegulator } from '../../world/accounts'
import { projectStatus, type Section } from '../../world/projects'
import { supervisedProgress } from './cards/supervision'

type Filter = (row: Omit<Section, 'bidSectionId' | 'bidSectionName' | 'bidSectionCode'>) => boolean

/** Those that purchasers run themselves, and those that they gave to an agency. */
const own: Filter = ({ agencyId }) => !agencyId
const entrusted: Filter = ({ agencyId }) => Boolean(agencyId)

/** What a supervisor has filled into the search. */
const asked =
  ({ purchaseModeId, purchaseProjectType, tendererNames = [], ...texts }: Params) =>
  (row: Params) =>
    (!purchaseModeId || row.purchaseModeId === purchaseModeId) &&
    (!purchaseProjectType || row.purchaseProjectType === purchaseProjectType) &&
    (!tendererNames.length || tendererNames.includes(row.tendererId)) &&
    ['bidSectionName', 'bidSectionCode', 'purchaseProjectName', 'purchaseProjectCode'].every(
      (key) => !texts[key] || !row[key] || row[key].includes(texts[key]),
    )

/** Supervised companies see what is told of themselves. */
const seenBy =
  (account: Call['account']) =>
  ({ tendererId }: { tendererId: string }) =>
    isRegulator(account) || tendererId === account.subject?.subjectId

const sections =
  (kind: Filter): Answer =>
  (query, { world, account }: Call) =>
    paged(
      world.sections
        .filter((section) => projectStatus(section, world) === 1)
        .filter(kind)
        .filter(seenBy(account))
        .filter(asked(query)),
      (section) => {
        const { stepList, currentStepCode } = supervisedProgress(section, world)
        return { ...section, id: section.bidSectionId, tenderProgress: { stepList, currentStepCode } }
      },
    )

const projects =
  (kind: Filter): Answer =>
  (query, { world, account }: Call) =>
    paged(
      world.projects
        .filter(({ sections: [first] }) => kind(first!))
        .filter(seenBy(account))
        .filter(asked(query))
        .map(({ sections: _sections, ...project }) => ({ ...project, id: project.purchaseProjectId })),
    )

/** Projects of all companies, for those who supervise them. */
export default service('/api/purchase-execute', {
  'POST /jd/bidSection/getBidPage': sections(own),
  'POST /jd/bidSection/getAgencyBidPage': sections(entrusted),
  'POST /jd/purchaseProject/projectPage': projects(own),
  'POST /jd/purchaseProject/agencyProjectPage': projects(entrusted),
})
