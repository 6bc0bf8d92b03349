import { expect, it, test } from 'vitest'
import * as rules from '.'

const { validate } = rules

const phone = [
  { name: 'phone', message: '请输入手机号', required: true },
  { name: 'phone', message: '手机号码格式不正确', reg: rules.reg_telphone },
]

it('reports the first rule that fails', () => {
  expect(validate({ phone: '' }, phone)).toEqual({ result: false, message: '请输入手机号' })
  expect(validate(undefined, phone)).toEqual({ result: false, message: '请输入手机号' })
  expect(validate({ phone: '1381234567' }, phone)).toEqual({ result: false, message: '手机号码格式不正确' })
  expect(validate({ phone: 13812345678 }, phone).result).toBe(true)
})

it('counts 0 as empty, but neither the text "0" nor an empty list', () => {
  const required = [{ name: 'value', message: '必填', required: true }]
  expect([0, '0', [], NaN].map((value) => validate({ value }, required).result)).toEqual([false, true, true, false])
})

it('listens to a validator until it returns', () => {
  const later = {
    name: 'code',
    validator: (_: unknown, __: unknown, report: (text: string) => void) => void setTimeout(report, 0, '迟了'),
  }
  expect(validate({}, [later]).result).toBe(true)
  expect(validate({ code: 'A'.repeat(18) }, [{ name: 'code', validator: rules.EnterpriseCode }]).message).toMatch(
    '18位',
  )
  expect(validate({ code: '' }, [{ name: 'code', validator: rules.EnterpriseCode }]).message).toBe(
    '企业社会信用代码不能为空',
  )
})

it('tests a pattern afresh each time', () => {
  const twice = [1, 2].map(() => validate({ value: 'ab' }, [{ name: 'value', reg: /b/g }]).result)
  expect(twice).toEqual([true, true])
  expect(validate({ value: null }, [{ name: 'value', reg: '.*' }]).result).toBe(false)
})

test.each<[RegExp, string[], string[]]>([
  [rules.reg_name, ['王小明', ''], ['王 小明', 'Wang']],
  [rules.reg_card, ['11010119900307123x'], ['110101900307123', '11010119900307123Y']],
  [rules.reg_id_number, ['110101900307123', '11010119900307123X'], ['1101019003071234']],
  [
    rules.reg_enterprise_code,
    ['91110000MA01ABCD2X', '1'.repeat(18)],
    ['A'.repeat(18), '91110000ma01abcd2x', '1'.repeat(19)],
  ],
  [rules.reg_email, ['zhang_san-1@mail.example.com'], ['zhang.san@example.com', 'zhang@example']],
  [rules.reg_telphone, ['13812345678'], ['12812345678', '138123456789']],
  [rules.reg_landline, ['6543210', '010-65432100'], ['a6543210', '01065432100']],
  [rules.reg_bank_number, ['1'.repeat(8), '1'.repeat(25)], ['1'.repeat(7), '1'.repeat(26)]],
  [
    rules.reg_password,
    ['Abcdef1!', 'Abcdef1密'],
    ['abcdef1!', 'ABCDEF1!', 'Abcdefg!', 'Abcdefg1', 'Abcdefghijklmn1!x'],
  ],
  [rules.reg_full_angle_back, ['ab，c'], ['abc']],
])('%s tells right from wrong', (pattern, accepted, refused) => {
  expect(accepted.filter((text) => !pattern.test(text))).toEqual([])
  expect(refused.filter((text) => pattern.test(text))).toEqual([])
})
