import { useTexts } from '#/core/intl/texts.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { HorizontalMatchRow } from '#/match/score_kit/row/horizontal_match_row.tsx'
import type { MatchRowProps } from '#/match/score_kit/row/match_row.ts'
import { TeamName } from '#/match/score_kit/row/row_parts.tsx'
import type { FootballLiveSettingModel } from '#/match_score_football/model/football_live_setting_model.ts'

export function FootballMatchRow(props: MatchRowProps<FootballScheduleModel, FootballLiveSettingModel>) {
  const texts = useTexts(footballTexts)
  const { match, league } = props.schedule
  return (
    <HorizontalMatchRow
      {...props}
      leagueColor={league.leagueColor}
      status={FootballMatchStatusHelper.description(texts, match.status)}
      home={<TeamName name={match.homeTeam} isReverse />}
      score={match.homeScore === undefined ? 'VS' : `${match.homeScore}:${match.awayScore}`}
      away={<TeamName name={match.awayTeam} />}
    />
  )
}
