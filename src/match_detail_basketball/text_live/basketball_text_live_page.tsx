/*
 * Puts the commentary of one match into a page with a title and the match's state. A single header
 * feed serves both parts: the page reads its current value for the top, and the commentary widget
 * gets the subject itself.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useMatchHeader } from '#/match_detail/header/use_match_header.ts'
import { CommentaryPage } from '#/match_detail/live/commentary_page.tsx'
import { basketballMatchSport } from '#/match_detail_basketball/basketball_match_sport.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { BasketballMatchState } from '#/match_detail_basketball/header/basketball_scoreboard.tsx'
import { basketballLiveTexts } from '#/match_detail_basketball/intl/basketball_live_texts.ts'
import { BasketballTextLiveWidget } from '#/match_detail_basketball/text_live/basketball_text_live_widget.tsx'
import styles from './basketball_text_live_page.module.css'

/** The page with the commentary on a match. */
export function BasketballTextLivePage({ matchId }: { matchId: number }) {
  const { maDeBaTextLiveTitle } = useTexts(basketballLiveTexts)
  const feed = useMatchHeader(basketballMatchSport, matchId)
  const header = useSubject(feed.header)
  // Until a header has come there is no summary, and the page gets no match, though the commentary
  // below is already mounted. Handing down the subject instead of its value leaves the widget's
  // props alone when a new header arrives, which its `memo` relies on.
  const match = header && basketballMatchSport.summary(header, matchId).match
  return (
    <CommentaryPage title={maDeBaTextLiveTitle} match={match && { match, state: <State header={header} /> }}>
      <BasketballTextLiveWidget matchId={matchId} header={feed.header} />
    </CommentaryPage>
  )
}

const State = ({ header }: { header: BasketballMatchDetailHeaderModel }) => (
  <span className={styles.state}>
    <BasketballMatchState header={header} />
  </span>
)
