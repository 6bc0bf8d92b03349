// `numbers` is imported as a whole, so that its `numbers.fixNumber` can't be taken for the one of the amounts.
export * from './amounts'
export * from './dates'
export * from './figures'
export * from './lookup'
export * from './once'
export * from './texts'
export * from './unread'
export * from './validation'
