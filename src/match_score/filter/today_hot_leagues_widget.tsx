/*
 * Loads leagues through a `FilterContentBloc` and draws them as a grid of buttons over a shared
 * selection. The selection isn't kept here: a tap goes to `selectedLeagues`, and its
 * `leagueListController` decides which buttons look selected, so a change made elsewhere through
 * that service shows here too. The only state of the widget itself is whether the grid is
 * expanded.
 */
import { ChevronsDown, ChevronsUp, Sparkles } from 'lucide-react'
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { ServiceBuilder } from '#/framework/vq/object_container.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { LeagueModel } from '#/match/model/league_model.ts'
import type { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import type { FilterContentBloc } from '#/match_score/filter/filter_content_bloc.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import styles from './today_hot_leagues_widget.module.css'

/** The other leagues are shown when the user asks for more. */
const firstLeagues = 16

interface Props<L extends LeagueModel> {
  /** A tap on a league adds it here, or removes it. */
  selectedLeagues: SelectedLeagueService<L>
  /**
   * The builder doesn't have to start the load, as the widget does that itself.
   */
  createBloc: ServiceBuilder<FilterContentBloc<readonly L[]>>
}

/** Today's hot leagues, which the user can choose with one tap. Shows nothing until they have loaded. */
export function TodayHotLeaguesWidget<L extends LeagueModel>({ selectedLeagues, createBloc }: Props<L>) {
  const texts = useTexts(matchScoreTexts)
  const bloc = useBloc(createBloc)
  useFirstLoad(bloc.contentProgress, () => bloc.load())
  useRecovery(useSubject(bloc.contentEmptyState), () => bloc.load())
  // This is the whole loaded list, not just the visible part. The clear button passes all its ids
  // to `remove`, even those of collapsed leagues, but no id from outside it.
  const leagues = useSubject(bloc.content)
  const selected = useSubject(selectedLeagues.leagueListController)
  // While this is false, the grid stops at `firstLeagues`: of 20 leagues, 16 are drawn and the
  // button below reveals the other 4. With 16 or fewer, there is no such button.
  const [isExpanded, setIsExpanded] = useState(false)
  // This must stay below the hooks, as React needs the same hooks in each render. An empty array
  // passes and gives the header over an empty grid.
  if (!leagues) return null

  return (
    <section className={styles.leagues}>
      <header className={styles.header}>
        <Sparkles size={16} className={styles.icon} />
        <h2 className={styles.title}>{texts.maScCustomLeagueTodayHot}</h2>
        <button
          type="button"
          className={styles.clear}
          onClick={() => selectedLeagues.remove(...leagues.map(({ id }) => id))}
        >
          {texts.maScClearSelection}
        </button>
      </header>
      <div className={styles.grid}>
        {leagues.slice(0, isExpanded ? undefined : firstLeagues).map((league) => {
          // Compared by id, since the selected league may be a different object from the one in
          // this list.
          const isSelected = selected.some(({ id }) => id === league.id)
          return (
            <OptionButton
              key={league.id}
              title={league.shortName}
              isSelected={isSelected}
              onTap={() => selectedLeagues.toggle(league)}
            />
          )
        })}
      </div>
      {leagues.length > firstLeagues && (
        <button type="button" className={styles.more} onClick={() => setIsExpanded(!isExpanded)}>
          {isExpanded ? texts.maScCustomLeagueSeeLess : texts.maScCustomLeagueSeeMore}
          {isExpanded ? <ChevronsUp size={12} /> : <ChevronsDown size={12} />}
        </button>
      )}
    </section>
  )
}
