import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'SAAS_TEMPLATE' })

/** File preview address, zip download, signature check. */
export const noTemplateFileApi = {
  previewFile: get('/{me}/api/noTemplate/generatePresignedUrl'),
  downloadZipFile: get('/{me}/api/file/downloadZipFile', { responseType: 'arraybuffer' }),
  checkSignature: get('/{me}/api/noTemplate/checkSignature'),
}
