/** The address under which lists of projects open an enquiry. */
export { default } from './inquire-edit-detail'
