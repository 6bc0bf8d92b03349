// Whoever tries a failed start again gets what their link leads to: the plain link on the first picture would forget it.
addEventListener('click', (event) => {
  if (!event.target.closest('#launch a')) return
  event.preventDefault()
  location.reload()
})

// Whoever is logged in needs the files of the screen that a reload or a link opens, or else those of the home tab. They
// are asked for while the app's first code is still on its way.
if (localStorage.getItem('qk_token')) {
  const { files, packages } = document.currentScript.dataset
  const [, room, pages] = /^#\/packages_(\w+)\/(pages[\w-]*)\//.exec(location.hash) || []
  const find = (name) => packages.split(',').find((one) => one.startsWith(`${name} `))
  const [, ...places] = (find(`${room}-${pages}`) || find('main-pages')).split(' ')
  for (const place of places) {
    const file = files.split(' ')[place]
    const link = document.createElement('link')
    link.rel = file.endsWith('.css') ? 'preload' : 'modulepreload'
    link.as = file.endsWith('.css') ? 'style' : 'script'
    link.crossOrigin = ''
    link.href = file
    document.head.append(link)
  }
}
