import { CircleX } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { WebPage } from '#/ui/web/router.tsx'
import styles from './popup_ad.module.css'

interface Props {
  url: string
  onLoaded: () => void
  onClose: () => void
}

/**
 * An advert's web page over the whole app. Even if the page has its own button to close it, there is always one of the
 * app.
 */
export function PopupAd({ url, onLoaded, onClose }: Props) {
  const texts = useTexts(viewTexts)
  return (
    <div className={styles.advert} role="dialog" aria-label={texts.viewAdvert}>
      <WebPage url={url} isNoAppBar isTransparent isPart onLoaded={onLoaded} onCloseFlash={onClose} />
      <button type="button" className={styles.close} aria-label={texts.viewClose} onClick={onClose}>
        <CircleX size={30} />
      </button>
    </div>
  )
}
