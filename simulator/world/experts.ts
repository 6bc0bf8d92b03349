import type { Section } from './projects'
import { reached } from './steps'

const NAMES = ['范仲凯', '俞静姝', '霍启明', '冉若飞']
const SPECIALITIES = ['市政工程', '结构工程', '工程造价', '机电工程']
const EMPLOYERS = ['岚川市建筑设计研究院', '岚川理工大学', '岚川正信造价咨询有限公司', '退休']

/** Who evaluates a section. Experts are drawn shortly before the opening. */
export const expertsOf = (section: Section) =>
  (reached(section, 'tender') ? NAMES : []).map((name, index) => ({
    name,
    phone: `138000${section.bidSectionId}${index}`,
    certNo: `42909919${68 + index * 4}0612${1030 + index}`,
    speciality: SPECIALITIES[index],
    employer: EMPLOYERS[index],
    account: `6222 0231 0000 77${section.bidSectionId.slice(2)} ${index}`,
  }))
