import { format } from 'date-fns'
import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import { paymentTexts } from '#/account/intl/payment_texts.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { HttpResultType } from '#/core/http/http_result.ts'
import { currentTexts, useTexts } from '#/core/intl/texts.ts'
import { promotionTexts } from '#/forum/intl/promotion_texts.ts'
import type { PromotionOffer, PromotionQuestions } from '#/forum/topic_detail/topic_detail_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { CloseLayer } from '#/framework/vq_router2/layer.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Recharge } from '#/pages/wallet.ts'
import buttons from '#/ui/theme/button.module.css'
import surfaces from '#/ui/theme/surface.module.css'
import { SpendButton } from '#/ui/view_kit/button/spend_button.tsx'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './promote_setting_widget.module.css'

export const promotionQuestions: PromotionQuestions = {
  chooseHours: (offer) =>
    showModalPopup<number>((close) => <PromoteSettingWidget offer={offer} close={close} />, {
      borderRadius: 16,
    }),
  async onRefused({ msg, type }) {
    const isShortOfCoins = type === HttpResultType.recharge
    const text = msg || currentTexts(paymentTexts).failed
    const answer = await ConfirmDialog.simple(text, { isHasCancel: isShortOfCoins })
    if (isShortOfCoins && answer === ConfirmDialogResult.confirm) void router.navigate(new Recharge())
  },
}

interface Props {
  offer: PromotionOffer
  close: CloseLayer<number>
}

/** Asks the author for how many hours the topic is to be promoted. */
function PromoteSettingWidget({ offer: { config, beginTime }, close }: Props) {
  const texts = useTexts(promotionTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const { themeTopMaxHours: maxHours, themeTopYuanbao: pricePerHour } = config
  const [hours, setHours] = useState(Math.min(1, maxHours))
  const price = pricePerHour * hours
  const hoursText = (count: number) => `${count}${texts.forumHours}`

  async function choose() {
    const choices = Array.from({ length: maxHours }, (_, index) => ({
      title: hoursText(index + 1),
      value: index + 1,
    }))
    const chosen = await showGenerallyBottomModalPopup(choices)
    if (chosen) setHours(chosen)
  }
  return (
    <div className={`${surfaces.sheet} ${styles.sheet}`}>
      <h2 className={styles.title}>{texts.forumTopicDetailPromoteTitle}</h2>
      <div className={styles.duration}>
        {texts.forumTopicDetailPromoteDurationTitle}
        <button type="button" className={styles.hours} disabled={maxHours < 1} onClick={() => void choose()}>
          {hoursText(hours)}
          <ChevronDown size={14} />
        </button>
      </div>
      <div className={styles.summary}>
        <div>
          <p className={styles.total}>
            {texts.forumTopicDetailPromoteTotalLabel}：{price}
            {unit}
          </p>
          {beginTime && <p>{texts.forumPromoteStartTimeTips(format(beginTime, 'HH:mm'))}</p>}
        </div>
        <SpendButton
          price={price}
          className={buttons.filled}
          disabled={hours < 1}
          onClick={() => close(hours)}
        >
          {texts.forumTopicDetailPromoteConfirm}
        </SpendButton>
      </div>
    </div>
  )
}
