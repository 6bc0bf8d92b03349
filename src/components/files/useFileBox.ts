import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { download, reasonOf, Refused, say, toast, toastError, whileBusy } from '@/kit'
import { accepted, acceptedList } from '@/server/accepted'
import { fileServiceApi } from '@/server/api/fileServiceApi'
import { askForFiles, recordOf, type FileGroup } from './listFiles'
import { freeName } from './names'
import { readRefusal } from './openRemoteFile'
import { sendFile } from './sendFile'

/** A file of a group, as boxes and viewers hold it. */
export interface FileRecord {
  name: string
  /** Where it can be fetched. */
  path: string
  /** The group that it is in; empty for one that has only been picked. */
  pathId: string
  size?: number
  createTime?: number | string
}

/** A file of a box, with what its upload needs. */
export interface BoxFile extends FileRecord {
  /** Its content. That of a stored file is downloaded when its turn comes. */
  content?: File
  progress?: number
  /** Stops its upload. */
  upload?: AbortController
  /** Why the upload failed. */
  fault?: string
  /** The group that it was sent to. It may have arrived there although the upload failed. */
  sentTo?: string
}

export interface BoxOptions extends Omit<FileGroup, 'pathId'> {
  pathId?: string | number | null
  /** The most files that the group keeps: one more deletes the oldest. 0 for any number. */
  count?: number
}

/** Tells that files are missing, because their upload has ended with the page. */
export const tellCutOff = () => toast('附件未上传完成，需重新添加')

interface Listeners {
  success: (file: FileRecord) => void
  downloadSuccess: (files: FileRecord[]) => void
  /** The last file is gone, and so the record has no group any more. */
  emptied: () => void
}

interface Group {
  /** Missing for a new group, until its first file has arrived. */
  pathId?: string
  /** Whether the screen has brought it. Then it belongs to a stored record. */
  isStored?: boolean
  isLoading?: boolean
  /** Why it could not be listed. */
  fault?: string
}

/**
 * The files that a group is to hold. Those that it lacks are uploaded, one after the other. The group of a stored record is
 * never changed, because the record may not be saved in the end: the first change leaves it for a new one.
 */
