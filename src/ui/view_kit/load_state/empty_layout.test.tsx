import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { Empty, EmptyFailure, EmptyLoading, HasContent } from '#/framework/vq/empty_state.ts'
import { mount } from '#/framework/vq/mount.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'

test.each([
  ['正在加载...', new EmptyLoading()],
  ['加载失败', new EmptyFailure()],
  ['offline', new EmptyFailure('offline')],
  ['暂无数据', new Empty()],
])('"%s" stands in the middle of the height that it is given', async (text, state) => {
  mount(<EmptyLayout state={state} layoutHeight={160} />)
  await expect.element(page.getByText(text)).toBeVisible()
  const layout = document.querySelector('[data-kind]')!
  const outer = layout.getBoundingClientRect()
  const inner = document.createRange()
  inner.selectNodeContents(layout)
  const { top, bottom } = inner.getBoundingClientRect()
  expect(outer.height).toBe(160)
  // The spinner turns, so its corners reach beyond its usual box.
  expect(Math.abs(top - outer.top - (outer.bottom - bottom))).toBeLessThan(6)
})

test('with content it shows nothing', async () => {
  mount(
    <>
      <EmptyLayout state={new HasContent('rank')} />
      rank
    </>,
  )
  await expect.element(page.getByText('rank')).toBeVisible()
  expect(document.querySelector('[data-kind]')).toBeNull()
})
