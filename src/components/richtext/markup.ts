import { Extension, Mark, mergeAttributes, Node } from '@tiptap/core'
import Image from '@tiptap/extension-image'
import { TableKit } from '@tiptap/extension-table'
import StarterKit from '@tiptap/starter-kit'

const INLINE = ['span', 'font', 'sub', 'sup']

/**
 * The extensions of the editor. Texts written elsewhere have styles, tables and videos, which an edit must not lose, so
 * the editor knows more than its toolbar offers.
 */
const KeepStyle = Extension.create({
  name: 'keepStyle',
  addGlobalAttributes: () => [
    {
      types: ['paragraph', 'heading', 'blockquote', 'bulletList', 'orderedList', 'listItem', 'image']
        .concat(['table', 'tableRow', 'tableCell', 'tableHeader'])
        .concat(INLINE),
      attributes: Object.fromEntries(
        ['style', 'align', 'id', 'width', 'border', 'bgcolor', 'color', 'size'].map((name) => [
          name,
          { default: null },
        ]),
      ),
    },
  ],
})

/** They may stand inside each other. */
const inline = (tag: string) =>
  Mark.create({
    name: tag,
    excludes: '',
    parseHTML: () => [{ tag }],
    renderHTML: ({ HTMLAttributes }) => [tag, HTMLAttributes, 0],
  })

/** A video or an audio file at an address. */
const media = (tag: 'video' | 'audio') =>
  Node.create({
    name: tag,
    group: 'block',
    atom: true,
    addAttributes: () => ({ src: { default: null } }),
    parseHTML: () => [{ tag: `${tag}[src]` }],
    renderHTML: ({ HTMLAttributes }) => [tag, mergeAttributes(HTMLAttributes, { controls: '' })],
    // The file's own buttons would take the tap that selects it.
    addNodeView:
      () =>
      ({ node }) => {
        const dom = document.createElement('div')
        const file = Object.assign(document.createElement(tag), { src: node.attrs.src, controls: true })
        file.style.pointerEvents = 'none'
        dom.append(file)
        return { dom }
      },
  })

export const MARKUP = [
  StarterKit.configure({ link: { openOnClick: false } }),
  Image.configure({ inline: true, allowBase64: true }),
  TableKit,
  media('video'),
  media('audio'),
  ...INLINE.map(inline),
  KeepStyle,
]
