import type { Calendar } from '../facts/calendar'
import { refuse } from '../refusal'

/**
 * Whatever a person submits to be reviewed: the own name, a subject, joining a company, a role on a platform. What
 * people may do on the platform follows from the applications that passed.
 */
export interface Application {
  id: string
  kind: keyof typeof KINDS
  personId: string
  subjectId: string
  platformId: string
  /** 2 a subject, 11 joining a company, else the role applied for, -1 that of a platform's operator. */
  businessType: number
  /** -1 refused, 0 not submitted or withdrawn, 1 waiting, 2 being reviewed, 3 passed. */
  authStatus: number
  applyTime: number
  verifyPassedTime: number | null
  failReason: string
  /** The fields as they were submitted. */
  form: Record<string, any>
  records: {
    businessType: number
    actionType: number
    actionOpinion: string
    createTime: number
    creatorName: string
  }[]
}

export const KINDS = { realName: '实名认证', corp: '企业认证', human: '自然人认证', join: '加入企业', role: '业务开通' }

const STEPS = { submit: 1, withdraw: 2, accept: 3, pass: 5, refuse: 6 }

export function applications(time: Calendar) {
  const all: Application[] = []
  let lastId = 7000

  function note(application: Application, step: keyof typeof STEPS, creatorName: string, actionOpinion = '') {
    const businessType = reviewCode(application)
    const actionType = businessType * 100 + STEPS[step]
    application.records.push({ businessType, actionType, actionOpinion, createTime: time.now(), creatorName })
  }

  return {
    all,
    find: (wanted: Partial<Application>) => all.filter((one) => matches(one, wanted)),
    first: (wanted: Partial<Application>) => all.find((one) => matches(one, wanted)),
    get: (wanted: Partial<Application>) => all.find((one) => matches(one, wanted)) ?? refuse('申请不存在'),

    /** Keeps an application without submitting it. */
    save(kind: Application['kind'], personId: string, { id: known, ...more }: Partial<Application>): Application {
      const kept = known ? all.find(({ id }) => id === known) : undefined
      const application: Application = kept ?? {
        id: String(++lastId),
        kind,
        personId,
        subjectId: '',
        platformId: '',
        businessType: { realName: 1, corp: 2, human: 2, join: 11, role: 4 }[kind],
        authStatus: 0,
        applyTime: time.now(),
        verifyPassedTime: null,
        failReason: '',
        form: {},
        records: [],
      }
      if (!kept) all.push(application)
      return Object.assign(application, more)
    },

    submit(application: Application, by: string): Application {
      Object.assign(application, { authStatus: 1, applyTime: time.now(), failReason: '' })
      note(application, 'submit', by)
      return application
    },

    /** Begins its review. */
    accept(application: Application, by: string): void {
      application.authStatus = 2
      note(application, 'accept', by)
    },

    withdraw(application: Application, by: string): void {
      if (application.authStatus === 3) refuse('该申请已审核通过，不能撤回')
      application.authStatus = 0
      note(application, 'withdraw', by)
    },

    review(
      application: Application,
      pass: boolean,
      opinion = pass ? '资料齐全，同意' : '资料不清晰，请重新提交',
    ): void {
      application.authStatus = pass ? 3 : -1
      application.verifyPassedTime = pass ? time.now() : null
      application.failReason = pass ? '' : opinion
      note(application, pass ? 'pass' : 'refuse', '平台审核员', opinion)
    },
  }
}

/** The review service has a number of its own for operators. */
export const reviewCode = ({ businessType }: Application) => (businessType === -1 ? 3 : businessType)

const matches = (application: Application, wanted: Partial<Application>) =>
  Object.entries(wanted).every(([key, value]) => application[key as keyof Application] === value)
