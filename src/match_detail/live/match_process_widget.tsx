import type { CSSProperties } from 'react'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { webAddress } from '#/platform/web_address.ts'
import { isDarkMode } from '#/ui/theme/theme_mode.ts'
import { useIsResting } from '#/ui/view_kit/visibility/use_is_resting.ts'
import styles from './match_process_widget.module.css'

interface Props {
  /** The address of the web page that draws the chart. The theme is added to it. */
  address: string
  height: CSSProperties['height']
  /** Describes the chart to users who can't see it. */
  title: string
}

/**
 * A web page with a chart of the match's course. It loads its own news, so it is only there while the user can see it.
 */
export function MatchProcessWidget({ address, height, title }: Props) {
  const isResting = useIsResting()
  const isDark = useSubject(isDarkMode)
  const url = webAddress(address)
  if (isDark) url?.searchParams.set('isDark', '1')
  return (
    <div style={{ height }}>
      {!isResting && url && (
        // The page may reach its own server, but it can't replace the app in the window.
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
