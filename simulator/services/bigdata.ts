import { readFileSync } from 'node:fs'
import { crc32 } from 'node:zlib'
import { purchasePatterns, tradeDomains } from '../facts/rules'
import { detailColumns, EXCEPTIONS, figuresBy, groupsOf, rankingOf, sectionsOf, tradeDetails } from '../records/market'
import { paged, seenBy, service, type Answer, type Call } from '../service'

/** What the slices of a purchase catalogue consist of. */
const secondLevel =
  (catalogue: 'sasac' | 'trading', figure: 'num' | 'price'): Answer =>
  (_, call) =>
    figuresBy(sectionsOf({}, seenBy(call)), call.world, (one) => `${one.tradeModeName.slice(0, 2)} ${one.trade}`).map(
      ({ name, bargainNumber, bargainAmount }) => ({
        [`${catalogue}FirstName`]: name.split(' ')[0],
        [`${catalogue}secondname`]: name.split(' ')[1],
        [`${catalogue}second${figure}`]: figure === 'num' ? bargainNumber : bargainAmount,
      }),
    )

const blank = readFileSync(new URL('../files/report.xlsx', import.meta.url))
/** The ranking of the groups as a spreadsheet, for a period of moments or of whole days. */
const download: Answer = ({ startTime, endTime, orderBy, ...asked }, call) => {
  const end = /-/.test(endTime) ? `${endTime}T24:00+08:00` : endTime
  const period = { startTime: new Date(startTime), endTime: new Date(end) }
  const rows = rankingOf(sectionsOf({ ...asked, ...period }, seenBy(call)), call.world).map(
    ({ bargainNumber, companyName, bargainAmount }) =>
      `<row><c><v>${bargainNumber}</v></c><c t="inlineStr"><is><t>${companyName}</t></is></c><c><v>${bargainAmount}</v></c></row>`,
  )
  // The sheet is the first file in the archive: plain text, with room for its rows.
  const file = Buffer.from(blank)
  file.write((orderBy === 'priceAsc' ? rows.reverse() : rows).join(''), file.indexOf('</row>') + 6)
  const checksum = crc32(file.subarray(file.indexOf('<?xml'), file.indexOf('PK', 2)))
  for (const place of [14, file.indexOf('PK\x01\x02') + 16]) file.writeUInt32LE(checksum, place)
  return new Response(file, {
    headers: { 'Content-Type': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet' },
  })
}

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
