import { beforeEach, expect, test } from 'vitest'
import { answerCalls, type SentCall } from '@/server/answerCalls.testing'
import { session } from '@/session'
import { fetchFormJson, fetchFormJsonCommon, getFormVersion } from './definition'

let answers: Record<string, unknown>
let sent: SentCall[]
const askedOf = (name: string) => sent.find(({ path }) => path.endsWith(name))?.data

const stored = (...entries: object[]) => entries.map((each) => ({ extensions: JSON.stringify(each) }))
const keys = async (fields: Promise<{ key: string }[]>) => (await fields).map(({ key }) => key)

beforeEach(() => {
  session.token.set('mine')
  answers = { getListByStageId: [], getCustomFieldList: null, getDomainFormField: null, getCustomFieldByCode: [] }
  sent = answerCalls(answers)
})

const custom = { key: 'dept', name: '归口部门', detailType: 'input-string', createType: 'custom' }

test("a form is the client's own until the platform arranges it, as far as that can be read", async () => {
  const params = { formCode: 'CG-1001', stage: 3, examinationType: 2 }
  expect(await keys(fetchFormJson(params))).toEqual(['purchaseProjectName', 'purchaseProjectCode'])
  expect(askedOf('getListByStageId')).toEqual(params)
  expect(askedOf('getCustomFieldList')).toEqual({ formCode: 'CG-1001', stage: 3 })

  answers.getCustomFieldList = stored(custom)
  const arranged = stored({ key: 'purchaseProjectCode', config: { label: '编号' } })
  answers.getListByStageId = [{ extensions: null }, ...arranged]
  const fields = await fetchFormJson(params)
  expect(fields.map(({ config }) => config.label)).toEqual(['归口部门', '项目名称', '编号'])
})

test('a form of a record asks for the version with which it was saved', async () => {
  const record = { extMap: { formVersion: { 'formVersion-CG-1001': 3 } } }
  const formVersion = getFormVersion(record, 'CG-1001')
  answers.getCustomFieldByCode = [{ id: '7', ...stored(custom)[0] }]
  const [own] = await fetchFormJsonCommon({ formCode: 'CG-1001', businessId: null, formVersion })
  expect(own).toMatchObject({ key: 'dept', config: { _id: '7' } })
  expect(askedOf('getDomainFormField')).toEqual({
    formCode: 'CG-1001',
    tradeDomainTemplateSettingId: null,
    formVersion: 3,
  })
  expect([{}, undefined, { extMap: { formVersion: 'x' } }].map((each) => getFormVersion(each, 'CG-1001'))).toEqual([
    null,
    null,
    null,
  ])
})

const refused = { success: false }
const broken = new Response('', { status: 500 })

test.each([
  ['getListByStageId', refused, '表单配置获取失败'],
  ['getListByStageId', { success: true, data: { list: [] } }, '表单配置获取失败'],
  ['getListByStageId', broken, '服务器异常，error code:500'],
  ['getCustomFieldList', refused, 'fetch data not success'],
  ['getCustomFieldList', Response.json(null), 'fetch data not success'],
])('a form fails when %s answers %o', async (name, answer, message) => {
  answers[name] = answer
  await expect(fetchFormJson({ formCode: 'CG-1001' })).rejects.toThrow(message)
})

test('a form of a record does without the list of the platform, but not against its refusal', async () => {
  const load = () => keys(fetchFormJsonCommon({ formCode: 'CG-1001' }))
  for (const answer of [broken, [{ extensions: '{' }]]) {
    answers.getDomainFormField = answer
    expect(await load()).toHaveLength(2)
  }
  answers.getDomainFormField = refused
  await expect(load()).rejects.toThrow('表单配置获取失败')
  answers.getDomainFormField = []
  answers.getCustomFieldByCode = broken
  await expect(load()).rejects.toThrow('服务器异常，error code:500')
})
