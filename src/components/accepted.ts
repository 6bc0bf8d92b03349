export interface Reply<Data> {
  success?: boolean
  data?: Data
  errMessage?: string
}

/** The data of a reply; a refusal becomes an error with the server's reason. */
export async function accepted<Data>(call: Promise<Reply<Data>>): Promise<Data> {
  const { success, data, errMessage } = await call
  if (success) return data as Data
  // A reply without a word of success was stopped on its way, and whoever stopped it has told the person why.
  throw new Error(errMessage ?? (success === false ? '操作失败，请稍后重试' : ''))
}

export const reasonOf = (error: unknown) => (error instanceof Error ? error.message : String(error))
