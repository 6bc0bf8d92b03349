// What stands before the login imports the single files, because it would wait for all of these here.
// `numbers` is not exported here, because `amounts` has a `fixNumber` too. Import it as `* as numbers`.
export * from './amounts'
export * from './dates'
export * from './figures'
export * from './lookup'
export * from './once'
export * from './texts'
export * from './unread'
export * from './validation'
