import { useRef } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { ScrollButtons } from '#/match_score/live/scroll_buttons.tsx'
import { FloatingWindowBloc } from '#/ui/view/floating_window/floating_window_bloc.ts'
import { FloatingWindowWidget } from '#/ui/view/floating_window/floating_window_widget.tsx'

const bloc = new FloatingWindowBloc(memoryStorage(), { d: () => {}, e: () => {} })
const Scores = declarePage()('Scores')
PageRouter.register(route(Scores, () => <List />))

function List() {
  const scroller = useRef<HTMLDivElement>(null)
  return (
    <div ref={scroller}>
      <ScrollButtons scroller={scroller} />
      <FloatingWindowWidget bloc={bloc} />
    </div>
  )
}

test('the buttons stand beside the parked pages, however many there are', async () => {
  mountAt('/scores')
  const button = page.getByRole('button', { name: '到底部', includeHidden: true })
  const parked = page.getByRole('button', { name: '浮窗' })
  for (const count of [1, 2, 3, 4, 5]) {
    bloc.addFloatingWindow({ route: `/${count}`, title: '', image: '' }, () => {})
    await expect.poll(() => parked.element().childElementCount).toBe(count)
    // The parked pages are still sliding in, so their box would be wrong.
    const { offsetLeft } = parked.element() as HTMLElement
    expect(button.element().getBoundingClientRect().right).toBeLessThan(offsetLeft)
  }
})
