import { paged, service } from '../../service'

/** Companies, departments and employees to choose people from. */
export default service('/api/saas-subject', {
  'GET /{p}/corpEmployee/getAllOrganizationCorp'({ corpName = '' }, { world: { staff } }) {
    const companies = new Map(staff.map((employee) => [employee.corpId, employee.corpName]))
    return [...companies]
      .map(([corpId, name]) => ({ corpId, corpName: name }))
      .filter((company) => company.corpName.includes(corpName))
  },
  'GET /{p}/corpEmployee/getAllOrganizationDept'({ corpId }, { world: { staff } }) {
    const own = staff.filter((employee) => employee.corpId === corpId)
    return [...new Map(own.map(({ deptId, deptName }) => [deptId, { deptId, deptName }])).values()]
  },
  'POST /{p}/corpEmployee/allOrganizationPage'(query, { world: { staff } }) {
    const { cordIds, corpId, deptId, employeeName } = query
    const found = staff.filter(
      (employee) =>
        (!cordIds?.length || cordIds.includes(employee.corpId)) &&
        (!corpId || employee.corpId === corpId) &&
        (!deptId || employee.deptId === deptId) &&
        employee.employeeName.includes(employeeName ?? ''),
    )
    return paged(found)
  },
})
