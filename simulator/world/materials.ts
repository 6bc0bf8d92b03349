import { workday } from '../facts/calendar'
import { tradeOf } from '../facts/trades'
import type { Section } from './projects'
import { datesOf, isShortlist } from './timeline'

/** 万元 in cents. */
export const WAN = 1_000_000
export const GOODS = '12'

/**
 * What is purchased piece by piece, by project or by section: name, kind, unit, how many, and how much of the price they
 * take where there are several.
 */
const MATERIALS = `
903|台式电脑|i7 / 32GB / 1TB SSD|台|420|0.72
903|显示器|27 英寸 4K，升降支架|台|560|0.24
903|多功能一体机|A3 彩色激光，双面自动输稿|台|15|0.04
904|预拌混凝土 C30|泵送，坍落度 180±20mm|m³|62000|0.58
904|预拌混凝土 C40|抗渗等级 P8，泵送|m³|28000|0.3
904|湿拌砂浆 WM M10|保塑时间 12 小时|m³|11000|0.12
905|客梯|载重 1050kg，速度 1.75m/s|台|12
906|柴油发电机组|800kW，低噪声箱体，含并网柜|套|1
9091|浸没式超滤膜箱|PVDF，单箱 2200㎡|套|76
9092|空气悬浮鼓风机|250kW，160m³/min|台|8|0.54
9092|管式微孔曝气器|Φ90×1000mm|根|12800|0.46
914|吸水膨胀袋|50×70cm，三分钟吸水 20kg|只|40000
924|SBS 改性沥青防水卷材|聚酯胎，厚 4mm，每卷 10㎡|卷|3000
941|成套加药装置|次氯酸钠与聚合氯化铝，含储罐和自控|套|6
944|自助缴费终端|27 英寸触屏，可读证和打印|台|33
948|门座起重机|起重量 40t，幅度 45m|台|2
955|隔膜计量泵头组件|PVDF，用于 1000L/h 计量泵|套|32
962|潜水轴流泵|流量 2.5立方米/秒，扬程 6m，250kW|台|6
965|公交型自动扶梯|倾角 30°，梯级宽 1000mm|台|118
968|应急供水车|10m³ 不锈钢罐|辆|3
972|楼栋调压箱|双路，300m³/h|台|60
976|手持终端|5G，扫码，IP67|台|220
978|PE100 给水管|DN200，1.0MPa|m|46000
983|渗滤液处理成套设备|膜生物反应器与反渗透，日处理 200t|套|2
986|粮情测控分机|64 路测温，无线传输|台|46
989|道路石油沥青|70 号 A 级，热态到场|t|8600`
  .trim()
  .split('\n')
  .map((line, index) => {
    const [owner = '', materialName = '', materialAttribute = '', measurementUnit = '', quantity, part = 1] =
      line.split('|')
    const facts = { materialCode: `WL-${1001 + index}`, materialName, materialAttribute, measurementUnit }
    return { owner, part: Number(part), facts: { ...facts, purchaseQuantity: Number(quantity) } }
  })

const purchasedFor = (id: string) => MATERIALS.filter(({ owner }) => id.startsWith(owner) || owner.startsWith(id))

/** What a project or section purchases, in words. */
export const scopeOf = (id: string, trade: string) =>
  purchasedFor(id)
    .map(
      ({ facts }) =>
        `${facts.materialName} ${facts.purchaseQuantity} ${facts.measurementUnit}（${facts.materialAttribute}）`,
    )
    .join('、') + tradeOf({ trade }).scope

/** What a section purchases piece by piece. The price of a piece follows from that of the whole, in cents. */
export const materialsOf = ({ bidSectionId }: { bidSectionId: string }) =>
  purchasedFor(bidSectionId).map(({ part, facts }) => ({
    ...facts,
    unitPrice: (whole: number) => Math.round((whole * part) / facts.purchaseQuantity / 100) * 100,
  }))

/** The nearest price to which those of the pieces add up. */
export function wholePrice(section: Section, price: number): number {
  const materials = materialsOf(section)
  const sum = materials.reduce((all, { unitPrice, purchaseQuantity }) => all + unitPrice(price) * purchaseQuantity, 0)
  return !materials.length || sum === price ? price : wholePrice(section, sum)
}

const DAY = 86_400_000
/** For how many days a contract runs: from three months for small works to a year and a half for the largest. */
const termOf = (section: Section) => tradeOf(section).days ?? 30 * Math.ceil(Math.sqrt(section.estimatePrice / WAN) / 8)

export const contractEndOf = (section: Section) =>
  workday(datesOf(section).effective + termOf(section) * DAY, 0, '17:30')

/** How many days there are for works or services. Goods come after weeks, large ones after months, some all year. */
export const daysOf = (section: Section) =>
  section.tradeModeId === GOODS && !isShortlist(section)
    ? 28 + Math.round(section.estimatePrice / WAN / 35)
    : termOf(section)

/** When they are done, or arrive. */
export const deliveryOf = (section: Section) => workday(datesOf(section).effective + daysOf(section) * DAY, 0, '17:30')

/** The same under the columns that a project defines for its materials. */
export const listedMaterials = (section: Section) =>
  materialsOf(section).map(({ materialName, materialAttribute, purchaseQuantity }, index) => ({
    name: materialName,
    model: materialAttribute,
    amount: purchaseQuantity,
    delivery: deliveryOf(section),
    grade: (index % 2) + 1,
    category: '3,31',
  }))

/** Office equipment is told by its class and kind too. */
const OF_EQUIPMENT = [
  {
    columnNameCn: '能效等级',
    columnNameEn: 'grade',
    fieldType: 4,
    extMap: {
      options: [
        { code: 1, name: '一级' },
        { code: 2, name: '二级' },
      ],
    },
  },
  {
    columnNameCn: '品类',
    columnNameEn: 'category',
    fieldType: 5,
    options: [{ value: '3', label: '信息化', children: [{ value: '31', label: '计算机及外设' }] }],
  },
]

/** The columns that a section defines for its materials. */
export const materialColumns = (section: Section) => [
  { columnNameCn: '物料名称', columnNameEn: 'name', fieldType: 2 },
  { columnNameCn: '规格型号', columnNameEn: 'model', fieldType: 2 },
  { columnNameCn: '数量', columnNameEn: 'amount', unit: materialsOf(section)[0]?.measurementUnit, fieldType: 1 },
  { columnNameCn: '交货日期', columnNameEn: 'delivery', fieldType: 3 },
  ...(section.purchaseProjectId === '903' ? OF_EQUIPMENT : []),
]
