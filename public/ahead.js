// Whoever is logged in needs the files of the screen that a reload or a link opens, or else those of the home tab. They
// are asked for while the app's first code is still on its way.
if (localStorage.getItem('qk_token')) {
  const packages = JSON.parse(document.currentScript.dataset.packages)
  const [, room, pages] = /^#\/packages_(\w+)\/(pages[\w-]*)\//.exec(location.hash) || []
  for (const file of packages[`${room}-${pages}`] || packages['main-pages']) {
    const link = document.createElement('link')
    link.rel = file.endsWith('.css') ? 'preload' : 'modulepreload'
    link.as = file.endsWith('.css') ? 'style' : 'script'
    link.crossOrigin = ''
    link.href = `/${file}`
    document.head.append(link)
  }
}
