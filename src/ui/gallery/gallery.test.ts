import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'

/** Views that are only used inside other views of the kit. They need no example. */
const parts = [
  ...[
    'BackButton',
    'FloatingWindowWidget',
    'GeneralEasyRefreshFooter',
    'GeneralEasyRefreshHeader',
    'HtmlContent',
    'IndexBar',
  ],
  ...[
    'FoldingTab',
    'LazyPane',
    'Loading',
    'Placed',
    'PopupAd',
    'RefreshText',
    'SectionLineView',
    'SingleSelectionDropdownView',
  ],
]

const readAll = (pattern: RegExp) =>
  readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => pattern.test(file) && !file.endsWith('.test.tsx'))
    .map((file) => readFileSync(`src/${file}`, 'utf8'))
    .join('\n')

/** If nobody finds a view in the gallery, it is written a second time. */
it('the gallery shows every view of the kit', () => {
  const views = readAll(/^ui\/view(_kit)?\/.*\.tsx$/).matchAll(
    /^export (?:function|const) ([A-Z]\w*|show\w+)/gm,
  )
  const shown = new Set(
    Array.from(readAll(/gallery\/sections\/.*\.tsx$/).matchAll(/^ {2}(\w+): \{$/gm), ([, name]) => name),
  )
  const missing = Array.from(views, ([, name]) => name!).filter(
    (name) => !shown.has(name) && !parts.includes(name) && !name.endsWith('Context'),
  )
  expect(missing).toEqual([])
})
