import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { pickTexts } from '#/forum/intl/pick_texts.ts'
import { playTypeName } from '#/forum/intl/play_type_name.ts'
import type { MatchInfoModel } from '#/forum/model/match_info_model.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { HandicapHelper } from '#/match/helper/handicap_helper.ts'
import { PlayType } from '#/match/type/play_type.ts'
import styles from './pick_result.module.css'

/** What the author has picked for a match. */
export function PickResult({ info: { match, options } }: { info: MatchInfoModel }) {
  const texts = useTexts(pickTexts)
  const language = useSubject(useService(IAppService).languageType)
  const line = options.find(({ optionIndex }) => optionIndex !== undefined)
  if (!line) return null

  const { playType, goal, optionIndex } = line
  const { forumHomeWinOptionTitle, forumDrawOptionTitle, forumAwayWinOptionTitle } = texts
  const sides = {
    [PlayType.rq]: [match.homeTeam, match.awayTeam],
    [PlayType.dx]: [texts.forumOverOptionTitle, texts.forumUnderOptionTitle],
    [PlayType.jc]:
      match.sportsType === SportsType.basketball
        ? [forumHomeWinOptionTitle, forumAwayWinOptionTitle]
        : [forumHomeWinOptionTitle, forumDrawOptionTitle, forumAwayWinOptionTitle],
  }
  return (
    <div className={styles.pick}>
      <span className={styles.play}>{playTypeName(texts, match.sportsType, playType)}</span>
      <span className={styles.choice}>
        <bdi>{sides[playType][optionIndex!]}</bdi>(
        {HandicapHelper.resultString(language!, match.sportsType, playType, goal, optionIndex === 0)})
      </span>
    </div>
  )
}
