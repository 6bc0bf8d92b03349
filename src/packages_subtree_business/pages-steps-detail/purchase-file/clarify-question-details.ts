export { default } from '../../shared/question'
