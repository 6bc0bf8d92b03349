import type { VNodeChild } from 'vue'
import { nothing, recordScreen, type DetailParams } from '@/records'
import type { BiddingStep, ProjectStep, SupplierStep } from './facts'

/** A part is absent until it has come. */
type Loaded<Loads> = {
  [Name in keyof Loads]?: Loads[Name] extends (given: any) => Promise<infer Part> ? NonNullable<Part> : never
}

/**
 * The card of a step: what it loads and what it shows of it. All parts are fetched side by side, each shows when it has
 * come, and one that fails costs only what it would have shown.
 */
const stepCard =
  <Given extends { settings: Promise<unknown> }>(unset: Awaited<Given['settings']>) =>
  <Loads extends Record<string, (given: Given) => Promise<unknown>>>(
    loads: Loads,
    view: (
      loaded: Loaded<Loads>,
      facts: Omit<Given, 'settings'> & { settings: Awaited<Given['settings']> },
    ) => VNodeChild,
  ) => {
    const givenTo = ({ given }: DetailParams<'given'>) => given as Given
    const parts = { ...loads, chosen: ({ settings }: Given) => settings }
    return recordScreen({
      approval: 'none',
      record: async (params) => givenTo(params),
      more: Object.fromEntries(
        Object.entries(parts).map(([name, load]) => [name, async (params: DetailParams) => load(givenTo(params))]),
      ),
      view(given, more) {
        const { chosen = unset, ...loaded } = more
        const content = view(loaded as Loaded<Loads>, { ...given, settings: chosen as Awaited<Given['settings']> })
        const isOver = Object.keys(parts).every((name) => name in more)
        return isOver && ![content].flat().some(Boolean) ? nothing('暂无数据') : content
      },
    })
  }

export const projectCard = stepCard<ProjectStep>([])
export const biddingCard = stepCard<BiddingStep>({})
export const supplierCard = stepCard<SupplierStep>({})
