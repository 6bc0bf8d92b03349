import { getCurrentScope, onScopeDispose } from 'vue'

/** What is told across the whole app. An event carries nothing: its listeners read storage again. */
type AppEvent = 'platformChange' | 'dealtChange' | 'rightsChange'

const listeners = new Map<AppEvent, Set<() => void>>()

export function emitEvent(event: AppEvent): void {
  for (const listener of [...(listeners.get(event) ?? [])]) listener()
}

/** Listens until the component that asked is gone; outside of one, until the returned function is called. */
export function onEvent(event: AppEvent, listener: () => void): () => void {
  const all = listeners.get(event) ?? new Set()
  listeners.set(event, all.add(listener))
  const end = () => void all.delete(listener)
  if (getCurrentScope()) onScopeDispose(end)
  return end
}
