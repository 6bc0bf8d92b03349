import { onScopeDispose, reactive, ref, watch } from 'vue'
import { download, fetchForTap, NoReply, reasonOf, say, toast, toastError, whileBusy } from '@/kit'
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
  pathId: string
  size?: number
  createTime?: number | string
}

/** A picked file that is not in the group yet. */
export interface PickedFile {
  file: File
  /** The stored file that is copied into the new group. Its content is downloaded when its turn comes. */
  from?: FileRecord
  progress: number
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

/**
 * The files of one group: those that are in it, and those still to be uploaded, one after the other. A file whose
 * upload fails stays in the list until it is sent again or removed. The group of a stored record is never changed,
 * because the record may not be saved in the end. The first change makes a new group, and copies the other files into
 * it. The screen gets the new group's id only when all of them are there.
 */
export function useFileBox(options: BoxOptions, tell: Listeners) {
  const successList = ref<FileRecord[]>([])
  const awaitUploadList = ref<PickedFile[]>([])
  const isLoading = ref(false)
  /** Why the group could not be listed. */
  const fault = ref<string>()

  /**
   * The group into which files go now; empty if the next file begins a new one. The screen hears of a new group later
   * than this box.
   */
  let copyId = ''
  const ownGroups = new Set<string>()
  /** Counts the changes that this box has made, so that a list asked for before them is not used. */
  let changes = 0
  let listed = Promise.resolve()

  watch(
    () => String(options.pathId ?? ''),
    (pathId, before) => {
      if (pathId !== copyId) {
        successList.value = []
        // The screen shows another record now, whose group these files don't belong to. Without a group before, they
        // join this one.
        if (before) leaveFiles()
      }
      copyId = pathId
      listed = load()
    },
    { immediate: true },
  )

  async function load(): Promise<void> {
    const [pathId, before] = [copyId, changes]
    isLoading.value = !!pathId
    fault.value = undefined
    if (!pathId) return
    const outcome = await acceptedList(askForFiles({ ...options, pathId })).then(
      (files) => ({ files, reason: undefined }),
      (error: unknown) => ({ files: undefined, reason: reasonOf(error) || '附件加载失败' }),
    )
    if (pathId !== copyId) return
    if (changes !== before) return load()
    isLoading.value = false
    fault.value = outcome.reason
    if (!outcome.files) return
    successList.value = outcome.files.map((file) => ({ ...recordOf(file), pathId }))
    tell.downloadSuccess(successList.value)
  }

  function add(file: File): void {
    // A phone can hand over the mere name of a file that still lies elsewhere, such as in a cloud.
    if (!file.size) return void toast(`“${file.name}”没有内容，请重新选择`)
    // A box for one file takes the newest, also in place of one whose upload has failed.
    if (options.count === 1) for (const picked of awaitUploadList.value) void giveUp(picked)
    awaitUploadList.value.push({ file, progress: 0 })
    void sendAll()
  }

  let isSending = false
  async function sendAll(): Promise<void> {
    if (isSending) return
    isSending = true
    while (nextFile()) {
      if (fault.value) listed = load()
      await listed
      if (options.count !== 1 && successList.value.some(isStored)) leaveGroup(successList.value)
      const next = nextFile()
      if (next) await send(next)
    }
    isSending = false
  }
  const nextFile = () => awaitUploadList.value.find((picked) => !picked.fault)

  const isStored = ({ pathId }: FileRecord) => !ownGroups.has(pathId)

  /** Goes on in a new group, and copies the wanted files into it. */
  function leaveGroup(wanted: FileRecord[]): void {
    const taken = wanted.map((from) => ({ file: new File([], from.name), from, progress: 0 }))
    awaitUploadList.value = [...taken, ...awaitUploadList.value]
    successList.value = []
    copyId = ''
    tellGroup()
    void sendAll()
  }

  /** Tells the screen the id of the new group, as soon as all copied files are in it. */
  function tellGroup(): void {
    if ((copyId && !ownGroups.has(copyId)) || awaitUploadList.value.some(({ from }) => from)) return
    const latest = successList.value.at(-1)
    if (latest) tell.success(latest)
    else if (!awaitUploadList.value.length) tell.emptied()
  }

  async function send(picked: PickedFile): Promise<void> {
    const { count, isPtFile } = options
    const group = copyId
    const isOwn = ownGroups.has(group)
    const isWanted = () => awaitUploadList.value.includes(picked) && !picked.fault
    picked.upload = new AbortController()
    try {
      // The group could not be listed, so its files could not be copied.
      if (fault.value && !isOwn && count !== 1) throw new Error(fault.value)
      if (picked.from && !picked.file.size) picked.file = await contentOf(picked.from)
      // A box for one file replaces it. Any other keeps both of two files with the same name.
      const taken = count === 1 ? [] : successList.value.map(({ name }) => name)
      const file = new File([picked.file], freeName(picked.file.name, taken), { type: picked.file.type })
      picked.file = file
      const joined = isOwn && count !== 1 ? group : undefined
      const pathId = await sendFile(file, {
        pathId: joined,
        isPtFile,
        signal: picked.upload.signal,
        onProgress: (progress) => Object.assign(picked, { progress, sentTo: joined }),
      })
      // If the group has changed meanwhile, the file is sent again, into the present one.
      if (isWanted() && group === copyId)
        await arrived(picked, { name: file.name, path: localPath(file), pathId, size: file.size })
    } catch (error) {
      if (!isWanted()) return
      picked.fault = reasonOf(error) || '上传失败'
      toast(picked.fault)
    }
  }

  async function contentOf({ name, path }: FileRecord): Promise<File> {
    const { status, blob } = path ? await download({ url: path }) : { status: 0, blob: new Blob() }
    if (status !== 200 || (await readRefusal(blob, name))) throw new Error('附件加载失败')
    return new File([blob], name, { type: blob.type })
  }

  async function arrived(picked: PickedFile, record: FileRecord): Promise<void> {
    changes++
    const isInPlace = options.count === 1 && successList.value.length
    if (!picked.from) void say(isInPlace ? `只保留一个附件，已改为${record.name}` : `${record.name}已上传`)
    copyId = record.pathId
    ownGroups.add(copyId)
    const others = successList.value.filter((file) => file.pathId === copyId && file.name !== record.name)
    successList.value = [...others, record]
    drop(picked)
    const surplus = options.count ? successList.value.slice(0, -options.count) : []
    await Promise.all(surplus.map(remove))
  }

  function drop(picked: PickedFile): void {
    awaitUploadList.value = awaitUploadList.value.filter((each) => each !== picked)
    tellGroup()
  }

  /** Takes out a file that is still to be uploaded. If it has arrived all the same, it is deleted from its group. */
  async function giveUp(picked: PickedFile): Promise<void> {
    picked.fault ??= '已停止上传'
    picked.upload?.abort()
    const isIt = ({ name }: FileRecord) => name === picked.file.name
    if (!picked.sentTo || picked.sentTo !== copyId || successList.value.some(isIt)) return drop(picked)
    await fetchForTap(load, async () => {
      if (fault.value) return toast(fault.value)
      await Promise.all(successList.value.filter(isIt).map(remove))
      drop(picked)
    })
  }

  function retry(picked: PickedFile): void {
    Object.assign(picked, { fault: undefined, progress: 0 })
    void sendAll()
  }

  async function deleteFile(file: FileRecord): Promise<void> {
    if (isStored(file)) return leaveGroup(successList.value.filter((each) => each !== file))
    await whileBusy(() => remove(file))
    tellGroup()
  }

  async function remove({ name, pathId }: FileRecord): Promise<void> {
    const ask = options.isPtFile ? fileServiceApi.deleteFilePT : fileServiceApi.deleteFile
    try {
      await accepted(ask({ fileName: name, pathId }))
      changes++
      successList.value = successList.value.filter((file) => file.name !== name)
    } catch (error) {
      toastError(error)
      // The file may be gone all the same.
      if (error instanceof NoReply) await load()
    }
  }

  /** Stops the uploads. The group may be handed in later by somebody who does not see these files in it. */
  function leaveFiles(): void {
    if (!awaitUploadList.value.length) return
    for (const { upload } of awaitUploadList.value) upload?.abort()
    awaitUploadList.value = []
    tellCutOff()
  }

  const urls: string[] = []
  function localPath(file: File): string {
    const url = URL.createObjectURL(file)
    urls.push(url)
    return url
  }
  onScopeDispose(() => {
    leaveFiles()
    urls.forEach(URL.revokeObjectURL)
  })

  return reactive({ successList, awaitUploadList, isLoading, fault, reload: load, add, retry, giveUp, deleteFile })
}
