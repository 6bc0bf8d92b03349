/** A query as plain text, nothing encoded. Screens are opened with a record of parameters instead. */
export const dataToUrlString = (params: object) =>
  Object.entries(params)
    .map(([key, value]) => `${key}=${value}`)
    .join('&')
