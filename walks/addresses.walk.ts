import { pick } from 'es-toolkit'
import { expect, it } from 'vitest'
import { allScreens } from './all/addresses'
import { KINDS } from './all/replies'
import { listCauses } from './all/report'
import { visitAll } from './all/visits'

/** It leads on at once, to the home tab, whose feed is not built yet. */
const ENTRY = 'pages/index'
const HOME = 'packages_main/pages/tabbar/index'

it('every screen opens, reloads and leads back, also when the platform has nothing or refuses', async () => {
  const { findings } = await visitAll({
    screens: allScreens().filter(({ route }) => ![ENTRY, HOME].includes(route)),
    kinds: pick(KINDS, ['good', 'empty', 'refused']),
    phones: 6,
  })
  expect(listCauses(findings)).toBe('')
}, 240_000)
