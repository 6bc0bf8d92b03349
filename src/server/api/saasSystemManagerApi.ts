import { endpoints, type Asking } from '../endpoints'

const { get, post } = endpoints({ service: 'SYSTEM_MANAGER' })

/** Settings of the platforms. */
export const saasSystemManagerApi = {
  getApprovedAnnouncement4Portal: get('/noauth/trans/applyAnnouncement/getApprovedAnnouncement4Portal'),
  getParentByOwningModule: get('/noauth/trans/classificationManagement/getParentByOwningModule4Portal', { notToken: true }),
  getTransFileLibCategoryByPlatformId: get('/noauth/trans/fileLibCategory/getFileLibCategoryBySubjectId4Portal'),
  transLawGetById: get('/noauth/trans/law/getById'),
  getLawByFileTreeCode: post('/noauth/trans/law/getLawByFileTreeCode'),
  transKeyGetLawByIdForEs: get('/noauth/trans/law/getLawByIdForEs'),
  portalSearchForEs: post('/noauth/trans/law/portalSearchForEs'),
  getTreeByFileLibCategoryId: get('/noauth/trans/lawTree/getTreeByFileLibCategoryId'),
  getNewsPage: post('/noauth/trans/news/page'),
  getHelpData: <T>(kind: HelpKind, params?: unknown, asking?: Asking) =>
    post(`/noauth/trans/${encodeURIComponent(kind)}/pageByCondition`, { notToken: true })<T>(params, asking),
  getHomeInfoDetail: <T>(kind: HelpKind | 'news' | 'announcement', params?: unknown, asking?: Asking) =>
    get(`/noauth/trans/${encodeURIComponent(kind)}/getById`)<T>(params, asking),
  getTopListByConditionForPortal: <T>(kind: HelpKind, params?: unknown, asking?: Asking) =>
    post(`/noauth/trans/${encodeURIComponent(kind)}/topListByConditionForPortal`)<T>(params, asking),
}

export type HelpKind = 'helpArticle' | 'operationVideo' | 'commonProblem' | 'toolSoftwareManagement' | 'commonTemplate'
