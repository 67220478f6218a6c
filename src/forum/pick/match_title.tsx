import { format } from 'date-fns'
import type { MatchModel } from '#/forum/model/match_info_model.ts'

/** The two teams of a match. If there is a `timeFormat`, the start of the match stands before them. */
export const MatchTitle = ({ match, timeFormat }: { match: MatchModel; timeFormat?: string }) => (
  <>
    {timeFormat && match.matchTime && `${format(match.matchTime, timeFormat)} `}
    <bdi>{match.homeTeam}</bdi> VS <bdi>{match.awayTeam}</bdi>
  </>
)
