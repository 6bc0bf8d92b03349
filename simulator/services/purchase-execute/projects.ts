import { isOfExamination, ownerOfRecord, recordId } from '../../facts/ids'
import { progress, type Step } from '../../facts/steps'
import { biddersOf, ownOf } from '../../records/bidders'
import { feeOf } from '../../records/documents'
import { PLATFORM_FEE } from '../../records/fees'
import { ofEachSection, ofSection, paged, projectOf, sectionOf, service, type Call, type Params } from '../../service'
import type { World } from '../../world'
import { isRegulator } from '../../world/accounts'
import { projectStatus, type Project, type Section } from '../../world/projects'
import { settingsOf } from '../../world/settings'
import { hasCome, inPart, isInvited, stepOf } from '../../world/timeline'

const media = () => [
  { platName: '岚川城投电子采购平台', platNature: 1 },
  { platName: '岚川市公共资源交易网', platNature: 2 },
]

/** Lists of projects and sections, how far they have come, and what was agreed on for them. */
export default service('/api/purchase-execute', {
  'GET /{p}/homepage/systemTime': (_, { world }) => world.time.now(),

  'POST /{p}/purchaseProject/myProjectPage': (query, call) =>
    paged(
      call.world.projects
        .filter(isOwn(call))
        .map((project) => listed({ ...project, sections: undefined }, project.purchaseProjectId, call.world))
        .filter(matching(query)),
    ),
  'POST /{p}/bidSection/getBidPage': (query, call) =>
    paged(
      call.world.sections
        .filter(isOwn(call))
        .map((section) => sectionRow(section, stepOf(section, call.world), call.world))
        .filter(matching(query)),
    ),
  'POST /tb/bidProgress/myProjectPage'(query, call) {
    const { world, platform, account } = call
    const joined = world.sections.filter(
      (section) =>
        section.platformId === platform.platformId &&
        hasCome(section, 'announced', world) &&
        (isRegulator(account) || section.bidders.includes(account.subject?.subjectId ?? '')),
    )
    return paged(joined.map((section) => sectionRow(section, stepFor(section, call), world)).filter(matching(query)))
  },

  'GET /cg/tenderProgress/projectConsole/getTenderProgress'({ purchaseProjectId, projectStage }, call) {
    const { sections, ...project } = projectOf(purchaseProjectId, call)
    const stage = stageAskedFor(purchaseProjectId, projectStage, call)
    const section = inPart(sections[0]!, stage)
    const id = isOfExamination(section.bidSectionId) ? recordId(purchaseProjectId, 'pre') : purchaseProjectId
    const ofNoSection = { bidSectionId: undefined, bidSectionName: undefined, bidSectionCode: undefined }
    return {
      ...section,
      ...ofNoSection,
      ...project,
      ...progress(project, stepOf(sections[0]!, call.world), stage),
      purchaseProjectId: id,
    }
  },
  'GET /cg/tenderProgress/bidConsole/getTenderProgress': (params, call) => sectionProgress(params, call, stepOf),
  /** Plans are the purchaser's own. */
  'GET /tb/bidProgress/bidConsole'(params, call) {
    const { stepList, ...section } = sectionProgress(params, call, (whole) => stepFor(whole, call))
    return { ...section, stepList: stepList.filter(({ code }) => code !== 11) }
  },

  'GET /{p}/bidSection/getProcessControlInfo': ofSection(settingsOf),
  'GET /{p}/bidSection/getProcessControlInfoByProjectId': ofEachSection(settingsOf),

  'GET /{p}/purchaseProject/getDocFeeInfo'({ purchaseProjectId }, call) {
    const fee = feeOf(projectOf(purchaseProjectId, call))
    return { ...fee, hasDocFee: 2, preFixedAmount: fee.fixedAmount }
  },
  'GET /{p}/bidSection/getPlatformFeeInfo': () => ({
    platformFee: PLATFORM_FEE,
    platformFeeCalcType: 2,
    platformFeeChargeUnitId: '509',
    platformFeeChargeUnitName: '岚川易采信息技术有限公司',
    platformFeeChargeUnitType: 1,
    platformFeePayType: 3,
    platformFeePayTypeName: '固定金额',
    platformFeeFree: false,
    havePlatformFee: true,
    allowModifyFee: false,
  }),
  'GET /{p}/publishingmedia/listPublishingMedia': media,
  'GET /{p}/publishingmedia/listPublishingMediaByExceptionType': media,
})

/** The part of a purchase that is asked for: by its number, or else by an id of its own. */
const stageAskedFor = (id: unknown, stage: unknown, call: Call) => Number(stage) || sectionOf(id, call).projectStage

/** A supplier gets beyond the notice by registering. */
function stepFor(section: Section, { world, account }: Call): Step {
  const step = stepOf(section, world)
  const isNew = section.bidders.includes(account.subject?.subjectId ?? '') && !ownOf(biddersOf(section, world), account)
  return isNew && ['document', 'tender'].includes(step) ? (isInvited(section) ? 'invitation' : 'notice') : step
}

function sectionProgress(
  { bidSectionId, projectStage }: Params,
  call: Call,
  stepNow: (section: Section, world: World) => Step,
) {
  const section = sectionOf(ownerOfRecord(bidSectionId), call)
  const stage = stageAskedFor(bidSectionId, projectStage, call)
  return {
    ...inPart(section, stage),
    ...progress(section, stepNow(section, call.world), stage),
    viewSupplierInfo: true,
  }
}

/** Purchasers see what they have put out, agencies what they were entrusted with. */
const isOwn =
  ({ account, platform }: Call) =>
  ({ platformId, tendererId, agencyId }: Omit<Project, 'sections'>) =>
    platformId === platform.platformId &&
    (isRegulator(account) || [tendererId, agencyId].includes(account.subject?.subjectId ?? '-'))

/** Only what is confirmed has an id for good. */
function listed<Row extends Omit<Project, 'sections'>>(row: Row, id: string, world: World) {
  const status = projectStatus(row, world)
  return { ...row, id, status, formalId: status === 1 ? id : '' }
}

function sectionRow(section: Section, step: Step, world: World) {
  const { stepList, currentStepCode } = progress(section, step)
  const stepName = stepList.find(({ code }) => code === currentStepCode)!.name
  return {
    ...listed(section, section.bidSectionId, world),
    bidStatus: projectStatus(section, world),
    stepName,
    currentStepName: stepName,
  }
}

/** Applies the filters that a list sends; empty ones count as none. */
const matching =
  ({ pageNum: _page, pageSize: _size, ...filters }: Params) =>
  (row: Partial<Section>) =>
    Object.entries(filters).every(([key, wanted]) => {
      const value = row[key as keyof Section]
      if (wanted === '' || wanted === null || value === undefined) return true
      return /Name|Code/.test(key) ? String(value).includes(wanted) : String(value) === String(wanted)
    })
