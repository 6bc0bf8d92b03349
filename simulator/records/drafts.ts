import { recordId } from '../facts/ids'
import type { Moment } from '../facts/moments'
import type { World } from '../world'
import { briefly, type Section } from '../world/projects'
import { datesOf, hasCome } from '../world/timeline'

const PASSED = 3

/** Some records have another code for what was refused. */
export const inOtherCodes = (status: number) => (status === 2 ? 4 : status)

/**
 * A record that is drawn up from one moment on, then decided on, and published at another. What tells of it knows
 * since when it is out, if it is, and its status: 0 drawn up, 1 in review, 2 refused, 3 passed.
 */
export const drafted =
  <Row extends object>(
    begins: Moment,
    published: Moment,
    key: string,
    tell: (section: Section, world: World, since: number | null, status: number) => Row,
  ) =>
  (section: Section, world: World) => {
    if (!hasCome(section, begins, world)) return null
    const id = recordId(section.bidSectionId, key)
    const [decided, [task]] = [world.workflow.statusOf(id), world.workflow.submissionsOf(id)]
    const isOver = hasCome(section, published, world) && (!decided || decided === PASSED)
    const status = isOver ? PASSED : decided
    const since = isOver ? Math.max(datesOf(section)[published], task?.decisions.at(-1)?.endAt ?? 0) : null
    return { ...briefly(section), id, status, isOver, ...tell(section, world, since, status) }
  }

/** How a record of a section was handed in for approval: when, by whom. */
export const applicationOf = ({ bidSectionId }: Section, key: string, { workflow }: World) =>
  workflow.approvalOf(recordId(bidSectionId, key), `${key}-approve`)

/** What others than the purchaser may know of it. */
export const released =
  <Row extends { isOver: boolean }>(card: (section: Section, world: World) => Row | null) =>
  (section: Section, world: World) => {
    const record = card(section, world)
    return record?.isOver ? record : null
  }
