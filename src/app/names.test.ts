import { expect, it } from 'vitest'
import { SCREENS } from './names'

it('every screen has its title, and every title its screen', () => {
  const files = import.meta.glob(['/src/{pages,packages_*/pages*}/**/*.{vue,ts}', '!/src/**/*.test.ts'])
  const titled = Object.entries(SCREENS).flatMap(([folder, names]) =>
    Object.keys(names).map((name) => `/src/${folder}/${name}`),
  )
  expect(titled.sort()).toEqual(
    Object.keys(files)
      .map((file) => file.replace(/\.\w+$/, ''))
      .sort(),
  )
})
