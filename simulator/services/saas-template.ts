import { refuse, service } from '../service'
import { filesOf } from '../world/papers'

const address = (origin: string, pathId: string, fileName: string) =>
  `${origin}/api/file/content/${encodeURIComponent(pathId)}/${encodeURIComponent(fileName)}`

/** Files made with the authoring tool: the purchaser's introduction first, then the document itself. */
export default service('/api/saas-template', {
  'GET /{p}/api/noTemplate/generatePresignedUrl'({ fileId }, { world, origin }) {
    const file = filesOf(fileId, world)?.[0] ?? refuse('文件不存在')
    return [address(origin, 'notice', '招标公告.html'), address(origin, fileId, file.fileName)]
  },
})
