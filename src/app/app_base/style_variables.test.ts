import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { laterAreas } from '#/app/app_base/later_areas.ts'
import { packageModules } from '#/app/app_base/package_modules.ts'
import { areaSheet, sharedSheet } from '#/ui/theme/theme_sheet.ts'

const styles = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.css$|(?<!\.test)\.tsx?$/.test(file))
  .map((file) => ({ file, text: readFileSync(`src/${file}`, 'utf8') }))

/** A misspelt variable causes no error: the colour or font is just missing. */
it('every variable that a style reads is set somewhere', async () => {
  const laterModules = await Promise.all(laterAreas.names.map((name) => laterAreas.table[name].load?.()))
  const areas = [...packageModules, ...laterModules].map((module) => module?.theme)
  const themes = sharedSheet() + areaSheet(Object.assign({}, ...areas))
  const known = new Set(
    [themes, ...styles.map(({ text }) => text)].flatMap((text) => text.match(/(?<!var\()--[\w-]+/g) ?? []),
  )
  // The .ts files are left out: they set variables, but mention `var(…)` only in comments.
  const readers = styles.filter(({ file }) => !file.endsWith('.ts'))
  const unknown = readers.flatMap(({ file, text }) =>
    [...text.matchAll(/var\((--[\w-]+)\)/g)]
      .filter(([, name]) => !known.has(name!))
      .map(([, name]) => `${file}: ${name}`),
  )
  expect(unknown).toEqual([])
})

/** In a wide window the app is a narrow column, and only what the platform shows over it may know the window. */
it('widths follow the column of the app, not the window', () => {
  const inWindowWidths = styles
    .filter(({ file, text }) => !file.startsWith('platform/browser/') && /\d[sld]?vw\b/.test(text))
    .map(({ file }) => file)
  expect(inWindowWidths).toEqual([])
})
