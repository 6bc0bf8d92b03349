/** The class name of the theme that all screens have. */
let systemColor = ''

export function changeSystemColor(name: string): void {
  systemColor = name
  draw()
}

/** For whoever sees another theme than the app has. */
export const updateSystemColor = (seen: string): void => void (seen !== systemColor && draw())

function draw(): void {
  const page = document.documentElement
  page.className = systemColor
  // The browser's own bar goes on in the colour of the title bar.
  const colour = getComputedStyle(page).getPropertyValue('--brand')
  document.querySelector('[name=theme-color]')?.setAttribute('content', colour)
}
