import { paged, refuse, service } from '../../service'

const QUALIFICATIONS = [
  { id: '1', qualityName: '一级建造师', qualityType: '1', majorType: '1', qualityGrade: '1' },
  { id: '2', qualityName: '一级造价工程师', qualityType: '2', majorType: '2', qualityGrade: '1' },
]

/** A company's own records of its qualifications and staff. */
export default service('/api/saas-subject', {
  'GET /center/corp/detail/getTaxBySubjectId': () => ({ tags: '高新技术企业,重合同守信用,A级纳税人' }),

  'POST /center/corp/detail/pageCorpQualification': (_, { world: { time } }) =>
    paged([
      {
        certificateCode: 'D242900147',
        qualityGrade: '机电工程施工总承包二级',
        invalidTime: time.day(900),
        sourcesType: true,
        validStatus: true,
        modifyTime: time.day(-300),
      },
    ]),

  'POST /center/corp/detail/pageStaff': (_, { account: { subject }, world: { staff, time } }) =>
    paged(
      staff
        .filter(({ corpId }) => corpId === subject?.subjectId)
        .map(({ employeeId, employeeName, certNo, deptName }, index) => ({
          id: employeeId,
          staffName: employeeName,
          certNo,
          technicalTitle: index % 2 ? '工程师' : '高级工程师',
          post: `${deptName}主管`,
          degreeName: '本科',
          employTime: time.day(-2400 - index * 300),
        })),
    ),
  'POST /center/corp/detail/pageStaffQualification': (_, { world: { time } }) =>
    paged(QUALIFICATIONS.map((one) => ({ ...one, validStatus: true, sourcesType: true, modifyTime: time.day(-260) }))),
  'GET /center/corp/detail/getStaffQualificationById': ({ id }, { world: { time } }) => ({
    ...(QUALIFICATIONS.find((one) => one.id === id) ?? refuse('资质不存在')),
    certificateCode: `LC2021${id}0386`,
    certificateEndTime: time.day(700),
    qualityAttachmentId: 'licence',
  }),

  /** The account from which experts are paid. */
  'GET /cg/subjectBankFeeRel/queryAccountGgExpert': () => ({
    bankAccount: '8110 0010 1300 4456 903',
    accountName: '岚川城建投资集团有限公司',
    bankName: '岚川商业银行滨江支行',
    payWayName: '银企直连',
  }),
})
