/*
 * Shows the two markets of a match with their buttons, or a placeholder while there is no offer.
 * The state of the offer bloc passes through useRecovery, and its first item is the offer. A tap
 * on a side goes to useGuess together with the match, the offer and whether it is closed. Market
 * draws one of the markets and leaves the buttons to MarketButtons.
 */
import { useLanguage } from '#/core/contract/use_language.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { HasContent } from '#/framework/vq/empty_state.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { marketTexts } from '#/guess/intl/market_texts.ts'
import { matchPanelTexts } from '#/guess/intl/match_panel_texts.ts'
import type { SingleGameModel } from '#/guess/model/game_models.ts'
import { lineOfMarket, marketName } from '#/guess/model/line_text.ts'
import { MarketButtons } from '#/guess/view/market_buttons.tsx'
import type { OfferBloc } from '#/guess/view/offer_bloc.ts'
import { useGuess } from '#/guess/view/use_guess.tsx'
import { SectionHeader } from '#/match/view/section_header.tsx'
import { useLatestState } from '#/match/view/use_latest_state.ts'
import type { GuessMatchDetail } from '#/pages/guess.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import styles from './match_offer.module.css'

/** The lowest odds that can be chosen, if the servers name none. */
const usualMinOdd = 0.8
/** The usual height in pixels. It keeps the rows below in place when the offer appears. */
const likelyHeight = 226

interface Props {
  /**
   * The parent owns this bloc and starts the first load. Here it is watched, loaded again on a
   * retry and used for the prediction.
   */
  offers: OfferBloc<SingleGameModel>
  match: ArgumentsOf<typeof GuessMatchDetail>
}

/** Lets the user predict the match, or says why that isn't possible. */
export function MatchOffer({ offers, match }: Props) {
  const texts = useTexts(matchPanelTexts)
  const { shown: state, retry } = useRecovery(useSubject(offers.contentEmptyState), () => offers.load())
  const guess = useGuess(offers)
  // The latest state is used, not just the given match, so that the offer can close when the match
  // begins while the page is open.
  const { hasBegun } = useLatestState(match)
  const isFootball = match.sportsType === SportsType.football
  // The bloc holds a list, but a match needs only its first item. An empty list gives undefined as
  // well, and then the placeholder is shown.
  const offer = state instanceof HasContent ? state.value[0] : undefined
  // Either sign is enough to close the offer. A missing isEndGuess counts as not ended, so before
  // the match begins such an offer stays open.
  const isClosed = hasBegun || offer?.isEndGuess === true
  // In the object for guess the later parts win: fields of the offer replace those of the match,
  // and the isClosed worked out above comes last. The rules name the offer's own lowest odds and
  // use 0.8 only if it has none; a value of 0 would be kept. The sentence about 90 minutes is
  // added for football alone, on a line of its own.
  return (
    <section className={styles.offer}>
      <SectionHeader look="band">
        {isFootball ? texts.gusMatchDetailFootballGameSection : texts.gusMatchDetailBasketballGameSection}
      </SectionHeader>
      {offer ? (
        <div className={styles.markets}>
          {[offer.asian, offer.overUnder].map((market) => (
            <Market
              key={market.type}
              market={market}
              minOdd={offer.minOdd}
              sportsType={match.sportsType}
              isClosed={isClosed}
              onTap={(side) => guess({ ...match, ...offer, isClosed }, market, side)}
            />
          ))}
          <p className={styles.rules}>
            {isFootball && `${texts.gusFootballGuessDesc}\n`}
            {texts.gusPlayGameConditionDesc(DoubleExt.formatFromFractionDigits(offer.minOdd ?? usualMinOdd))}
          </p>
        </div>
      ) : (
        <EmptyLayout state={state} layoutHeight={likelyHeight} onRetry={() => retry(() => offers.load())} />
      )}
    </section>
  )
}

/**
 * The props follow those of MarketButtons, so a change there reaches this type by itself. The
 * children are left out because Market provides them.
 */
interface MarketProps extends Omit<Parameters<typeof MarketButtons>[0], 'children'> {
  sportsType: SportsType
}

/**
 * Takes the sport out of the props, as only the texts need it, and passes the rest on to the
 * buttons unchanged. The heading combines two sets of texts: the market's name from one is put
 * into the pattern of the other, so 让球 becomes 让球预测. The line of the market is drawn as the
 * content of the buttons.
 */
function Market({ sportsType, ...buttons }: MarketProps) {
  const { market } = buttons
  const texts = useTexts(marketTexts)
  const { gusPlayTypeTitle } = useTexts(matchPanelTexts)
  const line = lineOfMarket(texts, useLanguage(), sportsType, market, false)
  return (
    <div className={styles.market}>
      <h3>{gusPlayTypeTitle(marketName(texts, sportsType, market.type))}</h3>
      <MarketButtons {...buttons}>
        <span className={styles.line}>{line}</span>
      </MarketButtons>
    </div>
  )
}
