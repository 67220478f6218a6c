import type { ReactNode } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { loadedPictures, loadPicture } from '#/ui/view/advert/advert_pictures.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'

const picture = (width: number) =>
  `data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="30"/>`
const adverts = page.getByRole('button', { name: '广告' })

const isCovered = new ValueSubject(false)
const Covered = ({ children }: { children: ReactNode }) => (
  <VisibleContext value={!useSubject(isCovered)}>{children}</VisibleContext>
)

const user = new ValueSubject<CurrentUser | undefined>(undefined)

function mountAdverts(list: readonly AdvertModel[]) {
  const openControl = new ValueSubject({ isOpenAdBanner: true } as OpenControlModel)
  mount(
    <Covered>
      {list.map((advert, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the adverts keep their places.
        <ImageAd key={index} advert={advert} />
      ))}
      <div>match</div>
    </Covered>,
    { services: servicesOf([IAppConfigService, { openControl }], [ICurrentUserService, { user }]) },
  )
  return { setOpen: (isOpenAdBanner: boolean) => openControl.next({ isOpenAdBanner } as OpenControlModel) }
}

test('a picture advertises while the servers want it, until the user closes it everywhere', async () => {
  const imageUrl = picture(90)
  loadPicture(imageUrl)
  await expect.poll(() => loadedPictures.value.has(imageUrl)).toBe(true)
  const closable = { id: 1, imageUrl, isOutside: true, url: 'https://a.example', route: '/guess' }
  const { setOpen } = mountAdverts([
    closable,
    { ...closable },
    { imageUrl, isOutside: false },
    { id: 2, isOutside: false },
  ])
  const closeButtons = page.getByRole('button', { name: '关闭' })
  await expect.poll(() => adverts.length).toBe(3)
  expect(closeButtons.length).toBe(2)
  await userEvent.click(adverts.first())
  expect(router.stack.at(-1)!.location).toBe('/guess')

  await userEvent.click(closeButtons.first())
  await expect.poll(() => adverts.length).toBe(1)
  setOpen(false)
  await expect.element(adverts).not.toBeInTheDocument()

  setOpen(true)
  await expect.element(adverts).toBeVisible()
  user.next({ closeAd: true } as CurrentUser)
  await expect.element(adverts).not.toBeInTheDocument()
  user.next(undefined)
})

test('a picture that comes late doesn’t move what is in sight', async () => {
  const imageUrl = picture(91)
  mountAdverts([{ imageUrl, isOutside: false }])
  const match = await vi.waitFor(() => page.getByText('match').element())
  const { top } = match.getBoundingClientRect()
  await expect.poll(() => loadedPictures.value.has(imageUrl)).toBe(true)
  await new Promise((frame) => requestAnimationFrame(() => requestAnimationFrame(frame)))
  expect(match.getBoundingClientRect().top).toBe(top)

  isCovered.next(true)
  await expect.element(adverts).toBeVisible()
  expect(match.getBoundingClientRect().top).toBeGreaterThan(top)
})
