/*
 * Feeds withoutFlood two texts whose open marks pile up and one long harmless article, and
 * compares the results.
 */
import { expect, test } from 'vitest'
import { withoutFlood } from '#/ui/view_kit/html/without_flood.ts'

const repeat = (count: number, part: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => part(index)).join('')

test.each([
  ['open fonts', `<p>${repeat(300, (size) => `<font size="${size}">`)}${repeat(500, () => '<p>x')}`],
  ['open marks among ends of others', `${repeat(400, () => '</i><b></u>')}${repeat(400, () => '<DIV>x')}`],
])('a flood of %s loses its tags and keeps its text', (_, html) => {
  const text = withoutFlood(html)
  expect(text).not.toContain('<')
  expect(text.replaceAll(' ', '')).toMatch(/^x+$/)
})

// Each line has five tags in at least 65 letters, where a third of the letters would allow 21
// elements, and it closes its marks.
test('a long article keeps its tags', () => {
  const article = repeat(
    2000,
    (line) => `<p><b>${line}</b> <font color="red"><a href="/">odds</a></font><br></p>`,
  )
  expect(withoutFlood(article)).toBe(article)
})
