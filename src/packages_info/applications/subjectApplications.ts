import { maxBy } from 'es-toolkit'
import { CORPORATE_CERTIFICATION_STATUS, VERIFY_STATUS } from '@/domain/subjects'
import { submit } from '@/components/loading/submit'
import { ask, openScreen, replaceScreen, type ScreenPath } from '@/kit'
import { accepted, acceptedPage } from '@/server/accepted'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import type { Call } from '@/server/endpoints'
import { translateData } from '@/values'

/** An application to become a subject or to join one. */
export interface SubjectApplication {
  /** Only a request to join has one of its own. */
  id?: string
  subjectId: string
  subjectName?: string
  applyTime?: number
  authStatus: number
}

/** A request to join that was just made has an id that only the platform knows. */
type ApplicationName = { id?: string; subjectId?: string }

export interface Kind {
  code: string
  name: string
  list: Call
  query: object
  stateOf: (status: number) => unknown
  screen: ScreenPath
  /** What the screen is told to take a new application, to correct one, and to show one. */
  write: { type: number }
  correct: { text: string; type: number }
  read: { type: number; isAlways?: boolean }
  /** What it shows once an application was handed in. */
  result: { screen: ScreenPath; type?: number }
  /** The number under which the review service keeps its history. */
  reviewType: number
  idOf: (application: SubjectApplication) => string
  question: string
  withdraw: (application: SubjectApplication) => ReturnType<Call>
}

const CERTIFICATION = {
  list: saasSubjectApi.getMyAuthList,
  stateOf: (status: number) => translateData(status, CORPORATE_CERTIFICATION_STATUS),
  write: { type: 0 },
  correct: { text: '重新提交', type: 3 },
  read: { type: 2, isAlways: true },
  reviewType: 2,
  idOf: ({ subjectId }: SubjectApplication) => subjectId,
  withdraw: ({ subjectId }: SubjectApplication) => saasSubjectApi.personalCancalDoAuth({ subjectId }),
}

export const COMPANY: Kind = {
  ...CERTIFICATION,
  code: 'company',
  name: '认证企业',
  query: { pageNum: 1, pageSize: 10000, identityType: 2 },
  screen: '/packages_info/pages/subject-info/authentication-info',
  result: { screen: '/packages_info/pages/subject-info/authentication-result', type: 2 },
  question: '确定要撤销企业认证的申请？',
}
export const PERSON: Kind = {
  ...CERTIFICATION,
  code: 'person',
  name: '认证自然人',
  query: { pageNum: 1, pageSize: 1, identityType: 1 },
  screen: '/packages_info/pages/subject-info/authentication-natural-person',
  result: { screen: '/packages_info/pages/subject-info/authentication-result', type: 1 },
  question: '确定要撤销自然人认证的申请？',
}
export const JOINING: Kind = {
  code: 'joining',
  name: '加入企业',
  list: saasSubjectApi.getUserJoinSubjectList,
  query: { pageNum: 1, pageSize: 10000 },
  stateOf: (status) => translateData(status, VERIFY_STATUS, 'code', 'content'),
  screen: '/packages_info/pages/subject-info/authentication-into-join',
  write: { type: 1 },
  correct: { text: '编辑', type: 2 },
  read: { type: 3 },
  result: { screen: '/packages_info/pages/subject-info/authentication-join-result' },
  reviewType: 11,
  idOf: ({ id = '' }) => id,
  question: '确定撤回加入企业的申请？',
  withdraw: ({ id }) => saasSubjectApi.userJoinSubjectRevoke({ id }),
}
export const SUBJECT_APPLICATIONS = [COMPANY, PERSON, JOINING]

/** Refused or withdrawn: it can be handed in again. */
export const isOpen = (status: number) => status === -1 || status === 0
/** Handed in, and not decided yet. */
export const isWaiting = (status: number) => status === 1 || status === 2

/** A person's own applications of one kind, as far as the platform has taken them. */
export const fetchApplications = async ({ list, query }: Kind): Promise<SubjectApplication[]> =>
  acceptedPage(list<{ list?: SubjectApplication[] }>(query))

/** The one with this id. Without an id it is the latest one for the subject. */
export async function findApplication(kind: Kind, { id, subjectId }: ApplicationName) {
  const own = (await fetchApplications(kind)).filter((one) =>
    id ? kind.idOf(one) === id : one.subjectId === subjectId,
  )
  return maxBy(own, ({ applyTime = 0 }) => applyTime)
}

/** An application that is under review. It also tells whether something handed in has arrived. */
export async function findWaiting(kind: Kind, name: ApplicationName) {
  const application = await findApplication(kind, name)
  return application && isWaiting(application.authStatus) ? application : undefined
}

/** From now on it can only be read, whichever way leads back from the screen that says so. */
export function showHandedIn(kind: Kind, application: ApplicationName): void {
  replaceScreen(kind.screen, { ...application, type: kind.read.type })
  openScreen(kind.result.screen, { ...application, type: kind.result.type })
}

/** Takes an application back, if its person means it. */
export const withdraw = async (kind: Kind, application: SubjectApplication): Promise<boolean> =>
  (await ask({ text: kind.question, cancel: '暂不' })) &&
  submit(() => accepted(kind.withdraw(application)), {
    arrived: async () => !(await findWaiting(kind, { id: kind.idOf(application) })),
  })
