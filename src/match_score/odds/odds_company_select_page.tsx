/*
 * Shows the bookmakers of a sport as options in three columns and closes with the id of the chosen
 * one. The bloc loads the companies, and the options and the confirm button are drawn from its
 * content. A tap changes only local state; the choice leaves the page on confirmation.
 */
import { useState } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { FilterActionsWidget } from '#/match_score/filter/filter_actions_widget.tsx'
import styles from '#/match_score/filter/filter_page.module.css'
import { OddsCompanyListBloc } from '#/match_score/odds/odds_company_list_bloc.ts'
import { OptionListWidget } from '#/ui/view_kit/list/option_list_widget.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

interface Props {
  sportsType: SportsType
  title: string
  /** A text that explains what the choice means for other pages. */
  tips?: string
  /**
   * Marked at first. If no loaded company has this id, nothing is marked, yet confirming still
   * returns it.
   */
  defaultSelectedCompanyId: number
}

/** Lets the user choose the bookmaker whose odds the lists show. The result is the bookmaker's id. */
export function OddsCompanySelectPage({ sportsType, title, tips, defaultSelectedCompanyId }: Props) {
  // The type parameter is the type of the result, here the company id.
  const close = useClose<number>()
  const bloc = useBloc(
    (it) =>
      new OddsCompanyListBloc(sportsType, it.getRequired(IAppService), it.getRequired(IMatchRemoteService)),
  )
  // The default counts only for the first render. With 3 as default, a tap on company 8 marks 8,
  // and confirming returns 8.
  const [selectedId, setSelectedId] = useState(defaultSelectedCompanyId)
  return (
    <div className={styles.page}>
      <AppBar title={title} />
      <ContentView bloc={bloc} isFixed>
        {(companies) => (
          <div className={styles.filter}>
            <div className={styles.options}>
              <OptionListWidget
                sections={[{ items: companies }]}
                crossAxisCount={3}
                childAspectRatio={3.2}
                itemTitleBuilder={({ name }) => name}
                itemSelectedBuilder={({ id }) => id === selectedId}
                onItemTap={({ id }) => setSelectedId(id)}
              />
            </div>
            <FilterActionsWidget leading={tips} onConfirmTap={() => close(selectedId)} />
          </div>
        )}
      </ContentView>
    </div>
  )
}
