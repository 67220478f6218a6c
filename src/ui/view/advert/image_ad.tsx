import { CircleX } from 'lucide-react'
import { useEffect, useRef } from 'react'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import type { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsAdFree } from '#/ui/ad_sdk/use_is_ad_free.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { AdHelper } from '#/ui/view/advert/ad_helper.tsx'
import { loadedPictures, loadPicture } from '#/ui/view/advert/advert_pictures.ts'
import { useIsLateContentShown } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './image_ad.module.css'

/** An advert that the user closes on one page disappears from all pages, until the app starts again. */
const closedAdIds = new ValueSubject<readonly number[]>([])

/**
 * An advert with a picture. It is hidden while the servers have switched off such adverts. If it comes late, it waits
 * until its place is out of sight, because it would push down what stands below.
 */
export function ImageAd({ advert, eventType }: { advert: AdvertModel; eventType?: UmengEventType }) {
  const texts = useTexts(viewTexts)
  const { isOpenAdBanner } = useOpenControl()
  const isAdFree = useIsAdFree()
  const closed = useSubject(closedAdIds)
  const { id, imageUrl } = advert
  const isReady = useSubject(loadedPictures).has(imageUrl ?? '') && isOpenAdBanner
  const place = useRef<HTMLDivElement>(null)
  const isShown = useIsLateContentShown(place, isReady, imageUrl) && isReady
  useEffect(() => {
    if (imageUrl) loadPicture(imageUrl)
  }, [imageUrl])
  if (!isShown || isAdFree || (id !== undefined && closed.includes(id))) return <div ref={place} />

  function open() {
    AdHelper.onAdTap(advert)
    if (eventType) UmengEventHelper.addEvent(eventType)
  }
  return (
    <div ref={place} className={styles.advert}>
      <button type="button" aria-label={texts.viewAdvert} onClick={open}>
        <img src={imageUrl} alt="" />
      </button>
      {id !== undefined && (
        <button
          type="button"
          className={styles.close}
          aria-label={texts.viewClose}
          onClick={() => closedAdIds.next([...closed, id])}
        >
          <CircleX size={18} />
        </button>
      )}
    </div>
  )
}
