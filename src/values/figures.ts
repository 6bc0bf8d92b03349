import Big from 'big.js'

/** An amount in 元 as it stands on a contract: 1234.56 gives 壹仟贰佰叁拾肆元伍角陆分. */
export function convertCurrency(amount: unknown) {
  if (amount === '') return ''
  const yuan = parseFloat(String(amount)) || 0
  if (yuan >= Number.MAX_SAFE_INTEGER) return '超出最大安全数字'
  // Some amounts carry a tiny error: 2.01 万元 comes as 20099.999999999996 元. Rounding at the fifth place first removes
  // it.
  return capitals(new Big(yuan).round(5, Big.roundHalfUp).round(4, Big.roundDown))
}

/** A whole number as it is read out: 15 gives 十五. Anything else comes back as it is. */
export function numberToChinese<Value>(value: Value): string | Value {
  if (!/^\d{1,16}$/.test(String(value))) return value
  return figures(String(value).replace(/^0+/, ''), SPOKEN).replace(/^一十/, '十') || '零'
}

export const SPOKEN = { digits: '零一二三四五六七八九', places: ['', '十', '百', '千'], groups: ['', '万', '亿', '万'] }
const CAPITAL = {
  digits: '零壹贰叁肆伍陆柒捌玖',
  places: ['', '拾', '佰', '仟'],
  groups: ['', '万', '亿', '兆', '京', '垓', '杼', '穰', '沟', '涧', '正'],
}
const DECIMALS = ['角', '分', '厘', '毫']

export function capitals(amount: Big) {
  const [whole = '', decimals = ''] = amount.abs().toFixed().split('.')
  const yuan = figures(whole, CAPITAL)
  const cents = [...decimals].map((digit, i) => (digit === '0' ? '' : `${CAPITAL.digits[Number(digit)]}${DECIMALS[i]}`))
  const text = (yuan && `${yuan}元`) + cents.join('')
  return (amount.lt(0) ? '负' : '') + (text || '零元') + (cents.length ? '' : '整')
}

/** Digits with their places, in groups of four; zeros between two digits are read once, at the end not at all. */
function figures(whole: string, { digits, places, groups }: typeof CAPITAL) {
  let text = ''
  let zeros = 0
  for (const [i, digit] of [...whole].entries()) {
    const place = whole.length - 1 - i
    if (digit === '0') zeros++
    else {
      text += (zeros ? '零' : '') + digits[Number(digit)] + places[place % 4]
      zeros = 0
    }
    if (place % 4 === 0 && zeros < 4) text += groups[place / 4]
  }
  return text
}
