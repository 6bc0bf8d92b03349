import { h } from 'vue'
import StateTag from '@/components/rows/StateTag.vue'
import { blocks, card, recordScreen, time, type DetailPageParams } from '@/records'
import { accepted, acceptedPage } from '@/server/accepted'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { ALL, source, valid } from './personnelQualification'

interface CorpQualification {
  certificateCode?: string
  qualityGrade?: string
  invalidTime?: number
  sourcesType?: boolean
  validStatus?: boolean
  modifyTime?: number
}

type Wanted = DetailPageParams<'subjectTags' | 'qualificationInfo'>

/** The tags that the platform has given the company, and its qualifications. */
export default recordScreen({
  more: {
    tags: async ({ subjectTags }: Wanted) =>
      subjectTags ? (await accepted(saasSubjectApi.getQyTaxBySubjectId<{ tags?: string }>()))?.tags : undefined,
    qualifications: async ({ qualificationInfo }: Wanted) =>
      qualificationInfo
        ? acceptedPage(saasSubjectApi.pageQyCorpQualification<{ list?: CorpQualification[] }>(ALL))
        : undefined,
  },
  view: (_, { tags, qualifications }, { subjectTags, qualificationInfo }: Wanted) => [
    subjectTags &&
      card(
        '企业标签',
        tags?.split(',').map((text) => [h(StateTag, { text }), ' ']),
      ),
    qualificationInfo &&
      blocks(
        '企业资质',
        qualifications,
        [
          ['资质证书编号', 'certificateCode'],
          ['资质等级', 'qualityGrade'],
          ['资质证书失效日期', 'invalidTime', time],
          ['数据来源', 'sourcesType', source],
          ['资质状态', 'validStatus', valid],
          ['登记入库时间', 'modifyTime', time],
        ],
        { empty: '暂无数据' },
      ),
  ],
})
