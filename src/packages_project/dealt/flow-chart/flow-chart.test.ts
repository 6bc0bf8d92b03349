import { mount } from '@vue/test-utils'
import { describe, expect, it } from 'vitest'
import BranchTemplate from './BranchTemplate.vue'
import { processDisabled, type FlowTreeNode } from './definition'
import MiniTemplate from './MiniTemplate.vue'
import { approvalFlowOptions } from './options'
import { useFlowChartZoom } from './zoom'

const approverTypeList = [...approvalFlowOptions.approverTypeList, { value: 'leader', label: '主管领导' }]

/** The record of an approval only shows the process. */
const global = { provide: { [processDisabled as symbol]: true } }

const step = (name: string, type = 'person', ...people: string[]) => ({
  name,
  participantGroups: [
    { type, participants: people.map((person) => ({ name: person })) },
    { type: 'unknown', participants: null },
  ],
})

describe('the chart of a process', () => {
  it('goes from step to step, and follows a changed definition', async () => {
    const chart = mount(MiniTemplate, {
      props: { approvalInfo: { nodeConfigs: [step('初审', 'person', '甲', '乙')] }, approverTypeList },
      global,
    })
    expect(chart.text()).toBe('申请人初审[用户]甲,乙 [] 结束流程')
    expect(chart.find('button').exists()).toBe(false)

    await chart.setProps({ approvalInfo: { nodeConfigs: [step('复审', 'leader', '丙')] } })
    expect(chart.text()).toContain('复审[主管领导]丙')

    await chart.setProps({ approvalInfo: {} })
    expect(chart.text()).toBe('没有数据哦~')
  })

  it('branches by conditions, also where there is only one of them', () => {
    const otherwise: FlowTreeNode = { name: '其他', type: 1, conditionNode: { defaultSeq: true, matchCondition: {} } }
    const large: FlowTreeNode = {
      name: '大额',
      type: 1,
      conditionNode: {
        defaultSeq: false,
        matchCondition: { flowConditions: [{ varName: '金额', opType: 'GE', value: 100 }] },
      },
      subTreeNode: [{ name: '归档', type: 1 }],
    }
    const treeNodes = [
      { name: '初审', type: 2, nodeConfigDTO: step('', 'role', '法务'), subTreeNode: [large, otherwise] },
    ]
    const chart = mount(BranchTemplate, {
      props: { approvalInfo: { treeDeployInfoVO: { treeNodes } }, approverTypeList },
      global,
    })

    expect(chart.findAll('header').map((box) => box.text())).toEqual(['初审', '大额', '归档', '其他'])
    expect(chart.text()).toMatch(/大额使用自定义流转条件（if）\s+\[金额]GE:100/)
    expect(chart.text()).toMatch(/其他不满足其他条件时执行此条件（else）$/)
    expect(chart.findAll('button').map((button) => [button.text(), button.element.disabled])).toEqual([
      ['添加条件', true],
      ['添加条件', true],
    ])
  })
})

it('keys bring what stands beside the screen into view', async () => {
  const chart = mount(MiniTemplate, { props: { approvalInfo: { nodeConfigs: [step('初审')] }, approverTypeList } })
  await chart.get('[tabindex="0"]').trigger('keydown', { key: 'ArrowRight' })
  expect(chart.get('.flow-chart-sheet').attributes('style')).toContain('translate(-40px, 0px)')
})

describe('fingers on a chart', () => {
  /** A page that can be scrolled down by 20, with the chart on it. */
  const page = {
    top: 0,
    get scrollTop() {
      return this.top
    },
    set scrollTop(top: number) {
      this.top = Math.min(20, Math.max(0, top))
    },
  }
  const area = { getBoundingClientRect: () => ({ left: 0, top: 0, width: 400 }), closest: () => page }
  const fingers = (...places: [x: number, y: number][]) =>
    ({
      currentTarget: area,
      touches: places.map(([clientX, clientY]) => ({ clientX, clientY })),
    }) as unknown as TouchEvent

  it('drag it by the first one, also after a pinch', () => {
    const { place, move, moving } = useFlowChartZoom()
    move(fingers([100, 100], [0, 0], [50, 50]))
    moving(fingers([130, 90], [0, 0], [50, 50]))
    expect([place.x, place.y, page.top]).toEqual([30, 0, 10])

    move(fingers([130, 90], [300, 300]))
    move(fingers([300, 300]))
    moving(fingers([301, 302]))
    expect([place.x, place.y, page.top]).toEqual([31, 0, 8])
  })

  it('scroll the page as far as it goes, and then the chart; two quick taps bring it back', () => {
    const { place, touch, moving } = useFlowChartZoom()
    page.scrollTop = 0
    touch(fingers([100, 100]))
    moving(fingers([100, 50]))
    expect([place.y, page.top]).toEqual([-30, 20])
    touch(fingers([100, 100]))
    expect(place.y).toBe(-30)
    touch(fingers([100, 100]))
    expect(place).toEqual({ x: 0, y: 0, scale: 1 })
  })

  it('scale it between 0.3 and 5 around the place between them', () => {
    const { place, move, moving } = useFlowChartZoom()
    move(fingers([150, 0], [250, 0]))
    moving(fingers([125, 0], [275, 0]))
    moving(fingers([125, 0], [275, 0]))
    expect(place.scale).toBeCloseTo(1.01)
    expect(place).toMatchObject({ x: 0, y: 0 })

    for (let i = 0; i < 30; i++) moving(fingers([0, 0], [3000, 0]))
    expect(place.scale).toBe(5)
    moving(fingers([0, 0], [2000, 0]))
    expect(place.scale).toBeCloseTo(4.9)
  })
})
