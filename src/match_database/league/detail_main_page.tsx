/*
 * Loads one league or cup and lays out its page: a title that chooses the season, a star, and
 * below them the cup's content or the tabs. What differs between sports comes in through `sport`,
 * while the type of the loaded content decides between cup and tabs. The bloc supplies both the
 * league and the selected season, and the body counts as empty while there is no season.
 */
import { useEffect } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { LeagueDetailBloc } from '#/match_database/bloc/league_detail_bloc.ts'
import { LeagueMainWidget } from '#/match_database/league/league_main_widget.tsx'
import type { LeaguePageSport } from '#/match_database/league/league_page_sport.ts'
import { LeagueStar } from '#/match_database/league/league_star.tsx'
import { SeasonTitle } from '#/match_database/league/season_title.tsx'
import { LeagueType } from '#/match_database/type/league_type.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './detail_main_page.module.css'

interface Props {
  sport: LeaguePageSport
  leagueId: number
}

/** The page of a league or cup. Both sports use it. */
export function DetailMainPage({ sport, leagueId }: Props) {
  const { database, tabs, Cup, openedEvents } = sport
  const bloc = useBloc(
    (it) =>
      new LeagueDetailBloc(
        HttpService.createHttpClient(it),
        it.getRequired(IAppService),
        database.matches.sportsType,
        leagueId,
      ),
  )
  const league = useSubject(bloc.content)
  const season = useSubject(bloc.selectedSeasonSubject)
  const type = league?.type
  // The type is unknown until the league has loaded, so the event waits for it. The effect depends
  // on the type and not on the league object, so a new load with the same type reports nothing
  // again.
  useEffect(() => {
    if (type !== undefined && openedEvents) UmengEventHelper.addEvent(openedEvents[type])
  }, [type, openedEvents])

  // This passes the subject and not its value, so the props stay equal when the season changes. A
  // tab's bloc hears of the change through its own subscription.
  const tabProps = { leagueId, season: bloc.selectedSeasonSubject }
  return (
    <div className={styles.page}>
      <AppBar
        title={
          league && (
            <SeasonTitle
              leagueName={league.name}
              seasons={league.seasonList}
              season={season}
              onChosen={(season) => bloc.setSelectedSeason(season)}
            />
          )
        }
        actions={<LeagueStar database={database} leagueId={leagueId} name={league?.name} />}
      />
      <main className={styles.body}>
        <ContentView bloc={bloc} isFixed isEmpty={season === undefined}>
          {({ type }) =>
            type === LeagueType.cup ? <Cup {...tabProps} /> : <LeagueMainWidget tabs={tabs} {...tabProps} />
          }
        </ContentView>
      </main>
    </div>
  )
}
