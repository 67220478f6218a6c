import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { AdSdkService } from '#/app/app_services/ad_sdk/ad_sdk_service.ts'
import { TakuSdkPlugin } from '#/app/app_services/ad_sdk/taku_sdk_plugin.ts'
import type { NativeAdModel } from '#/core/contract/ad_platform_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'
import { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { IAdSdkService } from '#/ui/ad_sdk/ad_sdk_service.ts'
import { NativeAd } from '#/ui/ad_sdk/native_ad.tsx'

const settings: NativeAdModel = {
  mode: AdPlatformMode.time,
  maxRequestCount: 1,
  displaySeconds: 30,
  platforms: [{ platform: AdPlatform.taku, enable: true, startHour: 0, endHour: 24 }],
  adPlaces: [NativeAdPlace.footballMatchDetailLive],
}

function servicesWith(
  nativeAdModel: ValueSubject<NativeAdModel>,
  user = new ValueSubject<CurrentUser | undefined>(undefined),
) {
  const storage = memoryStorage()
  return servicesOf(
    [IStorage, storage],
    [ICurrentUserService, { user }],
    [IUmengService, { addEvent: () => {} }],
    [IAppConfigService, { nativeAdModel }],
    [IAdSdkService, new AdSdkService(() => new TakuSdkPlugin(storage))],
  )
}

interface Ways {
  user: ValueSubject<CurrentUser | undefined>
  close(): Promise<void>
}

test.each<[string, (ways: Ways) => unknown]>([
  ['it is closed', ({ close }) => close()],
  ['the user pays for an app without adverts', ({ user }) => user.next({ closeAd: true } as CurrentUser)],
])(
  'an advert takes its room in a page once it has loaded, keeps it, and leaves it when %s',
  async (_, leave) => {
    // The test before has scrolled down.
    scrollTo(0, 0)
    const nativeAdModel = new ValueSubject<NativeAdModel>()
    const user = new ValueSubject<CurrentUser | undefined>(undefined)
    const services = servicesWith(nativeAdModel, user)
    const onVisibleChange = vi.fn()
    mount(
      // In sight, a late advert would wait until nobody looks.
      <div style={{ paddingTop: 2000 }}>
        <div data-testid="place" style={{ width: 360 }}>
          <NativeAd place={NativeAdPlace.footballMatchDetailLive} onVisibleChange={onVisibleChange} />
        </div>
      </div>,
      { services },
    )
    const place = page.getByTestId('place')
    const height = () => place.element().getBoundingClientRect().height
    await expect.element(place).toBeInTheDocument()
    expect(height()).toBe(0)

    nativeAdModel.next(settings)
    const advert = place.getByRole('button', { name: /^(广告|Advert)$/ })
    await expect.element(advert).toBeVisible()
    expect(height()).toBe(226.5)
    expect(onVisibleChange).toHaveBeenLastCalledWith(true)
    place.element().scrollIntoView()
    await expect.element(place.getByText('关闭 | 29')).toBeVisible()

    // The advert on the screen has used up the limit of the day. New settings must not remove it.
    nativeAdModel.next({ ...settings })
    await leave({ user, close: () => userEvent.click(place.getByText(/关闭/)) })
    await expect.element(advert).not.toBeInTheDocument()
    expect(height()).toBe(0)
    expect(onVisibleChange).toHaveBeenLastCalledWith(false)
  },
)

test('an advert that has had its time leaves when the user has scrolled past it, and moves nothing that they read', async () => {
  mount(
    <div data-testid="scroller" style={{ height: 400, width: 360, overflow: 'auto' }}>
      {/* As in browsers that don't keep the text in place by themselves. */}
      <div style={{ overflowAnchor: 'none' }}>
        <NativeAd place={NativeAdPlace.footballMatchDetailLive} />
        <p style={{ height: 1500 }}>events</p>
      </div>
    </div>,
    { services: servicesWith(new ValueSubject({ ...settings, displaySeconds: 0 })) },
  )
  const text = page.getByText('events')
  await expect.element(text).toBeInTheDocument()
  const topOfText = () => text.element().getBoundingClientRect().top
  const scroller = page.getByTestId('scroller').element()
  const advert = page.getByRole('button', { name: /^(广告|Advert)$/ })
  scroller.scrollTop = 1000
  await expect.element(advert).toBeInTheDocument()
  scroller.scrollTop = 100
  await wait(1500)
  await expect.element(advert).toBeVisible()

  scroller.scrollTop = 500
  const top = topOfText()
  await expect.element(advert).not.toBeInTheDocument()
  expect(Math.abs(topOfText() - top)).toBeLessThan(1)
})
