/*
 * Draws the advert that the app's configuration holds as `depositActivity`, with one button that
 * follows it and one that hides it. Nothing appears while the configuration or the picture is
 * absent, or for a user who is free of adverts.
 */
import { CircleX } from 'lucide-react'
import { useState } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsAdFree } from '#/ui/ad/use_is_ad_free.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { AdHelper } from '#/ui/view/advert/ad_helper.tsx'
import styles from './activity_advert.module.css'

/** A small picture over the tabs that leads to an activity, until it is closed. */
export function ActivityAdvert() {
  const texts = useTexts(viewTexts)
  const advert = useSubject(useService(IAppConfigService).advertList)?.depositActivity
  const isAdFree = useIsAdFree()
  // Lives only as long as the component: once it is mounted anew, the advert shows again.
  const [isClosed, setIsClosed] = useState(false)
  // Stands below all the hooks, because React needs the same hooks in the same order at each
  // render, even when nothing is drawn.
  if (!advert?.imageUrl || isClosed || isAdFree) return null
  const picture = UrlExt.fillWith(advert.imageUrl, url(HttpRequestUrlType.pic))
  return (
    <div className={styles.advert}>
      <button type="button" aria-label={texts.viewAdvert} onClick={() => AdHelper.onAdTap(advert)}>
        {/* Drawn for the finest screens: three of its points make one here. */}
        <img srcSet={`${picture} 3x`} alt="" />
      </button>
      <button
        type="button"
        className={styles.close}
        aria-label={texts.viewClose}
        onClick={() => setIsClosed(true)}
      >
        <CircleX size={12} />
      </button>
    </div>
  )
}
