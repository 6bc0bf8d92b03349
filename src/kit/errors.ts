/**
 * Why something failed, where that decides what happens next. Any other `Error` is a fault in plain words. The words are
 * for a person; nothing reads them to decide.
 */

/** The service has refused. The same request would be refused again. */
export class Refused extends Error {}

/**
 * No answer of the service: no connection, time-out, abort, or a server that failed on the way. It may have done its
 * work.
 */
export class NoReply extends Error {
  constructor(message = '请求异常') {
    super(message)
  }
}

/** An error that the screen has shown already. */
export class ToldError extends Error {}

/** The person has stopped waiting. Nobody knows what became of the work. */
export class GivenUp extends Error {}

/** Only a login is missing. The screen says so, and leads there. */
export class LoginNeeded extends ToldError {
  constructor(message = '登录失效，请重新登录') {
    super(message)
  }
}

const WITHOUT_WORDS = '操作失败，请稍后重试'

/** A failure in words for a person. An error of the program's own has none that would tell them anything. */
export function failureOf(error: unknown): Error {
  if (error instanceof Error) {
    // Errors with words for a person keep this name, those above included. A `TypeError` has its own.
    if (error.name === 'Error') return error
    reportError(error)
    return new Error(WITHOUT_WORDS)
  }
  // A phone's plugins fail with a text, or with a record that has one.
  const text = typeof error === 'string' ? error : Object(error).message
  return new Error(text || WITHOUT_WORDS)
}

export const reasonOf = (error: unknown): string => failureOf(error).message
