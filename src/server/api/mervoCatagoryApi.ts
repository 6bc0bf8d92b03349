import { endpoints } from '../endpoints'

const { post } = endpoints()

/** Categories of goods. */
export const mervoCatagoryApi = {
  getsupplierCategoryDicts: post('/mervo-catagory/main/catagorystore_tree', { at: 'center' }),
  getCatagoryOption: post('/mervo-catagory/main/catagorystore_tree'),
}
