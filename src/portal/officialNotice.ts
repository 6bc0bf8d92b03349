import { uniqBy } from 'es-toolkit'
import { apiDictTypeCodeByParentId } from '@/domain/services/dictionaries'
import { article, nothing, recordScreen, type DetailPageParams } from '@/records'
import { accepted, acceptedList, ifAccepted, listIfAccepted } from '@/server/accepted'
import { saasDictApi } from '@/server/api/saasDictApi'
import { saasPortalApi } from '@/server/api/saasPortalApi'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import { isSameId, once } from '@/values'
import type { Names } from './noticeCards'
import { NOTICE_KINDS, type Source } from './noticeKinds'
import { portalFiles, portalServer } from './server'

/** Which notice is shown: one of a trade, or one of its changes. */
export interface ShownNotice {
  noticeId: string
  changeNoticeId?: string
  noticeType: number
}

type NoticeParams = DetailPageParams<ShownNotice>
type Modes = NonNullable<Names['modes']>
interface Domain {
  purchasePatternList?: Names['patterns']
  transPurchasingMethodVOList?: Modes
}

const kindOf = ({ noticeType }: NoticeParams) => NOTICE_KINDS[Number(noticeType)]
const noticeIn = (source: Source, params: NoticeParams) => source[kindOf(params)?.key ?? ''] ?? {}

const getDomains = () => {
  const { noauthGetTradeAndCrospondingPurchasing: ask } = saasPurchaseRuleApi
  return acceptedList(ask<Domain[]>({}, { server: portalServer() }))
}

/** The purchase methods of all trade domains, and of the platform's operator. */
const modesOf = (domains: Domain[], ofOperator: Modes): Modes =>
  uniqBy([...domains.flatMap((domain) => domain.transPurchasingMethodVOList ?? []), ...ofOperator], ({ id }) =>
    String(id),
  )

/** The project type's name, from the catalogue or from the operator's own list. */
async function getProjectType(params: NoticeParams, sourcePromise: Promise<Source>): Promise<string | undefined> {
  const { purchaseProjectTypeName, purchaseProjectType: id } = noticeIn(await sourcePromise, params)
  if (purchaseProjectTypeName || !id) return purchaseProjectTypeName
  const server = portalServer()
  const [found] = await acceptedList(saasDictApi.getDictTypeCodeByParentId<{ dictName: string }[]>({ id }, { server }))
  if (found) return found.dictName
  const ofOperator = await listIfAccepted(saasPortalApi.getMorvanePurchaseTypeName<Modes>({}, { server }))
  return ofOperator.find((type) => isSameId(type.id, id))?.purchasingMethodName
}

/** Loads a published notice of any kind, without a login. The names of codes are kept for the next notice. */
export const officialNotice = () =>
  recordScreen({
    approval: 'none',
    record: ({ noticeId, changeNoticeId, noticeType }: NoticeParams) =>
      accepted(
        saasPortalApi.noauthGetByTradeId<Source>(
          { id: changeNoticeId || noticeId, noticeType },
          { server: portalServer() },
        ),
      ),
    more: {
      domains: once(getDomains),
      operatorModes: once(() =>
        listIfAccepted(saasPortalApi.getMorvanePurchaseModeName<Modes>({}, { server: portalServer() })),
      ),
      categories: once(() => apiDictTypeCodeByParentId(portalServer())),
      projectType: getProjectType,
      async industries(params: NoticeParams, sourcePromise: Promise<Source>) {
        const { industrySort: dictCodes } = noticeIn(await sourcePromise, params)
        if (!dictCodes) return undefined
        const query = { dictTypeCode: 'industry_category', dictCodes }
        return ifAccepted(
          saasDictApi.noauthBitchFindNameByDictTypeCodeDictCode<string>(query, { server: portalServer() }),
        )
      },
    },
    view(source, { domains, operatorModes, ...others }, params: NoticeParams) {
      const kind = kindOf(params)
      const notice = kind && source[kind.key]
      if (!notice) return nothing()
      const names: Names = {
        ...others,
        patterns: domains?.flatMap((domain) => domain.purchasePatternList ?? []),
        modes: domains && operatorModes && modesOf(domains, operatorModes),
      }
      return [
        kind.head?.(notice, names, source),
        Number(notice.showType) === 2 ? article({ ...notice, ...portalFiles() }) : kind.view(notice, names),
        kind.foot?.(notice),
      ]
    },
  })
