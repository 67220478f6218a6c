import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import type { CloseLayer } from '#/framework/vq_router2/layer.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { useOwnFocus } from '#/ui/view_kit/dialog/use_own_focus.ts'
import { watchPull } from '#/ui/view_kit/refresh/pull_gesture.ts'
import styles from './modal_popup.module.css'

/**
 * Opens a sheet at the bottom of the screen, as high as its content. A tap beside it, a pull down and "back" close it
 * without a result.
 */
export function showModalPopup<R = void>(
  builder: (close: CloseLayer<R>) => ReactNode,
  { borderRadius = 0 }: { borderRadius?: number } = {},
): OpenLayer<R> {
  return router.showLayer<R>(
    (close) => <ModalPopup borderRadius={borderRadius}>{builder(close)}</ModalPopup>,
    { place: 'bottom' },
  )
}

/** A flick of this speed closes the sheet, even if it is short. In pixels per millisecond. */
const flickSpeed = 0.5
/** The user has to pull the sheet down by this part of its height to close it. */
const closingShare = 0.3

function ModalPopup({ borderRadius, children }: { borderRadius: number; children: ReactNode }) {
  const sheet = useRef<HTMLDivElement>(null)
  const close = useEffectEvent(useClose())
  useOwnFocus(sheet)
  useEffect(() => {
    const element = sheet.current!
    const { style } = element
    return watchPull(element, {
      onPull(distance) {
        style.transition = 'none'
        style.transform = `translateY(${Math.max(0, distance)}px)`
      },
      onRelease(distance, speed) {
        style.transition = ''
        if (speed > flickSpeed || distance > element.clientHeight * closingShare) close()
        else style.transform = ''
      },
    })
  }, [])
  return (
    <div
      ref={sheet}
      className={styles.sheet}
      style={{ borderRadius: `${borderRadius}px ${borderRadius}px 0 0` }}
      role="dialog"
      aria-modal
      tabIndex={-1}
    >
      {children}
    </div>
  )
}
