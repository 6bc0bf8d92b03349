export { evaluationReport as default } from '../../shared/evaluationReport'
