export * from './address'
export * from './clock'
export * from './code'
export { giveFocus, isCovered } from './covers'
export * from './device'
export * from './errors'
export * from './events'
export * from './files'
export * from './http'
export * from './life'
export {
  ask,
  busy,
  choose,
  fetchBehindMask,
  fetchForTap,
  say,
  toast,
  toastError,
  untilGivenUp,
  whileBusy,
  type Question,
} from './notices'
export * from './plugins'
export { askForCamera, cameraState, NEEDS_HTTPS, scanCode, scanner } from './scanner'
export {
  bottomQuery,
  closeOthers,
  goBack,
  leaveApp,
  openScreen,
  openScreens,
  pressBack,
  relaunch,
  replaceScreen,
  showTab,
  topScreen,
  type Returned,
  type ScreenEntry,
  type ScreenPath,
} from './screens'
export * from './shell'
export * from './storage'
export { isFootEarly, noteArrival, noteMove, noteRepeat } from './taps'
export * from './theme'
export * from './transfer'
