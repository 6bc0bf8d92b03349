import { bankOf } from '../../facts/companies'
import { paged, refuse, service, type Call } from '../../service'

const QUALIFICATIONS = [
  { id: '1', qualityName: '一级建造师', qualityType: '1', majorType: '1', qualityGrade: '1' },
  { id: '2', qualityName: '一级造价工程师', qualityType: '2', majorType: '2', qualityGrade: '1' },
]

/** Who has been certified just now has entered nothing yet. */
const entered = <Row>({ account: { subject } }: Call, rows: Row[]) => (subject?.contact ? [] : rows)

/** A company's own records of its qualifications and staff. */
export default service('/api/saas-subject', {
  'GET /center/corp/detail/getTaxBySubjectId': (_, call) => ({ tags: entered(call, ['重合同守信用,A级纳税人'])[0] }),

  'POST /center/corp/detail/pageCorpQualification': (_, call) => {
    const { time } = call.world
    const [invalidTime, modifyTime] = [time.day(900), time.day(-300)]
    const one = { certificateCode: 'D242900147', qualityGrade: '机电工程施工总承包二级', invalidTime, modifyTime }
    return paged(entered(call, [{ ...one, sourcesType: true, validStatus: true }]))
  },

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
  'POST /center/corp/detail/pageStaffQualification': (_, call) => {
    const more = { validStatus: true, sourcesType: true, modifyTime: call.world.time.day(-260) }
    return paged(entered(call, QUALIFICATIONS).map((one) => ({ ...one, ...more })))
  },
  'GET /center/corp/detail/getStaffQualificationById': ({ id }, { world: { time } }) => ({
    ...(QUALIFICATIONS.find((one) => one.id === id) ?? refuse('资质不存在')),
    certificateCode: `LC2021${id}0386`,
    certificateEndTime: time.day(700),
    qualityAttachmentId: 'licence',
  }),

  /** The account from which experts are paid. */
  'GET /cg/subjectBankFeeRel/queryAccountGgExpert': (_, { account: { subject } }) => {
    const { accountBankName: bankName, ...account } = bankOf(subject!)
    return { ...account, bankName, payWayName: '银企直连' }
  },
})
