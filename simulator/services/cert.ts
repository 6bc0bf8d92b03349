import { randomUUID } from 'node:crypto'
import { DEMO_CODE } from '../codes'
import { service, type Answer, type Call, type Params } from '../service'
import { accountsOf, personByPhone } from '../world/accounts'
import { sealOf, type Certificate } from '../world/certificates'

/** The certificate server has an envelope, users and passwords of its own. */
const ok = (data: unknown = {}) => Response.json({ code: 1000, msg: '成功', data })
const no = (msg: string) => Response.json({ code: 1001, msg, data: null })

/** Addresses that only a logged in person may ask. */
const own =
  (answer: Answer): Answer =>
  (params, call) =>
    call.world.certificates.logins.has(params.api_token) ? answer(params, call) : no('CA登录已失效，请重新登录')

const companiesOf = ({ world }: Pick<Call, 'world'>, phone: string) => {
  const person = personByPhone(world, phone)
  const companies = person ? accountsOf(world, person).filter(({ accType }) => accType === 2) : []
  return companies.map(({ subject }) => ({
    company_name: subject!.subjectName,
    company_guid: subject!.subjectId,
    company_code: subject!.creditCode,
    phone,
  }))
}

const page = (rows: unknown[], { page = 1, page_size = 10 }: Params) =>
  rows.slice((page - 1) * page_size, page * page_size)

const orderOf = ({ id, order }: Certificate, { origin }: Call) => ({
  ...order,
  seal_image_url: `${origin}/cert/api/seal/${id}`,
})
const certOf = ({ cert, order }: Certificate) => ({
  ...cert,
  install_name: order.install_name,
  install_phone: order.install_phone,
})

/** Numbers and keys that the plugin can install. Which of the pair comes is told by `keys`. */
const download = ({ world }: Call, one: Certificate, ...keys: ('cert_sign' | 'cert_enc')[]) => {
  const serials = { cert_sign: 'serial_num', cert_enc: 'enc_serial_number' } as const
  const packed = keys.map((key) => [key, world.certificates.packed(one, serials[key])])
  return ok({ cert_id: one.id, cert_sign: '', cert_enc: '', cert_enc_key: '', ...Object.fromEntries(packed) })
}

