import { BarChart, PieChart } from 'echarts/charts'
import { DataZoomComponent, GridComponent, LegendComponent, TooltipComponent } from 'echarts/components'
import { init, use, type EChartsCoreOption } from 'echarts/core'
import { LabelLayout } from 'echarts/features'
import { CanvasRenderer, SVGRenderer } from 'echarts/renderers'
import { RING_COLOURS, roomFor, shape, type ChartOf, type Drawn } from './chart'

use([BarChart, PieChart, GridComponent, LegendComponent, TooltipComponent, DataZoomComponent])
use([LabelLayout, SVGRenderer, CanvasRenderer])

const SERIES_COLOURS = ['#5fcdb5', '#f5da6d']
/** How many columns are seen at once. */
const IN_VIEW = 5
const SCROLL_BAR = {
  height: 6,
  bottom: 8,
  borderColor: 'transparent',
  backgroundColor: '#eef1f6',
  fillerColor: '#b3bccb',
  showDataShadow: false,
  showDetail: false,
  brushSelect: false,
  handleSize: 0,
  moveHandleSize: 0,
}

const PRINTED_TYPE = 12
/** Texts grow with the phone's setting, half as much as elsewhere, and so does the height of the chart. */
const typeSize = () => 6 + 0.375 * parseFloat(getComputedStyle(document.documentElement).fontSize)

/** Loaded with the first chart that is drawn. */
export function drawIn(element: HTMLElement, tapped: (index: number) => void) {
  const chart = init(element, undefined, { renderer: 'svg' })
  // The library reports a finger's tap before the browser does. What opens on it would get the browser's click, and close.
  let tappedIndex: number | undefined
  chart.on('click', ({ dataIndex }) => void (tappedIndex = dataIndex))
  element.addEventListener('click', () => {
    if (tappedIndex !== undefined) tapped(tappedIndex)
    tappedIndex = undefined
  })
  let bars = 0
  let at = -1
  // Keys go from bar to bar, where a finger would swipe and tap.
  element.addEventListener('keydown', ({ key }) => {
    if (key !== 'ArrowLeft' && key !== 'ArrowRight') return
    at = Math.max(0, key === 'ArrowLeft' ? at - 1 : Math.min(at + 1, bars - 1))
    const startValue = Math.min(at, bars - IN_VIEW)
    chart.dispatchAction({ type: 'dataZoom', startValue, endValue: startValue + IN_VIEW - 1 })
    chart.dispatchAction({ type: 'showTip', seriesIndex: 0, dataIndex: at })
  })
  // Below another screen it has no size, and keeps the one that it had.
  const sizes = new ResizeObserver(() => {
    if (![0, chart.getWidth()].includes(element.clientWidth)) chart.resize()
  })
  sizes.observe(element)
  return {
    draw(of: ChartOf<any>, data: Drawn) {
      chart.setOption(options(of, data, typeSize()), true)
      bars = data.names.length
      at = -1
    },
    dispose() {
      sizes.disconnect()
      chart.dispose()
    },
  }
}

/** A chart that nobody has to see, as a PNG in bare Base64. Without rows it is a blank one. */
export function pictureOf<Row extends object>(of: ChartOf<Row>, rows: Row[]): string {
  const size = { width: 700, height: roomFor(of, rows, of.kind === 'bar' ? 900 : 450) }
  const chart = init(document.createElement('div'), undefined, { renderer: 'canvas', ...size })
  const printed = { legend: { show: of.kind === 'ring' || of.series.length > 1, bottom: 0, icon: 'circle' } }
  chart.setOption(rows.length ? { ...options(of, shape(of, rows), PRINTED_TYPE, true), ...printed } : {})
  const address = chart.getDataURL({ type: 'png', pixelRatio: 2, backgroundColor: '#fff' })
  chart.dispose()
  return address.slice(address.indexOf(',') + 1)
}

