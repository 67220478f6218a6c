import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { useLanguage } from '#/core/contract/use_language.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useOneAtATime } from '#/framework/vq/use_one_at_a_time.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { marketTexts } from '#/guess/intl/market_texts.ts'
import type { MarketModel } from '#/guess/model/game_models.ts'
import { lineOfMarket } from '#/guess/model/line_text.ts'
import { IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import type { Side } from '#/guess/type/market_type.ts'
import type { OfferBloc } from '#/guess/view/offer_bloc.ts'
import { PlayType } from '#/match/type/play_type.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

export interface MatchToGuess {
  readonly sportsType: SportsType
  readonly guessId: number
  readonly homeName?: string
  readonly awayName?: string
  /** Whether the match has begun or takes no more predictions. */
  readonly isClosed: boolean
}

/**
 * Returns a function that asks the user to confirm a prediction, sends it, and tells them the result. Call the hook in
 * the view that holds the offers, because a row may be gone before the answer comes.
 */
export function useGuess(offers: Pick<OfferBloc<never>, 'setPick' | 'load'>) {
  const texts = useTexts(marketTexts)
  const language = useLanguage()
  const { isLogged, checkAndLogin } = useUserLoginStatus()
  const loginManager = useService(IUserLoginManager)
  const service = useBloc((it) => it.getRequired(IGuessRemoteService))
  const { show, showResultMessage } = usePrompt()

  function confirm(
    { sportsType, homeName, awayName }: MatchToGuess,
    { type, line }: MarketModel,
    side: Side,
  ) {
    const teams = [homeName || texts.gusHomeTeam, awayName || texts.gusAwayTeam]
    const over = [texts.gusGameOptionOver, texts.gusGameOptionUnder]
    const isAsian = type === PlayType.rq
    const choice = isAsian
      ? `${teams[side]} ${texts.gusTeamWinText}`
      : `${texts.gusPlayTypeOverUnder} ${over[side]}`
    // `line` is the handicap of the home team. The away team has the opposite.
    const ownLine = isAsian && side === 1 ? -line : line
    return ConfirmDialog.simple(
      <>
        <bdi>{choice}</bdi>
        <br />
        <b style={{ color: 'var(--primary)' }}>
          {lineOfMarket(texts, language, sportsType, { type, line: ownLine })}
        </b>
      </>,
    )
  }

  async function send(match: MatchToGuess, market: MarketModel, side: Side): Promise<void> {
    if ((await confirm(match, market, side)) !== ConfirmDialogResult.confirm) return
    const result = await showLoadingUntil(service.guess(match.sportsType, match.guessId, market, side))
    showResultMessage(result)
    if (result instanceof Success) {
      offers.setPick(match.guessId, market.type, side)
      void loginManager.refreshUser()
    }
    // The market may have closed, the user may have predicted it on another phone, or the answer may be lost.
    else void offers.load()
  }

  return useOneAtATime(async (match: MatchToGuess, market: MarketModel, side: Side) => {
    if (!isLogged) await checkAndLogin()
    else if (match.isClosed) show(texts.gusEndTips)
    else if (market.pick !== undefined) show(texts.gusRepeatPlayTips)
    else await send(match, market, side)
  })
}
