/** The same project as the list of projects opens it. */
export { default } from './project-approval-component'
