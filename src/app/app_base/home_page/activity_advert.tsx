/*
 * The component takes the deposit activity from the app's advert list and shows its picture with a
 * close button, or nothing at all. `ActivityAdvert` decides whether there is something to show and
 * remembers the closing; `Picture` draws it and ties it to the current home tab.
 */
import { CircleX } from 'lucide-react'
import { useState } from 'react'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsAdFree } from '#/ui/ad_sdk/use_is_ad_free.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { AdHelper } from '#/ui/view/advert/ad_helper.tsx'
import { FloatingAside } from '#/ui/view_kit/floating_aside/floating_aside.tsx'
import styles from './activity_advert.module.css'

/** A small picture over the tabs that leads to an activity. The user can close it. */
export function ActivityAdvert() {
  const advert = useSubject(useService(IAppConfigService).advertList)?.depositActivity
  const isAdFree = useIsAdFree()
  // The closing is kept in component state only, so an advert that is mounted anew is open again.
  const [isClosed, setIsClosed] = useState(false)
  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // every render. An advert with an empty image address is left out too.
  if (!advert?.imageUrl || isClosed || isAdFree) return null
  return <Picture advert={advert} imageUrl={advert.imageUrl} onClose={() => setIsClosed(true)} />
}

interface Props {
  advert: AdvertModel
  /**
   * Passed beside `advert` because the check for a missing address in the parent does not change
   * the type of `advert`.
   */
  imageUrl: string
  onClose: () => void
}

function Picture({ advert, imageUrl, onClose }: Props) {
  const texts = useTexts(viewTexts)
  // The tab goes to `FloatingAside`, so scrolling down in one tab hides the advert there and not
  // in the others.
  const channel = useSubject(useService(IVisibleService).currentHomePageChannel)
  const picture = UrlExt.fillWith(imageUrl, url(HttpRequestUrlType.pic))
  return (
    <FloatingAside tab={channel} className={styles.advert!}>
      <button type="button" aria-label={texts.viewAdvert} onClick={() => AdHelper.onAdTap(advert)}>
        {/* The picture is drawn for screens with three device pixels for each CSS pixel. */}
        <img srcSet={`${picture} 3x`} alt="" />
      </button>
      <button type="button" className={styles.close} aria-label={texts.viewClose} onClick={onClose}>
        <CircleX size={12} />
      </button>
    </FloatingAside>
  )
}