export function useFileBox(options: BoxOptions, tell: Listeners) {
  const files = ref<BoxFile[]>([])
  /** Another group is always another object. So a late answer can tell that it is for the one before. */
  const group = ref<Group>({})
  const isThere = ({ pathId }: FileRecord) => pathId === group.value.pathId
  const successList = computed(() => files.value.filter(isThere))
  const awaitUploadList = computed(() => files.value.filter((file) => !isThere(file)))

  watch(
    () => String(options.pathId ?? ''),
    (pathId, before) => {
      // The screen has taken over the group that was made here.
      if (pathId && pathId === group.value.pathId) return
      // The screen shows another record now, whose group these files don't belong to. Without a group before, they join
      // this one.
      if (before) {
        leaveFiles()
        files.value = []
      }
      group.value = pathId ? { pathId, isStored: true } : {}
      void load()
    },
    { immediate: true },
  )

  async function load(): Promise<void> {
    const mine = group.value
    const { pathId } = mine
    if (!pathId) return
    Object.assign(mine, { isLoading: true, fault: undefined })
    try {
      const listed = await acceptedList(askForFiles({ ...options, pathId }))
      if (mine !== group.value) return
      files.value = [...listed.map((file) => ({ ...recordOf(file), pathId })), ...awaitUploadList.value]
      tell.downloadSuccess(successList.value)
    } catch (error) {
      mine.fault = reasonOf(error) || '附件加载失败'
    }
    mine.isLoading = false
    void sendAll()
  }

  const urls: string[] = []
  function add(file: File): void {
    // A phone can hand over the mere name of a file that still lies elsewhere, such as in a cloud.
    if (!file.size) return void toast(`“${file.name}”没有内容，请重新选择`)
    // A box for one file takes the newest, also in place of one whose upload has failed.
    if (options.count === 1) awaitUploadList.value.forEach(giveUp)
    const path = URL.createObjectURL(file)
    urls.push(path)
    files.value.push({ name: file.name, path, pathId: '', size: file.size, content: file })
    goOn()
  }

  function retry(file: BoxFile): void {
    Object.assign(file, { fault: undefined, progress: 0 })
    goOn()
  }

  /** The files of the group may have to be copied, so they are asked for again if that has failed. */
  const goOn = () => void (group.value.fault ? load() : sendAll())

  let isSending = false
  async function sendAll(): Promise<void> {
    if (isSending) return
    isSending = true
    for (let next = nextFile(); next; next = nextFile()) {
      const { isStored, fault } = group.value
      if (!isStored || options.count === 1) await send(next)
      else if (fault) fail(next, fault)
      else leaveGroup()
    }
    isSending = false
  }
  /** Begins a new group. It lacks all files so far, so these come next, and `send` copies them into it. */
  const leaveGroup = () => void (group.value = {})
  const nextFile = () => (group.value.isLoading ? undefined : awaitUploadList.value.find(({ fault }) => !fault))

  async function send(file: BoxFile): Promise<void> {
    const mine = group.value
    const { count, isPtFile } = options
    // A box for one file begins a group for each, so that none before it is handed in.
    const pathId = count === 1 ? undefined : mine.pathId
    const upload = new AbortController()
    const { sentTo } = file
    file.upload = upload
    try {
      file.content ??= await contentOf(file, options)
      const taken = pathId ? successList.value.map(({ name }) => name) : []
      file.name = freeName(file.name, taken)
      const arrivedIn = await sendFile(new File([file.content], file.name, { type: file.content.type }), {
        pathId,
        isPtFile,
        signal: upload.signal,
        onProgress: (progress) => Object.assign(file, { progress, sentTo: pathId }),
      })
      // If the group has changed meanwhile, the file is sent again, into the present one.
      if (!upload.signal.aborted && mine === group.value) arrived(file, arrivedIn)
    } catch (error) {
      // One that is too large is in no group, so the others stay where they are when it is taken out.
      if (error instanceof Refused) file.sentTo = sentTo
      if (!upload.signal.aborted) fail(file, reasonOf(error) || '上传失败')
    }
  }

  function fail(file: BoxFile, reason: string): void {
    file.fault = reason
    toast(reason)
  }

  function arrived(file: BoxFile, pathId: string): void {
    const { count } = options
    const isInPlace = count === 1 && successList.value.length
    if (!file.pathId) void say(isInPlace ? `只保留一个附件，已改为${file.name}` : `${file.name}已上传`)
    file.pathId = pathId
    group.value = { pathId }
    files.value = count === 1 ? [file] : [...files.value.filter((each) => each !== file), file]
    tellGroup()
    if (count) for (const oldest of successList.value.slice(0, -count)) void remove(oldest)
  }

  /** Tells the screen the id of the new group, as soon as all copied files are in it. */
  function tellGroup(): void {
    if (group.value.isStored || awaitUploadList.value.some(({ pathId: groupLeft }) => groupLeft)) return
    const latest = successList.value.at(-1)
    if (latest) tell.success(latest)
    else if (!files.value.length) tell.emptied()
  }

  function drop(file: BoxFile): void {
    files.value = files.value.filter((each) => each !== file)
    tellGroup()
  }

  /** Takes out a file that is still to be uploaded. It may arrive in its group all the same, so that one is left. */
  function giveUp(file: BoxFile): void {
    file.fault ??= '已停止上传'
    file.upload?.abort()
    if (file.sentTo && file.sentTo === group.value.pathId) leaveGroup()
    drop(file)
    void sendAll()
  }

  async function deleteFile(file: BoxFile): Promise<void> {
    if (!group.value.isStored) return whileBusy(() => remove(file))
    leaveGroup()
    drop(file)
    void sendAll()
  }

  const remove = (file: FileRecord) => deleteFrom(file.pathId, file.name).then(() => drop(file), toastError)

  /** Makes sure that a group does not hold a file. Where the deletion fails, it may be gone or have never been there. */
  async function deleteFrom(pathId: string, name: string): Promise<void> {
    const ask = options.isPtFile ? fileServiceApi.deleteFilePT : fileServiceApi.deleteFile
    try {
      await accepted(ask({ fileName: name, pathId }))
    } catch (error) {
      const left = await acceptedList(askForFiles({ ...options, pathId }))
      if (left.some(({ fileName }) => fileName === name)) throw error
    }
  }

  /** Stops the uploads. The group may be handed in later by somebody who does not see these files in it. */
  function leaveFiles(): void {
    const cutOff = awaitUploadList.value
    for (const { upload } of cutOff) upload?.abort()
    files.value = successList.value
    if (cutOff.length) tellCutOff()
  }
  onScopeDispose(() => {
    leaveFiles()
    urls.forEach(URL.revokeObjectURL)
  })

  return reactive({ group, successList, awaitUploadList, reload: load, add, retry, giveUp, deleteFile })
}

/** The content of a file in its group. Its address is asked for anew, because addresses expire. Some have no name. */
async function contentOf({ name, size, pathId }: FileRecord, options: BoxOptions): Promise<File> {
  const listed = await acceptedList(askForFiles({ ...options, pathId }))
  const url = listed.map(recordOf).find((file) => file.name === name && file.size === size)?.path
  const { status, blob } = url ? await download({ url }) : { status: 0, blob: new Blob() }
  if (status !== 200 || (await readRefusal(blob, name))) throw new Error('附件加载失败')
  return new File([blob], name, { type: blob.type })
}
