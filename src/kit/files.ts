import { nextTick } from 'vue'
import { fetchCode } from './code'
import { cover } from './covers'
import { GivenUp } from './errors'
import { fetchForTap, untilGivenUp, whileBusy } from './notices'
import { phoneShell } from './shell'

/**
 * A text without what nobody sees in it. In a file's name, marks can reverse a part, so that "报价fdp.apk" reads
 * "报价kpa.pdf", or stand behind its kind. To whatever is pasted, they can cling as spaces do.
 */
export const visibleText = (text: string): string => text.replace(/[\p{Cf}\p{DI}\u2800]/gu, '').trim()

/**
 * A file name that is safe on the phone: the last part of a path, without special characters. Phones keep names of 255
 * bytes, PCs longer ones; the end stays, which tells the kind.
 */
export const safeFileName = (name: string): string =>
  visibleText(name)
    .split(/[\\/]/)
    .at(-1)!
    .replace(/[\u0000-\u001f:*?"<>|]/g, '')
    .replace(/^.+(?=.{80}$)/u, '')
    .replace(/^\.+/, '') || 'file'

/** Lets a person choose one document; undefined if they cancel. */
export const chooseDocument = async (): Promise<File | undefined> => (await pick({}))[0]

/** Lets a person choose images, at most nine. */
export const chooseImages = async (most = 9): Promise<File[]> =>
  (await pick({ accept: 'image/*', multiple: most > 1 })).slice(0, most)

function pick({ accept = '', multiple = false }): Promise<File[]> {
  return new Promise((resolve) => {
    const input = document.createElement('input')
    Object.assign(input, { type: 'file', hidden: true, accept, multiple })
    const end = () => {
      resolve([...(input.files ?? [])])
      input.remove()
    }
    input.addEventListener('change', end)
    input.addEventListener('cancel', end)
    document.body.append(input)
    input.click()
  })
}

/** Hands a file to the system's viewer, and tells whether that opens it. What a browser can't show is saved instead. */
export async function openFile(content: Blob, name: string): Promise<boolean> {
  if (phoneShell.openFile) {
    // Whoever has sent a program can call it a document. Without their type, only the name that was read counts.
    const untyped = new Blob([content])
    try {
      return await whileBusy(() => untilGivenUp(phoneShell.openFile!(untyped, name)))
    } catch (failure) {
      // Whoever has stopped waiting need not hear that it failed.
      return failure instanceof GivenUp
    }
  }
  const url = URL.createObjectURL(content)
  setTimeout(() => URL.revokeObjectURL(url), 60_000)
  const shown = /^(image\/(png|jpeg|gif|webp)|application\/pdf|text\/plain)/.test(content.type)
  const page = shown && window.open(url, '_blank')
  // Otherwise a page that a link in the file leads to could put itself in the place of the app, as its login.
  if (page) page.opener = null
  else Object.assign(document.createElement('a'), { href: url, download: safeFileName(name) }).click()
  return true
}

/** Keeps a picture in the phone's album too. Nobody waits for that, or is told where it fails. */
export const savePicture = (content: Blob, name: string): void =>
  void Promise.resolve()
    .then(() => phoneShell.savePicture?.(content, name))
    .catch(reportError)

/** Shows images over the screen, beginning with one of them. */
export const previewImages = (images: string[], startPosition = 0): Promise<unknown> =>
  fetchForTap(
    () => fetchCode(() => Promise.all([import('vant/es/image-preview'), import('vant/es/image-preview/style')])),
    async ([{ showImagePreview }]) => {
      const preview = showImagePreview({
        images,
        startPosition,
        closeable: true,
        closeOnPopstate: false,
        onClose: () => uncover(),
      })
      const uncover = cover(() => preview?.close())
      // The viewer has no names of its own, and leaves the focus behind it.
      await nextTick()
      for (const part of document.querySelectorAll('.van-image-preview__overlay, .van-image-preview__close-icon'))
        part.ariaLabel = '关闭'
      const shown = document.querySelector<HTMLElement>('.van-image-preview')!
      shown.ariaLabel = '图片'
      shown.focus({ preventScroll: true })
    },
  )
