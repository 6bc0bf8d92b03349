export interface PushMessage {
  title: string
  content: string
  payload?: unknown
}

/** The phone's push service. A shell replaces it; a browser has none. */
export const push = {
  /** Id under which the platform reaches this phone. Fails where there is no push service. */
  clientId: (): Promise<string> => Promise.reject(new Error('no push service')),
  listeners: new Set<(message: PushMessage) => void>(),
  /** Shows a message among the phone's notifications. */
  notify({ title, content, payload }: PushMessage): void {
    if (!('Notification' in window) || Notification.permission !== 'granted') return
    new Notification(title, { body: content, data: payload })
  },
}
