import { endpoints, type Call, type Rules } from '../endpoints'

/** This service says "success" in `msg`. This makes its replies look like all others. */
const tree = (rules?: Rules): Call => {
  const call = endpoints().post('/mervo-catagory/main/catagorystore_tree', rules)
  return async (...request) => {
    const reply = await call<any>(...request)
    return { success: reply.msg === 'success', ...reply }
  }
}

/** Categories of goods. */
export const mervoCatagoryApi = {
  getsupplierCategoryDicts: tree({ at: 'center' }),
  getCatagoryOption: tree(),
}
