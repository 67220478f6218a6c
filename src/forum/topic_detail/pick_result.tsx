import { useLanguage } from '#/core/contract/use_language.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { pickTexts } from '#/forum/intl/pick_texts.ts'
import { playTypeName, sideNames } from '#/forum/intl/play_type_name.ts'
import { chosenLineOf, type MatchInfoModel } from '#/forum/model/match_info_model.ts'
import { HandicapHelper } from '#/match/helper/handicap_helper.ts'
import { PlayType } from '#/match/type/play_type.ts'
import styles from './pick_result.module.css'

/** The author's pick for a match. */
export function PickResult({ info }: { info: MatchInfoModel }) {
  const texts = useTexts(pickTexts)
  const language = useLanguage()
  const line = chosenLineOf(info)
  if (!line) return null

  const { match } = info
  const { playType, goal, optionIndex } = line
  const sides =
    playType === PlayType.rq ? [match.homeTeam, match.awayTeam] : sideNames(texts, match.sportsType, playType)
  return (
    <div className={styles.pick}>
      <span className={styles.play}>{playTypeName(texts, match.sportsType, playType)}</span>
      <span className={styles.choice}>
        <bdi>{sides[optionIndex!]}</bdi>(
        {HandicapHelper.resultString(language, match.sportsType, playType, goal, optionIndex === 0)})
      </span>
    </div>
  )
}
