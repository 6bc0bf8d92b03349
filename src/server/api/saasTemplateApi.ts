import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'SAAS_TEMPLATE' })

/** Templates of documents. */
export const saasTemplateApi = {
  downloadZipFile: get('/{as}/api/file/downloadZipFile', { responseType: 'arraybuffer' }),
  checkSignature: get('/{as}/api/noTemplate/checkSignature'),
  previewFile: get('/{as}/api/noTemplate/generatePresignedUrl'),
}
