/*
 * Shows the user's own predictions in two tabs, football and basketball, each with win rates and
 * ranks above a paged list. The page holds the chosen sport and hands one tabs object to both the
 * bar and the pages. Each tab builds its own blocs: one loads the homepage figures, the other
 * loads the predictions page by page and is given the first. The header and the list read from
 * these same blocs, and coming back to the page reloads the predictions.
 */
import { useState } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { percentText } from '#/core/text/number_text.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import { userHomeTexts } from '#/guess/intl/user_home_texts.ts'
import type { WinRateModel } from '#/guess/model/predictor_models.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { RankingFigures } from '#/guess/user_home/ranking_figures.tsx'
import { RecordLine } from '#/guess/user_home/record_line.tsx'
import { UserPredictionsBloc } from '#/guess/user_home/user_predictions_bloc.ts'
import { PredictionRow } from '#/guess/view/prediction_rows.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'
import styles from './my_guess_page.module.css'

/** The user's own predictions, with their results and ranks. */
export function MyGuessPage() {
  const texts = useTexts(userHomeTexts)
  const { gusFootball, gusBasketball } = useTexts(rowTexts)
  // Football is open first. The choice is kept at this level because the bar and the pages must
  // agree on it.
  const [sportsType, setSportsType] = useState(SportsType.football)
  const tabs = useTabs([SportsType.football, SportsType.basketball], sportsType, setSportsType)
  return (
    <PageFrame title={texts.gusMyGuessPageTitle}>
      <TabBar
        tabs={tabs}
        titleBuilder={(type) => (type === SportsType.football ? gusFootball : gusBasketball)}
        className={styles.tabs}
      />
      <TabPages tabs={tabs}>
        {(type) => (
          <KeepAliveWidget>
            <MyGuessWidget sportsType={type} />
          </KeepAliveWidget>
        )}
      </TabPages>
    </PageFrame>
  )
}

/**
 * One sport's tab. The order of the hooks matters: both blocs load through the service, and the
 * predictions bloc takes the info bloc as an argument.
 */
function MyGuessWidget({ sportsType }: { sportsType: SportsType }) {
  const texts = useTexts(userHomeTexts)
  const { user } = useService(ICurrentUserService)
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  // The user id is read when a load runs, not when the bloc is made, so a later load sends the id
  // that is current by then. Without a user the id sent is 0.
  const info = useBloc(
    () => new ContentBloc(() => service.getUserHomepageInfo(sportsType, user.value?.userId ?? 0)),
  )
  const bloc = useBloc((it) => {
    const { languageType } = it.getRequired(IAppService)
    // The language is read anew for each page requested, with Mandarin while none is set. The
    // sport stays the one this closure captured.
    return new UserPredictionsBloc(info, (pageIndex) =>
      service.getMyGuessInfoPaging(languageType.value ?? LanguageType.mandarin, sportsType, pageIndex),
    )
  })
  // The user may have predicted another match on its page.
  useOnReturn(() => void bloc.reloadPages())
  // A missing rate counts as 0, so it looks the same as a real rate of 0.
  const rateOf = ({ winRate = 0 }: WinRateModel) => percentText(winRate)
  // A rank comes in the server's words and needs no formatting. A missing one shows as a dash.
  const rankOf = ({ winRank = '-' }: WinRateModel) => winRank
  // Both inner lists of figures run week, month, season, so each rank keeps the position of its
  // rate.
  return (
    <PagingView
      bloc={bloc}
      top={
        <div className={styles.header}>
          <RankingFigures
            info={info}
            look="beside"
            rows={[
              [
                { name: texts.gusUserHomeDataNameWeekWinRate, value: ({ week }) => rateOf(week) },
                { name: texts.gusUserHomeDataNameMonthWinRate, value: ({ month }) => rateOf(month) },
                { name: texts.gusUserHomeDataNameSeasonWinRate, value: ({ season }) => rateOf(season) },
              ],
              [
                { name: texts.gusUserHomeDataNameWeekWinRanking, value: ({ week }) => rankOf(week) },
                { name: texts.gusUserHomeDataNameMonthWinRanking, value: ({ month }) => rankOf(month) },
                { name: texts.gusUserHomeDataNameSeasonWinRanking, value: ({ season }) => rankOf(season) },
              ],
            ]}
          />
          <RecordLine bloc={bloc} />
        </div>
      }
    >
      {(predictions) => (
        <VirtualList items={predictions} itemKey={({ key }) => key} estimateHeight={() => 66} hasDividers>
          {(prediction) => <PredictionRow info={prediction} />}
        </VirtualList>
      )}
    </PagingView>
  )
}
