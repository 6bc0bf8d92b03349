import { endpoints } from '../endpoints'

const { post } = endpoints({ lapsed: 'logout' })

/** Purchase-catalogue menus. */
export const catalogueMenuApi = {
  findAllMenus: post('/{me}/platformDictConfig/purchaseCatalogue/findAllMenus', 'DICT_PATH'),
}
