import { blocks, minute, recordScreen, rows } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseRiskApi } from '@/server/api/purchaseRiskApi'
import { translateData } from '@/values'
import type { RiskInfo, WarnMatter } from '../supervision/warnings'

export default recordScreen({
  approval: 'none',
  record: ({ id }) => accepted(purchaseRiskApi.getRiskInfoDetail<RiskInfo>({ id })),
  more: { matters: () => acceptedList(purchaseRiskApi.getWarnMatterList<WarnMatter[]>()) },
  view: (warning, { matters }) => [
    rows('项目信息', warning, [
      ['项目名称', 'purchaseProjectName'],
      ['项目编号', 'purchaseProjectCode'],
      ...sectionNames,
      ['采购单位', 'tenderName'],
      ['采购模式', 'purchasePatternName'],
      ['采购方式', 'purchaseModeName'],
      ['组织方式', 'tenderOrganizeFormName'],
      ['经办人', 'purchaseProjectManagerName'],
      ['项目单位负责人', 'projectResponsibleName'],
    ]),
    rows('预警详情', warning, [
      ['预警时间', 'warnGenerateTime', minute],
      ['预警事项', 'warnType', (code?: string) => translateData(code, matters, 'matterCode', 'matterName')],
      ['监督对象', 'supervisionObject'],
      ['提醒对象', 'remindObject'],
      ['法律依据', 'legalbasis'],
      ['预警内容', 'content'],
    ]),
    blocks(
      '涉及单位',
      warning.riskBidders ?? [],
      [
        ['单位名称', 'bidderName'],
        ['统一社会信用代码', 'bidderCode'],
        ['联系人', 'contactPerson'],
        ['联系方式', 'contactNumber'],
      ],
      { empty: '暂无数据' },
    ),
  ],
})
