import { expect, it, test } from 'vitest'
import { optionReflect, translateData } from '@/values'
import { BOND_PAY_METHOD } from './bonds'
import { COMPETE_MODE, COMPETE_MODE_OPTIONS } from './evaluation'
import { SURVEY_STATUS } from './notices'
import { businessOptionSets as business, supervisionOptionSets as supervision } from './optionSets'
import { PROJECT_TYPE } from './projects'
import { VERIFY_STATUS } from './subjects'

test.each([
  [translateData('104', BOND_PAY_METHOD), '电子保函'],
  [translateData(-1, SURVEY_STATUS), '初始化未保存'],
  [translateData(4, COMPETE_MODE), '限时竞价'],
  [translateData(4, COMPETE_MODE_OPTIONS), 4],
  [translateData(0, PROJECT_TYPE), 0],
  [translateData(0, VERIFY_STATUS, 'code', 'content'), '已撤回'],
])('a code table names %s', (name, expected) => expect(name).toBe(expected))

it('words the same code differently for supervisors and for business screens', () => {
  const both = (code: unknown, set: keyof typeof business & keyof typeof supervision) =>
    [supervision[set], business[set]].map((rows) => optionReflect(code, rows as typeof BOND_PAY_METHOD))

  expect(both(3, 'announcementStatus')).toEqual(['审批通过', '已发布'])
  expect(both(23, 'candidateStatus')).toEqual(['采购人审批结束', '采购人审结束'])
  expect(both(5, 'bidBookStatus')).toEqual(['', '变更中'])
  expect(both(70, 'setUpType')).toEqual(['抽取失败', '等待换专业'])
  expect(both(1001, 'matterType')).toEqual(['文件发售时间', '文件发售持续时间'])
  expect(both(2, 'inquireDisclosureScope')).toEqual(['仅限邀请供应商', '所有本企业认证供应商'])
})

it('lets no screen change what the others read', () => {
  expect(() => (business.organizationTypes as unknown[]).unshift({ code: '', name: '全部' })).toThrow()
  expect(() => Object.assign(business.organizationTypes[0]!, { name: '' })).toThrow()
  expect(() => Object.assign(supervision, { organizationTypes: [] })).toThrow()
})
