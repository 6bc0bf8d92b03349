import { acceptedList, acceptedPage } from '@/server/accepted'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'

/** A place in the organisation: the top, then a company, then its departments. */
export interface OrgNode {
  corpId?: string
  corpName?: string
  deptId?: string
  deptName?: string
  subNodeList?: OrgNode[]
}

export interface OrgEmployee {
  employeeId: string
  employeeName: string
  corpId: string
  corpName?: string
  deptName?: string
}

/** A person as the workflow service takes it. */
export interface ApprovalParticipant {
  id: string
  name: string
  enterpriseId: string
}

export const toParticipant = ({ employeeId, employeeName, corpId }: OrgEmployee): ApprovalParticipant => ({
  id: employeeId,
  name: employeeName,
  enterpriseId: corpId,
})

/** What lies directly below a place: companies, or departments, which get the id of their company. */
export async function placesBelow({ corpId, deptId, subNodeList }: OrgNode): Promise<OrgNode[]> {
  if (!corpId) {
    return acceptedList(saasSubjectApi.fetchApprovalMattersAllOrganizationCorp<OrgNode[]>({ corpName: '' }))
  }
  const departments = deptId
    ? (subNodeList ?? [])
    : await acceptedList(saasSubjectApi.fetchApprovalMattersAllOrganizationDept<OrgNode[]>({ corpId }))
  return departments.map((department) => ({ ...department, corpId }))
}

/** The people of a place whose names match, at most one page of them. */
export async function peopleIn(node: OrgNode, below: OrgNode[], employeeName: string): Promise<OrgEmployee[]> {
  const [corpId, deptId] = [node.corpId ?? '', node.deptId ?? '']
  return acceptedPage(
    saasSubjectApi.allOrganizationPage<{ list?: OrgEmployee[] }>({
      cordIds: corpId ? [corpId] : below.map((company) => company.corpId),
      corpId,
      deptId,
      employeeName,
      pageNum: 1,
      pageSize: 20,
    }),
  )
}
