import type { Check } from '@/forms/ownFields'
import { reg_password } from '@/values'

const isRepeated: Check[1] = (again, { password }) => again === password

/** Only a login with it tells whether it holds. */
export const IS_UNSURE = '未能确认是否已修改，新密码可能已生效'

/** What a new password has to be, and its repetition. */
export const NEW_PASSWORD: Check[] = [
  ['password', Boolean, '请输入密码'],
  ['password', reg_password, '8-16位数字+大小写字母+特殊字符的组合'],
  ['confirmPassword', Boolean, '请确认密码'],
  ['confirmPassword', isRepeated, '两次输入密码不一致'],
]
