/** Scrolls a strip sideways until what is chosen on it stands in the middle. */
export function centre(strip: HTMLElement | null) {
  const chosen = strip?.querySelector<HTMLElement>('[aria-selected=true], [aria-current]')
  if (chosen) strip!.scrollTo?.({ left: chosen.offsetLeft - (strip!.clientWidth - chosen.clientWidth) / 2 })
}
