import { endpoints } from '../endpoints'

const { get } = endpoints({ lapsed: 'logout' })

/** Portal file-library categories. */
export const fileLibCategoryApi = {
  getTransFileLibCategoryByPlatformId: get('/noauth/trans/fileLibCategory/getFileLibCategoryBySubjectId4Portal', {
    service: 'SYSTEM_MANAGER',
  }),
}