/** If there are many columns, a swipe shows the next ones. On paper all show, with whole names and their figures. */
function options(of: ChartOf<any>, { names, series }: Drawn, fontSize: number, isPrinted = false): EChartsCoreOption {
  const { kind, unit = '', stacked, wraps } = of
  const longest = isPrinted ? Infinity : (of.longest ?? 7)
  const common = {
    color: of.colours ?? (kind === 'ring' ? RING_COLOURS : SERIES_COLOURS),
    animation: false,
    tooltip: {
      trigger: kind === 'ring' ? 'item' : 'axis',
      valueFormatter: (value: unknown) => `${value}${unit}`,
      confine: true,
      textStyle: { fontSize: fontSize + 2 },
    },
  }
  if (kind === 'ring') {
    const { values } = series[0]!
    // Slices of nothing would all be the same size. Without any, the ring is grey.
    const data = values.some(Boolean) ? values.map((value, index) => ({ value, name: names[index] })) : []
    const label = { show: isPrinted, formatter: `{b} {c}${unit}` }
    const radius = isPrinted ? ['35%', '60%'] : ['48%', '78%']
    /** A gap separates the slices, also if their colours look alike. */
    const itemStyle = { borderColor: '#fff', borderWidth: 2 }
    return { ...common, series: [{ type: 'pie', radius, itemStyle, label, data }] }
  }
  const digits = Math.max(...series.flatMap(({ values: all }) => all.map((value) => String(value).length)))
  const short = (name: string) => (name.length > longest ? `${name.slice(0, longest)}...` : name)
  const isColumn = kind === 'column'
  /** Degrees by which the names of columns are turned, so that each has room. */
  const turn = fontSize > 14 ? 60 : names.some((name) => name.length > 3) ? 25 : 0
  const categories = {
    type: 'category',
    data: names,
    axisLabel: wraps
      ? { fontSize, interval: 0, width: 40, overflow: 'break' }
      : { fontSize, formatter: short, interval: isPrinted ? 'auto' : 0, rotate: isColumn ? turn : 0 },
  }
  // One scale for all columns, also for those out of view.
  const part = { startValue: 0, endValue: IN_VIEW - 1, zoomLock: true, filterMode: 'none' }
  const values = {
    type: 'value',
    name: unit,
    /** Keeps it below the legend. */
    nameGap: 0.7 * fontSize,
    nameTextStyle: { fontSize, verticalAlign: 'bottom' },
    axisLabel: { fontSize, hideOverlap: true },
    /** Nothing has half a project. */
    minInterval: unit ? 0 : 1,
  }
  return {
    ...common,
    legend: { show: series.length > 1, top: 0, icon: 'circle', textStyle: { fontSize } },
    grid: {
      top: 3 * fontSize,
      left: 8,
      // The longest figure can stand behind the longest bar.
      right: isColumn ? 16 : 8 + 0.55 * fontSize * digits,
      bottom: 28,
      outerBoundsMode: 'same',
      outerBoundsContain: 'axisLabel',
      // Names and figures come first where all three have no room.
      outerBoundsClampWidth: 0,
    },
    xAxis: isColumn ? categories : { ...values, position: 'top', nameLocation: 'start' },
    yAxis: isColumn ? values : { ...categories, inverse: true },
    dataZoom:
      isColumn && names.length > IN_VIEW && !isPrinted
        ? [
            { ...part, type: 'inside', preventDefaultMouseMove: false },
            { ...part, ...SCROLL_BAR, type: 'slider' },
          ]
        : [],
    series: series.map(({ name, values: data }) => ({
      type: 'bar',
      name,
      data,
      barMaxWidth: 16,
      label: { show: isPrinted || !isColumn || series.length < 2, fontSize, position: isColumn ? 'top' : 'right' },
      // Figures that run into each other would read as one. A tap tells those that are left out.
      labelLayout: { hideOverlap: isColumn && !isPrinted },
      stack: stacked ? 'all' : undefined,
    })),
  }
}
