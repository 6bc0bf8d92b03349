import { randomUUID } from 'node:crypto'
import { filesOf } from '../records/papers'
import { refuse, service, type Address, type Answer, type Call } from '../service'

const ticket: Answer = ({ fileType, pathId = randomUUID() }, { world, platform, origin }) => {
  if (![1, 2].includes(fileType)) refuse('文件类型不正确')
  const signature = randomUUID()
  world.codes.set(signature, pathId)
  return {
    url: `${origin}/api/file/upload`,
    pathId,
    pathPre: `${platform.platformId}/${pathId}/`,
    formDTOList: [
      { key: 'policy', value: 'tarvel-upload' },
      { key: 'signature', value: signature },
    ],
  }
}

const list: Answer = ({ pathId }, { world, origin, remark }) => {
  if (pathId && !filesOf(pathId, world)) remark(`no file group ${pathId}`)
  return (filesOf(pathId, world) ?? []).map(({ fileName, content, createTime }) => ({
    fileName,
    fileSize: content.length,
    downLoadUrl: `${origin}/api/file/content/${encodeURIComponent(pathId)}/${encodeURIComponent(fileName)}?at=${createTime}`,
    createTime,
  }))
}

const remove: Answer = ({ pathId, fileName }, { world }) => {
  const group = filesOf(pathId, world) ?? refuse('文件不存在')
  world.files.set(
    pathId,
    group.filter((file) => file.fileName !== fileName),
  )
}

/** The same three addresses exist for a tenant's files and for those of the user centre. */
const forms = (prefix: '' | '/pt'): Record<Address, Answer> => ({
  [`POST ${prefix}/generatorUploadInfo` as const]: ticket,
  [`POST ${prefix}/generatorDownloadInfo open` as const]: list,
  [`POST ${prefix}/deleteFile` as const]: remove,
})

export default service('/api/file', {
  ...forms(''),
  ...forms('/pt'),
  'POST /pt/tenantDownloadInfo open': list,

  /** Where a ticket sends the file. The ticket's own fields stand for the login. */
  async 'POST /upload multipart open'({ signature, key, ...fields }, { world, remark }: Call) {
    const pathId = world.codes.get(signature)
    const file = fields.file as File | undefined
    if (!pathId || !file || key !== `${key.split('/')[0]}/${pathId}/${file.name}`) {
      remark('the form does not match its ticket')
      return new Response('', { status: 403 })
    }
    world.codes.delete(signature)
    const others = (filesOf(pathId, world) ?? []).filter(({ fileName }) => fileName !== file.name)
    const content = new Uint8Array(await file.arrayBuffer())
    const stored = { fileName: file.name, type: file.type, content, createTime: world.time.now() }
    world.files.set(pathId, [...others, stored])
    return new Response('')
  },

  'GET /content/{pathId}/{fileName} open'(_, { world, path }) {
    const file = filesOf(path.pathId ?? '', world)?.find(({ fileName }) => fileName === path.fileName)
    if (!file) return new Response('', { status: 404 })
    return new Response(file.content, {
      headers: {
        'Content-Type': file.type,
        'Content-Disposition': `inline; filename*=UTF-8''${encodeURIComponent(file.fileName)}`,
        // It has the client's own address, and a script in it would get at the login.
        'Content-Security-Policy': 'sandbox',
        'X-Content-Type-Options': 'nosniff',
      },
    })
  },
})
