/*
 * Loads the last matches of both teams with their corner odds and draws a table and a tally for
 * each team. The request runs once for both teams, and its reply is turned into two models, home
 * first. The switch between 5 and 10 matches cuts the loaded lists and asks for nothing new. The
 * columns are built per team, because the colour of a name depends on which side that team played
 * on.
 */
import { format } from 'date-fns'
import { useMemo, useState } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { NameCell } from '#/match_detail/analysis/name_cell.tsx'
import { ResultTally, rateText } from '#/match_detail/analysis/result_tally.tsx'
import { TeamTitleBar } from '#/match_detail/analysis/team_title_bar.tsx'
import { TwoLineCell } from '#/match_detail/analysis/two_line_cell.tsx'
import { MatchDetailHelper } from '#/match_detail/helper/match_detail_helper.ts'
import { ChosenView } from '#/match_detail/odds/odds_change_page.tsx'
import type { LineOddsType } from '#/match_detail/type/line_odds_type.ts'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { SectionSwitch } from '#/match_detail/view/section_switch.tsx'
import { cornerOddsTexts } from '#/match_detail_football/intl/corner_odds_texts.ts'
import {
  type FootballCornerOddsTrendTeamItemModel,
  type FootballCornerOddsTrendTeamModel,
  toFootballCornerOddsTrendTeamModel,
} from '#/match_detail_football/odds/corner_odds_models.ts'
import { trendStatistic } from '#/match_detail_football/odds/corner_trend_statistic.ts'
import type { FootballOddsDetailRemote } from '#/match_detail_football/service/football_odds_detail_remote.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'
import { withTitles } from '#/ui/view_kit/list/with_titles.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { fitted } from '#/ui/view_kit/text/fitting_text.tsx'

interface Props {
  remote: FootballOddsDetailRemote
  matchId: number
  type: LineOddsType
}

/** How both teams' last matches ended against the odds on corners. */
export function CornerTrend({ remote, matchId, type }: Props) {
  const texts = useTexts(cornerOddsTexts)
  const { languageType } = useService(IAppService)
  // This number is used for drawing alone and isn't a part of the request.
  const [last, setLast] = useState(5)
  const bloc = useBloc(
    () =>
      new ContentBloc(async () => {
        // The language is read when the load runs and not when the bloc is built, so a later load
        // uses the language of that moment. Mandarin stands in while none is set.
        const language = languageType.value ?? LanguageType.mandarin
        // A failed result is thrown here, so the lines below deal with data alone.
        const { homeTeam, awayTeam } = dataOrThrow(await remote.fetchCornerOddsTrend(language, matchId, type))
        // The list has two entries even if the reply lacks a team, since an absent one becomes an
        // empty model. The view relies on that and on the order when it takes home and away
        // without a check.
        return [homeTeam, awayTeam].map(toFootballCornerOddsTrendTeamModel)
      }),
  )
  // Content that isn't loaded yet counts as empty, because the negation turns undefined into true.
  // One team with matches is enough to show both parts; the other one then has its own no-data
  // view.
  const isEmpty = !useSubject(bloc.content)?.some(({ dataList }) => dataList.length > 0)
  const control = (
    <SectionSwitch
      label={texts.maDeFoCornerTrendTypeLast5}
      choices={[
        [5, texts.maDeFoCornerTrendTypeLast5],
        [10, texts.maDeFoCornerTrendTypeLast10],
      ]}
      value={last}
      onChanged={setLast}
    />
  )
  return (
    <ChosenView control={control}>
      <ContentView bloc={bloc} isEmpty={isEmpty}>
        {([home, away]) => (
          <>
            <TeamTrend team={home!} last={last} type={type} />
            <TeamTrend team={away!} last={last} type={type} />
          </>
        )}
      </ContentView>
    </ChosenView>
  )
}

interface TeamProps {
  team: FootballCornerOddsTrendTeamModel
  last: number
  type: LineOddsType
}

/**
 * The count of wins and the rate share this colour.
 */
const win = 'var(--win-color)'

function TeamTrend({ team, last, type }: TeamProps) {
  const texts = useTexts(cornerOddsTexts)
  const columns = useColumns(team.teamId)
  // The cut keeps the front of the list and leaves a shorter one whole. With 7 matches and 10
  // chosen, 7 rows are shown and the title of the tally says 7 too.
  const matches = team.dataList.slice(0, last)
  const statistic = trendStatistic(team, matches)
  // For over and under the rate is named after the over; any other type names it after the win.
  const rateName =
    type === OddsType.overUnder
      ? texts.maDeFoCornerTrendStatisticOverRate
      : texts.maDeFoCornerTrendStatisticWinRate
  return (
    <section aria-label={team.name}>
      <TeamTitleBar>{team.name}</TeamTitleBar>
      {matches.length === 0 ? (
        <NoData />
      ) : (
        <>
          <DataTable columns={columns} rows={matches} rowKey={(_, index) => index} rowHeight={50} />
          <ResultTally
            title={texts.maDeFoCornerTrendStatisticLast(matches.length)}
            parts={[
              [texts.maDeFoCornerTrendStatisticWin, statistic.win, win],
              [texts.maDeFoCornerTrendStatisticDraw, statistic.draw, 'var(--draw-color)'],
              [texts.maDeFoCornerTrendStatisticLoss, statistic.loss, 'var(--loss-color)'],
              [rateName, rateText(statistic.rate), win],
            ]}
          />
        </>
      )}
    </section>
  )
}

/**
 * The columns depend on the team's id, so the two tables on the page each have their own.
 */
function useColumns(teamId: number): readonly Column<FootballCornerOddsTrendTeamItemModel>[] {
  const texts = useTexts(cornerOddsTexts)
  return useMemo(() => {
    // The keys are the small letters that the model's result holds.
    const words = new Map([
      ['w', texts.maDeFoCornerTrendResultWin],
      ['d', texts.maDeFoCornerTrendResultZou],
      ['l', texts.maDeFoCornerTrendResultLoss],
      ['o', texts.maDeFoCornerTrendResultOver],
      ['u', texts.maDeFoCornerTrendResultUnder],
    ])
    // Only the team that this table is about gets a colour. Its own corners come first, so the
    // away cell passes the numbers the other way round: in a 3-6 match the away team is judged by
    // 6 against 3.
    const nameOf = (name: string, id: number, corners: number, others: number) => (
      <NameCell color={id === teamId ? MatchDetailHelper.getResultColorByScore(corners, others) : undefined}>
        {name}
      </NameCell>
    )
    return withTitles(texts.maDeFoCornerTrendSubTitles, [
      {
        width: 66,
        cell: ({ matchTime, leagueName }) => (
          <TwoLineCell>
            {fitted(format(matchTime, 'yy-MM-dd'))}
            {fitted(leagueName)}
          </TwoLineCell>
        ),
      },
      { cell: (it) => nameOf(it.homeTeamName, it.homeTeamId, it.homeScore, it.awayScore) },
      { width: 50, cell: ({ homeScore, awayScore }) => `${homeScore}-${awayScore}` },
      { cell: (it) => nameOf(it.awayTeamName, it.awayTeamId, it.awayScore, it.homeScore) },
      {
        width: 46,
        // The colour is looked up by the translated word and not by the letter. A result that
        // isn't in the map has no word, so the line stands alone.
        cell: ({ panKou, result }) => {
          const word = words.get(result)
          return (
            <TwoLineCell color={MatchDetailHelper.getResultColor(word)}>
              {panKou}
              {word}
            </TwoLineCell>
          )
        },
      },
    ])
  }, [texts, teamId])
}
