import { DEMO_CODE } from './codes'
import { people, DEMO_PASSWORD } from './facts/people'
import { startPlatform } from './server'

const live = process.argv.includes('--dev')
const port = Number(process.env.PORT ?? 8080)

const { url } = await startPlatform({ port, client: live ? 'live' : 'built', report: console.log })

console.log(`
  演示    ${url}/__platform/
  客户端  ${url}

  账号          密码 ${DEMO_PASSWORD}，短信验证码 ${DEMO_CODE}
${people()
  .map(({ phone, name, about }) => `  ${phone}   ${about}${name && `（${name}）`}`)
  .join('\n')}
`)
