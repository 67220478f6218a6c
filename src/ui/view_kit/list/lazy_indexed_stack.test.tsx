import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import '#/ui/theme/theme.ts'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'

function Page({ name }: { name: string }) {
  return (
    <div style={{ height: 3000 }}>
      <input aria-label={name} />
      {useIsPageVisible() ? `${name} runs` : `${name} rests`}
    </div>
  )
}

const stack = (pages: string[], value?: string) => (
  <div style={{ position: 'fixed', inset: 0 }}>
    <LazyIndexedStack pages={pages} value={value}>
      {(name) => <Page name={name} />}
    </LazyIndexedStack>
  </div>
)

test('a page is built when first shown and keeps its state, also when others come in before it', async () => {
  const view = mount(stack(['football', 'basketball'], 'basketball'))
  await page.getByLabelText('basketball').fill('90 : 88')
  const scroller = page.getByLabelText('basketball').element().parentElement!.parentElement!
  scroller.scrollTop = 500
  expect(page.getByLabelText('football').elements()).toEqual([])

  view.show(stack(['football', 'basketball'], 'football'))
  await expect.element(page.getByText('basketball rests')).not.toBeVisible()
  view.show(stack(['football', 'basketball']))
  await expect.element(page.getByText('football rests')).not.toBeVisible()

  view.show(stack(['lottery', 'football', 'basketball'], 'basketball'))
  await expect.element(page.getByText('basketball runs')).toBeVisible()
  await expect.element(page.getByLabelText('basketball')).toHaveValue('90 : 88')
  expect(scroller.scrollTop).toBe(500)
  expect(page.getByLabelText('lottery').elements()).toEqual([])
})
