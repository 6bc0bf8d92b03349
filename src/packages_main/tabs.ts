import deployment from '@deployment'
import { viewer } from '@/board/viewer'
import type { IconName } from '@/components/icons'
import type { ScreenPath } from '@/kit'
import type { TabName } from '@/server/deployment'
import { session } from '@/session'

export interface TabBarEntry {
  text: TabName
  pagePath: ScreenPath
  icon: IconName
  /** Needs no login. */
  isOpen?: boolean
}

/**
 * Every tab page, in the order of the bar. A tab page stays open when the company or platform changes, so its lists have
 * to start over then, as by the `key` in `project.vue`.
 */
export const TABS: TabBarEntry[] = [
  { text: '数据看板', pagePath: '/packages_main/pages/tabbar/data-statistics', icon: 'board' },
  { text: '交易预警', pagePath: '/packages_main/pages/tabbar/eisk-early-warning', icon: 'bell' },
  { text: '交易数据', pagePath: '/packages_main/pages/tabbar/index', icon: 'table', isOpen: true },
  { text: '平台资讯', pagePath: '/packages_main/pages/tabbar/nformation', icon: 'news', isOpen: true },
  { text: '项目', pagePath: '/packages_main/pages/tabbar/project', icon: 'project' },
  { text: '消息', pagePath: '/packages_main/pages/tabbar/dealt', icon: 'message' },
  { text: '我的', pagePath: '/packages_main/pages/tabbar/info', icon: 'person' },
]

/** The tabs that the person can use. */
export function shownTabs() {
  const { everybody, supervisor, dataBoard } = deployment.tabs
  const mayReadData = session.userRoleArray.get()?.some((right) => right === '1' || right === '2')
  const names = supervises() ? (mayReadData ? dataBoard : supervisor) : everybody
  return TABS.filter(({ text }) => names.includes(text))
}

/** Whether the person sees what supervisors see: for the supervising organisation, or for a company that it supervises. */
export function supervises(): boolean {
  const { isSupervisor, isRegulated } = viewer()
  return isSupervisor || isRegulated
}
