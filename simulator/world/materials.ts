import { workday } from './calendar'
import type { Section } from './projects'
import { datesOf } from './timeline'

interface Material {
  materialCode: string
  materialName: string
  materialAttribute: string
  measurementUnit: string
  purchaseQuantity: number
  /** How much of the section's price it takes. */
  part: number
}

const material = (
  materialCode: string,
  materialName: string,
  materialAttribute: string,
  measurementUnit: string,
  purchaseQuantity: number,
  part: number,
): Material => ({ materialCode, materialName, materialAttribute, measurementUnit, purchaseQuantity, part })

const MATERIALS: Record<string, Material[]> = {
  903: [
    material('WL-1001', '台式电脑', 'i7 / 32GB / 1TB SSD', '台', 420, 0.72),
    material('WL-1002', '显示器', '27 英寸 4K，升降支架', '台', 560, 0.24),
    material('WL-1003', '多功能一体机', 'A3 彩色激光，双面自动输稿', '台', 15, 0.04),
  ],
  904: [
    material('WL-2001', '预拌混凝土 C30', '泵送，坍落度 180±20mm', 'm³', 62000, 0.58),
    material('WL-2002', '预拌混凝土 C40', '抗渗等级 P8，泵送', 'm³', 28000, 0.3),
    material('WL-2003', '湿拌砂浆 WM M10', '保塑时间 12 小时', 'm³', 11000, 0.12),
  ],
  906: [material('WL-3001', '柴油发电机组', '800kW，低噪声箱体，含并网柜', '套', 1, 1)],
}

const GOODS = '12'

/** What a section purchases piece by piece. The price of a piece follows from that of the whole, in cents. */
export const materialsOf = ({ purchaseProjectId, purchaseProjectName, tradeModeId }: Section) =>
  (
    MATERIALS[purchaseProjectId] ??
    (tradeModeId === GOODS
      ? [
          material(
            `WL-${purchaseProjectId}`,
            purchaseProjectName.replace(/(更新)?(询价|成套设备)?采购$/, ''),
            '详见技术规格书',
            '批',
            1,
            1,
          ),
        ]
      : [])
  ).map(({ part, ...facts }) => ({
    ...facts,
    unitPrice: (whole: number) => Math.round((whole * part) / facts.purchaseQuantity / 100) * 100,
  }))

/** The nearest price to which those of the pieces add up. */
export function wholePrice(section: Section, price: number): number {
  const materials = materialsOf(section)
  const sum = materials.reduce((all, { unitPrice, purchaseQuantity }) => all + unitPrice(price) * purchaseQuantity, 0)
  return !materials.length || sum === price ? price : wholePrice(section, sum)
}

/** Goods come some weeks after the contract. */
export const deliveryOf = (section: Section) => workday(datesOf(section).contracted, 20, '10:00')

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
