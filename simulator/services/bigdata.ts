import { readFileSync } from 'node:fs'
import { service, type Answer } from '../service'

const SECOND: Record<string, string[]> = {
  工程: ['市政工程', '房屋建筑', '机电安装'],
  货物: ['建筑材料', '机电设备', '办公设备'],
  服务: ['咨询', '物业', '运维'],
}

/** What the slices of a purchase catalogue consist of. */
const secondLevel =
  (catalogue: 'sasac' | 'trading', figure: 'num' | 'price', unit: number): Answer =>
  () =>
    Object.entries(SECOND).flatMap(([first, names]) =>
      names.map((name, index) => ({
        [`${catalogue}FirstName`]: first,
        [`${catalogue}secondname`]: name,
        [`${catalogue}second${figure}`]: (3 - index) * unit,
      })),
    )

const report = readFileSync(new URL('../files/report.xlsx', import.meta.url))
const download: Answer = () =>
  new Response(report, {
    headers: { 'Content-Type': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet' },
  })

/** Single statistics, and reports as files. */
export default service('/api', {
  'POST /bigdata/common/list/1530161823474655255': secondLevel('sasac', 'num', 9),
  'POST /bigdata/common/list/1530161823474655256': secondLevel('sasac', 'price', 41_250),
  'POST /bigdata/common/list/1530161823474655259': secondLevel('trading', 'num', 9),
  'POST /bigdata/common/list/1530161823474655260': secondLevel('trading', 'price', 41_250),
  'POST /bigdata/common/getDownload/1530161823474655261': download,
  'POST /saas-system-manager/dataAnalysisPull/trvApp/jyxmpmqk/getDownload': download,
})
