import { randomInt, randomUUID } from 'node:crypto'
import { drawDigits, solved } from '../captcha'
import { sendCode, useCode, useSentCode } from '../codes'
import type { Person } from '../facts/people'
import { refuse, service, type Params } from '../service'
import type { Account, World } from '../world'
import { accountsOf, personByPhone } from '../world/accounts'

const CLIENTS = ['appApplication', 'appApplicationRememberMe', 'giv_krwu', 'purchaseSystem', 'devSystem']
/** No other page gets a code: uploaded ones lie on the same host. */
const CLIENT_PAGE = /^\/(web-pellmar-h5\/)?$/

export default service('/uaa', {
  'GET /noauth/verifyCode/captchaKey'(_, { world }) {
    const key = randomUUID()
    world.codes.set(key, String(randomInt(1000, 10_000)))
    return key
  },

  'GET /noauth/verifyCode/captchaImage'({ uuid }, { world, remark }) {
    const text = world.codes.get(uuid) ?? refuse('验证码已失效，请刷新')
    remark(`图形验证码 ${text}`)
    return new Response(drawDigits(text), { headers: { 'Content-Type': 'image/png' } })
  },

  'POST /noauth/verifyCode/telephone form'({ telephone, verifyCode }, call) {
    if (verifyCode && !solved(call.world, verifyCode)) refuse('拼图位置不正确，请重试')
    if (!personByPhone(call.world, telephone)) refuse('该手机号尚未注册')
    sendCode(telephone, call)
  },

  'POST /oauth/token form open'(form, { world }) {
    if (!CLIENTS.includes(form.client_id) || !form.client_secret) {
      return Response.json({ error: 'invalid_client', error_description: '应用未授权' }, { status: 400 })
    }
    const found = GRANTS[form.grant_type]?.(form, world) ?? refusal('0000400', '不支持的登录方式')
    return Response.json('accId' in found ? openSession(world, found) : found)
  },

  'GET /resource/userInfo4show': (_, { account }) => Response.json({ user: userRecord(account) }),

  'POST /resource/changeAcc form'({ accId }, { world, account, token }) {
    const other = accountsOf(world, account.person).find((one) => one.accId === accId)
    world.logins.set(token, other ?? refuse('该账户不存在或已停用'))
  },

  /** A browser that comes from an outside link counts as logged in on the platform's own site. */
  'GET /oauth/authorize1 open'({ redirect_uri, state }, { world, origin }) {
    const back = new URL(redirect_uri)
    if (back.origin !== origin || !CLIENT_PAGE.test(back.pathname)) return new Response('redirect_uri', { status: 400 })
    const code = randomUUID()
    world.codes.set(code, world.visitor)
    back.searchParams.set('code', code)
    back.searchParams.set('state', state)
    return Response.redirect(back.href)
  },
})

type Outcome = Account | ReturnType<typeof refusal>

const refusal = (errCode: string, errMessage: string) => ({ errCode, errMessage })

const GRANTS: Record<string, (form: Params, world: World) => Outcome> = {
  password({ username, password, uuid, verifyCode }, world) {
    if (!useCode(world, uuid, verifyCode)) return refusal('0000101', '图形验证码错误')
    const person = personByPhone(world, username)
    if (!person || person.password !== password) return refusal('0000999', '账号或密码错误')
    return firstAccount(world, person)
  },
  telephone({ telephone, verifyCode }, world) {
    const person = personByPhone(world, telephone)
    if (!person) return refusal('0000998', '该手机号尚未注册')
    return useSentCode(world, telephone, verifyCode)
      ? firstAccount(world, person)
      : refusal('0000102', '短信验证码错误或已失效')
  },
  authorization_code({ code }, world) {
    const person = personByPhone(world, world.codes.get(code))
    world.codes.delete(code)
    return person ? firstAccount(world, person) : refusal('0000103', '授权码已失效')
  },
}

function openSession(world: World, account: Account) {
  const access_token = randomUUID()
  world.logins.set(access_token, account)
  return { access_token, token_type: 'bearer', expires_in: 43_200 }
}

const firstAccount = (world: World, person: Person) => accountsOf(world, person)[0]!

const userRecord = ({ accId, accType, admin, person, subject }: Account) => ({
  userId: person.id,
  personId: person.id,
  accId,
  accType,
  admin,
  userNickName: person.name,
  subjectInfo: subject && { id: subject.subjectId, code: subject.creditCode, name: subject.subjectName },
})
