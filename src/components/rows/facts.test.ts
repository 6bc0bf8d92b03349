import { mount } from '@vue/test-utils'
import { h } from 'vue'
import { expect, it } from 'vitest'
import { factOf, labelOf } from './facts'

/** Heard as one number. */
const amount = (whole: string) => `<b class="fact-amount" role="img" aria-label="${whole}">`

it.each([
  ['保证金金额', '128645300.5元', `${amount('128645300.5')}<i>128</i><i>645</i><i>300</i>.5</b>元`],
  ['报价(元)', -1286, `${amount('-1286')}<i>-1</i><i>286</i></b>`],
  ['年度服务费(元)', '794,382.00', '<b>794,382.00</b>'],
  ['项目编号', '20260901', '20260901'],
  ['截标时间', '2026-12-27 09:30', '<b><span class="fact-whole">2026-12-27</span> 09:30</b>'],
  ['截标时间', '1天', '1天'],
  ['文件', '公告_2026-12-27.pdf', '公告<span class="fact-whole">_2026-12-27</span>.pdf'],
  ['缴纳状态', '审核不通过', '<span class="state-tag bad">审核不通过</span>'],
  ['缴纳状态', '采购人审批中', '<span class="state-tag warn">采购人审批中</span>'],
  ['缴纳状态', '审核通过', '<span class="state-tag good">审核通过</span>'],
  ['缴纳状态', '已撤回', '<span class="state-tag">已撤回</span>'],
  ['状态', '已暂停', '<span class="state-tag">已暂停</span>'],
  ['状态', '已禁用', '<span class="state-tag">已禁用</span>'],
  ['状态', '不同意', '<span class="state-tag bad">不同意</span>'],
  ['报名供应商不足时项目状态', '流标', '流标'],
  ['联系电话', '13900000001', '<a href="tel:13900000001">13900000001</a>'],
  ['联系人电话', '+86 13900000001', '<a href="tel:+8613900000001">+86 13900000001</a>'],
  ['联系电话', '见公告', '见公告'],
])('%s %s stands out as it should, with its text unchanged', (label, value, html) => {
  const row = mount(() => h('p', [factOf(label, value)]))
  expect([row.element.innerHTML, row.text()]).toEqual([html, String(value)])
})

it.each([
  ['保证金缴纳金额（元）', '保证金<wbr>缴纳<wbr>金额<wbr>（元）'],
  ['平台服务费金额(元)', '平台<wbr>服务费<wbr>金额<wbr>(元)'],
])('the long label %s breaks between words, but never before a bracket closes', (text, broken) => {
  const label = mount(() => h('p', [labelOf(text)]))
  expect([label.text(), label.get('span').element.innerHTML]).toEqual([text, broken])
})
