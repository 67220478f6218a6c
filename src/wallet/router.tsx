import { userRoute } from '#/account/view/user_route.tsx'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { type RouteTable, route } from '#/framework/vq_router2/router_page.ts'
import {
  CheckIn,
  CouponPay,
  MatchDetailVip,
  MoneyExchangeDetail,
  MyCoupon,
  PayedRecord,
  Recharge,
} from '#/pages/wallet.ts'
import { partRoute } from '#/ui/view_kit/page/part_route.tsx'
import {
  BindBankCard,
  ExpiredCoupon,
  MoneyExchange,
  MoneyExchangeRecord,
  RechargeGeneral,
} from '#/wallet/routes.ts'

const MyCouponPage = lazyScreen(() =>
  import('#/wallet/coupon/my_coupon_page.tsx').then((file) => file.MyCouponPage),
)
const ExpiredCouponPage = lazyScreen(() =>
  import('#/wallet/coupon/expired_coupon_page.tsx').then((file) => file.ExpiredCouponPage),
)
const MoneyExchangePage = lazyScreen(() =>
  import('#/wallet/money_exchange/money_exchange_page.tsx').then((file) => file.MoneyExchangePage),
)
const MoneyExchangeRecordPage = lazyScreen(() =>
  import('#/wallet/money_exchange/money_exchange_record_page.tsx').then(
    (file) => file.MoneyExchangeRecordPage,
  ),
)
const BindBankCardPage = lazyScreen(() =>
  import('#/wallet/bank_card/bind_bank_card_page.tsx').then((file) => file.BindBankCardPage),
)
const MoneyExchangeDetailPage = lazyScreen(() =>
  import('#/wallet/ledger/money_exchange_detail_page.tsx').then((file) => file.MoneyExchangeDetailPage),
)
const PayedRecordPage = lazyScreen(() =>
  import('#/wallet/payed_record/payed_record_page.tsx').then((file) => file.PayedRecordPage),
)
const CheckInPage = lazyScreen(() =>
  import('#/wallet/check_in/check_in_page.tsx').then((file) => file.CheckInPage),
)
const RechargePage = lazyScreen(() =>
  import('#/wallet/recharge/recharge_page.tsx').then((file) => file.RechargePage),
)
const RechargeGeneralPage = lazyScreen(() =>
  import('#/wallet/recharge/recharge_general_page.tsx').then((file) => file.RechargeGeneralPage),
)
const VipMatchView = lazyScreen(() =>
  import('#/wallet/vip_match/vip_match_view.tsx').then((file) => file.VipMatchView),
)
const PayPopupWidget = lazyScreen(() =>
  import('#/wallet/coupon_pay/pay_popup_widget.tsx').then((file) => file.PayPopupWidget),
)

export const walletRouter: RouteTable = {
  ...userRoute(MyCoupon, MyCouponPage),
  ...userRoute(ExpiredCoupon, ExpiredCouponPage),
  ...userRoute(MoneyExchange, MoneyExchangePage),
  ...userRoute(MoneyExchangeRecord, MoneyExchangeRecordPage),
  ...userRoute(BindBankCard, BindBankCardPage),
  ...userRoute(MoneyExchangeDetail, MoneyExchangeDetailPage),
  ...userRoute(PayedRecord, PayedRecordPage),
  ...userRoute(CheckIn, CheckInPage),
  ...userRoute(Recharge, RechargePage),
  ...userRoute(RechargeGeneral, RechargeGeneralPage),
  ...partRoute(MatchDetailVip, VipMatchView),
  ...route(CouponPay, PayPopupWidget),
}
