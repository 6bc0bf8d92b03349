import { endpoints } from '../endpoints'

const { get } = endpoints()

/** Enquiry project. */
export const inquiryProjectApi = {
  getInquiryProjectById: get('/{as}/purchaseProject/getInquiryProjectById', 'PURCHASE_PATH'),
}
