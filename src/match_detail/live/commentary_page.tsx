import type { ComponentProps, ReactNode } from 'react'
import { ScoreBand } from '#/match_detail/scoreboard/score_band.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './commentary_page.module.css'

interface Props {
  title: string
  /** Undefined until it has loaded. The lines are shown before. */
  match: ComponentProps<typeof ScoreBand> | undefined
  /** The list of lines. It fills the rest of the page and scrolls by itself. */
  children: ReactNode
}

/** The commentary of a match, below its score. */
export const CommentaryPage = ({ title, match, children }: Props) => (
  <PageFrame title={title} className={styles.page}>
    {match && <ScoreBand {...match} />}
    <div className={styles.lines}>{children}</div>
  </PageFrame>
)
