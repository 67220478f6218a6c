/*
 * Shows a predictor's predictions in one sport as a paged list, with the ranks, the overall
 * results and a market filter above the rows. The chosen market is kept in a subject that the
 * fetch function reads when it asks for a page, so a choice first sets the subject and then starts
 * the list anew. The ranks come from `info`, which the page makes and the list's bloc loads
 * together with the first page. Paying for a row goes through `usePayGuess`, which gets the same
 * bloc.
 */
import { useState } from 'react'
import type { FollowedPersonBloc } from '#/account/bloc/followed_person_bloc.ts'
import { useReloadForUser } from '#/account/hook/use_reload_for_user.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { percentText } from '#/core/text/number_text.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { marketTexts } from '#/guess/intl/market_texts.ts'
import { userHomeTexts } from '#/guess/intl/user_home_texts.ts'
import { marketName } from '#/guess/model/line_text.ts'
import type { UserHomeModel } from '#/guess/model/predictor_models.ts'
import { usePayGuess } from '#/guess/pay/use_pay_guess.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import type { MarketType } from '#/guess/type/market_type.ts'
import { RankingFigures } from '#/guess/user_home/ranking_figures.tsx'
import { RecordLine } from '#/guess/user_home/record_line.tsx'
import { UserPredictionsBloc } from '#/guess/user_home/user_predictions_bloc.ts'
import { PredictionRow } from '#/guess/view/prediction_rows.tsx'
import { PlayType } from '#/match/type/play_type.ts'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './user_guess_list_widget.module.css'

interface Props {
  userId: number
  sportsType: SportsType
  /**
   * The page also reads the name and the picture for its header from this bloc. The list's bloc
   * calls `load` on it with each first page, so it has to be for the same user and sport as the
   * other two props.
   */
  info: FollowedPersonBloc<UserHomeModel>
}

/** The predictions of a predictor in one sport. The user can limit them to one of the two markets. */
export function UserGuessListWidget({ userId, sportsType, info }: Props) {
  const texts = useTexts(userHomeTexts)
  /** Undefined for both markets. */
  const [market] = useState(() => new ValueSubject<MarketType | undefined>(undefined))
  // For drawing the filter only. Requests read `market.value` instead.
  const chosen = useSubject(market)
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  // The fetch function reads `market.value` and not `chosen`, because `chosen` is fixed for the
  // render in which the function was made. A page requested after a choice thus gets the new
  // market.
  const bloc = useBloc((it) => {
    const { languageType } = it.getRequired(IAppService)
    return new UserPredictionsBloc(info, (pageIndex) => {
      // Read at each request, so a page fetched after a change of language is asked for in the new
      // one. While no language is set, Mandarin is requested.
      const language = languageType.value ?? LanguageType.mandarin
      return service.getUserGuessInfoPaging({ userId, sportsType, language, kind: market.value }, pageIndex)
    })
  })
  useReloadForUser(bloc)
  const pay = usePayGuess(bloc)

  function choose(next?: MarketType) {
    // Set before the list begins anew, because the fetch function reads this value. In the
    // opposite order, the first page could still be requested for the old market. Without an
    // argument the value becomes undefined, which stands for both markets.
    market.next(next)
    bloc.beginAnew()
  }
  return (
    <PagingView
      bloc={bloc}
      top={
        <>
          <RankingFigures
            info={info}
            look="above"
            rows={[
              [
                {
                  name: texts.gusUserHomeDataNameWeekWinRate,
                  // A missing rate is shown as a rate of 0, unlike a missing rank, which becomes a
                  // dash.
                  value: ({ week }) => percentText(week.winRate ?? 0),
                },
                {
                  name: texts.gusUserHomeDataNameMonthWinRate,
                  value: ({ month }) => percentText(month.winRate ?? 0),
                },
                {
                  name: texts.gusUserHomeDataNameRanking,
                  // The week comes first: rank 3 in the week and none in the month gives `3/-`.
                  value: ({ week, month }) => `${week.winRank ?? '-'}/${month.winRank ?? '-'}`,
                },
              ],
            ]}
          />
          <RecordLine bloc={bloc} />
          <MarketFilter sportsType={sportsType} value={chosen} onChanged={choose} />
        </>
      }
    >
      {(predictions) => (
        <VirtualList items={predictions} itemKey={({ key }) => key} estimateHeight={() => 66} hasDividers>
          {(prediction) => <PredictionRow info={prediction} onPay={pay} />}
        </VirtualList>
      )}
    </PagingView>
  )
}

interface FilterProps {
  sportsType: SportsType
  value: MarketType | undefined
  /**
   * Called without a market when both are to be shown.
   */
  onChanged: (market?: MarketType) => void
}

/** Two buttons, of which at least one stays pressed. */
function MarketFilter({ sportsType, value, onChanged }: FilterProps) {
  const texts = useTexts(marketTexts)
  // The tap handler finds the other market with `1 - index`, so this must stay a pair. `as const`
  // keeps the two literal types. Without it the elements would be of type `PlayType`, which is
  // wider than `MarketType`.
  const markets = [PlayType.rq, PlayType.dx] as const
  // A tap releases a pressed button or presses a released one, unless it is the last one pressed.
  // With both pressed, a tap on `rq` at index 0 reports `markets[1]`, so only `dx` stays pressed.
  // A second tap on `rq` then reports undefined, and both are pressed again. A tap on `dx` instead
  // does nothing, because it is already the only value.
  return (
    <div className={styles.filter}>
      {markets.map((market, index) => (
        <button
          key={market}
          type="button"
          className={styles.market}
          aria-pressed={value === undefined || value === market}
          onClick={() => value !== market && onChanged(value === undefined ? markets[1 - index] : undefined)}
        >
          {marketName(texts, sportsType, market)}
        </button>
      ))}
    </div>
  )
}
