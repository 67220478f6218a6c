import { useLanguage } from '#/core/contract/use_language.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { DoubleExt } from '#/core/text/number_text.ts'
import { LanguageTypeExt } from '#/core/type/language_type.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import type { GuessPlayModel } from '#/guess/model/prediction_models.ts'
import { ResultType } from '#/guess/type/result_type.ts'
import { useSingleTap } from '#/ui/view_kit/button/use_single_tap.ts'
import styles from './pick.module.css'

const { win, winHalf, draw, lose, loseHalf } = ResultType

/** These colours are the same in every language. */
const textColors: Readonly<Record<ResultType, string>> = {
  [win]: '#d8474e',
  [winHalf]: '#d8474e',
  [draw]: '#53a6f3',
  [lose]: '#519607',
  [loseHalf]: '#519607',
}

interface Props {
  play: GuessPlayModel
  /** Called when the user wants to see a hidden prediction. */
  onPay?: (play: GuessPlayModel) => void
  size?: 'small' | 'large'
}

/** The picked side and the result of a prediction. While the prediction is hidden, it is a button that opens it. */
export function Pick({ play, onPay, size = 'small' }: Props) {
  const texts = useTexts(rowTexts)
  const { isOpenGuessListOdds } = useOpenControl()
  const isSingleTap = useSingleTap()
  const { pickText, odds, result, queryNum } = play
  if (pickText === undefined)
    return (
      <button
        type="button"
        className={styles.pay}
        data-size={size}
        onClick={(event) => isSingleTap(event) && onPay?.(play)}
      >
        {texts.gusListPayButton}
        {queryNum && `(${queryNum})`}
      </button>
    )
  return (
    <span className={styles.pick} style={{ color: result && textColors[result] }}>
      <bdi className={styles.text}>{pickText}</bdi>
      {isOpenGuessListOdds && odds > 0 && `@${DoubleExt.formatFromFractionDigits(odds)}`}
      {result && <ResultFlag result={result} />}
    </span>
  )
}

/** The result of a prediction in one word. Whether red or green stands for a win depends on the language. */
function ResultFlag({ result }: { result: ResultType }) {
  const texts = useTexts(rowTexts)
  const isWon = result === win || result === winHalf
  const isRed = isWon === LanguageTypeExt.isSimplified(useLanguage())
  const names: Readonly<Record<ResultType, string>> = {
    [win]: texts.won,
    [winHalf]: texts.wonHalf,
    [draw]: texts.drawn,
    [loseHalf]: texts.lostHalf,
    [lose]: texts.lost,
  }
  return (
    <span className={styles.flag} data-color={result === draw ? 'blue' : isRed ? 'red' : 'green'}>
      {names[result]}
    </span>
  )
}
