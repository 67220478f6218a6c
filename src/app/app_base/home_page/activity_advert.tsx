import { CircleX } from 'lucide-react'
import { useLayoutEffect, useRef, useState } from 'react'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsAdFree } from '#/ui/ad/use_is_ad_free.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { AdHelper } from '#/ui/view/advert/ad_helper.tsx'
import styles from './activity_advert.module.css'

/** A shorter way doesn't count as scrolling: it comes from an unsteady finger. */
const steadyPixels = 24
/**
 * How often the position of a scrolling list is read. Reading it at every scroll event would make the phone lay out the
 * list twice.
 */
const lookAfterMs = 150

/** A small picture over the tabs that leads to an activity. The user can close it. */
export function ActivityAdvert() {
  const advert = useSubject(useService(IAppConfigService).advertList)?.depositActivity
  const isAdFree = useIsAdFree()
  const [isClosed, setIsClosed] = useState(false)
  if (!advert?.imageUrl || isClosed || isAdFree) return null
  return <Picture advert={advert} imageUrl={advert.imageUrl} onClose={() => setIsClosed(true)} />
}

interface Props {
  advert: AdvertModel
  imageUrl: string
  onClose: () => void
}

/**
 * Hides while the user scrolls down in a tab, because it would cover one row after another. It returns when the user
 * scrolls up.
 */
function Picture({ advert, imageUrl, onClose }: Props) {
  const texts = useTexts(viewTexts)
  const { currentHomePageChannel } = useService(IVisibleService)
  const channel = useSubject(currentHomePageChannel)
  const [readChannel, setReadChannel] = useState<HomePageChannel>()
  const place = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const tabs = place.current!.parentElement!
    const heights = new WeakMap<HTMLElement, number>()
    let timer: ReturnType<typeof setTimeout> | undefined
    function look(list: HTMLElement) {
      timer = undefined
      const way = list.scrollTop - (heights.get(list) ?? 0)
      if (Math.abs(way) < steadyPixels) return
      heights.set(list, list.scrollTop)
      setReadChannel(way > 0 ? currentHomePageChannel.value : undefined)
    }
    const plan = ({ target }: Event) => {
      timer ??= setTimeout(() => look(target as HTMLElement), lookAfterMs)
    }
    tabs.addEventListener('scroll', plan, { capture: true, passive: true })
    return () => {
      tabs.removeEventListener('scroll', plan, { capture: true })
      clearTimeout(timer)
    }
  }, [currentHomePageChannel])

  const picture = UrlExt.fillWith(imageUrl, url(HttpRequestUrlType.pic))
  return (
    <div ref={place} className={styles.advert} data-away={readChannel === channel || undefined}>
      <button type="button" aria-label={texts.viewAdvert} onClick={() => AdHelper.onAdTap(advert)}>
        {/* The picture is drawn for screens with three device pixels for each CSS pixel. */}
        <img srcSet={`${picture} 3x`} alt="" />
      </button>
      <button type="button" className={styles.close} aria-label={texts.viewClose} onClick={onClose}>
        <CircleX size={12} />
      </button>
    </div>
  )
}
