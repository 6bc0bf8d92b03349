import { h, type VNodeChild } from 'vue'
import ArticleHead from '@/portal/ArticleHead.vue'
import { richText } from '@/records'
import { industryName, isOne } from '@/values'

interface Published {
  /** 1 shows the facts in cards, anything else the text that was published, if there is one. */
  showType?: number
  content?: string | null
}

/** Shows something published, as text or as cards. `cards` is only called if they are shown. */
export const published = (
  { showType, content }: Published,
  name: string | undefined,
  note: string,
  cards: () => VNodeChild,
): VNodeChild => {
  if (isOne(showType) || !content) return [h(ArticleHead, { title: name, lines: [note] }), cards()]
  return richText('', content)
}

export const tenderNumber = (code?: string | null) => `（招标编号：${code ?? '--'}）`

export const industriesBy = (tree: object[] | undefined) => (codes: unknown) => industryName(codes, tree)
