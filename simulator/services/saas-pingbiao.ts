import { service } from '../service'

export default service('/api/saas-pingbiao', {
  /** The evaluation service keeps sections of its own, under ids of its own. */
  'POST /bideval/hall/findBdByPtBdId': ({ ptBdId }) => ({ id: `pb${ptBdId}` }),
})
