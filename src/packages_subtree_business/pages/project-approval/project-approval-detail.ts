/** The address under which the list of projects opens a project. */
export { default } from './project-approval-component'
