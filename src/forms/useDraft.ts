import { ref, watch } from 'vue'
import { useAddress } from '@/kit'
import { drafts } from '@/session'

/**
 * Keeps what a person types until it has been sent: through a step back, a reload, and a link that opens something else.
 * A draft belongs to the address of its screen, so a form for another record begins anew. `about` tells the drafts of one
 * screen apart; that of a form is its title.
 */
export function useDraft<Typed extends object>(
  about: string,
  { typed, restore }: { typed: () => Typed; restore: (draft: Typed) => void },
) {
  const address = useAddress()
  const placeNow = () => (address ? drafts.placeOf(address, about) : undefined)
  const place = placeNow()
  const draft = place && (drafts.get(place) as Typed | undefined)
  /** Whether a draft was restored, which the person has to be told. */
  const isRestored = ref(!!draft)
  if (draft) restore(draft)

  function keep(now: object): void {
    // If somebody else has logged in meanwhile, the draft is not theirs.
    if (place && place === placeNow()) drafts.set(place, now)
  }
  watch(typed, keep)
  function forget(): void {
    keep({})
    isRestored.value = false
  }
  const freshStarts = ref(0)
  return {
    isRestored,
    forget,
    /** Drops the draft because the person wants to begin anew. */
    startAfresh(): void {
      forget()
      freshStarts.value++
    },
    /**
     * Counts the fresh starts. As the `key` of attachments, it makes them load again as they are stored, without files
     * that are still to be uploaded.
     */
    freshStarts,
  }
}
