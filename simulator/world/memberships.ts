import type { Calendar } from '../facts/calendar'
import { bankOf, contactOf, subjectOf, type Subject } from '../facts/companies'
import { districtOf } from '../facts/dictionaries'
import { MEMBERS, numbersOf, type Person } from '../facts/people'
import type { applications } from './applications'

/** Subject, platform and role: 4 supplier, 5 purchaser, 6 agency, 8 natural person, -1 operator. */
const ROLES = [
  ['501', '1001', 5],
  ['501', '1002', 5],
  ['502', '1001', 5],
  ['503', '1001', 6],
  ['503', '1002', 6],
  ['504', '1001', 4],
  ['504', '1002', 4],
  ['508', '1001', 5],
  ['508', '1002', 5],
  ['510', '1001', 5],
  ['606', '1001', 8],
  ['509', '1001', -1],
  ['509', '1002', -1],
] as const

/** Who has asked for a role on the first platform with which category of goods, and waits for its operator. */
const ASKING = [
  ['538', 5, '24'],
  ['539', 4, '43'],
  ['540', 4, '41'],
] as const

/** The industry of those who don't build roads and pipes. */
const LINES: Record<string, string> = { 503: 'M74', 504: 'E49', 509: 'I65', 538: 'F51', 539: 'E49', 606: 'M74' }

interface Beginning {
  time: Calendar
  people: Person[]
  subjects: Subject[]
  applications: ReturnType<typeof applications>
}

/** Lets people and companies begin with what they have long been granted. */
export function grantMemberships({ time, people, subjects, applications }: Beginning): void {
  const grant = (...[kind, personId, more]: Parameters<typeof applications.save>) => {
    const by = people.find(({ id }) => id === personId)!.name
    const application = applications.submit(applications.save(kind, personId, more), by)
    applications.review(application, personId !== '208')
  }
  for (const { id, name, certNo } of people.filter((person) => person.name)) {
    const attachmentDto = { attachmentId: 'idCard', attachmentName: '身份证.png' }
    grant('realName', id, { form: { nickName: name, certType: 0, certNo, authType: 1, attachmentDto } })
  }
  /** Most companies were certified by people who never log in here. */
  for (const subject of subjects) {
    if (MEMBERS.some(([, kind, id]) => kind !== 'join' && id === subject.subjectId)) continue
    const own = applications.save('corp', '', { subjectId: subject.subjectId, form: companyForm(subject) })
    applications.review(applications.submit(own, subject.legalPerson), true)
  }
  for (const [personId, kind, subjectId] of MEMBERS) {
    const subject = subjectOf(subjects, subjectId)
    grant(kind, personId, { subjectId, form: kind === 'human' ? naturalPerson(subject) : companyForm(subject) })
  }
  for (const [subjectId, platformId, businessType] of ROLES) {
    const [personId] = MEMBERS.find((member) => member[2] === subjectId)!
    grant('role', personId, { subjectId, platformId, businessType })
  }
  for (const [index, { records, ...application }] of applications.all.entries()) {
    const [applied, reviewed] = [time.workday(index - 400, '10:20'), time.workday(index - 398, '16:05')]
    records.forEach((record, step) => (record.createTime = step ? reviewed : applied))
    applications.save(application.kind, application.personId, {
      id: application.id,
      applyTime: applied,
      verifyPassedTime: application.verifyPassedTime && reviewed,
    })
  }
  for (const [index, [subjectId, businessType, category]] of ASKING.entries()) {
    const subject = subjectOf(subjects, subjectId)
    const form = { supplierOrAgentBaseSaveCmd: roleForm(subject, category) }
    const asked = applications.save('role', '', { subjectId, platformId: '1001', businessType, form })
    applications.submit(asked, subject.legalPerson).applyTime = time.workday(-1 - index, '15:20')
  }
}

function contact(subject: Subject) {
  const { name: contactPerson, phone: contactPhone } = contactOf(subject)
  const industryTypeIds = LINES[subject.subjectId] ?? 'E48'
  return { mailingAddress: subject.address, contactPerson, contactPhone, industryTypeIds, comment: '' }
}

/** Where somebody else deals with purchases, the legal person comes second in the list of employees. */
function legalPersonOf(subject: Subject) {
  const contact = contactOf(subject)
  return contact.name === subject.legalPerson ? contact : numbersOf(`${subject.subjectId}11`)
}

const companyForm = (subject: Subject) => ({
  subject: {
    ...contact(subject),
    subjectId: subject.subjectId,
    subjectName: subject.subjectName,
    creditCode: subject.creditCode,
    corpAdressType: 1,
    subsidiaryStatus: false,
    corpType: 1,
    adminRegionCode: ['429900', districtOf(subject.address)],
    registerAmount: subject.registerAmount,
    registerAddress: subject.address,
    hiTechState: subject.subjectId === '505',
    microSmallState: subject.registerAmount < 5_000_000_000,
    businessScopeIds: subject.business,
    businessLicenseAttachmentDto: {
      businessLicenseAttachmentId: 'licence',
      businessLicenseAttachmentName: '营业执照.png',
    },
  },
  legalInfo: {
    legalPersonFullName: subject.legalPerson,
    legalPersonCertType: 0,
    legalPersonIdCard: legalPersonOf(subject).certNo,
  },
  legalPersonAttachmentDto: { legalPersonAttachmentId: 'idCard', legalPersonAttachmentName: '身份证.png' },
  bankInfo: {
    ...bankOf(subject),
    basicAccountAttachmentDto: { basicAccountAttachmentId: 'licence', basicAccountAttachmentName: '开户许可证.png' },
  },
})

/** What a company tells of itself to a platform. */
function roleForm(subject: Subject, supplierCategory: string) {
  const { subject: company, legalInfo, legalPersonAttachmentDto } = companyForm(subject)
  return { ...company, ...legalInfo, legalPersonAttachmentDto, supplierCategory, economyIds: company.industryTypeIds }
}

const naturalPerson = (subject: Subject) => ({
  baseInfo: {
    ...contact(subject),
    name: subject.subjectName,
    certType: 0,
    creditCode: subject.creditCode,
    attachmentDto: { attachmentId: 'idCard', attachmentName: '身份证.png' },
    businessScopeIds: subject.business,
    postalCode: '429900',
    contactEmail: 'guqinghe@lanchuan.example',
  },
  /** Persons have always had the two names under each other's key. */
  bankInfo: { ...bankOf(subject), accountName: bankOf(subject).accountBankName, accountBankName: subject.subjectName },
})
