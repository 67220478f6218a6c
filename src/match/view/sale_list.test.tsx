import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { SaleList } from '#/match/view/sale_list.tsx'
import '#/ui/theme/theme.ts'

test('each section has its title once, which opens its first item; only what is history bears the mark', async () => {
  const onTitleTap = vi.fn()
  const items = [
    { id: 1, isHistory: false, isWin: true },
    { id: 2, isHistory: false, isWin: false },
    { id: 3, isHistory: true, isWin: true },
    { id: 4, isHistory: true, isWin: false },
  ]
  mount(
    <div style={{ height: 600, overflow: 'auto' }}>
      <SaleList
        items={items}
        itemKey={({ id }) => id}
        estimateHeight={() => 60}
        titles={{ onSale: '最新', history: '历史' }}
        onTitleTap={onTitleTap}
        isWin={({ isWin }) => isWin}
      >
        {({ id }) => <article>{id}</article>}
      </SaleList>
    </div>,
  )
  await userEvent.click(page.getByRole('button', { name: '历史' }))
  expect(onTitleTap.mock.calls).toEqual([[items[2]]])
  expect(page.getByRole('button').elements().length).toBe(2)
  const isMarked = (row: Element) => row.parentElement!.querySelector('svg') !== null
  expect(page.getByRole('article').elements().map(isMarked)).toEqual([false, false, true, false])
})
