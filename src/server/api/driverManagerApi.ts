import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_DRIVER_MANAGER' })

/** driverManager */
export const driverManagerApi = {
  getSysInfoByCode: post('/bus/getSysInfoByCode'),
  tenantInfo: get('/bus/tenantInfo'),
  sysAndSceneList: get('/out/sysAndSceneList'),
}
