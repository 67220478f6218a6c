/*
 * Renders the state cell of a football row. A match that has not started shows the lineup mark or
 * nothing, a running half shows a minute worked out from its start time, and everything else shows
 * the coloured description of its status. The branches are tried in that order, so the last one
 * also takes the halves whose minute can't be counted.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { MatchPastimeHelper } from '#/match/helper/match_pastime_helper.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import type { FootballMatchModel } from '#/match/model/football_match_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { PassingMinute } from '#/match/view/passing_minute.tsx'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import styles from './football_match_row.module.css'

const { notStarted, firstHalf, secondHalf } = FootballMatchStatus

interface Props {
  match: Pick<FootballMatchModel, 'status' | 'actualStartTime' | 'isHasLineup'>
  isStill?: boolean
}

/** The state of a match: its minute, or a word. */
export function FootballMatchState({ match, isStill }: Props) {
  const texts = useTexts(footballTexts)
  const listTexts = useTexts(matchScoreFootballTexts)
  const { status, actualStartTime } = match
  if (status === notStarted) {
    // When `isHasLineup` is false or undefined, React draws nothing, so the cell stays empty.
    return match.isHasLineup && <span className={styles.lineup}>{listTexts.maScFoScoreListLineup}</span>
  }
  const isCounted = status === firstHalf || status === secondHalf
  // Without a start time there is nothing to count from, and `isStill` asks for no running minute.
  // In both cases a first half is shown by its status word instead.
  if (isCounted && actualStartTime && !isStill) {
    const { firstHalfPasTimeText, secondHalfPasTimeText } = MatchPastimeHelper
    const textOf = status === firstHalf ? firstHalfPasTimeText : secondHalfPasTimeText
    return <PassingMinute read={(now) => textOf(now, actualStartTime)} />
  }
  return (
    <span style={{ color: FootballMatchStatusHelper.color(status) }}>
      {FootballMatchStatusHelper.description(texts, status)}
    </span>
  )
}
