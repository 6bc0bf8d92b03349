import { puzzle, solved } from '../captcha'
import { sendCode, useSentCode } from '../codes'
import { refuse, service, type Call, type Params } from '../service'
import { personByPhone } from '../world/accounts'

/** What a person's account consists of. */
export default service('/api', {
  'POST /saas-user/noauth/user/checkPhoneHasRegistered': ({ phone }, { world }) => {
    if (personByPhone(world, phone)) refuse('该手机号已注册，请直接登录')
  },
  'POST /saas-user/noauth/trans/user/sendVerifyCode': sendAfterPuzzle,
  'POST /saas-user/noauth/trans/user/sendFindPwdVerifyCode': sendAfterPuzzle,

  'POST /saas-user/noauth/trans/user/register'(form, { world }) {
    if (personByPhone(world, form.phone)) refuse('该手机号已注册，请直接登录')
    checkCode(form, world)
    const { phone, password } = form
    const id = String(300 + world.people.length)
    world.people.push({ id, name: '', phone, password, about: '', certNo: '', rights: [], avatarId: '' })
  },

  'POST /saas-user/noauth/trans/user/findPassword'(form, { world }) {
    const person = personByPhone(world, form.phone) ?? refuse('该手机号尚未注册')
    checkCode(form, world)
    person.password = form.password
  },

  'POST /saas-user/center/personal/user/resetPassword'({ oldPassword, password }, { account: { person } }) {
    if (oldPassword !== person.password) refuse('原密码不正确')
    person.password = password
  },

  'POST /saas-user/user/cancel'({ userId }, { world, account }) {
    if (userId !== account.person.id) refuse('只能注销本人账号')
    if (account.admin) refuse('您仍是企业管理员，请先移交管理员权限')
    world.people = world.people.filter(({ id }) => id !== userId)
    for (const [token, { person }] of world.logins) if (person.id === userId) world.logins.delete(token)
  },

  'GET /saas-user/center/personal/user/getUserRole': (_, { account }) =>
    account.person.rights.map((trvAppAuth) => ({ trvAppAuth })),

  'GET /saas-user/center/personal/user/getUserDetailUserId': (_, { account: { person } }) => ({
    userId: person.id,
    phone: person.phone,
    avatarId: person.avatarId,
    compressAvatarId: person.avatarId,
  }),

  'POST /saas-user/center/personal/user/saveUserDetail': ({ avatarId }, { account }) => {
    account.person.avatarId = avatarId
  },

  'GET /saas-user/center/personal/user/getUserById'({ userId }, { world }) {
    const realName = world.applications.first({ kind: 'realName', personId: userId })
    return { userId, ...realName?.form, authStatus: realName?.authStatus, failReason: realName?.failReason }
  },

  /** Whose projects a supervisor may see. */
  'POST /saas-user/superviseSystemTenant/dataPrivilege/corpList': (_, { world }) =>
    world.subjects
      .filter(({ subjectId }) => world.projects.some(({ tendererId }) => tendererId === subjectId))
      .map(({ subjectId, subjectName }) => ({
        id: subjectId,
        dataId: subjectId,
        dataName: subjectName,
        dataType: '1',
      })),

  'GET /saas-user/noauth/realNameAuth/getRealNameAuthType': (_, { platform }) => (platform.ownUserCentre ? 2 : 1),

  'POST /saas-user/noauth/platform/user/commitAuth'(form, { world: { applications }, account: { person } }) {
    const before = applications.first({ kind: 'realName', personId: person.id })
    if (before && before.authStatus > 0) refuse('实名信息已提交，请勿重复提交')
    applications.submit(applications.save('realName', person.id, { id: before?.id, form }), form.nickName)
    Object.assign(person, { name: form.nickName, certNo: form.certNo })
    return person.id
  },

  'POST /saas-notice/noauth/verifyCode/slidImage form': (_, call) => puzzle(call),
})

function sendAfterPuzzle({ phone, verifyCode }: Params, call: Call): void {
  if (!solved(call.world, verifyCode)) refuse('拼图位置不正确，请重试')
  sendCode(phone, call)
}

function checkCode({ phone, authCode, password, confirmPassword }: Params, world: Call['world']): void {
  if (password !== confirmPassword) refuse('两次输入密码不一致')
  if (!useSentCode(world, phone, authCode)) refuse('短信验证码错误或已失效')
}
