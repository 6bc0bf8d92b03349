import deployment from '@deployment'
import { session } from '@/session'

/** The platform whose public information is read: the one that is looked at, else the one that is worked on. */
export const portalServer = () => session.indexUrl.get() || session.baseUrl.get() || deployment.indexReqUrl
