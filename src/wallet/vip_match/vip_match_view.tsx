/*
 * Connects the tab to its bloc and picks one of two screens for the loaded detail: the analysis if
 * it is unlocked, otherwise the offer. A package bought in the offer goes back to the bloc, which
 * pays and loads again. The new content then decides anew which screen is shown, so no code here
 * has to switch after a payment.
 */
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { MatchDetailVip } from '#/pages/wallet.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import { VipAnalysis } from '#/wallet/vip_match/vip_analysis.tsx'
import { VipMatchBloc } from '#/wallet/vip_match/vip_match_bloc.ts'
import { VipOffer } from '#/wallet/vip_match/vip_offer.tsx'

/** The members' tab on a match's page. It offers the membership to users who aren't members. */
export function VipMatchView({ sportsType, scheduleId }: ArgumentsOf<typeof MatchDetailVip>) {
  // The bloc gets its services and the match as plain arguments. It subscribes to the user as soon
  // as it is made, so it must be disposed of to end that.
  const bloc = useBloc((it) => {
    const services = {
      walletService: it.getRequired(IWalletService),
      paymentService: it.getRequired(IPaymentService),
      loginManager: it.getRequired(IUserLoginManager),
    }
    return new VipMatchBloc(services, sportsType, scheduleId)
  })
  return (
    <ContentView bloc={bloc} isFixed>
      {({ detail, isUnlocked }) =>
        isUnlocked ? (
          <VipAnalysis detail={detail} sportsType={sportsType} />
        ) : (
          <VipOffer detail={detail} sportsType={sportsType} onBuy={(block) => void bloc.buy(block)} />
        )
      }
    </ContentView>
  )
}
