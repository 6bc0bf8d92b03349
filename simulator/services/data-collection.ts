import { service } from '../service'

export default service('/data_collection_server', {
  'POST /data/save/{type} open': () => null,
})
