import { expect, test, vi } from 'vitest'
import { preloadPage } from '#/framework/vq_router2/embedded_page.tsx'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { page } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'

test.each([
  ['page', route],
  ['part of other pages', partRoute],
])('the code of a %s can be loaded ahead', async (name, makeRoute) => {
  const load = vi.fn(async () => () => null)
  const Screen = lazyScreen(load)
  const Ahead = page()(`Ahead ${name}`)
  PageRouter.register(makeRoute(Ahead, Screen))
  await preloadPage(new Ahead())
  expect(load).toHaveBeenCalledOnce()
})
