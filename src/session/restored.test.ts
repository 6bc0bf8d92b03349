import { expect, it } from 'vitest'
import { isOvertaken, session, watchOtherTabs } from '.'

it('a tab whose storage the phone has forgotten still knows for whom its screens were opened', () => {
  history.replaceState({ screens: [{}], worksFor: { [session.tenantId.key]: '1001' } }, '')
  localStorage.setItem(session.tenantId.key, '"1001"')
  watchOtherTabs()
  // The person goes back to a screen from before they chose the platform.
  history.replaceState({ screens: [{}], worksFor: {} }, '')
  expect(isOvertaken()).toBe(false)
  localStorage.setItem(session.tenantId.key, '"1002"')
  expect(isOvertaken()).toBe(true)
})
