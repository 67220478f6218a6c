import type { ComponentProps, ReactNode } from 'react'
import { ScoreBand } from '#/match_detail/scoreboard/score_band.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import styles from './commentary_page.module.css'

interface Props {
  title: string
  /** Nothing before it has come; the lines don't wait for it. */
  match: ComponentProps<typeof ScoreBand> | undefined
  /** The list fills what is left and scrolls by itself. */
  children: ReactNode
}

/** A match told in words, under its score. */
export const CommentaryPage = ({ title, match, children }: Props) => (
  <PageFrame title={title} className={styles.page}>
    {match && <ScoreBand {...match} />}
    <div className={styles.lines}>{children}</div>
  </PageFrame>
)
