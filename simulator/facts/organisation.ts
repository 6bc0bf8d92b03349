import { subjectOf, type Subject } from './companies'
import { numbersOf, people } from './people'

export interface Employee {
  employeeId: string
  employeeName: string
  phone: string
  certNo: string
  corpId: string
  corpName: string
  deptId: string
  deptName: string
}

const DEPARTMENTS = ['招标采购部', '工程管理部', '财务部', '综合管理部']

/** By company. Some have an account to try. */
const PEOPLE: Record<string, string> = {
  501: '林知夏 罗景行 高敏言 秦若水 唐亦辰 许知远 邵文澜 陆时雨 梁书瑶 傅云舟 丁嘉树 魏南乔 彭思齐 蒋清如 余望川 苏明朗',
  502: '贺兰舟 孟晚晴 田子骞 郝仁杰 白露茗 谢长庚 任嘉禾 姜沐阳',
  503: '周以宁 方砚秋 卢念慈 钟立诚 莫亦凡',
  504: '陈牧野 苏映雪 顾念安 江澄明 杜若涵',
  508: '沈秋白 许望舒 陶知远 韦思齐 程以安',
  510: '秦望舒 陆清扬 钱一诺 方以恒 宋思远',
  511: '路明川 葛知行 岳文博 温书言 庄以安',
  512: '温庭远 裴明朗 简文清 盛嘉言 戚远航',
  513: '柳望山 凌书墨 纪清和 尹思源 卓文珺',
  514: '梅镇海 樊江平 骆远帆 项知微 滕家骏',
  515: '何春生 田知禾 莫怀瑜 穆清扬 丛以南',
  516: '赵行远 甘雨桐 柯文轩 褚明诚 窦一鸣',
  517: '金以恒 桑若谷 匡正言 冷清秋 霍思远',
  518: '林清源 鲁知远 查文涛 游嘉木 单慧敏',
  519: '顾丰年 仓明远 薛知微 欧静文 米书航',
  520: '高屹川 毕云舒 邢致远 芮安然 关山明',
}
const ACCOUNTS = people()

export const staffOf = ({ subjectId: corpId, subjectName: corpName }: Subject, names: string): Employee[] =>
  names.split(' ').map((employeeName, index) => {
    const employeeId = ACCOUNTS.find(({ name }) => name === employeeName)?.id ?? `${corpId}${10 + index}`
    return {
      employeeId,
      employeeName,
      ...numbersOf(employeeId),
      corpId,
      corpName,
      deptId: `${corpId}${index % DEPARTMENTS.length}`,
      deptName: DEPARTMENTS[index % DEPARTMENTS.length]!,
    }
  })

/** Colleagues to whom an approval can be handed. */
export const employees = (subjects: Subject[]): Employee[] =>
  Object.entries(PEOPLE).flatMap(([corpId, names]) => staffOf(subjectOf(subjects, corpId), names))
