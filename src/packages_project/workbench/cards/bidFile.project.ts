import { docType, TENDER_DOC_CHARGE_TYPE, TENDER_DOC_STATUS } from '@/domain/documents'
import { code, figure, yesNo } from '@/records'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import { price } from '../blocks'
import type { ProjectStep } from '../facts'
import { stepLink } from '../links'
import { changes } from '../shared/changes'
import { docCode, DOCUMENT, signatures, type Signed } from '../shared/documents'
import { sidewaysBlock } from '../sideways'

interface TenderDoc extends Signed {
  id: string
  fileName?: string
  useBraidTool?: boolean
  braidFileName?: string
  purchaseProjectName?: string
  status?: number
  tenderDocChargeType?: number
  sellDoc?: boolean
  docPrice?: number
  tenderDocDissentTotal?: number
  tenderDocDissentSignTotal?: number
  acceptDissentCount?: number
  tenderDocDissentAnswerTotal?: number
  /** 0: the list of buyers shows; 1: the list of downloads; 2: both. */
  showCondition?: number | string
}

const TITLE = '招标/采购文件'
const BY_FILE = 2

/** The name of a document. Those of the authoring tool may have none, and get a number if there are several. */
function nameOf(document: TenderDoc, all: TenderDoc[], projectName = ''): string | undefined {
  if (!isOne(document.useBraidTool)) return document.fileName
  const nameless = all.filter(({ useBraidTool, braidFileName }) => isOne(useBraidTool) && !braidFileName)
  const number = nameless.length > 1 ? nameless.indexOf(document) : ''
  return document.braidFileName || `${document.purchaseProjectName ?? projectName}${number}`
}

/** All procurement documents of a project, a page for each. */
export default function bidFile({ base }: ProjectStep) {
  const query = { purchaseProjectId: base.purchaseProjectId, docType: docType(base) }
  return [
    sidewaysBlock(TITLE, {
      ask: () => acceptedList(purchaseExecuteApi.getProjectTenderDocList<TenderDoc[]>(query)),
      name: (document, all) => nameOf(document, all, base.purchaseProjectName),
      rows({ tenderDocChargeType }) {
        const isSoldByFile = Number(tenderDocChargeType) === BY_FILE
        return [
          ['文件状态', 'status', code(TENDER_DOC_STATUS)],
          ...signatures(),
          [
            '招标/采购文件收费方式',
            () => (Number(tenderDocChargeType) ? code(TENDER_DOC_CHARGE_TYPE)(tenderDocChargeType) : '无文件费'),
          ],
          isSoldByFile && ['是否出售', 'sellDoc', yesNo],
          isSoldByFile && ['标书价格', 'docPrice', price],
          ['提出异议', 'tenderDocDissentTotal', figure],
          ['已签收异议', 'tenderDocDissentSignTotal', figure],
          ['已受理异议', 'acceptDissentCount', figure],
          ['已答复异议', 'tenderDocDissentAnswerTotal', figure],
        ]
      },
      links(listed) {
        // The document's own id, whatever the platform has sent as `tenderDocId`.
        const document = { ...listed, tenderDocId: listed.id }
        const shows = String(document.showCondition)
        return [
          stepLink(`查看${TITLE}`, docCode(base), document),
          ['0', '2'].includes(shows) && stepLink('查看文件发售情况', 'fileSaleDetailDoc', { ...document, sellDoc: 1 }),
          ['1', '2'].includes(shows) && stepLink('查看文件下载情况', 'fileSaleDetailDoc', { ...document, sellDoc: 0 }),
        ]
      },
      below: (document) => [changes(base, DOCUMENT, document?.id)],
    }),
  ]
}