export default service('/cert/api', {
  /** It knows only the first twelve characters of a password. */
  'POST /user/login form open'({ phone_num, password }, { world }) {
    const person = personByPhone(world, phone_num)
    if (!person) return no('用户不存在')
    if (password !== (world.codes.get(`cert ${phone_num}`) ?? person.password.slice(0, 12))) return no('密码错误')
    const apiToken = randomUUID()
    world.certificates.logins.set(apiToken, person.phone)
    const [company] = companiesOf({ world }, person.phone)
    const asHolder = company && { companyName: company.company_name, companyCode: company.company_code }
    const proven = world.applications.first({ kind: 'realName', personId: person.id })?.verifyPassedTime
    world.certificates.begin({ ...person, since: proven ?? world.time.now() }, asHolder)
    return ok({ user: { id: person.id, userName: person.name, phoneNum: phone_num, idNum: person.certNo, apiToken } })
  },
  'POST /user/password/set form open'({ phone_num, password, confirm_password }, { world }) {
    if (password !== confirm_password) return no('两次输入密码不一致')
    if (password.length < 6) return no('密码至少6位')
    world.codes.set(`cert ${phone_num}`, password)
    return ok()
  },
  'POST /user/info/chg form open': own(() => ok()),

  'GET /certs open': own((params, { world }) => {
    const phone = world.certificates.logins.get(params.api_token)!
    const owned = world.certificates.ofPhone(phone).filter(({ isDownloaded }) => isDownloaded)
    return ok(page(params.platform_id === '89' ? owned.map(certOf) : [], params))
  }),
  'GET /cert open': own(({ id }, call) => {
    const found = call.world.certificates.find(id)
    return found ? ok({ cert: certOf(found), certOrder: orderOf(found, call) }) : no('证书不存在')
  }),
  'GET /cert/getOrderList open': ({ phone_num }, call) =>
    ok(
      call.world.certificates
        .ofPhone(phone_num)
        .filter(({ isDownloaded }) => !isDownloaded)
        .map((one) => orderOf(one, call)),
    ),

  /** `tag` 0 issues what was ordered; 1 gives a certificate that was lost new keys. */
  'GET /cert/download open': own(({ out_trade_no, cert_req_buf, pin, tag }, call) => {
    const { certificates } = call.world
    const found = certificates.all.find(({ order }) => order.out_trade_no === out_trade_no)
    if (!found || !cert_req_buf) return no('订单不存在或请求无效')
    if (tag === '1') certificates.renew(found)
    found.cert.password = pin
    return tag === '1' ? download(call, found, 'cert_sign') : download(call, found, 'cert_sign', 'cert_enc')
  }),
  'GET /cert/reDownload open': own(({ serial_num }, call) => {
    const found = call.world.certificates.all.find(({ cert }) => cert.serial_num === serial_num)
    return found ? download(call, found, 'cert_enc') : no('证书不存在')
  }),
  'GET /cert/download/callback open': own(({ cert_id, pin }, { world }) => {
    const found = world.certificates.find(cert_id)
    if (!found) return no('证书不存在')
    found.isDownloaded = true
    Object.assign(found.cert, { password: pin, down_time: world.time.now() })
    return ok()
  }),
  'POST /cert/download/callBackWithoutOrder form open': own(() => ok()),

  'POST /cert/password/chg form open': own(({ cert_id, pin }, { world }) => {
    const found = world.certificates.find(cert_id)
    if (!found) return no('证书不存在')
    found.cert.password = pin
    return ok()
  }),
  'POST /sms form open'({ phone_num, saltMag }, { remark }) {
    if (!/^[\da-f]{64}$/.test(saltMag)) return no('签名错误')
    remark(`短信验证码 ${DEMO_CODE} 已发送到 ${phone_num}`)
    return ok()
  },
  'GET /sms/check open': ({ sms_code }) => (sms_code === DEMO_CODE ? ok() : no('验证码错误')),

  'GET /cert/log/num open': own(({ api_token }, { world }) => {
    const certs = world.certificates.ofPhone(world.certificates.logins.get(api_token)!)
    const ids = certs.map(({ id }) => id)
    const certnum = certs.filter(({ isDownloaded }) => isDownloaded).length
    return ok({ certnum, lognum: world.certificates.logs.filter(({ cert_id }) => ids.includes(cert_id)).length })
  }),
  'GET /logs open': own((params, { world }) => {
    const logs = world.certificates.logs.filter(({ cert_id }) => cert_id === params.cert_id)
    return ok(page(logs.toReversed(), params))
  }),
  'GET /log open': own(({ id }, { world }) => ok(world.certificates.logs.find((log) => log.id === id))),

  'POST /user/scan form open'({ guid }, { world }) {
    const request = world.certificates.requests.find((one) => one.guid === guid)
    if (!request) return no('二维码已失效，请刷新后重新扫描')
    if (request.status) return no('此请求已处理')
    const { type, title, message, initExtMessage } = request
    return ok({ type, title, message, initExtMessage })
  },
  'POST /user/scan/response form open': own(({ guid, status, value, serial_num }, { world }) => {
    const request = world.certificates.requests.find((one) => one.guid === guid)
    if (!request || request.status) return no('此请求已处理')
    world.certificates.answer(request, { status, value: decodeURIComponent(value), serial_num })
    return ok()
  }),

  /** `type` 0 tells the companies of a person, 1 who looks after a company's certificates. */
  'POST /user/get/adminOrComList form open'(params, { world }) {
    const phone = world.people.find(({ id }) => id === params.user_id)?.phone ?? ''
    if (params.type === '0') return ok(page(companiesOf({ world }, phone), params))
    const others = world.certificates.administrators.get(params.company_code) ?? []
    return ok([phone, ...others].map((one) => ({ phone: one })))
  },
  'POST /user/grantAdmin form open'({ add_phone_num, company_code }, { world }) {
    const { administrators } = world.certificates
    const known = administrators.get(company_code) ?? []
    if (!personByPhone(world, add_phone_num)) return no('该手机号尚未注册')
    if (known.includes(add_phone_num)) return no('该用户已是管理员')
    administrators.set(company_code, [...known, add_phone_num])
    return ok()
  },
  'GET /cert/orderList open': ({ qiYe_code = '' }, call) =>
    ok(
      call.world.certificates.all
        .filter(({ holder, isDownloaded }) => holder.companyCode === qiYe_code && !isDownloaded)
        .map((one) => orderOf(one, call)),
    ),
  'GET /cert/certList open': ({ qiYe_code = '' }, { world }) =>
    ok(
      world.certificates.all
        .filter(({ holder, isDownloaded }) => holder.companyCode === qiYe_code && isDownloaded)
        .map(certOf),
    ),
  'GET /updateCerts open'({ cert_id, grant_range = '', use_status }, { world }) {
    const found = world.certificates.find(cert_id)
    if (!found) return no('证书不存在')
    Object.assign(found.cert, { grant_range, use_status })
    return ok()
  },
  'GET /updateCertsOrder open'({ order_cert_id, ...person }, { world }) {
    const found = world.certificates.find(order_cert_id)
    if (!found) return no('订单不存在')
    Object.assign(found.order, person)
    return ok()
  },

  'GET /seal/{id} open'(_, { world, path }) {
    const found = world.certificates.find(path.id!)
    return new Response(found && sealOf(found), {
      status: found ? 200 : 404,
      headers: { 'Content-Type': 'image/svg+xml' },
    })
  },
})
