import { subjectOf, type Subject } from '../../facts/companies'
import { paged, refuse, service, type Answer, type Call, type Params } from '../../service'
import type { Application } from '../../world/applications'

const detail: Answer = ({ subjectId }, { world }) => {
  const application = certificationOf(world, subjectId) ?? refuse('主体不存在')
  const { applyTime, verifyPassedTime, authStatus } = application
  return { ...application.form, applyTime, verifyPassedTime, authStatus }
}

const withdraw: Answer = ({ subjectId }, { world, account }) =>
  world.applications.withdraw(certificationOf(world, subjectId) ?? refuse('主体不存在'), account.person.name)

/** How a company or a person becomes a subject that somebody can act for, and how others join it. */
export default service('/api/saas-subject', {
  'GET /center/personal/subject/getSubjectDoAuthNum'(_, { world: { applications }, account: { person } }) {
    const passed = (kind: Application['kind']) => applications.find({ kind, personId: person.id, authStatus: 3 }).length
    return {
      AuthHumanAuthStatus: applications.first({ kind: 'human', personId: person.id })?.authStatus,
      AuthCorpNum: passed('corp'),
      UserJoinCropNum: passed('join'),
    }
  },

  'POST /center/personal/subject/getMyAuthList'(query, { world, account }) {
    const kind = query.identityType === 1 ? 'human' : 'corp'
    const own = world.applications.find({ kind, personId: account.person.id })
    return paged(own.map((one) => row(one, world)))
  },
  'GET /center/personal/subject/cancalDoAuth': withdraw,
  'GET /center/human/subject/finder/getSubjectAuthById': detail,
  'GET /tenantUserCenter/subject/finder/getSubjectAuthById': detail,
  'GET /center/human/subject/getBaseById'({ subjectId }, { world }) {
    const { subjectName, creditCode, address } = subjectOf(world.subjects, subjectId)
    const { bankInfo } = certificationOf(world, subjectId)?.form ?? {}
    return { subjectName, creditCode, ...bankInfo, bankAddress: address }
  },

  'GET /center/personal/userJoinSubject/ifSubjectNameExist': ({ subjectName }, { world }) =>
    certified(world).some((subject) => subject.subjectName === subjectName),
  'GET /center/personal/userJoinSubject/ifCreditCodeExist': ({ creditCode }, { world }) =>
    certified(world).some((subject) => subject.creditCode === creditCode),
  'POST /center/personal/subject/getCorpSubjectNameAndCreditCode': (query, { world }) => search(world, query)[0] ?? {},
  'POST /center/personal/subject/getSubjectInfoByUserId': (query, { world }) =>
    paged(search(world, query).map((subject) => ({ ...subject, id: subject.subjectId, remark: '' }))),

  'POST /center/personal/subject/saveCorpBaseInfo'({ subject, subjectId }, { world, account }) {
    if (!subject?.subjectName) refuse('请输入企业名称')
    const id = keepSubject(world, account, subjectId, subject, 2)
    const before = certificationOf(world, id)
    const form = { ...before?.form, subject: { ...subject, subjectId: id } }
    world.applications.save('corp', account.person.id, { id: before?.id, subjectId: id, form })
    return { subjectId: id }
  },
  'POST /tenantUserCenter/subject/saveSubjectAdditionalInfo'({ subject, legal, bankInfo }, { world }) {
    const application = certificationOf(world, subject.subjectId) ?? refuse('请先保存企业基础信息')
    const { legalPersonAttachmentDto, legalPersonFullName: legalPerson } = legal
    Object.assign(application.form, { legalInfo: legal, legalPersonAttachmentDto, bankInfo })
    Object.assign(subjectOf(world.subjects, subject.subjectId), { legalPerson, bank: bankInfo })
  },
  'POST /tenantUserCenter/subject/commitSubjectAuth'({ subject }, { world, account }) {
    const application = certificationOf(world, subject.subjectId) ?? refuse('请先保存企业基础信息')
    world.applications.submit(application, account.person.name)
  },
  'POST /center/personal/subject/commitHumanAuth'({ baseInfo, bankInfo }, { world, account }) {
    const { person } = account
    const before = world.applications.first({ kind: 'human', personId: person.id })
    if (before && before.authStatus > 0) refuse('自然人认证已提交，请勿重复提交')
    const subjectId = keepSubject(world, account, before?.subjectId, { ...baseInfo, subjectName: baseInfo.name }, 1)
    const form = { baseInfo, bankInfo }
    const application = world.applications.save('human', person.id, { id: before?.id, subjectId, form })
    world.applications.submit(application, person.name)
    return subjectId
  },

  'POST /center/personal/userJoinSubject/getUserJoinSubjectList'(_, { world, account }) {
    const own = world.applications.find({ kind: 'join', personId: account.person.id })
    return paged(own.map((one) => row(one, world)))
  },
  'GET /center/personal/userJoinSubject/getInfoById'({ id }, { world }) {
    const request = world.applications.get({ kind: 'join', id })
    return { ...row(request, world), remark: request.form.remark }
  },
  'POST /center/personal/userJoinSubject/add': join,
  'POST /center/personal/userJoinSubject/edit': join,
  'GET /center/personal/userJoinSubject/revoke'({ id }, { world, account }) {
    world.applications.withdraw(world.applications.get({ kind: 'join', id }), account.person.name)
  },
})

function join({ id, subjectId, remark }: Params, { world, account: { person } }: Call): void {
  const { applications } = world
  const waiting = applications.find({ kind: 'join', personId: person.id, subjectId })
  if (waiting.some((one) => one.authStatus > 0)) refuse('您已加入或申请过该企业')
  const request = applications.save('join', person.id, { id: id || undefined, subjectId, form: { remark } })
  applications.submit(request, person.name)
}

type World = Call['world']

const certificationOf = ({ applications }: World, subjectId: string) =>
  applications.first({ kind: 'corp', subjectId }) ?? applications.first({ kind: 'human', subjectId })

/** Companies whose certification has passed. */
const certified = ({ subjects, applications }: World) =>
  subjects.filter(({ subjectId }) => applications.first({ kind: 'corp', subjectId })?.authStatus === 3)

const search = (world: World, { subjectName, creditCode }: Params) =>
  certified(world).filter(
    (subject) => subject.subjectName.includes(subjectName ?? '') && subject.creditCode.includes(creditCode ?? ''),
  )

function row({ id, subjectId, applyTime, authStatus }: Application, world: World) {
  const { subjectName, creditCode } = subjectOf(world.subjects, subjectId)
  return { id, subjectId, subjectName, creditCode, applyTime, authStatus }
}

/** Enters a subject as it was described, a new one under a new id. */
function keepSubject(
  { subjects }: World,
  { person }: Call['account'],
  subjectId: string | undefined,
  form: Params,
  subjectType: 1 | 2,
): string {
  const known = subjects.find((subject) => subject.subjectId === subjectId)
  const described: Subject = {
    subjectId: known?.subjectId ?? String(700 + subjects.length),
    subjectName: form.subjectName,
    creditCode: form.creditCode ?? '',
    subjectType,
    regulatoryEnterprisesStatus: false,
    legalPerson: form.name ?? '',
    registerAmount: form.registerAmount ?? 0,
    address: form.mailingAddress,
    business: form.businessScopeIds,
    contact: { name: form.contactPerson || person.name, phone: form.contactPhone, certNo: person.certNo, email: '' },
  }
  if (known) Object.assign(known, described)
  else subjects.push(described)
  return described.subjectId
}
