import { ref, watchEffect } from 'vue'

/** The theme's class name, shared by all screens. */
export const theme = ref('template3-blue-theme')

watchEffect(() => {
  document.documentElement.className = theme.value
})
