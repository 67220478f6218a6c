/*
 * Draws the start page of one sport: a search field above the user's own leagues, the hot leagues
 * and the regions. The sport object supplies the services and routes, so the page itself knows no
 * particular sport. The hot leagues and the regions each have a bloc of their own, so a failed
 * load of one leaves the other usable. Searches and taps on a league end in router.navigate, and
 * changes to the user's leagues come back through the service's subject.
 */
import { Flame, MapPin, Star } from 'lucide-react'
import { type PointerEvent, type ReactNode, useRef } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { DatabaseContentBloc } from '#/match_database/bloc/database_content_bloc.ts'
import { HotLeaguesBloc } from '#/match_database/bloc/hot_leagues_bloc.ts'
import { databaseTexts } from '#/match_database/intl/database_texts.ts'
import type { DatabaseContentModel } from '#/match_database/model/database_content_model.ts'
import type { SportDatabase } from '#/match_database/sport_database.ts'
import { DatabaseSection } from '#/match_database/view/database_section.tsx'
import { EmptySelectedLeagues } from '#/match_database/view/empty_selected_leagues.tsx'
import { OptionsGrid } from '#/match_database/view/options_grid.tsx'
import { SearchWidget } from '#/match_database/view/search_widget.tsx'
import { MatchDatabaseLeagueSelect } from '#/pages/match_database.ts'
import { LeagueSelectPageType } from '#/pages/type/league_select_page_type.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './database_main_page.module.css'

/**
 * Has to equal the number of leagues that the grid draws in a row, as the room kept for the hot
 * leagues is counted with it.
 */
const leaguesInRow = 4

interface Props<Region> {
  sport: SportDatabase
  /** Selects the continents or the countries in the index. */
  regionsOf: (index: DatabaseContentModel) => readonly Region[]
  /** Draws the continents or the countries. */
  children: (regions: readonly Region[]) => ReactNode
}

/**
 * Closes the phone's keyboard when the user taps beside the input. Such a tap alone doesn't take the focus from the
 * input.
 */
function closeKeyboard({ target }: PointerEvent) {
  const { activeElement } = document
  // A tap inside the input's own form, say on its button, leaves the focus alone. An input without
  // a form has nothing to compare with, so a tap anywhere on the page takes its focus.
  if (activeElement instanceof HTMLInputElement && !activeElement.form?.contains(target as Node))
    activeElement.blur()
}

/** The home of one sport's database, where the user begins to look for a league. */
export function DatabaseMainPage<Region>({ sport, regionsOf, children }: Props<Region>) {
  const texts = useTexts(databaseTexts)
  const regions = useBloc((it) => new DatabaseContentBloc(it.getRequired(sport.content), regionsOf))
  return (
    <div className={styles.page} onPointerDown={closeKeyboard}>
      <AppBar title={texts.maDaMainPageTitle} />
      <SearchWidget
        hintText={texts.maDaMainSearchHint}
        onSubmitted={(keyword) => router.navigate(sport.searchRoute(keyword))}
      />
      <main className={styles.sections}>
        <SelectedLeagues sport={sport} />
        <HotLeagues sport={sport} />
        <Regions bloc={regions}>{children}</Regions>
      </main>
    </div>
  )
}

interface SportProps {
  sport: SportDatabase
}

function SelectedLeagues({ sport }: SportProps) {
  const texts = useTexts(databaseTexts)
  const leagues = useSubject(useService(sport.matches.selectedLeagues).leagueListController)
  // The argument may be left out, and then the route names no view to begin with. The edit button
  // calls this through an arrow function, or the click event would arrive as the page type.
  const choose = (defaultLeagueSelectPageType?: LeagueSelectPageType) =>
    router.navigate(
      new MatchDatabaseLeagueSelect({
        defaultSportsType: sport.matches.sportsType,
        defaultLeagueSelectPageType,
      }),
    )
  return (
    <DatabaseSection
      icon={Star}
      title={texts.maDaMainCustomLeaguesSection}
      tail={
        <button type="button" className={styles.edit} onClick={() => choose()}>
          {texts.maDaMainSelectedLeagueEditButton}
        </button>
      }
    >
      {leagues.length > 0 ? (
        <OptionsGrid
          options={leagues.map(({ id, shortName }) => ({ id, name: shortName }))}
          onTap={({ id }) => router.navigate(sport.leagueRoute(id))}
        />
      ) : (
        <EmptySelectedLeagues onToSetting={() => choose(LeagueSelectPageType.mark)} />
      )}
    </DatabaseSection>
  )
}

/** The hot leagues. They have their room from the beginning, so that the regions below them don't move. */
function HotLeagues({ sport }: SportProps) {
  const texts = useTexts(databaseTexts)
  const bloc = useBloc(
    (it) =>
      new HotLeaguesBloc(
        HttpService.createHttpClient(it),
        it.getRequired(IAppService),
        sport.matches.sportsType,
      ),
  )
  // Until the leagues have loaded, the usual number stands in. A loaded empty list gives 0, which
  // ?? keeps.
  const count = useSubject(bloc.content)?.length ?? sport.usualHotLeagues
  const room = useRef<HTMLDivElement>(null)
  const allRows = Math.ceil(count / leaguesInRow)
  // While the room is in sight, rows keeps its old value and allRows runs ahead. With 4 usual and
  // 5 loaded leagues, allRows goes from ceil(4 / 4) = 1 to ceil(5 / 4) = 2, but the second row
  // gets its room once the user has looked away.
  const rows = useWhenUnseen(room, allRows)
  // Tests rows and not count: a list that turns out empty in sight keeps its section, so the
  // regions don't jump. This return has to stay below the hooks, as React needs them called in the
  // same order at each render.
  if (rows === 0) return null
  // data-has-more is set while some rows have no room yet. Undefined drops the attribute, whereas
  // React would write false out as text.
  return (
    <DatabaseSection icon={Flame} title={texts.maDaMainHotLeaguesSection}>
      <div
        ref={room}
        className={styles.hotLeagues}
        style={{ '--rows': rows }}
        data-has-more={allRows > rows || undefined}
      >
        <ContentView bloc={bloc} isFixed isEmpty={count === 0} layoutHeight={100}>
          {(leagues) => (
            <OptionsGrid options={leagues} onTap={({ id }) => router.navigate(sport.leagueRoute(id))} />
          )}
        </ContentView>
      </div>
    </DatabaseSection>
  )
}

interface RegionsProps<Region> extends Pick<Props<Region>, 'children'> {
  bloc: DatabaseContentBloc<readonly Region[]>
}

function Regions<Region>({ bloc, children }: RegionsProps<Region>) {
  const texts = useTexts(databaseTexts)
  // Hides the section for an index without regions. Undefined content, as before the first load,
  // doesn't equal 0, so the section stays and ContentView can show how the load stands.
  if (useSubject(bloc.content)?.length === 0) return null
  return (
    <DatabaseSection icon={MapPin} title={texts.maDaMainContinentSection}>
      <ContentView bloc={bloc} isFixed layoutHeight={180}>
        {children}
      </ContentView>
    </DatabaseSection>
  )
}
