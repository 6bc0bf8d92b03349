// No screen reads it: screens are opened with the record itself, and never with a text.

/** A query as plain text, nothing encoded. */
export const dataToUrlString = (params: object) =>
  Object.entries(params)
    .map(([key, value]) => `${key}=${value}`)
    .join('&')
