import { pick } from 'es-toolkit'
import { platformName } from '../../facts/companies'
import { refuse, service, type Answer, type Call, type Params } from '../../service'

const withdraw: Answer = ({ id }, { world, account }) =>
  world.applications.withdraw(world.applications.get({ id }), account.person.name)

const form: Answer = ({ supplierFormId }, { world }) => {
  const { form: own, subjectId } = world.applications.get({ id: supplierFormId })
  return own.supplierOrAgentBaseSaveCmd ?? certifiedAs(world.applications, subjectId)
}

/** Some roles are asked for without a form. The platform knows the subject from its certification. */
function certifiedAs({ first }: Call['world']['applications'], subjectId: string): Params {
  const company = first({ kind: 'corp', subjectId })?.form
  if (company) return { ...company.subject, ...company.legalInfo, ...pick(company, ['legalPersonAttachmentDto']) }
  const { baseInfo = {} } = first({ kind: 'human', subjectId })?.form ?? {}
  const { attachmentId: legalPersonAttachmentId } = baseInfo.attachmentDto ?? {}
  const person = { subjectName: baseInfo.name, legalPersonCertType: Number(baseInfo.certType) }
  return { ...baseInfo, ...person, legalPersonAttachmentDto: { legalPersonAttachmentId } }
}

/** How a subject applies for a role on a platform: supplier, purchaser, agency and others. */
export default service('/api/saas-subject', {
  'GET /center/personal/subject/getAppSubjectBusinessInfo'(_, { world, account }) {
    const subjectId = account.subject?.subjectId
    const own = world.applications.find({ kind: 'role', subjectId })
    return [...new Set(own.map(({ businessType }) => businessType))].map((businessType) => ({
      businessType,
      subjectId,
      list: own
        .filter((one) => one.businessType === businessType)
        .map(({ id, platformId, applyTime, authStatus }) => ({
          id,
          platformName: platformName(platformId),
          createTime: applyTime,
          authStatus,
          validStatus: authStatus === 3,
        })),
    }))
  },
  'GET /center/human/subject/getPlatformCorpInfoById'({ id }, { world }) {
    const { platformId } = world.applications.get({ id })
    return { platformId, platformName: platformName(platformId) }
  },

  'GET /tenantUserCenter/business/getShowSubjectBidAndAgentBusiness': () => ({ subjectBidShow: false }),
  /** Suppliers fill in a form of their own. */
  'POST /tenantUserCenter/business/getShowBidAndAgentFormId form': ({ businessType }) =>
    businessType === '4'
      ? { businessApplyConfigId: '1', qualificationInfo: true, staffQualification: true, subjectTags: true }
      : {},

  'POST /center/corp/subject/savePlatformCorpInfo': save,
  'POST /center/human/subject/savePlatformCorpInfo': save,
  'POST /tenantUserCenter/business/savePlatformCorpInfo': save,
  'POST /tenantUserCenter/business/commitPlatformCorpInfoIds'({ ids }, { world, account }) {
    for (const id of ids) {
      world.applications.submit(world.applications.get({ id }), account.person.name)
    }
  },
  'GET /center/corp/subject/cancalCommitPlatformCorp': withdraw,
  'GET /center/human/subject/cancalCommitPlatformCorp': withdraw,
  'GET /center/supplier/supplierAgentForm/getPlatformCorpDetailBySupplierFormId': form,
  'GET /tenantUserCenter/business/getPlatformCorpDetailByFormId': form,
})

/** Keeps one application for each platform named. The supplier's own form names the chosen one by its settings. */
function save(sent: Params, { world, account, platform }: Call) {
  const { id, subjectIds, businessTypes, businessApplyConfigId: chosen, platformIds = [platform.platformId] } = sent
  const subjectId = sent.subjectId ?? subjectIds?.[0]
  const businessType = Number(sent.businessType ?? businessTypes?.[0])
  if (!platformIds.length) refuse('请选择平台')
  const ids = (chosen ? [chosen] : (platformIds as string[])).map((platformId) => {
    const before = world.applications.find({ kind: 'role', subjectId, platformId, businessType })
    if (before.some((one) => one.id !== id && one.authStatus > 0))
      refuse(`已在${platformName(platformId)}开通或申请过该业务`)
    const more = { id: id || before[0]?.id, subjectId, platformId, businessType, form: { ...before[0]?.form, ...sent } }
    const application = world.applications.save('role', account.person.id, more)
    /** The supplier's own form is handed in as it is saved. */
    if (sent.supplierOrAgentBaseSaveCmd) world.applications.submit(application, account.person.name)
    return application.id
  })
  return { ids }
}
