import type { FormField } from '@/forms/fields'
import { isGiven, type Check } from '@/forms/ownFields'
import { reg_password } from '@/values'

const isRepeated: Check[1] = (again, { password }) => again === password

/** Shown if the answer was lost: nothing but a login shows which password is valid. */
export const IS_UNSURE = '未能确认是否已修改，新密码可能已生效'

/** The checks for a new password and its repetition. */
export const NEW_PASSWORD: Check<FormField<'password' | 'confirmPassword'>[]>[] = [
  ['password', isGiven, '请输入密码'],
  ['password', reg_password, '8-16位数字+大小写字母+特殊字符的组合'],
  ['confirmPassword', isGiven, '请确认密码'],
  ['confirmPassword', isRepeated, '两次输入密码不一致'],
]
