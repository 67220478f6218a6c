/*
 * Shows an image advert, a native advert, a button for a popup and one that floats a page. The
 * adverts depend on the app's configuration service, so an effect first writes suitable values
 * into its subjects. Those subjects belong to the service and not to this component, so what is
 * written here also reaches their other listeners.
 */
import { useEffect, useState } from 'react'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { AdPlatform } from '#/core/type/ad_platform.ts'
import { AdPlatformMode } from '#/core/type/ad_platform_mode.ts'
import { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { NativeAd } from '#/ui/ad/native_ad.tsx'
import buttons from '#/ui/theme/button.module.css'
import { AdHelper } from '#/ui/view/advert/ad_helper.tsx'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'
import styles from './notices.module.css'

const picture = (name: string) => getMarkUri(HttpRequestUrlType.pic, name)

/** As the servers would configure it. */
function openAdverts(config: IAppConfigService) {
  // Spreads the current value so that the other switches keep their state. The native advert model
  // below is replaced as a whole instead.
  config.openControl.next({ ...config.openControl.value, isOpenAdBanner: true })
  // The place listed here must be the one that `NativeAd` gets below. The hours 0 to 24 span the
  // whole day.
  config.nativeAdModel.next({
    mode: AdPlatformMode.time,
    maxRequestCount: Number.MAX_SAFE_INTEGER,
    displaySeconds: 30,
    platforms: [{ platform: AdPlatform.taku, enable: true, startHour: 0, endHour: 24 }],
    adPlaces: [NativeAdPlace.footballMatchDetailLive],
  })
}

const popup: AdvertModel = { id: 1, url: getMarkUri(HttpRequestUrlType.api, '/popup'), isOutside: false }
const image: AdvertModel = {
  id: 2,
  imageUrl: picture('/banner/2.svg?text=广告'),
  route: '/gallery?section=notices',
  isOutside: false,
}

export default function Adverts() {
  const config = useService(IAppConfigService)
  // Runs after the first render, so the adverts first see the configuration as it was. There is no
  // cleanup: the new values stay in the service when the component goes.
  useEffect(() => openAdverts(config), [config])
  return (
    <div className={styles.groups}>
      <ImageAd advert={image} />
      <NativeAd place={NativeAdPlace.footballMatchDetailLive} />
      <button type="button" className={buttons.outlined} onClick={() => AdHelper.showPopupAd(popup)}>
        Popup
      </button>
      <FloatingPages />
    </div>
  )
}

function FloatingPages() {
  const [limit, setLimit] = useState(0)
  function float() {
    FloatingWindowHelper.init()
    // Counted before the new window is added, hence the `+ 1` in the title.
    const { length } = FloatingWindowHelper.floatingWindowList.value
    const window = {
      route: `/gallery?section=notices&copy=${Date.now()}`,
      title: `第${length + 1}个页面的标题，长到放不下一行`,
      image: picture(`/avatar/${length}.svg`),
    }
    FloatingWindowHelper.add(window, setLimit)
  }
  return (
    <button type="button" className={buttons.outlined} onClick={float}>
      {limit ? `No more than ${limit}` : 'Float a page'}
    </button>
  )
}
