/*
 * Describes a basketball team to the shared team page and opens that page for one team. The
 * description holds the header's content, the tabs and the view behind each tab, while the shared
 * page gets the loaded model from the bloc created here.
 */
import { HttpService } from '#/core/http/http_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { teamTexts } from '#/match_detail/intl/team_texts.ts'
import { TeamPage, type TeamSport } from '#/match_detail/team/team_page.tsx'
import { TeamMenuType } from '#/match_detail/type/team_menu_type.ts'
import { BasketballTeamRemote } from '#/match_detail_basketball/service/basketball_team_remote.ts'
import { BasketballTeamHomepageBloc } from '#/match_detail_basketball/team/basketball_team_homepage_bloc.ts'
import type { BasketballTeamModel } from '#/match_detail_basketball/team/basketball_team_model.ts'
import { BasketballTeamScheduleWidget } from '#/match_detail_basketball/team/basketball_team_schedule_widget.tsx'
import { TeamInformationWidget } from '#/match_detail_basketball/team/team_information_widget.tsx'
import { TeamLineupWidget } from '#/match_detail_basketball/team/team_lineup_widget.tsx'

const { information, schedule, lineup } = TeamMenuType

const basketballTeamSport: TeamSport<BasketballTeamModel> = {
  // A missing place shows as a dash. The label below it joins the location and the word for rank,
  // and without a location it names the league instead.
  headline({ info }) {
    const texts = currentTexts(teamTexts)
    return {
      name: info.teamName,
      secondName: info.teamNameEn,
      picture: info.teamFlag,
      standing: (
        <div style={{ textAlign: 'center' }}>
          <p>{info.teamOrder ?? '-'}</p>
          <p>
            {info.locationShort === undefined
              ? texts.maDeTeamHomepageLeagueRank
              : `${info.locationShort}${texts.maDeTeamHomePageRank}`}
          </p>
        </div>
      ),
    }
  },
  // The tabs in the order they are shown. Each of them needs an entry in views.
  tabs: () => [information, schedule, lineup],
  views: {
    [information]: TeamInformationWidget,
    [schedule]: BasketballTeamScheduleWidget,
    [lineup]: TeamLineupWidget,
  },
  headerHeight: 69,
  titleFadesOver: 10,
}

export function BasketballTeamHomepagePage({ teamId }: { teamId: number }) {
  // The bloc gets its remote here, with an HTTP client made from the same container that is passed
  // to the bloc.
  const bloc = useBloc(
    (it) =>
      new BasketballTeamHomepageBloc(it, new BasketballTeamRemote(HttpService.createHttpClient(it)), teamId),
  )
  return <TeamPage sport={basketballTeamSport} teamId={teamId} bloc={bloc} />
}
