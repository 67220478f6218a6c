import type { CSSProperties } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { webAddress } from '#/platform/web_address.ts'
import { isDarkMode } from '#/ui/theme/theme_mode.ts'
import { useIsResting } from '#/ui/view/use_is_resting.ts'
import styles from './match_process_widget.module.css'

interface Props {
  /** Of the page that draws the chart. The theme is added to it. */
  address: string
  height: CSSProperties['height']
  /** What it shows, for those who can't see it. */
  title: string
}

/** The chart of a match's course. It asks for news by itself, so it is there only while somebody can look at it. */
export function MatchProcessWidget({ address, height, title }: Props) {
  const isResting = useIsResting()
  const isDark = useSubject(isDarkMode)
  const url = webAddress(address)
  if (isDark) url?.searchParams.set('isDark', '1')
  return (
    <div style={{ height }}>
      {!isResting && url && (
        // It may reach its own server, but can't put itself in the app's place.
        <iframe
          className={styles.chart}
          title={title}
          src={url.href}
          sandbox="allow-scripts allow-same-origin"
        />
      )}
    </div>
  )
}
