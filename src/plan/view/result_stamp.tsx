import { useTexts } from '#/core/intl/texts.ts'
import { rowTexts } from '#/plan/intl/row_texts.ts'
import { PeriodResultType } from '#/plan/type/period_result_type.ts'
import styles from './result_stamp.module.css'

interface Props {
  result: PeriodResultType
  /** Set it if only this stage is lost. The plan can still win with a later one. */
  isOnlyStage?: boolean
}

/** The result of a plan or of a stage. */
export function ResultStamp({ result, isOnlyStage }: Props) {
  const texts = useTexts(rowTexts)
  const words: Readonly<Record<PeriodResultType, string>> = {
    [PeriodResultType.win]: texts.planAuthorHomePlanResultRed,
    [PeriodResultType.draw]: texts.planAuthorHomePlanResultDraw,
    [PeriodResultType.lose]: isOnlyStage ? texts.planResultNot : texts.planAuthorHomePlanResultBlack,
  }
  return (
    <span className={styles.stamp} data-result={PeriodResultType[result]}>
      {words[result]}
    </span>
  )
}
