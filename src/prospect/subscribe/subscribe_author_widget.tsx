/*
 * Loads an author's offer, lets the user choose a package and hands the purchase to the payment
 * service. The loaded offer is the single source for what is drawn: the component's own state is
 * just the id of the tapped package, and the package itself is looked up again at each render. A
 * tap on the pay button passes that package to `pay`, whose callbacks ask for consent, send the
 * order and explain a refusal. Unless the payment was stopped, the offer is then loaded again, so
 * that new prices and packages show up.
 */
import { useState } from 'react'
import { paymentTexts } from '#/account/intl/payment_texts.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { type HttpResult, HttpResultType } from '#/core/http/http_result.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { BindPhone } from '#/pages/member.ts'
import { Recharge } from '#/pages/wallet.ts'
import { subscribeTexts } from '#/prospect/intl/subscribe_texts.ts'
import type { SubscribeAuthorModel, SubscribeModel } from '#/prospect/model/subscribe_author_model.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { LinkedText } from '#/prospect/subscribe/linked_text.tsx'
import { AuthorRecordWidget } from '#/prospect/view/record_badges.tsx'
import buttons from '#/ui/theme/button.module.css'
import surfaces from '#/ui/theme/surface.module.css'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './subscribe_author_widget.module.css'

export const showSubscribeAuthorPopup = (authorId: number): Promise<unknown> =>
  showModalPopup(() => <SubscribeAuthorWidget authorId={authorId} />, { borderRadius: 16 })

/**
 * Anything but an explicit confirmation counts as no, including a dialog that ends without a
 * result.
 */
const isConfirmed = async (text: string, options?: { isSpending: boolean }) =>
  (await ConfirmDialog.simple(text, options)) === ConfirmDialogResult.confirm

/** Sells the subscription to an author's tips, for a number of days. */
export function SubscribeAuthorWidget({ authorId }: { authorId: number }) {
  const texts = useTexts(subscribeTexts)
  const { failed } = useTexts(paymentTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const paymentService = useService(IPaymentService)
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  const bloc = useBloc(() => new ContentBloc(() => service.fetchSubscribeAuthor(authorId)))
  // Read here as well as inside `ContentView`, because the choice and the empty state depend on
  // it. Undefined until the first load is done.
  const offer = useSubject(bloc.content)
  // Holds the id and not the package: a reload brings new objects, and a kept one would go on
  // showing and charging the old price.
  const [chosenId, setChosenId] = useState<number>()
  // Falls back to the first package when nothing was tapped or the tapped id is gone after a
  // reload. With ids 3 and 4 and no tap, 3 is chosen; after a tap on 4 it stays 4, even if its
  // price went from 128 to 99. An offer without packages leaves this undefined.
  const chosen = offer?.subscribeModels.find(({ id }) => id === chosenId) ?? offer?.subscribeModels[0]
  const priceText = ({ yuanbao }: SubscribeModel) => `${amountText(yuanbao)}${unit}`

  // Two kinds of refusal can be cured on another page, which opens only if the user agrees. Any
  // other is just announced, without a cancel button. `||` is used so that an empty message gives
  // way to the general text too.
  async function tellRefused({ msg, type }: HttpResult) {
    if (type === HttpResultType.recharge) {
      if (await isConfirmed(texts.prNeedChargeTips(unit))) void router.navigate(new Recharge())
    } else if (type === HttpResultType.bindPhone) {
      if (await isConfirmed(msg || failed)) void router.navigate(new BindPhone())
    } else void ConfirmDialog.simple(msg || failed, { isHasCancel: false })
  }

  // The callbacks all close over the same `item`, so the price in the question is the price that
  // is sent, even if the offer is reloaded in between.
  async function pay(item: SubscribeModel) {
    const { kind } = await paymentService.pay({
      what: `subscription ${authorId}`,
      which: () => texts.prSubscribeAuthorDays(item.days),
      price: () => item.yuanbao,
      // The server's own question wins. If it is empty, one is built, such as "30天 128球币" for 30
      // days at 128.
      confirm: () =>
        isConfirmed(item.popTips || `${texts.prSubscribeAuthorDays(item.days)} ${priceText(item)}`, {
          isSpending: true,
        }),
      send: () => service.subscribeAuthor(authorId, item.id, item.yuanbao),
      // The dialog isn't awaited, so the payment doesn't hang on the user's answer.
      onRefused: (reply) => void tellRefused(reply),
    })
    // Loads again after every outcome except "stopped", a failed one included, since a refusal may
    // mean that the offer has changed.
    if (kind !== 'stopped') void bloc.load(() => {})
  }

  // The sheet counts as empty only once an offer has come and has no packages. While `offer` is
  // undefined it is still loading, which must not look like an empty offer.
  return (
    <div className={`${surfaces.sheet} ${styles.sheet}`}>
      <ContentView bloc={bloc} isFixed isEmpty={offer !== undefined && !chosen}>
        {(shown) => (
          <>
            <About offer={shown} />
            <h3 className={styles.title}>{texts.prSubscribeAuthorSubSCribeTitle}</h3>
            <div className={styles.packages}>
              {shown.subscribeModels.map((item) => (
                <button
                  key={item.id}
                  type="button"
                  className={styles.package}
                  aria-pressed={item === chosen}
                  onClick={() => setChosenId(item.id)}
                >
                  <Days days={item.days} />
                  <span>{priceText(item)}</span>
                </button>
              ))}
            </div>
            <p className={styles.rules}>
              <LinkedText text={shown.footerDesc} />
            </p>
            <button
              type="button"
              className={`${buttons.filled} ${styles.pay}`}
              disabled={!chosen}
              onClick={() => void pay(chosen!)}
            >
              {texts.prSubscribeAuthorSubmit}
            </button>
          </>
        )}
      </ContentView>
    </div>
  )
}

/**
 * The author's records may be missing, which leaves their row empty. The other texts are drawn as
 * they came.
 */
function About({ offer: { author, zhanJi, authorSay } }: { offer: SubscribeAuthorModel }) {
  const texts = useTexts(subscribeTexts)
  return (
    <>
      <div className={styles.author}>
        <UserPicture path={author.avatar} size={44} />
        <div className={styles.about}>
          <h2 className={styles.name}>
            <bdi>{author.name}</bdi>
          </h2>
          <div className={styles.records}>
            {drawInPlace(author.records ?? [], (record) => (
              <AuthorRecordWidget {...record} />
            ))}
          </div>
        </div>
      </div>
      <div className={styles.words}>
        <h3 className={styles.title}>{texts.prSubscribeAuthorRecord}</h3>
        <p>{zhanJi}</p>
        <h3 className={styles.title}>{texts.prSubscribeAuthorWords}</h3>
        <p>{authorSay}</p>
      </div>
    </>
  )
}

/** The duration of a subscription. The number is set in bold. */
function Days({ days }: { days: number }) {
  // Cuts the translated text at the number, so each language decides what stands before and after
  // it: "30天" gives "" and "天". The text must contain the number once and in plain digits, because
  // only the first two pieces are used.
  const [before, after] = useTexts(subscribeTexts).prSubscribeAuthorDays(days).split(`${days}`)
  return (
    <span>
      {before}
      <b>{days}</b>
      {after}
    </span>
  )
}
