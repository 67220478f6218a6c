/*
 * Shows a list of predictions that can be limited to one sport, with a block of hot predictors
 * inserted after the second one. The chosen sport lives in a subject, which the segmented control
 * displays and the paging bloc reads whenever it requests a page. Choosing a sport writes the
 * subject and then starts the list anew. A request for the first page also loads the hot
 * predictors again, so both parts are renewed together. Paying and the reload for another user
 * work on the same paging bloc.
 */
import { useState } from 'react'
import { useReloadForUser } from '#/account/hook/use_reload_for_user.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { PagingBloc } from '#/framework/vq_rx_bloc/paging_bloc.ts'
import { HotPredictors } from '#/guess/hot/hot_predictors.tsx'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import type { GuessInfoModel } from '#/guess/model/prediction_models.ts'
import { usePayGuess } from '#/guess/pay/use_pay_guess.ts'
import { allSports, IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { GuessHead } from '#/guess/view/guess_head.tsx'
import { PredictionCard } from '#/guess/view/prediction_rows.tsx'
import { TabPage } from '#/guess/view/tab_page.tsx'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

type HotSport = typeof allSports | SportsType

const sports = [allSports, SportsType.football, SportsType.basketball] as const

/** How many predictions stand above the hot predictors. */
const firstCount = 2

/** The tab 热门 of the game. It shows the predictions of the hot predictors. */
export function HotPage() {
  const texts = useTexts(rowTexts)
  // A subject, not plain state, because the page loader below outlives a single render. It reads
  // the current value at each request, where a captured state value would stay the old one.
  const [sportsType] = useState(() => new ValueSubject<HotSport>(allSports))
  const chosen = useSubject(sportsType)
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  const predictors = useBloc(() => new ContentBloc(() => service.getHotRanking()))
  const bloc = useBloc((it) => {
    const { languageType } = it.getRequired(IAppService)
    return new PagingBloc(
      ({ key }: GuessInfoModel) => key,
      (pageIndex) => {
        // Only the first page has no index, so loading further pages leaves the predictors alone.
        // The call isn't awaited, and the predictions don't wait for the ranking.
        if (pageIndex === undefined) void predictors.load()
        // The language is read for each request and can still be undefined, in which case Mandarin
        // is asked for.
        const language = languageType.value ?? LanguageType.mandarin
        return service.getHotGuessInfoPaging2(language, sportsType.value, pageIndex)
      },
    )
  })
  useReloadForUser(bloc)
  const pay = usePayGuess(bloc)

  // The subject must change before the list begins anew, or the new request could still ask for
  // the previous sport.
  function choose(next: HotSport) {
    sportsType.next(next)
    bloc.beginAnew()
  }
  const titles: Readonly<Record<HotSport, string>> = {
    [allSports]: texts.gusAllSport,
    [SportsType.football]: texts.gusFootball,
    [SportsType.basketball]: texts.gusBasketball,
  }
  // The undefined item holds the place of the hot predictors. Four predictions a, b, c, d become
  // a, b, undefined, c, d, and a single one becomes a, undefined. Key, estimated height and
  // content all tell the two kinds of row apart by this, so the three must be changed together.
  // The fixed key of the block must differ from the keys of the predictions.
  return (
    <TabPage
      bar={
        <SegmentedControl
          segments={sports}
          value={chosen}
          onChanged={choose}
          titleBuilder={(sport) => titles[sport]}
          look="outlined"
        />
      }
    >
      <PagingView bloc={bloc} top={<GuessHead state={bloc.pagingEmptyState} />}>
        {(predictions) => (
          <VirtualList
            items={[...predictions.slice(0, firstCount), undefined, ...predictions.slice(firstCount)]}
            itemKey={(info) => info?.key ?? 'predictors'}
            estimateHeight={(info) => (info ? 117 : 220)}
            gap={8}
          >
            {(info) =>
              info ? <PredictionCard info={info} onPay={pay} /> : <HotPredictors bloc={predictors} />
            }
          </VirtualList>
        )}
      </PagingView>
    </TabPage>
  )
}
