import deployment from '@deployment'
import { session } from '@/session'

/**
 * The address of the platform whose public information shows: the one that the person looks at, otherwise the one where
 * they work.
 */
export const portalServer = () => session.indexUrl.get() || session.baseUrl.get() || deployment.indexReqUrl

/** Where the files of its notices are. Everybody may read them. */
export const portalFiles = () => ({ notToken: true, server: portalServer() })
