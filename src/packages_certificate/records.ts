import type { ListItemField } from '@/components/rows/QkListItem.vue'
import { CA_TYPE } from '@/domain/subjects'
import { accepted } from '@/server/accepted'
import { caServerApi } from '@/server/api/caServerApi'
import { caKeys } from './session'
import type { CertOrder, ServerCert } from './tw'

export interface CaCertRecord {
  cert: ServerCert & { type?: number; award_agency?: string; down_time?: number; password?: string }
  certOrder: CertOrder
}

/** One certificate with the order that it came from. */
export async function getCertificate(id: string): Promise<CaCertRecord> {
  const { cert, certOrder } = (await accepted(caServerApi.caApiCert<Partial<CaCertRecord>>({ ...caKeys(), id }))) ?? {}
  if (!cert) throw new Error('未找到此证书，请返回后刷新')
  return { cert, certOrder: certOrder ?? ({} as CertOrder) }
}

/**
 * Changes what a certificate may be used for, or whether it may be used. The server always takes both. So they are read
 * before: somebody may have changed the other one since it was shown.
 */
export async function changeCertificate(
  id: string,
  change: (cert: CaCertRecord['cert']) => Partial<Pick<ServerCert, 'grant_range' | 'use_status'>>,
): Promise<CaCertRecord['cert']> {
  const { cert } = await getCertificate(id)
  const changed = { ...cert, ...change(cert) }
  const { grant_range = '', use_status } = changed
  await accepted(caServerApi.apiUpdateCerts({ cert_id: id, grant_range, use_status }))
  return changed
}

/** The rows that all screens show of a certificate. `holder` is left out if another card shows the person. */
export const certificateRows = (holder?: ListItemField): ListItemField[] => [
  { title: '证书名称', rule: 'user_name' },
  ...(holder ? [holder] : []),
  { title: '证书类型', rule: 'type', type: 'val', config: { formatList: CA_TYPE } },
  { title: '序列号', rule: 'serial_num' },
  { title: '生效日期', rule: 'begin_time', type: 'data' },
  { title: '终止日期', rule: 'end_time', type: 'data' },
  { title: '颁发机构', rule: 'award_agency' },
  { title: '安装时间', rule: 'down_time', type: 'data' },
  { title: '证书主题', rule: 'title' },
]
