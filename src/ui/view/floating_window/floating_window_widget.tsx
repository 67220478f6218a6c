import { AppWindow, X } from 'lucide-react'
import { type PointerEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { useBackHandler } from '#/framework/vq_router2/use_router.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import type { FloatingWindowBloc } from '#/ui/view/floating_window/floating_window_bloc.ts'
import type {
  FloatingWindowMatchModel,
  FloatingWindowModel,
} from '#/ui/view/floating_window/floating_window_model.ts'
import {
  MatchScoreBasketballFloatingScore,
  MatchScoreFootballFloatingScore,
} from '#/ui/view/floating_window/match_floating_score.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import styles from './floating_window_widget.module.css'

/** The parked pages as a stack of pictures at the right edge. A tap unfolds the stack into a list. */
export function FloatingWindowWidget({ bloc }: { bloc: FloatingWindowBloc }) {
  const windows = useSubject(bloc.floatingWindowSubject)
  const isUnfolded = useSubject(bloc.isUnfoldSubject)
  useBackHandler(isUnfolded, () => bloc.setUnfolded(false))
  const { length } = windows
  useLayoutEffect(() => {
    if (length === 0) return
    // The buttons at the right edge of other pages stand beside the stack. If their rules looked for it with `:has`,
    // every change of a live list would cost more.
    const { style } = document.documentElement
    style.setProperty('--parked-width', `${15 * length + 25}px`)
    return () => void style.removeProperty('--parked-width')
  }, [length])
  if (length === 0) return null
  return isUnfolded ? <Unfolded bloc={bloc} windows={windows} /> : <Folded bloc={bloc} windows={windows} />
}

interface Props {
  bloc: FloatingWindowBloc
  windows: readonly FloatingWindowModel[]
}

/** The smallest distances from the edges of the screen, in pixels. */
const marginBottom = 10
const marginTop = 50
/** If the finger moves less than this, it is a tap. In pixels. */
const tapSlop = 6

function Folded({ bloc, windows }: Props) {
  const offset = useSubject(bloc.offsetSubject)
  const start = useRef<number>(undefined)
  const isDragged = useRef(false)

  function drag({ clientY, currentTarget }: PointerEvent) {
    if (start.current === undefined) return
    isDragged.current ||= Math.abs(clientY - start.current) > tapSlop
    if (!isDragged.current) return
    const screen = currentTarget.parentElement!.getBoundingClientRect()
    const next = screen.bottom - clientY - 20
    bloc.setFloatingWindowOffset(Math.max(marginBottom, Math.min(next, screen.height - marginTop)))
  }
  return (
    <button
      type="button"
      className={styles.stack}
      data-parked-pages
      style={{
        // The screen may have become smaller since the offset was stored.
        bottom: `clamp(${marginBottom}px, ${offset}px, 100% - ${marginTop}px)`,
      }}
      aria-label={useTexts(viewTexts).viewFloatingWindows}
      onPointerDown={({ clientY, currentTarget, pointerId }) => {
        currentTarget.setPointerCapture(pointerId)
        start.current = clientY
        isDragged.current = false
      }}
      onPointerMove={drag}
      onLostPointerCapture={() => {
        start.current = undefined
      }}
      onClick={() => !isDragged.current && bloc.setUnfolded(true)}
    >
      {windows.map((window) => (
        <Picture key={window.route} image={window.image} />
      ))}
    </button>
  )
}

function Unfolded({ bloc, windows }: Props) {
  const texts = useTexts(viewTexts)
  return (
    <div className={styles.overlay} onClick={() => bloc.setUnfolded(false)}>
      {windows.map((window, index) => (
        <Entry
          key={window.route}
          window={window}
          index={index}
          onTap={() => void PageRouterHelper.navigatePath(window.route)}
        >
          <button
            type="button"
            className={styles.close}
            aria-label={texts.viewClose}
            onClick={(event) => {
              event.stopPropagation()
              bloc.removeFloatingWindow(window.route)
            }}
          >
            <X size={15} />
          </button>
        </Entry>
      ))}
    </div>
  )
}

interface EntryProps {
  window: FloatingWindowModel
  index: number
  onTap: () => void
  children: ReactNode
}

function Entry({ window: { title, image, match }, index, onTap, children }: EntryProps) {
  // Created once. The score reports every change to the window, and such a change must not create the score again.
  const [score] = useState(() => match && createScore(match))
  return (
    <div className={score ? styles.card : styles.entry} style={{ '--index': index }} onClick={onTap}>
      {score ? (
        <div className={styles.score}>{score}</div>
      ) : (
        <>
          <Picture image={image} />
          <span className={styles.title}>{title}</span>
        </>
      )}
      {children}
    </div>
  )
}

function createScore(match: FloatingWindowMatchModel): ReactNode {
  const page =
    match.sportsType === SportsType.football
      ? new MatchScoreFootballFloatingScore({ match })
      : new MatchScoreBasketballFloatingScore({ match })
  return <EmbeddedPage page={page} />
}

const Picture = ({ image }: { image: string }) => (
  <span className={styles.picture}>
    {image ? <img src={image} alt="" draggable={false} /> : <AppWindow size={16} />}
  </span>
)
