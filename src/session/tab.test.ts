import { expect, it, vi } from 'vitest'
import { pageAddress } from '@/kit'
import { question } from '@/kit/notices'
import { isOvertaken, session, watchOtherTabs } from '.'

it('a tab that comes back shows nothing of the person before', () => {
  sessionStorage.setItem('tab-works-for', JSON.stringify({ [session.user.key]: '201' }))
  session.viewers.set({ 2: '/certificate.pdf' })
  session.user.set({ userId: '202', accId: '', accType: 1 })
  watchOtherTabs()
  expect(session.viewers.get()).toBeUndefined()
})

it('a tab notices when another one has changed for whom it works, not a new login or its own changes', async () => {
  watchOtherTabs()
  session.identity.set('purchaseSystem')
  localStorage.setItem(session.token.key, '"renewed"')
  expect([isOvertaken(), question.value]).toEqual([false, undefined])

  localStorage.setItem(session.identity.key, '"supplierSystem"')
  session.tenantId.set('1002')
  expect([isOvertaken(), question.value?.asked.title]).toEqual([true, '提示'])

  const leave = vi.spyOn(pageAddress, 'leaveFor').mockReturnValue()
  for (const tries of [1, 2]) {
    question.value!.answer(true)
    await vi.waitFor(() => expect(question.value?.asked.covers, 'until the new page is there').toBe(true))
    expect(leave).toHaveBeenCalledTimes(tries)
  }
})
