import { X } from 'lucide-react'
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { matchMediaTexts } from '#/match_detail/intl/match_media_texts.ts'
import { IMatchDetailAnimateBloc } from '#/match_detail/media/match_detail_animate_bloc.ts'
import { keepKeyboard } from '#/match_detail/view/keep_keyboard.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import tapAreas from '#/ui/view_kit/control/tap_area.module.css'
import { WebPage } from '#/ui/web/router.tsx'
import styles from './match_animation.module.css'

interface Props {
  /** Called only when the animation opens or its kind changes, because another address loads the page again. */
  getUrl: (is3D: boolean) => string
  onClose: () => void
}

/** The web page that draws a match, in two or three dimensions. A tap on it offers the other kind. */
export function MatchAnimation({ getUrl, onClose }: Props) {
  const { animationKind } = useTexts(matchMediaTexts)
  const { viewClose } = useTexts(viewTexts)
  const bloc = useService(IMatchDetailAnimateBloc)
  const is3D = useSubject(bloc.is3DAnimate)
  const [isChoosing, setIsChoosing] = useState(false)
  /** Changes to the other kind, whichever of the two the user taps. */
  const change = () => {
    bloc.setIs3DAnimate(!is3D)
    setIsChoosing(false)
  }
  return (
    <div className={styles.animation} onMouseDown={keepKeyboard}>
      <AnimationPage
        key={String(is3D)}
        getUrl={() => getUrl(is3D)}
        onTap={() => setIsChoosing(true)}
        label={animationKind}
      />
      {isChoosing && (
        <>
          <button
            type="button"
            className={styles.shade}
            aria-label={viewClose}
            onClick={() => setIsChoosing(false)}
          />
          <div className={styles.kinds}>
            {[true, false].map((is3DItem) => (
              <button
                key={String(is3DItem)}
                type="button"
                className={`${styles.kind} ${tapAreas.tapArea}`}
                aria-pressed={is3DItem === is3D}
                onClick={change}
              >
                {is3DItem ? '3D' : '2D'}
              </button>
            ))}
            <button
              type="button"
              className={`${styles.kind} ${tapAreas.tapArea}`}
              aria-label={viewClose}
              onClick={onClose}
            >
              <X size={16} />
            </button>
          </div>
        </>
      )}
    </div>
  )
}

function AnimationPage({ getUrl, label, onTap }: { getUrl: () => string; label: string; onTap: () => void }) {
  const [url] = useState(getUrl)
  const [isLoaded, setIsLoaded] = useState(false)
  if (!url) return null
  return (
    <>
      <WebPage
        url={url}
        isNoAppBar
        isDisableToken
        isPart
        isNoBottomPadding
        isTransparent
        onLoaded={() => setIsLoaded(true)}
      />
      {/* This layer takes the taps and drags that the web page would keep to itself. Until the page has loaded, the
          layer is absent, so that the button to try again can be tapped. */}
      {isLoaded && <button type="button" className={styles.touchLayer} aria-label={label} onClick={onTap} />}
    </>
  )
}
