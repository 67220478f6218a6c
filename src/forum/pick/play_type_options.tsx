/*
 * Draws one line of a match as a label with its sides around it. With a tap handler the sides are
 * buttons, without one they are plain text. The component keeps no state: the marked side comes
 * from the line itself, so a tap shows only once the parent passes a line with a new option index.
 */
import { useLanguage } from '#/core/contract/use_language.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { pickTexts } from '#/forum/intl/pick_texts.ts'
import { sideNames } from '#/forum/intl/play_type_name.ts'
import type { MatchRecommendInfoModel } from '#/forum/model/match_info_model.ts'
import { HandicapHelper } from '#/match/helper/handicap_helper.ts'
import { PlayType } from '#/match/type/play_type.ts'
import styles from './play_type_options.module.css'

interface Props {
  sportsType: SportsType
  line: MatchRecommendInfoModel
  /** If missing, the line is only shown. */
  onOptionTap?: (optionIndex: number) => void
}

/** A line of a match with its sides. One side may be picked. */
export function PlayTypeOptions({ sportsType, line, onOptionTap }: Props) {
  const texts = useTexts(pickTexts)
  const language = useLanguage()
  const { playType, goal, optionIndex } = line
  const lineText = (
    <span key="line" className={playType === PlayType.jc ? styles.box : styles.centre}>
      {HandicapHelper.handicapString(language, sportsType, playType, goal)}
    </span>
  )
  // The position of a name is the option index that is compared and reported, so the order of the
  // names carries meaning. A line without an option index marks no side.
  const options = sideNames(texts, sportsType, playType).map((name, index) =>
    onOptionTap ? (
      <button
        key={name}
        type="button"
        className={styles.option}
        aria-pressed={index === optionIndex}
        onClick={() => onOptionTap(index)}
      >
        {name}
      </button>
    ) : (
      <span key={name} className={styles.option} data-chosen={index === optionIndex}>
        {name}
      </span>
    ),
  )
  // A jc line puts the label before all its sides, of which football has three. Other lines put it
  // between the first two, so a football rq line at -0.75 reads 主胜, 受半/一, 客胜.
  return (
    <span className={styles.line}>
      {playType === PlayType.jc ? [lineText, ...options] : [options[0], lineText, options[1]]}
    </span>
  )
}
