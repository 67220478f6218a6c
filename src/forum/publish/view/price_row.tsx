import { LockKeyhole } from 'lucide-react'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import type { ForumConfigModel } from '#/forum/model/forum_config_model.ts'
import type { PublishTopicBloc } from '#/forum/publish/publish_topic_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import buttons from '#/ui/theme/button.module.css'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './publish_form.module.css'

/** The price of the hidden part. The author chooses a price from the settings or types one. */
export function PriceRow({ bloc, config }: { bloc: PublishTopicBloc; config: ForumConfigModel }) {
  const texts = useTexts(publishTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const { show } = usePrompt()
  const price = useSubject(bloc.price)
  const { themePayNumbers, themeSetMinPay, themeSetMaxPay } = config
  const isTyped = !themePayNumbers.includes(price)

  async function typePrice() {
    let typed = isTyped ? `${price}` : ''
    const range = texts.forumPublishTopicSetPriceRangeTips(unit, `${themeSetMinPay}~${themeSetMaxPay}`)
    const isInRange = () => typed !== '' && +typed >= themeSetMinPay && +typed <= themeSetMaxPay
    const answer = await ConfirmDialog.simple(
      <input
        className={styles.price}
        inputMode="numeric"
        defaultValue={typed}
        placeholder={range}
        aria-label={texts.forumPublishTopicSetPriceDialogTitle}
        onInput={({ currentTarget: field }) => {
          typed = field.value.replace(/\D/g, '')
          if (field.value !== typed) field.value = typed
        }}
      />,
      {
        title: texts.forumPublishTopicSetPriceDialogTitle,
        checkIsCanConfirm() {
          if (!isInRange()) show(range)
          return isInRange()
        },
      },
    )
    if (answer === ConfirmDialogResult.confirm) bloc.setPrice(+typed)
  }
  const chip = (title: string, isSelected: boolean, onTap: () => void) => (
    <button
      key={title}
      type="button"
      className={`${buttons.primaryCheck} ${styles.chip}`}
      aria-pressed={isSelected}
      onClick={onTap}
    >
      {title}
    </button>
  )
  return (
    <div className={styles.row}>
      <LockKeyhole size={16} />
      <span className={styles.name}>{texts.forumPublishTopicUnlockSettingTitle}</span>
      <div className={styles.chips}>
        {themePayNumbers.map((offered) =>
          chip(offered < 1 ? texts.forumPublishTopicFree : `${offered}`, offered === price, () =>
            bloc.setPrice(offered),
          ),
        )}
        {chip(isTyped ? `${price}` : texts.forumPublishTopicOtherPirce, isTyped, () => void typePrice())}
      </div>
    </div>
  )
}
