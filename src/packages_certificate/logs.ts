import { usePagedList } from '@/components/lists/usePagedList'
import { codes } from '@/domain/codes'
import type { ResponseEnvelope } from '@/server/request'

/** The uses of a certificate, by their code in the logs. */
export const caUseTypeList = codes([9, '文件电子签名'], [1, '文件加密'], [2, '文件解密'], [0, '登录'], [10, '撤销签章'])

export interface LogEntry {
  id: string
  type: number
  create_time: number
  content?: string
  user_name?: string
}

/** A list of the CA server, which sends no total. */
export const useCaList = <Row extends { id: string }>(
  fetchPage: (page: { page: number; page_size: number }) => Promise<ResponseEnvelope<Row[]>>,
  pageSize = 10,
) =>
  usePagedList<Row>(
    async ({ pageNum: page, pageSize: page_size }) => {
      const { data, ...reply } = await fetchPage({ page, page_size })
      return { ...reply, data: { list: data } }
    },
    { pageSize, keyOf: ({ id }) => id },
  )
