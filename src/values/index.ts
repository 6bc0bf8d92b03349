// `numbers` is imported by its own name: its fixNumber is another one than that of the amounts.
export * from './amounts'
export * from './dates'
export * from './figures'
export * from './lookup'
export * from './once'
export * from './texts'
export * from './validation'
