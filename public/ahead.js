// Whoever is logged in needs these files next, and those of the screen that a reload or a link opens. They are asked for
// while the app's first code is still on its way.
if (localStorage.getItem('qk_token')) {
  const { files, packages } = document.currentScript.dataset
  const [, room, pages] = /^#\/packages_(\w+)\/(pages[\w-]*)\//.exec(location.hash) || []
  const own = JSON.parse(packages)[`${room}-${pages}`]
  for (const file of new Set([own, ...files.split(' ')])) {
    if (!file) continue
    const link = document.createElement('link')
    link.rel = 'modulepreload'
    link.href = file
    document.head.append(link)
  }
}
