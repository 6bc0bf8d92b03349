import { maxBy } from 'es-toolkit'
import { CORPORATE_CERTIFICATION_STATUS, VERIFY_STATUS } from '@/domain/subjects'
import { submit } from '@/components/loading/submit'
import { ask, openScreen, replaceScreen, type ScreenPath } from '@/kit'
import { accepted, acceptedPage } from '@/server/accepted'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import type { Call } from '@/server/endpoints'
import type { ResponseEnvelope } from '@/server/request'
import { isSameId, translateData } from '@/values'

/** An application to become a subject or to join one. */
export interface SubjectApplication {
  /** Only requests to join have an id. A new subject is known by its `subjectId`. */
  id?: string
  subjectId: string
  subjectName?: string
  applyTime?: number
  authStatus: number
}

/** How an application is found. A new request to join has an id that the app does not know yet. */
type ApplicationName = { id?: string; subjectId?: string }

export interface Kind {
  code: string
  name: string
  list: Call
  query: object
  stateOf: (status: number) => unknown
  screen: ScreenPath
  /** The parameters of the screen for a new application, for correcting one and for reading one. */
  write: { type: number }
  correct: { text: string; type: number }
  read: { type: number; isAlways?: boolean }
  /** The screen that opens after it was handed in. */
  result: { screen: ScreenPath; type?: number }
  /** The business type of its review history. */
  reviewType: number
  idOf: (application: SubjectApplication) => string
  question: string
  withdraw: (application: SubjectApplication) => Promise<ResponseEnvelope>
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

/** Refused, withdrawn or, also without a state, never handed in: it can be handed in. States may come as texts. */
export const isOpen = (status?: number | null) => [-1, 0].includes(Number(status ?? 0))
/** Handed in, and not decided yet. */
export const isWaiting = (status?: number | null) => [1, 2].includes(Number(status))

/** The person's applications of one kind. */
export const fetchApplications = async ({ list, query }: Kind): Promise<SubjectApplication[]> =>
  acceptedPage(list<{ list?: SubjectApplication[] }>(query))

/**
 * Finds an application by its id; without an id, the latest one for the subject. Some platforms send numbers as ids, of
 * which the parameters of a screen make texts.
 */
export async function findApplication(kind: Kind, { id, subjectId }: ApplicationName) {
  const own = (await fetchApplications(kind)).filter((one) =>
    id ? isSameId(kind.idOf(one), id) : isSameId(one.subjectId, subjectId),
  )
  return maxBy(own, ({ applyTime = 0 }) => applyTime)
}

/** Whether an application is under review or has passed. It has arrived then, also where its answer was lost. */
export async function isHandedIn(kind: Kind, name: ApplicationName): Promise<boolean> {
  const application = await findApplication(kind, name)
  return !!application && !isOpen(application.authStatus)
}

/** Makes the form read-only and opens the result. Going back from there can't send the application twice. */
export function showHandedIn(kind: Kind, application: ApplicationName): void {
  replaceScreen(kind.screen, { ...application, type: kind.read.type })
  openScreen(kind.result.screen, { ...application, type: kind.result.type })
}

/** Withdraws an application, after asking. */
export const withdraw = async (kind: Kind, application: SubjectApplication): Promise<boolean> =>
  (await ask({ text: kind.question, cancel: '暂不' })) &&
  submit(() => accepted(kind.withdraw(application)), {
    arrived: async () => !(await isHandedIn(kind, { id: kind.idOf(application) })),
  })
