/*
 * Shows one live source with its tools above it and a loading sign until it plays. `LiveStream`
 * reports playing, size and forced silence, which become state here, while the choice of source,
 * the pin, the full screen and closing are passed up and come back as props. The stream has its
 * source's address as `key`, so another address disposes of the old player and opens a new one.
 * What must outlast that change, such as `isMuted`, therefore lives in this component.
 */
import {
  ChevronDown,
  ChevronLeft,
  LockKeyhole,
  LockKeyholeOpen,
  Maximize,
  Minimize,
  TvMinimalPlay,
  Volume2,
  VolumeX,
} from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { OpenLayer } from '#/framework/vq_router2/router_delegate.ts'
import { matchMediaTexts } from '#/match_detail/intl/match_media_texts.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import type { LiveItem } from '#/match_detail/media/live_item.ts'
import { LiveStream } from '#/match_detail/media/live_stream.tsx'
import { keepKeyboard } from '#/match_detail/view/keep_keyboard.ts'
import type { VideoSize } from '#/platform/video_player.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import tapAreas from '#/ui/view_kit/control/tap_area.module.css'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import styles from './vod_live_widget.module.css'

/** The tools disappear after this time. */
const toolsMs = 3000

interface Props {
  liveItems: readonly LiveItem[]
  selected: LiveItem
  /**
   * Called only for a source whose address differs from the selected one.
   */
  onSelect: (item: LiveItem) => void
  /** Called for each source that opens, the first one included. */
  onOpened: () => void
  title: string
  isPinned: boolean
  onPinned: (isPinned: boolean) => void
  isFullScreen: boolean
  onFullScreen: (isFullScreen: boolean) => void
  onClose: () => void
}

/** Plays live video. A tap on it shows the tools. */
export function VodLiveWidget({ liveItems, selected, onSelect, onOpened, title, ...props }: Props) {
  const { isPinned, onPinned, isFullScreen, onFullScreen, onClose } = props
  const texts = useTexts(matchMediaTexts)
  const { maDeWebViewCollapsed, maDeLiveLoading } = useTexts(matchPageTexts)
  const { back } = useTexts(widgetTexts)
  // Set by the user or by a stream that could only start silent. The next source starts with the
  // same setting.
  const [isMuted, setIsMuted] = useState(false)
  const [isPlaying, setIsPlaying] = useState(false)
  // Undefined until the first stream reports its size; no height is passed to the styles before
  // that. After a change of source, the old size stays until the new one arrives.
  const [size, setSize] = useState<VideoSize>()
  const [areToolsShown, setAreToolsShown] = useState(false)
  useEffect(() => {
    if (!areToolsShown) return
    // The time counts from the moment the tools appear, and using them doesn't extend it: if the
    // user taps mute after 2 seconds, they still go 1 second later.
    const timer = setTimeout(() => setAreToolsShown(false), toolsMs)
    return () => clearTimeout(timer)
  }, [areToolsShown])

  // Holds the open list of sources, so that the cleanup below can close it from outside `choose`.
  const choice = useRef<OpenLayer<LiveItem>>(undefined)
  // When the video goes, the choice of its sources must close too.
  useEffect(() => () => choice.current?.close(), [])
  const choose = async () => {
    choice.current = showGenerallyBottomModalPopup(
      liveItems.map((it) => ({ title: it.name, value: it, isSelected: it === selected })),
    )
    // Waits until the list closes, which may bring no item. The same address is ignored as well,
    // since its stream is already open.
    const item = await choice.current
    if (item && item.url !== selected.url) onSelect(item)
  }

  // The height follows the shape of the video at the full width of the window: 1280 by 720 gives
  // 100 * 720 / 1280 = 56.25vw. `onMouseDown` sits on the outermost element, so it also covers
  // taps on the tools. Pin and close are offered outside the full screen only, where the title bar
  // with its way back is absent.
  return (
    <div
      className={styles.video}
      data-full-screen={isFullScreen || undefined}
      onMouseDown={keepKeyboard}
      style={size && { '--stream-height': `${(100 * size.height) / size.width}vw` }}
    >
      <LiveStream
        key={selected.url}
        source={selected}
        isMuted={isMuted}
        onOpened={onOpened}
        onPlaying={setIsPlaying}
        onSize={setSize}
        onSilenced={() => setIsMuted(true)}
      />
      {!isPlaying && (
        <div className={styles.loading}>
          <TvMinimalPlay size={32} />
          {maDeLiveLoading}
        </div>
      )}
      <button
        type="button"
        className={styles.touchLayer}
        aria-label={texts.videoControls}
        aria-expanded={areToolsShown}
        onClick={() => setAreToolsShown(!areToolsShown)}
      />
      {areToolsShown && isFullScreen && (
        <div className={styles.titleBar}>
          <button type="button" className={styles.tool} aria-label={back} onClick={() => onFullScreen(false)}>
            <ChevronLeft />
          </button>
          <span className={styles.title}>{title}</span>
        </div>
      )}
      {areToolsShown && (
        <div className={styles.tools}>
          <button type="button" className={styles.chip} aria-haspopup="listbox" onClick={choose}>
            <span className={styles.title}>{selected.name}</span>
            <ChevronDown size={16} />
          </button>
          {!isFullScreen && (
            <button type="button" className={styles.chip} onClick={onClose}>
              {maDeWebViewCollapsed}
            </button>
          )}
          <button
            type="button"
            className={`${styles.tool} ${tapAreas.tapArea}`}
            aria-label={texts.mute}
            aria-pressed={isMuted}
            onClick={() => setIsMuted(!isMuted)}
          >
            {isMuted ? <VolumeX /> : <Volume2 />}
          </button>
          {!isFullScreen && (
            <button
              type="button"
              className={`${styles.tool} ${tapAreas.tapArea}`}
              aria-label={texts.pin}
              aria-pressed={isPinned}
              onClick={() => onPinned(!isPinned)}
            >
              {isPinned ? <LockKeyhole /> : <LockKeyholeOpen />}
            </button>
          )}
          <button
            type="button"
            className={`${styles.tool} ${tapAreas.tapArea}`}
            aria-label={texts.fullScreen}
            aria-pressed={isFullScreen}
            onClick={() => onFullScreen(!isFullScreen)}
          >
            {isFullScreen ? <Minimize /> : <Maximize />}
          </button>
        </div>
      )}
    </div>
  )
}
