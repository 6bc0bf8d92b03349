import { card, files, recordScreen } from '@/records'
import { getPremeetNotice, premeetCard, premeetFields } from '../../shared/premeetNotice'

export default recordScreen({
  approval: 'unrecorded',
  record: getPremeetNotice,
  more: { fields: premeetFields('CG-0093') },
  view: (notice, { fields }) => [premeetCard(notice, fields), card('投标预备会记录', files(notice.meetRecordFileId))],
})
