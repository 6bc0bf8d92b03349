import { endpoints } from '../endpoints'

const { post } = endpoints()

/** Reconsideration. */
export const reconsiderApi = {
  reconsiderPage: post('/{as}/reconsider/page', 'PURCHASE_PATH'),
}
