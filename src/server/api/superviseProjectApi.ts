import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PATH' })

/** Supervision project pages and documents. */
export const superviseProjectApi = {
  ProjectList: post('/jd/purchaseProject/projectPage'),
  ProjectListAgent: post('/jd/purchaseProject/agencyProjectPage'),
  getWorkbenchBidJd: get('/jd/bidSection/getList'),
  getTenderProgressByBid: get('/jd/tenderProgress/bidConsole/getTenderProgress'),
  corpList: post('/superviseSystemTenant/dataPrivilege/corpList', 'CTRL_PATH_USER'),
  biddocGetAllBidDocList: get('/{as}/biddoc/getAllBidDocList'),
  biddocBidDocBaseInfo: get('/{as}/biddoc/bidDocBaseInfo'),
  bidDocQualificationGetAllBidDocList: get('/{as}/bidDocQualification/getAllBidDocList'),
  bidDocQualificationBidDocBaseInfo: get('/{as}/bidDocQualification/bidDocBaseInfo'),
  getEnquireDetail: get('/{me}/enquire/getEnquireDetail'),
}
