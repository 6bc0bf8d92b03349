import { endpoints, type Service } from '../endpoints'

const { get, post } = endpoints({ service: 'SYSTEM_MANAGER', elsewhere: true })

/** Help centre, news and announcement details. The last argument names the server to ask. */
export const portalInfoApi = {
  getApprovedAnnouncement4Portal: get('/noauth/trans/applyAnnouncement/getApprovedAnnouncement4Portal'),
  getParentByOwningModule: get('/noauth/trans/classificationManagement/getParentByOwningModule4Portal', { notToken: true }),
  getNewsPage: post('/noauth/trans/news/page'),
  getHomeTradeList: post('/noauth/trans/trade/pageEs', 'SAAS_PORTAL'),

  getHelpData: <T>(kind: HelpKind, params?: unknown, service?: Service, server?: string) =>
    post(`/noauth/trans/${encodeURIComponent(kind)}/pageByCondition`, { notToken: true })<T>(params, service, server),
  getTopListByConditionForPortal: <T>(kind: HelpKind, params?: unknown, service?: Service, server?: string) =>
    post(`/noauth/trans/${encodeURIComponent(kind)}/topListByConditionForPortal`)<T>(params, service, server),
  getHomeInfoDetail: <T>(kind: HelpKind | 'news' | 'announcement', params?: unknown, service?: Service, server?: string) =>
    get(`/noauth/trans/${encodeURIComponent(kind)}/getById`)<T>(params, service, server),
}

export type HelpKind = 'helpArticle' | 'operationVideo' | 'commonProblem' | 'toolSoftwareManagement' | 'commonTemplate'
