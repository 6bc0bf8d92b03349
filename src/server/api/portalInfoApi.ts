import { endpoints, type Asking } from '../endpoints'

const { get, post } = endpoints({ service: 'SYSTEM_MANAGER' })

/** Help centre, news and announcement details. `server` names the platform to ask. */
export const portalInfoApi = {
  getApprovedAnnouncement4Portal: get('/noauth/trans/applyAnnouncement/getApprovedAnnouncement4Portal'),
  getParentByOwningModule: get('/noauth/trans/classificationManagement/getParentByOwningModule4Portal', { notToken: true }),
  getNewsPage: post('/noauth/trans/news/page'),
  getHomeTradeList: post('/noauth/trans/trade/pageEs', 'SAAS_PORTAL'),

  getHelpData: <T>(kind: HelpKind, params?: unknown, asking?: Asking) =>
    post(`/noauth/trans/${encodeURIComponent(kind)}/pageByCondition`, { notToken: true })<T>(params, asking),
  getTopListByConditionForPortal: <T>(kind: HelpKind, params?: unknown, asking?: Asking) =>
    post(`/noauth/trans/${encodeURIComponent(kind)}/topListByConditionForPortal`)<T>(params, asking),
  getHomeInfoDetail: <T>(kind: HelpKind | 'news' | 'announcement', params?: unknown, asking?: Asking) =>
    get(`/noauth/trans/${encodeURIComponent(kind)}/getById`)<T>(params, asking),
}

export type HelpKind = 'helpArticle' | 'operationVideo' | 'commonProblem' | 'toolSoftwareManagement' | 'commonTemplate'
