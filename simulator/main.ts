import { startPlatform } from './server'
import { people, DEMO_PASSWORD } from './world/people'

const live = process.argv.includes('--dev')
const port = Number(process.env.PORT ?? 8080)

const { url } = await startPlatform({ port, client: live ? 'live' : 'built', report: console.log })

console.log(`
  Tarvel  ${url}
  审核台  ${url}/__platform/（通过或退回送审的认证与申请）

  账号          密码 ${DEMO_PASSWORD}，短信验证码 123456
${people()
  .map(({ phone, name, about }) => `  ${phone}   ${about}${name && `（${name}）`}`)
  .join('\n')}
`)
