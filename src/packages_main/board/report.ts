import deployment from '@deployment'
import { BLOCKS, chartOf, type ChartBlockConfig, type DashboardData } from '@/board/blocks'
import { askForFiles } from '@/components/files/listFiles'
import { fetchCode, toast } from '@/kit'
import { pdfPage } from '@/records/documents'
import { accepted } from '@/server/accepted'
import { dataStatisticsApi } from '@/server/api/dataStatisticsApi'
import { openViewer, session } from '@/session'
import { YUAN_PER_WAN, type DashboardQuery } from './query'
import { REPORT_CHARTS } from './tiles'

const FAILED = '文件生成失败'

/**
 * Lets the platform make a report of the board's figures, and opens it. All its charts are drawn here, also those that
 * are not on the screen.
 */
export async function openReport(
  board: DashboardData,
  { companyCode, startTime, endTime }: DashboardQuery,
): Promise<void> {
  const { pictureOf } = await fetchCode(() => import('@/components/charts/draw'))
  const pictures: Record<string, string> = {}
  for (const [index, [code, choice]] of REPORT_CHARTS.entries()) {
    // A chart takes a while to draw. The pause keeps the app responsive.
    await new Promise((resolve) => setTimeout(resolve))
    const block: ChartBlockConfig = BLOCKS[code]
    const picture = pictureOf(chartOf(block, block.choices[choice]!, YUAN_PER_WAN), board[block.list] ?? [])
    pictures[`reportImgBase64_${String(index + 1).padStart(2, '0')}`] = picture
  }
  const form = { ...pictures, companyCode, startTime, endTime }
  const made = await dataStatisticsApi.generateGzwReport<string | null>(form)
  const pathId = await accepted(made, made.errMessage || FAILED)
  const server = session.baseUrl.get() || deployment.centerServerUrl
  const [file] = (await accepted(askForFiles({ pathId: pathId ?? '', server }), FAILED)) ?? []
  if (!file) throw new Error(FAILED)

  toast('文件生成成功')
  session.downloadUrl.set(file.downLoadUrl)
  const page = pdfPage(file.downLoadUrl, undefined, session.baseUrl.get() || deployment.requestUrl)
  openViewer(page, { title: '数据看板', exportBtn: true })
}
