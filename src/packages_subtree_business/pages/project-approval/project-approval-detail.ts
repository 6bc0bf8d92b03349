/** The project list opens projects under this address. */
export { default } from './project-approval-component'
