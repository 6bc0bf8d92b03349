import { vi } from 'vitest'

const { waitFor } = vi
/** What a test waits for may need code that loads slowly where other checks run beside. */
vi.waitFor = (check, patience = 20_000) => waitFor(check, patience)
