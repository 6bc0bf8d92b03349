import { endpoints } from '../endpoints'

const { post } = endpoints({ service: 'DATA_COLLECTION_SERVER', at: 'collection', notApi: true, notToken: true })

/** Records about the use of the platform. */
export const dataCollectionApi = {
  collectionDataSave: post(({ kind }) => `/data/save/${encodeURIComponent(kind || 'face')}`),
}
