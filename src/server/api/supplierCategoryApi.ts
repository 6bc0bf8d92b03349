import { endpoints } from '../endpoints'

const { post } = endpoints()

/** Supplier category tree. */
export const supplierCategoryApi = {
  getsupplierCategoryDicts: post('/mervo-catagory/main/catagorystore_tree', { at: 'center' }),
}
