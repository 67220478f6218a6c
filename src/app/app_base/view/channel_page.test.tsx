import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ChannelPage } from '#/app/app_base/view/channel_page.tsx'
import { IAppService } from '#/core/contract/app_service.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'

const MatchScoreScoreMain = declarePage()('MatchScoreScoreMain')

/**
 * `Scores` reads this at each render, so changing it repairs the page without registering it
 * again.
 */
let isBroken = true

function Scores() {
  if (isBroken) throw new Error('Broken')
  return <p>2:1</p>
}

test('a tab whose page breaks leaves the rest of the home page alone, and can be tried again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // `ChannelPage` finds its page by path, so this declaration must carry the same name as the real
  // one.
  PageRouter.register(route(MatchScoreScoreMain, () => <Scores />))
  mount(
    <>
      <ChannelPage channel={HomePageChannel.score} />
      <p>The other tabs</p>
    </>,
    { services: servicesOf([IAppService, { appName: 'Kairon' }]) },
  )
  const retry = page.getByRole('button', { name: '重试' })
  await expect.element(retry).toBeVisible()
  await expect.element(page.getByText('The other tabs')).toBeVisible()

  // Repaired before the click, because the retry draws the page at once.
  isBroken = false
  await retry.click()
  await expect.element(page.getByText('2:1')).toBeVisible()
})
