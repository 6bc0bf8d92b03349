import { flushPromises } from '@vue/test-utils'
import type { Component } from 'vue'
import { drawTopScreen, startApp } from '@/kit/app.testing'
import { answerCalls } from './answerCalls.testing'

/** Opens a screen for a test, with the query that an opener would give and a platform that answers as told. */
export async function openPage(screen: Component, query: object = {}, answers: Record<string, unknown> = {}) {
  const sent = answerCalls(answers)
  startApp('/page', screen, { ...query })
  const page = await drawTopScreen()
  await flushPromises()
  /** What was sent to the address that ends in this name, in order. */
  const sentTo = (name: string) => sent.filter(({ path }) => path.endsWith(`/${name}`)).map(({ data }) => data)
  return { page, sent, sentTo }
}
