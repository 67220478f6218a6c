/*
 * Draws the feed's explanation under a match and computes its height without rendering it. Both
 * split the text at the same break mark, so the computed height and the drawn lines stay in step.
 */
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import type { BasketballMatchModel } from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { BasketballTextLive } from '#/pages/match_detail_basketball.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './basketball_match_row.module.css'

const lineBreak = '<br>'
/** Heights in pixels. They must match the style sheet. */
const lineHeight = 14
/**
 * Added once, however many lines there are.
 */
const aroundLines = 11

/**
 * Two lines, as in "a<br>b", give 11 + 2 * 14 = 39. A missing or empty text takes no room.
 */
export const explanationHeight = ({ explain }: BasketballMatchModel): number =>
  explain ? aroundLines + explain.split(lineBreak).length * lineHeight : 0

/** The feed's explanation of the match. A tap on it opens the text commentary. */
export function BasketballExplanation({ match }: { match: BasketballMatchModel }) {
  const { status, explain = '' } = match
  // Halftime is tested separately because isPlaying doesn't cover it.
  const isLive = status === BasketballMatchStatus.halftime || BasketballMatchStatusHelper.isPlaying(status)
  // The undefined drops the data-live attribute, where false would be written out as "false". The
  // line feeds break lines only if the style sheet preserves them.
  return (
    <PageLink
      className={styles.explanation}
      data-live={isLive || undefined}
      page={new BasketballTextLive({ matchId: match.id })}
    >
      {explain.replaceAll(lineBreak, '\n')}
    </PageLink>
  )
}
