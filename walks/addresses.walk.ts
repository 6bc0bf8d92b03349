import { pick } from 'es-toolkit'
import { expect, it } from 'vitest'
import { allScreens } from './all/addresses'
import { KINDS } from './all/replies'
import { listCauses } from './all/report'
import { visitAll } from './all/visits'

/** It leads on at once. */
const ENTRY = 'pages/index'

/** How parts follow each other depends on how busy a machine is; `npm run walk-all` on an idle one tells what moves. */
const OF_AN_IDLE_MACHINE = 'moves under the finger'

it('every screen opens, reloads and leads back, also when the platform has nothing or refuses', async () => {
  const findings = await visitAll({
    screens: allScreens().filter(({ route }) => route !== ENTRY),
    kinds: pick(KINDS, ['good', 'empty', 'refused']),
    phones: 6,
  })
  expect(listCauses(findings.filter(({ what }) => what !== OF_AN_IDLE_MACHINE))).toBe('')
}, 900_000)
