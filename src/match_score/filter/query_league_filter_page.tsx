/*
 * Lets the user narrow an already loaded set of leagues on a full page and hands the chosen ids
 * back to the caller. `openQueryLeagueFilter` puts the page on a layer. The page keeps the
 * selection in its own state and passes it to `close` only when the user confirms, so taps before
 * that don't reach the caller.
 */
import { useState } from 'react'
import { Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import type { LeagueModel } from '#/match/model/league_model.ts'
import { FilterContentBloc } from '#/match_score/filter/filter_content_bloc.ts'
import styles from '#/match_score/filter/filter_page.module.css'
import { LeagueFilterWidget } from '#/match_score/filter/league_filter_widget.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

interface Props {
  title: string
  /** Each league needs the `count` of its matches. */
  leagues: readonly LeagueModel[]
  /**
   * Read only for the first render: a later change doesn't alter the selection. Without it,
   * nothing is selected at the start.
   */
  defaultSelectedLeagueIds?: readonly number[]
}

/** Lets the user filter loaded matches by their leagues. The result is the ids of the chosen leagues. */
export const openQueryLeagueFilter = (props: Props): OpenLayer<readonly number[]> =>
  router.showLayer(() => <QueryLeagueFilterPage {...props} />, { level: 'page' })

export function QueryLeagueFilterPage({ title, leagues, defaultSelectedLeagueIds = [] }: Props) {
  const close = useClose<readonly number[]>()
  const [selectedIds, setSelectedIds] = useState(defaultSelectedLeagueIds)
  // The leagues are already in memory, so the loader wraps them in a `Success` without any
  // request.
  const bloc = useBloc(() => new FilterContentBloc(async () => new Success(leagues)))
  return (
    <div className={styles.page}>
      <AppBar title={title} />
      <ContentView bloc={bloc} isFixed>
        {(leagues) => (
          <LeagueFilterWidget
            options={leagues}
            selectedIds={selectedIds}
            onSelected={setSelectedIds}
            onConfirm={() => close(selectedIds)}
          />
        )}
      </ContentView>
    </div>
  )
}
