const BLUE = '#1463e0'
const GREY = '#9aa8bd'
const STATES = { green: '#16a06a', red: '#d9483b', amber: '#e69a1c', blue: BLUE }

const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`

/** What a badge says, drawn around its middle. */
const MARKS = { tick: 'M-11 1l8 8L12-9', cross: 'M-9-9L9 9M9-9L-9 9', clock: 'M0-12V1l9 6', bang: 'M0-12V3M0 11v.1' }

const SHEET = `<ellipse cx="120" cy="164" rx="88" ry="9" fill="#e9eff9"/><circle cx="120" cy="82" r="74" fill="#f1f6fe"/>
<rect x="74" y="26" width="92" height="124" rx="10" fill="#fff" stroke="#c9d8f0" stroke-width="3"/>
<path d="M92 56h56M92 76h56M92 96h34" stroke="#d6e2f5" stroke-width="7" stroke-linecap="round"/>`

const state = (colour: keyof typeof STATES, mark: keyof typeof MARKS) =>
  svg(
    240,
    180,
    `${SHEET}<g transform="translate(160 128)"><circle r="28" fill="${STATES[colour]}" stroke="#fff" stroke-width="5"/>
<path d="${MARKS[mark]}" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/></g>`,
  )

const PORTRAIT =
  '<circle cx="60" cy="47" r="20" fill="#9dbcec"/><path d="M18 120c3-36 22-47 42-47s39 11 42 47z" fill="#9dbcec"/>'

/** Line pictures on a field of 24 units. */
const ICONS = {
  organization: 'M4 21V5l9-2v18M13 9h7v12M2 21h20M7 8h2M7 12h2M7 16h2M16 13h1M16 17h1',
  natural: 'M12 12a4 4 0 100-8 4 4 0 000 8zM4 21c0-5 3.5-7 8-7s8 2 8 7',
  pt: 'M3 5h18v11H3zM9 20h6M12 16v4',
  bid: 'M6 3h9l4 4v14H6zM9 12h7M9 16h5',
  cg: 'M3 5h3l2 10h10l2-7H7M9 20h.1M17 20h.1',
  dl: 'M4 13l4-4 4 3 4-3 4 4-8 7zM8 9l4-3 4 3',
  daiban: 'M5 4h14v17H5zM9 2v4M15 2v4M8 13l3 3 5-6',
  baobiao: 'M5 3h14v18H5zM9 16v-3M12 16V9M15 16v-5',
  yibiaopan: 'M3 18a9 9 0 1118 0M12 18l4-6',
}

const icon = (name: keyof typeof ICONS, colour: string) =>
  svg(
    48,
    48,
    `<rect width="48" height="48" rx="12" fill="${colour}" fill-opacity=".12"/>
<path transform="translate(12 12)" d="${ICONS[name]}" fill="none" stroke="${colour}" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"/>`,
  )

const choice = (name: keyof typeof ICONS) => ({
  [`platform/${name}-choise.svg`]: icon(name, BLUE),
  [`platform/${name}-not-choise.svg`]: icon(name, GREY),
})

const card = (from: string, to: string) =>
  svg(
    690,
    240,
    `<defs><linearGradient id="g"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
<rect width="690" height="240" rx="20" fill="url(#g)"/><circle cx="620" cy="40" r="120" fill="#fff" fill-opacity=".35"/>`,
  )

/** The platform's static pictures, by their path below its folder of images. All are drawn, whatever they are called. */
export const DRAWINGS: Record<string, string> = {
  'logo.png': svg(
    96,
    96,
    `<rect width="96" height="96" rx="22" fill="${BLUE}"/><path d="M24 28h48v10H53.4v34H42.6V38H24z" fill="#fff"/>`,
  ),
  'touxiang.png': svg(120, 120, `<rect width="120" height="120" fill="#e4edfb"/>${PORTRAIT}`),
  'abnormal/my-todo.png': svg(240, 180, SHEET),
  'ca/ca-not-message.png': svg(240, 180, SHEET),
  'types/certification-not.svg': state('amber', 'bang'),
  'types/certification-success.svg': state('green', 'tick'),
  'types/success.svg': state('green', 'tick'),
  'types/error.svg': state('red', 'cross'),
  'types/wait.svg': state('blue', 'clock'),
  'pages-my/idcard-zm.png': svg(
    320,
    200,
    `<rect x="2" y="2" width="316" height="196" rx="14" fill="#f3f8ff" stroke="#b9cdec" stroke-width="3" stroke-dasharray="9 7"/>
<g transform="translate(188 40)">${PORTRAIT}</g><path d="M34 56h110M34 88h84M34 144h130" stroke="#cddcf3" stroke-width="12" stroke-linecap="round"/>`,
  ),
  'background/choise-bg-1.png': card('#e3eeff', '#f4f8ff'),
  'background/choise-bg-2.png': card('#e2f6ef', '#f4fcf8'),
  'index/right.png': svg(12, 24, `<path d="M3 4l7 8-7 8" fill="none" stroke="${GREY}" stroke-width="2"/>`),
  ...choice('organization'),
  ...choice('natural'),
  ...choice('pt'),
  ...choice('bid'),
  ...choice('cg'),
  ...choice('dl'),
  'worker/daiban.png': icon('daiban', BLUE),
  'worker/baobiao.png': icon('baobiao', STATES.green),
  'worker/yibiaopan.png': icon('yibiaopan', STATES.amber),
}
