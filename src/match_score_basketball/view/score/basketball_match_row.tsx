import { useTexts } from '#/core/intl/texts.ts'
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import { basketballTexts } from '#/match/intl/basketball_texts.ts'
import type { BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { HorizontalMatchRow } from '#/match/score_kit/row/horizontal_match_row.tsx'
import type { MatchRowProps } from '#/match/score_kit/row/match_row.ts'
import { TeamName } from '#/match/score_kit/row/row_parts.tsx'

export function BasketballMatchRow(props: MatchRowProps<BasketballScheduleModel>) {
  const texts = useTexts(basketballTexts)
  const { match, league } = props.schedule
  return (
    <HorizontalMatchRow
      {...props}
      leagueColor={league.leagueColor}
      status={BasketballMatchStatusHelper.description(texts, match.status, match.leagueId)}
      home={<TeamName name={match.homeTeam} isReverse />}
      score={match.homeScore === undefined ? 'VS' : `${match.homeScore}:${match.awayScore}`}
      away={<TeamName name={match.awayTeam} />}
    />
  )
}
