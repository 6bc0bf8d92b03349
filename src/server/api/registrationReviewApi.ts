import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PATH' })

/** Registration review, material detail forms, category tree. */
export const registrationReviewApi = {
  secViewRegistrationReviewDetailByBidSectionIdExt: get('/{as}/tendernotice/project/viewRegistrationReviewDetailByBidSectionId'),
  bidSectionGetById: get('/{me}/bidSection/getById'),
  getMaterialDetailFormInfo: get('{aggregate}/{me}/materialDetail/getMaterialDetailFormInfo'),
  getCatagoryOption: post('/mervo-catagory/main/catagorystore_tree', { only: '' }),
}
