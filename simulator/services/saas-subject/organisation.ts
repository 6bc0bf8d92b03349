import { paged, service } from '../../service'
import { colleaguesOf } from '../../world/accounts'

/** The own company with its departments and employees, to choose people from. */
export default service('/api/saas-subject', {
  'GET /{p}/corpEmployee/getAllOrganizationCorp': (_, { world, account }) =>
    colleaguesOf(world, account)
      .slice(0, 1)
      .map(({ corpId, corpName }) => ({ corpId, corpName })),
  'GET /{p}/corpEmployee/getAllOrganizationDept'(_, { world, account }) {
    const own = colleaguesOf(world, account)
    return [...new Map(own.map(({ deptId, deptName }) => [deptId, { deptId, deptName }])).values()]
  },
  'POST /{p}/corpEmployee/allOrganizationPage': ({ deptId, employeeName = '' }, { world, account }) =>
    paged(
      colleaguesOf(world, account).filter(
        (employee) => (!deptId || employee.deptId === deptId) && employee.employeeName.includes(employeeName),
      ),
    ),
})
