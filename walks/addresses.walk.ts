import { pick } from 'es-toolkit'
import { expect, it } from 'vitest'
import { allScreens } from './all/addresses'
import { KINDS } from './all/replies'
import { listCauses } from './all/report'
import { visitAll } from './all/visits'

/** It leads on at once. */
const ENTRY = 'pages/index'

it('every screen opens, reloads and leads back, also when the platform has nothing or refuses', async () => {
  const findings = await visitAll({
    screens: allScreens().filter(({ route }) => route !== ENTRY),
    kinds: pick(KINDS, ['good', 'empty', 'refused']),
    phones: 6,
  })
  expect(listCauses(findings)).toBe('')
}, 900_000)
