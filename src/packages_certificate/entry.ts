/** How a PIN is typed: hidden, in up to six digits. */
export const pinEntry = {
  type: 'password',
  inputmode: 'numeric',
  maxlength: 6,
  autocomplete: 'new-password',
  onBeforeinput: (event: InputEvent) => /\D/.test(event.data ?? '') && event.preventDefault(),
} as const
