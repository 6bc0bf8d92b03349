import deployment from '@deployment'
import { acceptedList } from '@/server/accepted'
import { saasPortalApi } from '@/server/api/saasPortalApi'

/** An agreement that the platform keeps. */
export interface AgreementItem {
  id: string | number
  agreementName?: string
  agreementContent?: string
}

const FOR_USERS = '8596952584'

/** Loads the agreements. Development builds have none. */
export const fetchUserAgreements = async (): Promise<AgreementItem[]> =>
  deployment.NODE_ENV === 'devProduction'
    ? []
    : acceptedList(saasPortalApi.agreementGetAllAgreement<AgreementItem[]>({ agreementClassify: FOR_USERS }))
