import { flushPromises } from '@vue/test-utils'
import type { Component } from 'vue'
import { loadForms } from '@/forms/table'
import { tap as tapOn, textOf } from '@/kit/app.testing'
import { openPage } from '@/server/openPage.testing'
import { session } from '@/session'

/** Answers to the requests for forms and attachments, which every record sends. */
const NOTHING_OF_ITS_OWN = {
  getListByStageId: [],
  getCustomFieldList: [],
  getDomainFormField: [],
  getCustomFieldByCode: [],
  generatorDownloadInfo: [],
}

/** Opens a record screen for a test, with the query that an opener would give and a platform that answers as told. */
export async function openRecord(screen: Component, query: object, answers: Record<string, unknown> = {}) {
  // Loads the forms before the test, so that they show at once.
  await loadForms()
  session.token.set('mine')
  session.identity.set('purchaseSystem')
  const { page, sent } = await openPage(screen, query, { ...NOTHING_OF_ITS_OWN, ...answers })
  const settle = async () => {
    for (let step = 0; step < 3; step++) await flushPromises()
  }
  await settle()
  const tap = async (text: string, at?: number) => {
    await tapOn(page, text, at)
    await settle()
  }
  /** The shown text of each row, by its label. If there are several, the first one. */
  const shown = (): Record<string, string> => {
    const pairs = page.findAll('.qk-row-title, .record-block small').map((label) => {
      const row = label.element.parentElement!
      return [textOf(label), row.textContent!.slice(label.element.textContent!.length).trim()]
    })
    return Object.fromEntries(pairs.reverse())
  }
  return { page, sent, tap, shown }
}
