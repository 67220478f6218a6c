import { CircleDollarSign } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { amountText } from '#/core/text/number_text.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import { rechargeTexts } from '#/wallet/intl/recharge_texts.ts'
import type { RechargePresetListModel, RechargePresetModel } from '#/wallet/recharge/recharge_models.ts'
import styles from './preset_grid.module.css'

/** An amount that is offered, or the one that the user types. */
export type AmountChoice = RechargePresetModel | 'custom'

/** The largest number of digits. This is far more than anybody pays, and still an exact number. */
const longestAmount = 9

interface Props {
  /** Undefined until it has loaded. The user can type an amount before that. */
  presetList: RechargePresetListModel | undefined
  chosen: AmountChoice | undefined
  onChoose: (choice: AmountChoice) => void
  customAmount: string
  onType: (amount: string) => void
}

export function PresetGrid({ presetList, chosen, onChoose, customAmount, onType }: Props) {
  const texts = useTexts(rechargeTexts)
  return (
    <div className={styles.grid}>
      {!presetList && (
        <div className={styles.loading}>
          <Spinner />
        </div>
      )}
      {presetList?.items.map((preset, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes, and two amounts may cost the same.
          key={index}
          type="button"
          className={styles.option}
          aria-pressed={preset === chosen}
          onClick={() => onChoose(preset)}
        >
          {preset.promotionTag && <i className={styles.badge}>{preset.promotionTag}</i>}
          <span className={styles.coins}>
            <CircleDollarSign size={16} />
            <FittingText>{amountText(preset.yuanbao)}</FittingText>
          </span>
          ￥{amountText(preset.cash)}
        </button>
      ))}
      {/* Clicking the label fires a second click on the input. */}
      <label
        className={`${styles.option} ${styles.custom}`}
        data-chosen={chosen === 'custom' || undefined}
        onClick={() => onChoose('custom')}
      >
        {texts.rcGeneralRechargeCustomAmount}
        <span className={styles.typed}>
          {customAmount && '￥'}
          <input
            type="text"
            inputMode="numeric"
            autoComplete="off"
            placeholder={presetList?.customTips}
            value={customAmount}
            // Keeps the currency sign beside the amount in Safari before 26.2, which lacks `field-sizing`.
            size={customAmount.length || undefined}
            onChange={({ target }) => {
              onChoose('custom')
              onType(target.value.replace(/\D/g, '').slice(0, longestAmount))
            }}
          />
        </span>
      </label>
    </div>
  )
}
