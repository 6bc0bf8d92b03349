import { BarChart, PieChart } from 'echarts/charts'
import { DataZoomInsideComponent, GridComponent, LegendComponent, TooltipComponent } from 'echarts/components'
import { init, use, type EChartsCoreOption } from 'echarts/core'
import { SVGRenderer } from 'echarts/renderers'
import type { ChartOf, Drawn } from './chart'

use([BarChart, PieChart, GridComponent, LegendComponent, TooltipComponent, DataZoomInsideComponent, SVGRenderer])

const LONG = 7
const short = (name: string) => (name.length > LONG ? `${name.slice(0, LONG)}...` : name)

export const COLOURS = ['#3d7bf7', '#35c2a1', '#f5b83d', '#f0705a', '#8d6df0', '#43b5e8', '#9aa5b8', '#e88bc0']

/** Loaded with the first chart that is drawn. */
export function drawIn(element: HTMLElement, tapped: (index: number) => void) {
  const chart = init(element, undefined, { renderer: 'svg' })
  chart.on('click', ({ dataIndex }) => tapped(dataIndex))
  return {
    draw: (of: ChartOf<any>, data: Drawn) => chart.setOption(options(of, data), true),
    resize: () => chart.resize(),
    picture: () => chart.getDataURL({ type: 'svg' }),
    dispose: () => chart.dispose(),
  }
}

function options({ kind, unit = '', stacked }: ChartOf<any>, { names, series }: Drawn): EChartsCoreOption {
  const common = {
    color: COLOURS,
    animation: false,
    tooltip: {
      trigger: kind === 'ring' ? 'item' : 'axis',
      valueFormatter: (value: unknown) => `${value}${unit}`,
      confine: true,
    },
  }
  if (kind === 'ring') {
    const data = series[0]!.values.map((value, index) => ({ value, name: names[index] }))
    return { ...common, series: [{ type: 'pie', radius: ['52%', '82%'], label: { show: false }, data }] }
  }
  const categories = {
    type: 'category',
    data: names,
    axisLabel: { formatter: short, rotate: kind === 'column' && names.length > 4 ? 25 : 0 },
  }
  const values = { type: 'value', name: unit }
  const isColumn = kind === 'column'
  return {
    ...common,
    legend: { show: series.length > 1, top: 0 },
    grid: { top: 36, left: 8, right: 16, bottom: 8, containLabel: true },
    xAxis: isColumn ? categories : values,
    yAxis: isColumn ? values : { ...categories, inverse: true },
    dataZoom: isColumn && names.length > 6 ? [{ type: 'inside', startValue: 0, endValue: 5, zoomLock: true }] : [],
    series: series.map(({ name, values: data }) => ({
      type: 'bar',
      name,
      data,
      barMaxWidth: 16,
      stack: stacked ? 'all' : undefined,
    })),
  }
}
