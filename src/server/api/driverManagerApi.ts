import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_DRIVER_MANAGER' })

/** The service that draws signatures and seals. */
export const driverManagerApi = {
  getSysInfoByCode: post('/bus/getSysInfoByCode'),
  tenantInfo: get('/bus/tenantInfo'),
  sysAndSceneList: get('/out/sysAndSceneList'),
}
