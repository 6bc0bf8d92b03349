// Not used by any screen: they are opened with a record of parameters, not with a text.

/** A query as plain text, nothing encoded. */
export const dataToUrlString = (params: object) =>
  Object.entries(params)
    .map(([key, value]) => `${key}=${value}`)
    .join('&')
