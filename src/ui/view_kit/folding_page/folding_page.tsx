import { type Key, type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { useListen } from '#/framework/vq/use_listen.ts'
import { Fold } from '#/ui/view_kit/folding_page/fold.ts'
import { FoldingTab } from '#/ui/view_kit/folding_page/folding_tab.tsx'
import { passDragsOn } from '#/ui/view_kit/folding_page/pass_drags_on.ts'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import type { Tabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './folding_page.module.css'

interface Props<K extends Key> {
  tabs: Tabs<K>
  /** Stays at the top. It has no background of its own: the header's is behind it. */
  bar: ReactNode
  /** Folds away under the bar. Only its buttons and links take taps. */
  header?: ReactNode
  /** It has come when the tabs were being read: it lands above what is on the screen, and pushes nothing down. */
  isHeaderLate?: boolean
  /** Paints the bar and the header as one. */
  headerClass?: string
  /** Stands behind both, and folds with the header. */
  ground?: ReactNode
  /** Runs below the header, and keeps its element wherever it is. */
  media?: ReactNode
  /** It leaves with the header, stays below the bar, or covers the page. */
  mediaPlace?: 'folding' | 'pinned' | 'fullScreen'
  /** Normally a `TabBar` of the same tabs. It needs a background. */
  tabBar: ReactNode
  /** Only tab and media box are left, for a keyboard that needs the room. The tab has to be a filling one. */
  isTabAlone?: boolean
  /**
   * Such a tab fills what is left of the page, which stays unfolded: a chat, a web page, or one with tabs of its own.
   */
  isFilling?: (tab: K) => boolean
  /** At first, and whenever the header is folded beyond its half or back. */
  onFolded?: (isFolded: boolean) => void
  /** Each tab scrolls by itself and folds the page. An `EasyRefresh` in it does both. */
  children: (tab: K) => ReactNode
}

/** A page whose header folds away while its tabs are scrolled, without a script or a render for it. */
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
  const headerBox = useRef<HTMLDivElement>(null)
  const mediaBox = useRef<HTMLDivElement>(null)
  const tabBarBox = useRef<HTMLDivElement>(null)
  const pages = useRef<HTMLDivElement>(null)
  const half = useRef<HTMLSpanElement>(null)
  const [fold] = useState(() => new Fold())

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
  // biome-ignore lint/correctness/useExhaustiveDependencies: a pinned box takes its height out of the way.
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
      data-media={mediaPlace}
      data-filled={isFilling(tabs.value) || undefined}
      data-alone={isTabAlone || undefined}
      data-scripted={fold.isScripted || undefined}
    >
      <div ref={barBox} className={styles.bar}>
        {bar}
      </div>
      <div ref={headerBox} className={`${styles.header} ${styles.moving} ${headerClass}`}>
        {ground && <div className={styles.ground}>{ground}</div>}
        <div className={`${styles.window} ${styles.moving}`}>
          <div className={styles.moving}>{header}</div>
        </div>
        <span ref={half} className={styles.half} />
      </div>
      <div ref={mediaBox} className={`${styles.media} ${styles.moving}`}>
        {media}
      </div>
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
