import { readFileSync } from 'node:fs'
import { timeText, type Calendar } from '../facts/calendar'

export interface StoredFile {
  fileName: string
  type: string
  content: Uint8Array<ArrayBuffer>
  createTime: number
}

const TYPES: Record<string, string> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  html: 'text/html; charset=utf-8',
}

/** File groups that records may point to: the group's id, and each file's name here and on the platform. */
const GROUPS: Record<string, [stored: string, fileName: string][]> = {
  avatar: [['avatar.png', '头像.png']],
  idCard: [['id-card.png', '身份证.png']],
  licence: [['licence.png', '营业执照.png']],
  notice: [['notice.html', '招标公告.html']],
  letter: [['letter.html', '投标邀请函.html']],
  news: [['site.jpg', '配图.jpg']],
}

/** The notice names the dates of its section in braces. */
const read = (stored: string, dates: object) => {
  const content = readFileSync(new URL(`../files/${stored}`, import.meta.url))
  if (stored !== 'notice.html') return new Uint8Array(content)
  const facts = new Map(Object.entries(dates))
  return new TextEncoder().encode(String(content).replace(/\{(\w+)\}/g, (_, key) => timeText(facts.get(key))))
}

/** The file service's groups, by id. */
export const files = ({ day }: Calendar, noticed: object) =>
  new Map<string, StoredFile[]>(
    Object.entries(GROUPS).map(([pathId, names]) => [
      pathId,
      names.map(([stored, fileName]) => ({
        fileName,
        type: TYPES[stored.replace(/.*\./, '')] ?? 'application/octet-stream',
        content: read(stored, noticed),
        createTime: day(-12, '15:40'),
      })),
    ]),
  )
