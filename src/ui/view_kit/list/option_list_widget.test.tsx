import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import '#/ui/theme/theme.ts'
import { OptionListWidget } from '#/ui/view_kit/list/option_list_widget.tsx'
import { finger, middleOf } from '#/ui/view_kit/test_finger.ts'

const onTap = vi.fn()

/** The section "hot" isn't in the index bar, and "C" has no header. */
const sections = ['hot', 'A', 'B', 'C', 'D'].map((name) => ({
  title: name === 'C' ? undefined : `section ${name}`,
  indexTitle: name === 'hot' ? undefined : name,
  items: Array.from({ length: 81 }, (_, index) => `${name}${index}`),
}))

const option = (name: string) => page.getByRole('button', { name, exact: true })
const topOf = (text: string) =>
  Math.round(page.getByText(text, { exact: true }).element().getBoundingClientRect().top)

test('the index bar jumps to each letter under the finger, and does so again after the user has scrolled the list', async () => {
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <OptionListWidget
        sections={sections}
        crossAxisCount={4}
        childAspectRatio={2.67}
        itemTitleBuilder={(name) => name}
        itemSelectedBuilder={(name) => name === 'B1'}
        onItemTap={onTap}
      />
    </div>,
  )
  await userEvent.click(option('B'))
  await expect.poll(() => topOf('section B')).toBe(0)
  await expect.element(option('B1')).toHaveAttribute('aria-pressed', 'true')
  await userEvent.click(option('B0'))
  expect(onTap.mock.calls).toEqual([['B0']])

  const { x, y } = middleOf(option('B').element())
  await finger.down({ x, y })
  await finger.move({ x, y }, { x, y: y + 20 })
  await expect.poll(() => topOf('C0')).toBeLessThan(20)
  await finger.move({ x, y: y + 20 }, { x: x - 200, y: 10 })
  await expect.poll(() => topOf('section A')).toBe(0)
  await finger.up()

  const scroller = page.getByText('section A', { exact: true }).element().closest('[data-headed]')!
  scroller.scrollTop = 0
  await expect.element(option('hot0')).toBeVisible()
  await userEvent.click(option('A'))
  await expect.poll(() => topOf('section A')).toBe(0)
})
