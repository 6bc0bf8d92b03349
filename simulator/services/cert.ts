import { randomUUID } from 'node:crypto'
import { service, type Params } from '../service'
import { accountsOf, personByPhone } from '../world/accounts'

/** The certificate server has an envelope, users and passwords of its own. */
const ok = (data: unknown = {}) => Response.json({ code: 1000, msg: '成功', data })
const no = (msg: string) => Response.json({ code: 1001, msg, data: null })

export default service('/cert/api', {
  /** It knows only the first twelve characters of a password. */
  'POST /user/login form open'({ phone_num, password }, { world }) {
    const person = personByPhone(world, phone_num)
    if (!person) return no('用户不存在')
    if (password !== world.codes.get(`cert ${phone_num}`)) return no('密码错误')
    return ok({
      user: { id: person.id, userName: person.name, phoneNum: phone_num, idNum: person.certNo, apiToken: randomUUID() },
    })
  },
  'POST /user/password/set form open': ({ phone_num, password, confirm_password }: Params, { world }) => {
    if (password !== confirm_password) return no('两次输入密码不一致')
    world.codes.set(`cert ${phone_num}`, password)
    return ok()
  },
  'POST /user/password/reset form open': () => ok(),
  'GET /cert form open': ({ id }, { world }) =>
    ok({
      cert: { id, serial_num: 'SN1', enc_serial_number: 'EN1', password: world.codes.get(`pin ${id}`) ?? '123456' },
      certOrder: { user_name: '林知夏', install_phone: '13900000001' },
    }),
  'POST /cert/password/chg form open'({ cert_id, pin }: Params, { world }) {
    world.codes.set(`pin ${cert_id}`, pin)
    return ok()
  },
  'POST /sms form open': () => ok(),
  'GET /sms/check open': ({ sms_code }) => (sms_code === '123456' ? ok() : no('验证码错误')),
  'POST /user/info/chg form open': () => ok(),
  'POST /user/get/adminOrComList form open'({ user_id }, { world }) {
    const person = world.people.find(({ id }) => id === user_id)
    const companies = person ? accountsOf(world, person).filter(({ accType }) => accType === 2) : []
    return ok(companies.map(({ subject }) => ({ id: subject!.subjectId, company_name: subject!.subjectName })))
  },
})
