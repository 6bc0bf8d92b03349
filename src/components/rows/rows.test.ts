import { mount } from '@vue/test-utils'
import { defineComponent, h, type Component } from 'vue'
import { describe, expect, it, vi } from 'vitest'
import { notices } from '@/kit/notices'
import { provideEmptyText } from './emptyText'
import QkListItem, { type ListItemField } from './QkListItem.vue'

const MORNING = new Date(2024, 2, 5, 9, 7).getTime()

/** The component below a place whose empty rows show "--". */
const informationScreen = (component: Component, props: object) =>
  defineComponent(() => {
    provideEmptyText('--')
    return () => h(component, props)
  })

describe('a labelled row', () => {
  it.each<[value: unknown, field: ListItemField, shown: string, onInformationScreens?: string]>([
    [MORNING, { type: 'data' }, '2024-03-05 09:07'],
    [0, { type: 'data' }, '', '--'],
    [990, { type: 'price' }, '9.9'],
    [2_345_678, { type: 'price', fixed: 6 }, '2.345678'],
    [990, { type: 'price', fixed: 0 }, '9.9'],
    [0, { type: 'price' }, '0'],
    [null, { type: 'price' }, '--'],
    ['2', { type: 'val', config: { formatList: [{ code: 2, name: '邀请招标' }] } }, '邀请招标'],
    ['单一来源', { disabled: true }, '单一来源'],
    [0, { disabled: true }, '', '--'],
    ['', { disabled: true, placeholder: '/' }, '/', '/'],
  ])('shows %j with %j as %j', (value, field, shown, elsewhere = shown) => {
    const props = { ...field, rule: 'value', ruleData: { value } }
    expect(mount(QkListItem, { props }).get('.qk-row-value').text()).toBe(shown)
    expect(mount(informationScreen(QkListItem, props)).get('.qk-row-value').text()).toBe(elsewhere)
  })

  it('lets a field description win, but not by what is empty or false in it', () => {
    const detailProps = { title: '项目名称', disabled: false }
    const row = mount(QkListItem, { props: { title: '名称', disabled: true, detailProps } })
    expect([row.text(), row.find('input').exists()]).toEqual(['项目名称', false])
  })

  it('folds what is longer than 50 characters, and a tap on the toggle is none on the row', async () => {
    const row = mount(QkListItem, { props: { disabled: true, rule: 'note', ruleData: { note: '长'.repeat(50) } } })
    expect(row.find('button').exists()).toBe(false)

    await row.setProps({ ruleData: { note: '长'.repeat(51) } })
    expect(row.classes()).toContain('qk-row-folded')
    await row.get('button').trigger('click')
    expect([row.get('button').text(), row.emitted('click')]).toEqual(['收起', undefined])

    await row.setProps({ ruleData: { note: '新'.repeat(60) } })
    expect(row.get('button').text()).toBe('展开')
  })

  it('hands typed text over, and shows why a value is refused until it is right', async () => {
    const rules = [{ name: 'phone', message: '手机号码格式不正确', reg: /^1\d{10}$/ }]
    const row = mount(QkListItem, { props: { modelValue: '139', rule: 'phone', rules } })
    await row.get('input').setValue('1390')
    expect(row.emitted('update:modelValue')).toEqual([['1390']])

    const told = vi.fn()
    expect(row.vm.validation(told)).toBe(true)
    expect([notices.toast?.text, told.mock.lastCall?.[0].result]).toEqual(['手机号码格式不正确', false])
    await row.setProps({ modelValue: '13900001111' })
    expect(row.get('[role=alert]').text()).toBe('手机号码格式不正确')

    expect(row.vm.validation()).toBe(false)
    await row.vm.$nextTick()
    expect(row.find('[role=alert]').exists()).toBe(false)
  })
})
