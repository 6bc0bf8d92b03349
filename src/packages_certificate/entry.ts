/** How a PIN is typed: hidden, in up to six characters. */
export const pinEntry = { type: 'password', maxlength: 6, autocomplete: 'new-password' } as const

/** The first one has digits only. */
export const newPinEntry = {
  ...pinEntry,
  inputmode: 'numeric',
  onBeforeinput: (event: InputEvent) => /\D/.test(event.data ?? '') && event.preventDefault(),
} as const
