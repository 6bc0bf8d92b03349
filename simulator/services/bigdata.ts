import { readFileSync } from 'node:fs'
import { GROUPS } from '../facts/companies'
import { purchasePatterns, tradeDomains } from '../facts/rules'
import { announcedBy, detailColumns, EXCEPTIONS, figuresBy, groupsOf, tradeDetails } from '../records/market'
import { paged, seenBy, service, type Answer, type Call } from '../service'

/** What the slices of a purchase catalogue consist of. */
const secondLevel =
  (catalogue: 'sasac' | 'trading', figure: 'num' | 'price'): Answer =>
  (_, call) =>
    figuresBy(
      announcedBy(GROUPS, seenBy(call)),
      call.world,
      ({ tradeModeName, trade }) => `${tradeModeName.slice(0, 2)} ${trade}`,
    ).map(({ name, bargainNumber, bargainAmount }) => ({
      [`${catalogue}FirstName`]: name.split(' ')[0],
      [`${catalogue}secondname`]: name.split(' ')[1],
      [`${catalogue}second${figure}`]: figure === 'num' ? bargainNumber : bargainAmount,
    }))

const report = readFileSync(new URL('../files/report.xlsx', import.meta.url))
const download: Answer = () =>
  new Response(report, {
    headers: { 'Content-Type': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet' },
  })

interface Template {
  id: string
  templateName: string
  columns: string[]
}
const FIRST = [
  ['标段概览', 4],
  ['主体名录', 3],
  ['投标报价', 6],
  ['异常汇总', 5],
] as const

/** Searches that somebody has prepared: the platform's own and those that people have saved. */
function templatesOf(kind: number, { world }: Call): Template[] {
  const key = `templates of ${kind}`
  const [templateName, columns] = FIRST[kind - 1]!
  if (!world.saved.has(key)) {
    const ids = detailColumns(kind, world).slice(0, columns)
    world.saved.set(key, { list: [{ id: `${kind}-1`, templateName, columns: ids.map(({ id }) => id) }] })
  }
  return world.saved.get(key)!.list
}

const details =
  (kind: number): Answer =>
  (asked, call) =>
    paged(tradeDetails(kind, asked, seenBy(call)))

/** Single statistics, details of the trade, and reports as files. */
export default service('/api', {
  'POST /bigdata/common/list/1530161823474655255': secondLevel('sasac', 'num'),
  'POST /bigdata/common/list/1530161823474655256': secondLevel('sasac', 'price'),
  'POST /bigdata/common/list/1530161823474655259': secondLevel('trading', 'num'),
  'POST /bigdata/common/list/1530161823474655260': secondLevel('trading', 'price'),
  'POST /bigdata/common/list/1530031823474655238': () =>
    tradeDomains.map(({ id, tradeDomainName }) => ({ id, trade_domain_name: tradeDomainName })),
  'POST /bigdata/common/list/1530031823474655246': () => purchasePatterns.map(({ id, name }) => ({ id, name })),
  'POST /bigdata/common/list/1531467182704165225': () =>
    ['工程类', '货物类', '服务类'].map((dict_name, place) => ({ id: 'ABC'[place], dict_name })),
  'POST /bigdata/common/list/1531103506520342603': (_, { world }) =>
    groupsOf(world).map(({ subjectId, subjectName }) => ({ subject_id: subjectId, subject_name: subjectName })),
  'POST /bigdata/common/list/1531103506520342582': () =>
    EXCEPTIONS.map((exception_name, place) => ({ id: String(place + 1), exception_name })),
  'POST /bigdata/common/page/1531103506520342557': details(1),
  'POST /bigdata/common/page/1531103506520342542': details(2),
  'POST /bigdata/common/page/1531103506516148420': details(3),
  'POST /bigdata/common/page/1531103506516148393': details(4),
  'GET /bigdata/dataColumn/getDataColnumListByDetailCode': ({ detailCategory }, { world }) =>
    detailColumns(Number(detailCategory), world),
  'GET /bigdata/dataColumn/getDetailCodeByTemplateId'({ templateId }, call) {
    const kind = Number(String(templateId)[0])
    const template = templatesOf(kind, call).find(({ id }) => id === templateId)
    return detailColumns(kind, call.world).filter(({ id }) => template?.columns.includes(id))
  },
  'POST /bigdata/exportTemplate/getExportTemplateByTemplateCategory': ({ templateCategory }, call) =>
    templatesOf(Number(templateCategory), call).map(({ id, templateName }) => ({ id, templateName })),
  'POST /bigdata/exportTemplate/add'({ templateCategory, templateName, colnumDetils }, call) {
    const list = templatesOf(Number(templateCategory), call)
    list.push({ id: `${templateCategory}-${list.length + 1}`, templateName, columns: colnumDetils })
  },
  'POST /bigdata/common/getDownload/1530161823474655261': download,
  'POST /saas-system-manager/dataAnalysisPull/trvApp/jyxmpmqk/getDownload': download,
})
