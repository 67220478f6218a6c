import { format } from 'date-fns'
import type { MatchModel } from '#/forum/model/match_info_model.ts'

/** Who plays, after the start in this format. */
export const MatchTitle = ({ match, timeFormat }: { match: MatchModel; timeFormat?: string }) => (
  <>
    {timeFormat && match.matchTime && `${format(match.matchTime, timeFormat)} `}
    <bdi>{match.homeTeam}</bdi> VS <bdi>{match.awayTeam}</bdi>
  </>
)
