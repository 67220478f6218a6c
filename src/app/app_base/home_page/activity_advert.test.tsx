import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { ActivityAdvert } from '#/app/app_base/home_page/activity_advert.tsx'
import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import '#/ui/theme/theme.ts'

test('the advert hides when the user scrolls down, in that tab only, and returns when they scroll up', async () => {
  const currentHomePageChannel = new ValueSubject(HomePageChannel.prospect)
  const advertList = new ValueSubject({ depositActivity: { imageUrl: '/gift.svg' } } as AdvertListModel)
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <div data-testid="list" style={{ height: '100%', overflow: 'auto' }}>
        <div style={{ height: 5000 }} />
      </div>
      <ActivityAdvert />
    </div>,
    {
      services: servicesOf(
        [IAppConfigService, { advertList }],
        [ICurrentUserService, { user: new ValueSubject(undefined) }],
        [IVisibleService, { currentHomePageChannel }],
      ),
    },
  )
  const advert = page.getByRole('button', { name: '关闭', includeHidden: true })
  await expect.element(advert).toBeVisible()
  const list = page.getByTestId('list').element()
  list.scrollTop = 600
  await expect.element(advert).not.toBeVisible()
  currentHomePageChannel.next(HomePageChannel.score)
  await expect.element(advert).toBeVisible()
  currentHomePageChannel.next(HomePageChannel.prospect)
  await expect.element(advert).not.toBeVisible()
  list.scrollTop = 500
  await expect.element(advert).toBeVisible()
})
