import { CORPORATE_CERTIFICATION_STATUS, VERIFY_STATUS } from '@/domain/subjects'
import type { ScreenPath } from '@/kit'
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

interface Kind {
  code: string
  name: string
  list: Call
  query: object
  stateOf: (status: number) => unknown
  screen: ScreenPath
  /** What the screen is told to correct an application, and to show one. */
  correct: { text: string; type: number }
  read: { type: number; isAlways?: boolean }
  idOf: (application: SubjectApplication) => string
  question: string
  withdraw: (application: SubjectApplication) => ReturnType<Call>
}

const CERTIFICATION = {
  list: saasSubjectApi.getMyAuthList,
  stateOf: (status: number) => translateData(status, CORPORATE_CERTIFICATION_STATUS),
  correct: { text: '重新提交', type: 3 },
  read: { type: 2, isAlways: true },
  idOf: ({ subjectId }: SubjectApplication) => subjectId,
  withdraw: ({ subjectId }: SubjectApplication) => saasSubjectApi.personalCancalDoAuth({ subjectId }),
}

export const SUBJECT_APPLICATIONS: Kind[] = [
  {
    ...CERTIFICATION,
    code: 'company',
    name: '认证企业',
    query: { pageNum: 1, pageSize: 10000, identityType: 2 },
    screen: '/packages_info/pages/subject-info/authentication-info',
    question: '确定要撤销企业认证的申请？',
  },
  {
    ...CERTIFICATION,
    code: 'person',
    name: '认证自然人',
    query: { pageNum: 1, pageSize: 1, identityType: 1 },
    screen: '/packages_info/pages/subject-info/authentication-natural-person',
    question: '确定要撤销自然人认证的申请？',
  },
  {
    code: 'joining',
    name: '加入企业',
    list: saasSubjectApi.getUserJoinSubjectList,
    query: { pageNum: 1, pageSize: 10000 },
    stateOf: (status) => translateData(status, VERIFY_STATUS, 'code', 'content'),
    screen: '/packages_info/pages/subject-info/authentication-into-join',
    correct: { text: '编辑', type: 2 },
    read: { type: 3 },
    idOf: ({ id = '' }) => id,
    question: '确定撤回加入企业的申请？',
    withdraw: ({ id }) => saasSubjectApi.userJoinSubjectRevoke({ id }),
  },
]

/** Refused or withdrawn: it can be handed in again. */
export const isOpen = (status: number) => status === -1 || status === 0
/** Handed in, and not decided yet. */
export const isWaiting = (status: number) => status === 1 || status === 2
