/** The project lists open enquiries under this address. */
export { default } from './inquire-edit-detail'
