/** The same enquiry as lists of projects open it. */
export { default } from './inquire-edit-detail'
