import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'

test('a picture advertises while the servers want it, until the user closes it everywhere', async () => {
  const openControl = new ValueSubject({ isOpenAdBanner: false } as OpenControlModel)
  const setOpen = (isOpenAdBanner: boolean) => openControl.next({ isOpenAdBanner } as OpenControlModel)
  const imageUrl = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="90" height="30"/>'
  const closable: AdvertModel = {
    id: 1,
    imageUrl,
    isOutside: true,
    url: 'https://a.example',
    route: '/guess',
  }
  mount(
    <>
      <ImageAd advert={closable} />
      <ImageAd advert={{ ...closable }} />
      <ImageAd advert={{ imageUrl, isOutside: false }} />
      <ImageAd advert={{ id: 2, isOutside: false }} />
    </>,
    { services: servicesOf([IAppConfigService, { openControl }]) },
  )
  const adverts = page.getByRole('button', { name: '广告' })
  const closeButtons = page.getByRole('button', { name: '关闭' })
  await expect.element(adverts).not.toBeInTheDocument()
  setOpen(true)
  await expect.poll(() => adverts.length).toBe(3)
  expect(closeButtons.length).toBe(2)
  await userEvent.click(adverts.first())
  expect(router.stack.at(-1)!.location).toBe('/guess')

  await userEvent.click(closeButtons.first())
  await expect.poll(() => adverts.length).toBe(1)
  setOpen(false)
  await expect.element(adverts).not.toBeInTheDocument()
})
