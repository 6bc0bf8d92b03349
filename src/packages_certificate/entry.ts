/** How a PIN is typed: hidden, in up to six characters. */
export const pinEntry = { type: 'password', maxlength: 6, autocomplete: 'new-password' } as const

/** The attributes of a field for the first PIN, which has digits only. */
export const newPinEntry = {
  ...pinEntry,
  inputmode: 'numeric',
  onBeforeinput: (event: InputEvent) => /\D/.test(event.data ?? '') && event.preventDefault(),
} as const
