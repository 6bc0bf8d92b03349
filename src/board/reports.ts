export type Order = 'priceAsc' | 'priceDesc'

/** The reports that can be read as a table and exported. Their ids are too long for numbers. */
export const REPORTS = [{ id: '1530161823474655261', name: '交易项目情况', code: '13' }]

/** The months whose report of the board's figures `reportDownload` answers. No screen lists them. */
export const exportFileTable = {
  columns: ['序号', '时间', '文件'],
  /** Stands in the last column of each row. */
  link: '下载统计报告',
  rows: Array.from({ length: 11 }, (_, index) => ({
    sort: index + 1,
    fileTime: `2024-${String(index + 1).padStart(2, '0')}`,
  })),
}
