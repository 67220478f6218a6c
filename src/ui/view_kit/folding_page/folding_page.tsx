import {
  type Key,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { useListen } from '#/framework/vq/use_listen.ts'
import { Fold } from '#/ui/view_kit/folding_page/fold.ts'
import { FoldingTab } from '#/ui/view_kit/folding_page/folding_tab.tsx'
import { passDragsOn } from '#/ui/view_kit/folding_page/pass_drags_on.ts'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import type { Tabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './folding_page.module.css'

interface Props<K extends Key> {
  tabs: Tabs<K>
  /** Stays at the top. It has no background, so that the header's background is seen behind it. */
  bar: ReactNode
  /** Folds away under the bar. Only its buttons and links react to taps. */
  header?: ReactNode
  /**
   * True if the header comes after the tabs. It then appears above the visible part, and the rows on the screen don't
   * move.
   */
  isHeaderLate?: boolean
  /** A class for the common background of the bar and the header. */
  headerClass?: string
  /** Lies behind the bar and the header, and folds with the header. */
  ground?: ReactNode
  /** A box below the header, for example with a video. Its element stays the same wherever the box is. */
  media?: ReactNode
  /** The box folds away with the header, stays below the bar, or covers the page. */
  mediaPlace?: 'folding' | 'pinned' | 'fullScreen'
  /** Normally a `TabBar` for the same tabs. It needs a background. */
  tabBar: ReactNode
  /**
   * Hides everything but the tab and the media box, because the phone's keyboard needs the room. Only for a filling
   * tab.
   */
  isTabAlone?: boolean
  /**
   * Whether a tab fills the rest of the page instead of scrolling, such as a chat, a web page or a tab that has tabs
   * itself. The page stays unfolded in it.
   */
  isFilling?: (tab: K) => boolean
  /** Called at first, and whenever more or less than half of the header is folded. */
  onFolded?: (isFolded: boolean) => void
  /**
   * The content of a tab. Each tab scrolls by itself and folds the page. If it contains an `EasyRefresh`, that one
   * scrolls.
   */
  children: (tab: K) => ReactNode
}

/**
 * A page whose header folds away while its tabs are scrolled. In most browsers the style sheet does this alone, so
 * scrolling runs no script and draws nothing again.
 */
export function FoldingPage<K extends Key>({
  tabs,
  bar,
  header,
  isHeaderLate = false,
  headerClass = '',
  ground,
  media,
  mediaPlace = 'folding',
  tabBar,
  isTabAlone,
  isFilling = () => false,
  onFolded,
  children,
}: Props<K>) {
  const page = useRef<HTMLDivElement>(null)
  const barBox = useRef<HTMLDivElement>(null)
  const headerBox = useRef<HTMLElement>(null)
  const mediaBox = useRef<HTMLElement>(null)
  const tabBarBox = useRef<HTMLDivElement>(null)
  const pages = useRef<HTMLDivElement>(null)
  const half = useRef<HTMLSpanElement>(null)
  const [fold] = useState(() => new Fold())
  const id = useId()

  useLayoutEffect(
    () =>
      fold.attach({
        page: page.current!,
        bar: barBox.current!,
        header: headerBox.current!,
        media: mediaBox.current!,
        tabBar: tabBarBox.current!,
      }),
    [fold],
  )
  useLayoutEffect(() => {
    fold.isHeaderLate = isHeaderLate
  }, [fold, isHeaderLate])
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `mediaPlace` changes the heights.
  useLayoutEffect(() => fold.measure(), [fold, mediaPlace])
  useLayoutEffect(() => fold.choose(tabs.value), [fold, tabs.value])
  useListen(tabs.drag, () => fold.alignOthers())
  useEffect(() => passDragsOn(page.current!, pages.current!, () => fold.scroller), [fold])

  const tellFolded = useEffectEvent((isFolded: boolean) => onFolded?.(isFolded))
  useEffect(() => {
    const watch = new IntersectionObserver((entries) => tellFolded(!entries.at(-1)!.isIntersecting), {
      root: page.current,
    })
    watch.observe(half.current!)
    return () => watch.disconnect()
  }, [])

  return (
    <div
      ref={page}
      className={styles.page}
      // With the same name on several open pages, WebKit would let a covered page move this header.
      style={{ '--timeline': `--tab-${id}` }}
      data-media={mediaPlace}
      data-filled={isFilling(tabs.value) || undefined}
      data-alone={isTabAlone || undefined}
      data-scripted={fold.isScripted || undefined}
    >
      <div ref={barBox} className={styles.bar}>
        {bar}
      </div>
      <header ref={headerBox} className={`${styles.header} ${styles.moving} ${headerClass}`}>
        {ground && <div className={styles.ground}>{ground}</div>}
        <div className={`${styles.window} ${styles.moving}`}>
          <div className={styles.moving}>{header}</div>
        </div>
        <span ref={half} className={styles.half} />
      </header>
      <figure ref={mediaBox} className={`${styles.media} ${styles.moving}`}>
        {media}
      </figure>
      <div ref={tabBarBox} className={`${styles.tabBar} ${styles.moving}`}>
        {tabBar}
      </div>
      <div ref={pages} className={styles.pages}>
        <TabPages tabs={tabs}>
          {(tab) => (
            <FoldingTab id={tab} fold={fold} isFilling={isFilling(tab)}>
              {children(tab)}
            </FoldingTab>
          )}
        </TabPages>
      </div>
    </div>
  )
}
