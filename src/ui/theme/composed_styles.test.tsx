import { expect, test } from 'vitest'

const styles = import.meta.glob<string>('/src/**/*.module.css', {
  query: '?raw',
  import: 'default',
  eager: true,
})

/** The properties that the rule of a class sets. The browser splits "border" and the like into their parts. */
function propertiesOf(path: string, name: string): string[] {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync(styles[path]!)
  const rules = [...sheet.cssRules].filter((rule) => rule instanceof CSSStyleRule)
  return rules.filter(({ selectorText }) => selectorText === `.${name}`).flatMap(({ style }) => [...style])
}

/**
 * Of two classes that set the same property, the one wins whose file loads last. That depends on the pages that the user
 * has opened. `:where(.name)` or a layer lets the other class win in any case.
 */
test('no class sets what a class that it composes from another file sets as well', () => {
  const rules = Object.entries(styles).flatMap(([path, text]) =>
    [...text.matchAll(/\.(\w+) \{[^}]*composes: (\w+) from "(.+)"/g)].map(([, name, composed, file]) => {
      const { pathname } = new URL(file!, `file://${path}`)
      const set = new Set(propertiesOf(pathname, composed!))
      return { path, name, twice: propertiesOf(path, name!).filter((property) => set.has(property)) }
    }),
  )
  expect(rules.length).toBeGreaterThan(0)
  expect(rules.filter(({ twice }) => twice.length > 0)).toEqual([])
})
