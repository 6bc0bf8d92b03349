import type { CodeNameOption } from '@/values'

type Row = CodeNameOption | readonly [code: CodeNameOption['code'], name: string]

/** A code table in the order in which people see it. It can take over rows of another one: `codes(...A, [9, '…'])`. */
/* @__NO_SIDE_EFFECTS__ */
export const codes = (...rows: Row[]): readonly CodeNameOption[] =>
  frozen(rows.map((row) => ('code' in row ? row : { code: row[0], name: row[1] })))

/** The first rows of many states: saved, then approved within the company. `passed` is the text of the approval. */
/* @__NO_SIDE_EFFECTS__ */
export const reviews = (passed: string) =>
  codes([0, '未提交'], [1, '内部审批中'], [2, '已撤回'], [3, passed], [4, '审核不通过'])

/** The last rows of many states: the approvals of agency, purchaser and platform. The text of the third row differs. */
/* @__NO_SIDE_EFFECTS__ */
export const approvals = (purchaserDone: '采购人审批结束' | '采购人审结束') =>
  codes([21, '内部审批结束'], [22, '采购人审批中'], [23, purchaserDone], [24, '交易平台审批中'])

/** Makes data read-only at every level, because screens share them. */
/* @__NO_SIDE_EFFECTS__ */
export function frozen<Data extends object>(data: Data): Readonly<Data> {
  for (const part of Object.values(data)) if (part instanceof Object && !Object.isFrozen(part)) frozen(part)
  return Object.freeze(data)
}
