// Whoever is logged in needs these files next. They are asked for while the app's first code is still on its way.
if (localStorage.getItem('qk_token')) {
  for (const file of document.currentScript.dataset.files.split(' ')) {
    const link = document.createElement('link')
    link.rel = 'modulepreload'
    link.href = file
    document.head.append(link)
  }
}
