/*
 * Puts the balance, the recharge form and the server's hints on one page and keeps them fresh. The
 * page owns two blocs, one for the amounts and one for the ways to pay, and passes them to the
 * form. The balance isn't loaded on its own: it is part of the current user, so each refresh
 * through the login manager updates it.
 */
import { ArrowLeftRight, CircleDollarSign, ScrollText } from 'lucide-react'
import { useEffect } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { MoneyExchangeDetail } from '#/pages/wallet.ts'
import bars from '#/ui/theme/bar.module.css'
import { BannerAdWidget } from '#/ui/view/banner/banner_ad_widget.tsx'
import { CouponMarketWidget } from '#/ui/view/bar/coupon_market_widget.tsx'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'
import { ledgerTexts } from '#/wallet/intl/ledger_texts.ts'
import { moneyExchangeTexts } from '#/wallet/intl/money_exchange_texts.ts'
import { rechargeTexts } from '#/wallet/intl/recharge_texts.ts'
import { RechargeForm } from '#/wallet/recharge/recharge_form.tsx'
import { MoneyExchange } from '#/wallet/routes.ts'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import styles from './recharge_general_page.module.css'

/**
 * Sells coins for money. The user pays on a web page, which doesn't tell the app about the result. So the user is
 * loaded again whenever they come back.
 */
export function RechargeGeneralPage() {
  const texts = useTexts(rechargeTexts)
  const loginManager = useService(IUserLoginManager)
  const presetList = useBloc(
    (it) => new ContentBloc(() => it.getRequired(IWalletService).getRechargePresetList()),
  )
  const configBloc = useBloc(
    (it) => new ContentBloc(() => it.getRequired(IWalletService).getRechargeConfig()),
  )
  const config = useSubject(configBloc.content)
  // The form receives the amounts as a plain value and can't see whether loading them failed. So
  // the empty state is watched here, together with the way to load again.
  useRecovery(useSubject(presetList.contentEmptyState), () => presetList.load())
  // Opening the page asks for the user too, since the known balance may be out of date.
  useEffect(() => {
    void loginManager.refreshUser()
    void presetList.load()
  }, [loginManager, presetList])
  // One lost answer must not leave the old balance on display after a payment, so this call goes
  // on past a failure, unlike the plain refreshUser.
  useOnReturn(() => void refreshUntilKnown(loginManager))

  // Loads only the lists that are still absent. PresetGrid finds the chosen amount by comparing
  // objects, so a reloaded list would bring new objects and the user's choice would lose its mark.
  // The returned promise is that of the user, so the pull ends with the balance and doesn't wait
  // for the lists.
  function refresh() {
    if (!presetList.content.value) void presetList.load()
    if (!configBloc.content.value) void configBloc.load()
    return loginManager.refreshUser()
  }
  // Nothing may return before this point: the useSubject call among the props of the form is a
  // hook and has to run on each render.
  return (
    <PageFrame title={texts.rcGeneralPageTitle} actions={<Actions />}>
      <Balance />
      <EasyRefresh onRefresh={refresh}>
        <BannerAdWidget noticeType={NoticeType.rechargeBanner} className={styles.banner} />
        <RechargeForm presetList={useSubject(presetList.content)} configBloc={configBloc} />
        {config?.rechargeTips && (
          <HtmlView html={config.rechargeTips} writtenBy="server" className={styles.tips} />
        )}
      </EasyRefresh>
      {config?.warningTips && <p className={styles.warning}>{config.warningTips}</p>}
    </PageFrame>
  )
}

/**
 * The link to the exchange appears only for a user with canGetYuanbao, and is absent while no user
 * is known. The links show just an icon, so the label is their only name for screen readers.
 */
function Actions() {
  const { currentUser } = useUserLoginStatus()
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const { meMoneyExchangeTitle } = useTexts(moneyExchangeTexts)
  const { meMoneyExchangeDetailTitle } = useTexts(ledgerTexts)
  return (
    <>
      {currentUser?.canGetYuanbao && (
        <PageLink
          className={bars.iconButton}
          aria-label={meMoneyExchangeTitle(unit)}
          page={new MoneyExchange()}
        >
          <ArrowLeftRight />
        </PageLink>
      )}
      <PageLink
        className={bars.iconButton}
        aria-label={meMoneyExchangeDetailTitle(unit)}
        page={new MoneyExchangeDetail()}
      >
        <ScrollText />
      </PageLink>
      <CouponMarketWidget />
    </>
  )
}

function Balance() {
  const texts = useTexts(rechargeTexts)
  const { currentUser } = useUserLoginStatus()
  const unit = useService(IAppearanceService).getMonetaryUnit()
  // This check comes after the hooks, because React needs the same hooks in each render, with or
  // without a user.
  if (!currentUser) return null
  return (
    <p className={styles.balance}>
      <CircleDollarSign size={20} />
      {texts.rcGeneralBalanceLable(unit)}
      <b>{amountText(currentUser.yuanbao)}</b>
    </p>
  )
}
