import { articleScreen } from '@/portal/articles'

export default articleScreen({ namesSource: true })
