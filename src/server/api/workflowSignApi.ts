import { procurementApi } from './procurementApi'

const { queryTaskSetting, addPreSign, transfer, organizationPage, AllOrganizationTree } = procurementApi

/** Handing a task over, or adding people before it is decided. */
export const workflowSignApi = { queryTaskSetting, addPreSign, transfer, organizationPage, AllOrganizationTree }
