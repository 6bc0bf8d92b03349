import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'SAAS_TEMPLATE' })

/** Templates of documents. */
export const saasTemplateApi = {
  previewFile: get('/{as}/api/noTemplate/generatePresignedUrl'),
}
