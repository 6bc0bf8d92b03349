export * from './recordScreen'
export * from './view'
