import { subjectOf, type Subject } from './companies'

export interface Employee {
  employeeId: string
  employeeName: string
  corpId: string
  corpName: string
  deptId: string
  deptName: string
}

const DEPARTMENTS = ['招标采购部', '工程管理部', '财务部', '综合管理部']

/** By company. Those of LOGINS can log in. */
const PEOPLE: Record<string, string> = {
  501: '林知夏 罗景行 高敏言 秦若水 唐亦辰 许知远 邵文澜 陆时雨 梁书瑶 傅云舟 丁嘉树 魏南乔 彭思齐 蒋清如 余望川 苏明朗',
  502: '贺兰舟 孟晚晴 田子骞 郝仁杰 白露茗 谢长庚 任嘉禾 姜沐阳',
  503: '周以宁 方砚秋 卢念慈 钟立诚 莫亦凡',
  508: '沈秋白 许望舒 陶知远',
}
const LOGINS: Record<string, string> = { 林知夏: '201', 周以宁: '202', 沈秋白: '204', 许望舒: '205' }

/** Colleagues to whom an approval can be handed. */
export const employees = (subjects: Subject[]): Employee[] =>
  Object.entries(PEOPLE).flatMap(([corpId, names]) =>
    names.split(' ').map((employeeName, index) => ({
      employeeId: LOGINS[employeeName] ?? `${corpId}${10 + index}`,
      employeeName,
      corpId,
      corpName: subjectOf(subjects, corpId).subjectName,
      deptId: `${corpId}${index % DEPARTMENTS.length}`,
      deptName: DEPARTMENTS[index % DEPARTMENTS.length]!,
    })),
  )
