/*
 * Collects an amount, a way to pay and the user's consent, and then opens the payment page with
 * them. The form stores only what the user picked and works out the defaults on each render. The
 * resulting order goes through confirm, which checks the minimum, to the function from usePayPage,
 * which builds the address and opens it inside or outside the app.
 */
import { useRef, useState } from 'react'
import { Agreement, AgreementLink } from '#/account/view/agreement.tsx'
import { SubmitButton } from '#/account/view/submit_button.tsx'
import { OpenUrl } from '#/core/config/open_url.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { doubleText } from '#/core/text/number_text.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { toIntOrNull } from '#/framework/vq/value_ext.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import type { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { Web } from '#/pages/web.ts'
import { openExternal } from '#/platform/external_links.ts'
import { openNotice } from '#/ui/view/notice/open_notice.ts'
import { useNotices } from '#/ui/view/notice/use_notices.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'
import { rechargeTexts } from '#/wallet/intl/recharge_texts.ts'
import { type AmountChoice, PresetGrid } from '#/wallet/recharge/preset_grid.tsx'
import type {
  RechargeConfigModel,
  RechargePresetListModel,
  RechargeWayModel,
} from '#/wallet/recharge/recharge_models.ts'
import { RechargeWayGrid } from '#/wallet/recharge/recharge_way_grid.tsx'
import styles from './recharge_form.module.css'

/** The smallest amount of money that can be paid. */
const minRechargeAmount = 10
/**
 * The phone needs a moment to open a page outside the app. More taps during this time would open more pages, and the user
 * could pay on each.
 */
const leavingMs = 5000

interface Order {
  /** The amount of money. */
  readonly cash: number
  readonly way: RechargeWayModel
}

interface Props {
  presetList: RechargePresetListModel | undefined
  /** The ways to pay. */
  configBloc: RxContentBloc<RechargeConfigModel>
}

/**
 * A form to buy coins, with the amount and the way to pay. Options that load late never replace what the user has
 * chosen.
 */
export function RechargeForm({ presetList, configBloc }: Props) {
  const texts = useTexts(rechargeTexts)
  const prompt = usePrompt()
  const pay = usePayPage()
  const config = useSubject(configBloc.content)
  const [chosenAmount, setChosenAmount] = useState<AmountChoice>()
  const [customAmount, setCustomAmount] = useState('')
  const [chosenWay, setChosenWay] = useState<RechargeWayModel>()
  const [isAgreed, setIsAgreed] = useState(false)
  // The default isn't copied into the state, so a late list can only fill a gap. With prices of
  // 100, 12.5 and 5, an untouched form takes 100; once the choice is 'custom', it stays so when
  // the list arrives.
  const amount = chosenAmount ?? presetList?.items[0]
  // If the server marks no way as checked, this stays undefined and the button is disabled until
  // the user picks one.
  const way = chosenWay ?? config?.h5List.find(({ checked }) => checked)
  const cash = amount === 'custom' ? toIntOrNull(customAmount) : amount?.cash
  // The test is against undefined because 0 is an amount too: after typing 0 the user can press
  // the button and is told the minimum.
  const order = cash !== undefined && way ? { cash, way } : undefined

  function confirm(order: Order) {
    UmengEventHelper.addEvent(UmengEventType.MY_RECHARGED)
    // The minimum holds for the offered amounts as well: a preset of 5 gets the prompt, and
    // exactly 10 is accepted.
    if (order.cash >= minRechargeAmount) pay(order)
    else prompt.show(texts.rcGeneralRechargeTooLittleTips(`${minRechargeAmount}`))
  }
  return (
    <div className={styles.form}>
      <h2>{texts.rcSectionTitleRechargeAmount}</h2>
      <PresetGrid
        presetList={presetList}
        chosen={amount}
        onChoose={(choice) => {
          setChosenAmount(choice)
          // PresetGrid reports 'custom' on each click in the field, so clearing the text then
          // would wipe what the user has typed.
          if (choice !== 'custom') setCustomAmount('')
        }}
        customAmount={customAmount}
        onType={setCustomAmount}
      />
      <AdTip />
      <h2>{texts.rcGeneralSectionTitleRechargeWay}</h2>
      <ContentView bloc={configBloc} isFixed layoutHeight={96}>
        {({ h5List }) => <RechargeWayGrid ways={h5List} chosen={way} onChoose={setChosenWay} />}
      </ContentView>
      <RechargeAgreement isAgreed={isAgreed} onChanged={setIsAgreed} />
      <SubmitButton type="button" disabled={!order || !isAgreed} onClick={() => order && confirm(order)}>
        {texts.rcConfirmButtonTitle}
      </SubmitButton>
    </div>
  )
}

/**
 * Returns a function that opens the page for the payment. Call it directly in the click handler: later the browser
 * would block a new window.
 */
function usePayPage() {
  const router = useRouter()
  const { channel } = useService(IAppService)
  const { authenticationToken } = useService(IHttpAuthenticationTokenManager)
  // A ref, because the next tap must see the new time even before a render. The initial 0 lies so
  // far back that the first tap passes.
  const openedAt = useRef(0)
  // Coming back ends the wait early, so the user can pay again at once.
  useOnReturn(() => {
    openedAt.current = 0
  })
  return ({ cash, way }: Order) => {
    // The path may have a query of its own, which is kept: 'pay/card?kind=2' gets money and the
    // rest after kind. The token is read at the tap, so it is the current one.
    const url = getMarkUri(HttpRequestUrlType.api, way.url, {
      money: doubleText(cash),
      fromkind: 1,
      app_token: authenticationToken.value,
      MarketName: channel,
    })
    if (!way.isOpenInBrowser) void router.navigate(new Web({ url }))
    else if (Date.now() - openedAt.current > leavingMs) {
      // The time is set before the page opens, so a second tap right behind the first already
      // finds it and does nothing.
      openedAt.current = Date.now()
      void openExternal(url)
    }
  }
}

/**
 * Only the first notice is shown. Without a link its text can still be read, but not tapped.
 */
function AdTip() {
  const [notice] = useNotices(NoticeType.rechargeTips)
  if (!notice?.title) return null
  return (
    <button type="button" className={styles.adTip} disabled={!notice.link} onClick={() => openNotice(notice)}>
      {notice.title}
    </button>
  )
}

/**
 * The group in the pattern makes split keep the titles: 'Accept 《A》 and 《B》' becomes 'Accept ',
 * '《A》', ' and ', '《B》' and ''. The lazy `.*?` ends each title at its own bracket; a greedy one
 * would join A and B into one link.
 */
function RechargeAgreement(props: { isAgreed: boolean; onChanged: (isAgreed: boolean) => void }) {
  const texts = useTexts(rechargeTexts)
  const { appName } = useService(IAppService)
  return (
    <Agreement {...props}>
      {texts
        .rcGeneralRechargePrivacy(appName)
        .split(/(《.*?》)/)
        .map((part) =>
          part.startsWith('《') ? (
            <AgreementLink key={part} url={OpenUrl.rechargePrivacyPath()}>
              {part}
            </AgreementLink>
          ) : (
            part
          ),
        )}
    </Agreement>
  )
}
