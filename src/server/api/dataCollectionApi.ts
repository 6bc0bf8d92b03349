import { endpoints } from '../endpoints'

const { post } = endpoints({ lapsed: 'logout' })

/** Data-collection server. */
export const dataCollectionApi = {
  collectionDataSave: post(({ kind }) => `/data/save/${encodeURIComponent(kind || 'face')}`, {
    service: 'DATA_COLLECTION_SERVER',
    at: 'dataCollection',
    notToken: true,
    notApi: true,
  }),
}
