/*
 * Shows the predictions on one match as a paged list, with an advert, a description and the offer
 * for the user's own prediction above it. MatchPanelBloc supplies both the list and, in its
 * offers, the markets that can be chosen. The list is handled by PagingView, while the offers are
 * loaded here by an effect, and only if the open control allows them. If there are no predictions,
 * a widget with users for the same sport is placed below the empty state.
 */
import { useEffect } from 'react'
import { useReloadForUser } from '#/account/hook/use_reload_for_user.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSelected } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { matchPanelTexts } from '#/guess/intl/match_panel_texts.ts'
import { MatchOffer } from '#/guess/match_panel/match_offer.tsx'
import { MatchPanelBloc } from '#/guess/match_panel/match_panel_bloc.ts'
import { usePayGuess } from '#/guess/pay/use_pay_guess.ts'
import { RandomHotUserWidget } from '#/guess/random_hot_user/random_hot_user_widget.tsx'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { GuessDescWidget } from '#/guess/view/guess_desc_widget.tsx'
import { PredictionOfMatchCard } from '#/guess/view/prediction_rows.tsx'
import { SectionHeader } from '#/match/view/section_header.tsx'
import type { GuessMatchDetail } from '#/pages/guess.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import styles from './guess_match_detail_view.module.css'

/** The predictions on a match. It is a part of the match's page. */
export function GuessMatchDetailView(match: ArgumentsOf<typeof GuessMatchDetail>) {
  const { sportsType } = match
  const texts = useTexts(matchPanelTexts)
  const bloc = useBloc(
    (it) =>
      new MatchPanelBloc(it.getRequired(IGuessRemoteService), it.getRequired(ICurrentUserService), match),
  )
  // The list is tied to the user, so it is loaded again for another one.
  useReloadForUser(bloc)
  // The event hangs on onOpened and not on the tap that starts the payment.
  const onPay = usePayGuess(bloc, { onOpened: () => UmengEventHelper.addEvent(UmengEventType.GUESS_VIEW) })
  // The advert list can be undefined, and then there is no advert and no space is taken for one.
  const advert = useSelected(useService(IAppConfigService).advertList, (it) => it?.analysisSoccerGuess)
  const { isOpenPersonalGuessForMatchDetail } = useOpenControl()
  // The flag is a dependency because it can change while the page is open: once it is switched on,
  // the offers are loaded and MatchOffer appears. While it is off, this effect requests nothing.
  useEffect(() => {
    if (isOpenPersonalGuessForMatchDetail) void bloc.offers.load()
  }, [bloc, isOpenPersonalGuessForMatchDetail])
  // Only football has this event; opening a basketball match reports nothing here.
  useEffect(() => {
    if (sportsType === SportsType.football)
      UmengEventHelper.addEvent(UmengEventType.football_match_detail_guess)
  }, [sportsType])

  // The heading of the list is inside the function that draws the predictions, whereas the offer
  // belongs to the part on top. Both payment and paging go through the same bloc.
  return (
    <PagingView
      bloc={bloc}
      belowEmpty={<RandomHotUserWidget sportsType={sportsType} />}
      top={
        <div className={styles.top}>
          {advert && <ImageAd advert={advert} />}
          <GuessDescWidget state={bloc.pagingEmptyState} />
          {isOpenPersonalGuessForMatchDetail && <MatchOffer offers={bloc.offers} match={match} />}
        </div>
      }
    >
      {(predictions) => (
        <>
          <SectionHeader look="band">{texts.gusMatchDetailGuessListSection}</SectionHeader>
          <div className={styles.predictions}>
            {predictions.map((info) => (
              <PredictionOfMatchCard key={info.key} info={info} onPay={onPay} />
            ))}
          </div>
        </>
      )}
    </PagingView>
  )
}
