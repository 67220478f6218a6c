/*
 * Describes football to the shared TeamPage: the headline, the ranks, the tabs and the widget
 * behind each tab. The page component creates the homepage bloc and passes it on with that
 * description, and the functions here then read the loaded model. The schedule, lineup and
 * transfer widgets make blocs of their own for their data.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import { TeamPage, type TeamSport } from '#/match_detail/team/team_page.tsx'
import { TeamMenuType } from '#/match_detail/type/team_menu_type.ts'
import { footballTeamTexts } from '#/match_detail_football/intl/football_team_texts.ts'
import { FootballTeamRemote } from '#/match_detail_football/service/football_team_remote.ts'
import { FootballTeamHomepageBloc } from '#/match_detail_football/team/football_team_homepage_bloc.ts'
import type {
  FootballTeamHomepageInfoModel,
  FootballTeamModel,
} from '#/match_detail_football/team/football_team_model.ts'
import { FootballTeamScheduleWidget } from '#/match_detail_football/team/football_team_schedule_widget.tsx'
import { TeamInformationWidget } from '#/match_detail_football/team/team_information_widget.tsx'
import { TeamLineupWidget } from '#/match_detail_football/team/team_lineup_widget.tsx'
import { TeamTransferWidget } from '#/match_detail_football/team/team_transfer_widget.tsx'

const { information, schedule, lineup, transfer } = TeamMenuType

const footballTeamSport: TeamSport<FootballTeamModel> = {
  // The default in the destructuring puts a dash where a rank is undefined. The titles also serve
  // as keys, so the ranks of one team need different titles.
  headline: ({ info }) => ({
    name: info.teamName,
    secondName: info.teamNameEn,
    picture: info.teamLogo,
    standing: ranksOf(info).map(([title, rank = '-']) => <p key={title}>{`${title}: ${rank}`}</p>),
  }),
  // A national team gets no transfer tab, although the view for it stays registered below.
  tabs: ({ info }) =>
    info.isNational ? [information, schedule, lineup] : [information, schedule, lineup, transfer],
  views: {
    [information]: TeamInformationWidget,
    [schedule]: FootballTeamScheduleWidget,
    [lineup]: TeamLineupWidget,
    [transfer]: TeamTransferWidget,
  },
  headerHeight: 60,
  titleFadesOver: 60,
}

/**
 * The field ranking has two meanings: the world rank of a national team and the league rank of a
 * club. For a club the league's name goes before the title, so 英超 with rank 3 reads 英超排名: 3.
 */
function ranksOf(info: FootballTeamHomepageInfoModel): readonly [title: string, rank?: string][] {
  const texts = currentTexts(footballTeamTexts)
  if (info.isNational) return [[texts.maDeFoTeamHomePageCountryRank, info.ranking]]
  return [
    [`${info.leagueName}${currentTexts(teamTexts).maDeTeamHomePageRank}`, info.ranking],
    [texts.maDeFoTeamHomepageClubRankTitle, info.clubRanking],
  ]
}

interface Props {
  teamId: number
  /** The match from which the page was opened. */
  matchId?: number
}

export function FootballTeamHomepagePage({ teamId, matchId }: Props) {
  // The match id goes out with the homepage request only. The blocs of the other tabs ask by team
  // id.
  const bloc = useBloc(
    (it) =>
      new FootballTeamHomepageBloc(
        it,
        new FootballTeamRemote(HttpService.createHttpClient(it)),
        teamId,
        matchId,
      ),
  )
  return <TeamPage sport={footballTeamSport} teamId={teamId} bloc={bloc} />
}
