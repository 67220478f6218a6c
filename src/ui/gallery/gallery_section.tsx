/*
 * Renders the examples of one section below a control for the theme. Light and dark go through
 * `applyThemeMode`, while "both" renders the examples twice, each copy under its own `data-theme`.
 * Every example has a loading boundary of its own, so one that is still loading doesn't hide its
 * neighbours.
 */
import { useEffect, useRef, useState } from 'react'
import { LoadingBoundary } from '#/framework/vq_router2/lazy_screen.tsx'
import { titleOf } from '#/ui/gallery/load_sections.ts'
import type { Section } from '#/ui/gallery/section.ts'
import { applyThemeMode, isDarkMode } from '#/ui/theme/theme_mode.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './gallery.module.css'

const modes = ['light', 'dark', 'both'] as const

interface Props {
  name: string
  pieces: Section
  /** The section scrolls to this piece when it opens. */
  first?: string
}

/** The pieces of a section in light mode, in dark mode, or in both side by side at half the size. */
export function GallerySection({ name, pieces, first }: Props) {
  // Starts as light or dark, never as both, so a single copy of the first piece exists when the
  // effect below scrolls to it.
  const [mode, setMode] = useState<(typeof modes)[number]>(isDarkMode.value ? 'dark' : 'light')
  const start = useRef<HTMLElement>(null)
  // Runs once, after the first render. Without a matching piece the ref stays null and nothing
  // scrolls.
  useEffect(() => {
    start.current?.scrollIntoView()
  }, [])

  return (
    <PageFrame title={titleOf(name)}>
      <SegmentedControl
        look="outlined"
        className={styles.choice}
        segments={modes}
        value={mode}
        onChanged={(choice) => {
          setMode(choice)
          // There is no theme mode for "both", so the app keeps the one it had.
          if (choice !== 'both') applyThemeMode(choice)
        }}
        titleBuilder={(choice) => choice}
      />
      <div className={styles.modes}>
        {(mode === 'both' ? (['light', 'dark'] as const) : [undefined]).map((theme) => (
          <div key={`${theme}`} data-theme={theme} className={styles.mode}>
            {Object.entries(pieces).map(([piece, { use, Example }]) => (
              <section key={piece} ref={piece === first ? start : undefined} className={styles.piece}>
                <h2>{piece}</h2>
                <p>{use}</p>
                <div className={styles.example}>
                  <LoadingBoundary>
                    <Example />
                  </LoadingBoundary>
                </div>
              </section>
            ))}
          </div>
        ))}
      </div>
    </PageFrame>
  )
}
