import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'ORDER_MANAGER' })

/** Orders and enquiries. */
export const orderManagerApi = {
  getFirstInquireStep: get('/cg/inquireOrder/getFirstStep'),
  getSecondinquireStep: get('/cg/inquireOrder/getSecondStep'),
  listSupplierByInquireId: get('/cg/inquireSupplier/listByInquireId'),
  zsPageXdInventory: get('/cg/inventory/bj/pageDdInventory'),
  getListIdByListTable: get('/cg/inventory/getId'),
  getDdColumn: get('/cg/order/getDdColumn'),
  getOrder: get('/cg/order/getOrder'),
  getSupplier: get('/cg/order/getSupplier'),
}
