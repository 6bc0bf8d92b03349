import { blocks, code, files, minute, recordScreen, rows, time, type DetailPageParams } from '@/records'
import { accepted, acceptedPage } from '@/server/accepted'
import { platformApi } from '@/server/api/platformApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import type { CodeNameOption } from '@/values'

interface StaffMember {
  id: string
  staffName?: string
  certNo?: string
  technicalTitle?: string
  post?: string
  degreeName?: string
  employTime?: number
}

interface StaffQualification {
  id: string
  qualityName?: string
  qualityType?: string
  validStatus?: boolean
  sourcesType?: boolean
  modifyTime?: number
  certificateCode?: string
  certificateEndTime?: number
  majorType?: string
  qualityGrade?: string
  qualityAttachmentId?: string
}

/** All entries on one page. */
export const ALL = { pageNum: 1, pageSize: 1000 }

export const valid = (is: unknown) => (is ? '有效' : '无效')
export const source = (isOwn: unknown) => (isOwn ? '自主添加' : '其他')

const dictionary = (dictTypeCode: string) => () =>
  acceptedPage(platformApi.getDictionaryPage<{ list?: CodeNameOption[] }>({ dictTypeCode }))

const qualificationDetails = recordScreen({
  record: ({ id }) => accepted(saasSubjectApi.getStaffQualificationById<StaffQualification>({ id })),
  more: {
    types: dictionary('credentials_type'),
    specialities: dictionary('person_qualification_specialty'),
    levels: dictionary('person_qualification_level'),
  },
  view: (qualification, { types, specialities, levels }) =>
    rows('资质', qualification, [
      ['执业资格名称', 'qualityName'],
      ['执业资格类型', 'qualityType', code(types)],
      ['职业资格编号', 'certificateCode'],
      ['职业资格有效期', 'certificateEndTime', minute],
      ['专业', 'majorType', code(specialities)],
      ['等级', 'qualityGrade', code(levels)],
      ['资质证书附件', 'qualityAttachmentId', files],
    ]),
})

const qualificationList = recordScreen({
  record: ({ staffId, subjectId }: DetailPageParams<'staffId' | 'subjectId'>) =>
    acceptedPage(
      saasSubjectApi.pageStaffQualification<{ list?: StaffQualification[] }>({ ...ALL, staffId, subjectId }),
    ),
  view: (qualifications) =>
    blocks(
      '人员资质',
      qualifications,
      [
        ['执业资格名称', 'qualityName'],
        ['执业资格类型', 'qualityType'],
        ['数据状态', 'validStatus', valid],
        ['数据来源', 'sourcesType', source],
        ['登记入库时间', 'modifyTime', time],
      ],
      {
        empty: '暂无数据',
        details: { text: '查看', title: '资质', screen: qualificationDetails, props: ({ id }) => ({ id }) },
      },
    ),
})

/** The staff of a company, with their qualifications. */
export default recordScreen({
  record: ({ subjectId }: DetailPageParams<'subjectId'>) =>
    acceptedPage(saasSubjectApi.pageStaffQualificationforApply<{ list?: StaffMember[] }>({ ...ALL, subjectId })),
  view: (staff, _, { subjectId }: DetailPageParams<'subjectId'>) =>
    blocks(
      '人员资质',
      staff,
      [
        ['姓名', 'staffName'],
        ['证件号', 'certNo'],
        ['职称', 'technicalTitle'],
        ['职务', 'post'],
        ['最高学历', 'degreeName'],
        ['从业时间', 'employTime', time],
      ],
      {
        empty: '暂无数据',
        details: {
          text: '查看资质',
          title: '人员资质',
          screen: qualificationList,
          props: ({ id }) => ({ staffId: id, subjectId }),
        },
      },
    ),
})
