export { inviteLetter as default } from '../../shared/letterScreen'
