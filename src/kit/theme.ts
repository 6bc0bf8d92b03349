import { ref, watch } from 'vue'

/** The theme's class name, shared by all screens. */
export const theme = ref('')

watch(theme, (name) => {
  const page = document.documentElement
  page.className = name
  // The browser's own bar goes on in the colour of the title bar.
  const colour = getComputedStyle(page).getPropertyValue('--brand')
  document.querySelector('[name=theme-color]')?.setAttribute('content', colour)
})
