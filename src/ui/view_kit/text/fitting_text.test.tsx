/*
 * Renders team names in narrow boxes and checks how `FittingText` trades lines against font size.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import '#/ui/theme/theme.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'

/**
 * Chinese names can break between any two characters, while a single long word such as the fourth
 * can't and has to shrink sooner.
 */
const names = [
  '利物浦',
  '门兴格拉德巴赫',
  '圣彼得堡泽尼特青年队后备',
  'Wolverhampton',
  'Paris Saint-Germain',
  'Borussia Mönchengladbach',
  '布莱顿 & Hove Albion U21',
]

test.each([60, 80, 110])(
  'In %i pixels names take two lines before they shrink, and none is cut off',
  async (width) => {
    mount(
      names.map((name) => (
        <p key={name} style={{ display: 'flex', width, margin: 0, font: '12px/14px sans-serif' }}>
          <FittingText hasTwoLines>{name}</FittingText>
        </p>
      )),
    )
    for (const name of names) {
      const text = await page.getByText(name, { exact: true }).findElement()
      const { fontSize } = getComputedStyle(text)
      // Two lines of 14 pixels.
      expect(text.clientHeight, name).toBeLessThanOrEqual(28)
      const isWhole = text.scrollHeight === text.clientHeight && text.scrollWidth === text.clientWidth
      // A name may only overflow its box once it has shrunk to 8 pixels.
      expect(isWhole || fontSize === '8px', `${name} in ${fontSize}`).toBe(true)
    }
    const sizeOf = (name: string) =>
      getComputedStyle(page.getByText(name, { exact: true }).element()).fontSize
    expect(sizeOf('利物浦')).toBe('12px')
    // Seven characters of 12 pixels need 84. In 60 or 80 pixels they take a second line and must
    // keep their size.
    expect(sizeOf('门兴格拉德巴赫')).toBe('12px')
  },
)
