import type { World } from '.'
import { biddersOf } from './bidders'
import { recordId } from './ids'

/** What the platform watches for. */
export const matters = [
  { matterCode: 'W01', matterName: '投标单位存在关联关系' },
  { matterCode: 'W02', matterName: '投标文件硬件特征码一致' },
  { matterCode: 'W03', matterName: '公告期短于规定时限' },
  { matterCode: 'W04', matterName: '异议超期未答复' },
  { matterCode: 'W05', matterName: '合同超期未备案' },
]

const [LOW, MIDDLE, HIGH] = [1, 2, 3]
const FOUND: [warnType: string, level: number, content: string, basis: string][] = [
  ['W01', HIGH, '两家投标单位的法定代表人互为对方股东，持股均超过 20%。', '《招标投标法实施条例》第三十四条'],
  ['W04', MIDDLE, '供应商提出的异议已超过三日未答复。', '《招标投标法实施条例》第二十二条'],
  ['W03', LOW, '公告发布至截标不足二十日。', '《招标投标法》第二十四条'],
  ['W02', HIGH, '两份投标文件由同一台计算机编制。', '《招标投标法实施条例》第四十条'],
  ['W05', LOW, '中标通知书发出后三十日内未完成合同备案。', '《招标投标法》第四十六条'],
]

/** Warnings about sections of all companies, the newest first. */
export const risksOf = (world: World) =>
  world.sections
    .filter(({ status }) => status === 1)
    .flatMap((section, index) =>
      [index, index + 2].map((kind, number) => {
        const [warnType, riskLevel, content, legalbasis] = FOUND[kind % FOUND.length]!
        return {
          ...section,
          id: recordId(section.bidSectionId, 'risk', number),
          riskLevel,
          warnType,
          content,
          legalbasis,
          tenderName: section.tendererName,
          warnGenerateTime: world.time.ago(3 + index * 31 + number * 57),
          tenderOrganizeFormName: section.agencyId ? '委托代理' : '自行组织',
          projectResponsibleName: '罗景行',
          supervisionObject: section.tendererName,
          remindObject: section.purchaseProjectManagerName,
          riskBidders: biddersOf(section, world)
            .slice(0, 2)
            .map(({ name, code, contact }) => ({
              bidderName: name,
              bidderCode: code,
              contactPerson: contact.name,
              contactNumber: contact.phone,
            })),
        }
      }),
    )
    .sort((one, other) => other.warnGenerateTime - one.warnGenerateTime)
