import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { PlayType } from '#/match/type/play_type.ts'
import { detailTexts } from '#/plan/intl/detail_texts.ts'
import type { HandicapOddsModel, PlanItemModel } from '#/plan/model/plan_detail_model.ts'
import { OptionWidget } from '#/plan/view/option_widget.tsx'
import styles from './stage_options.module.css'

const headWidth = 64

/** The possible picks on a match, with the author's picks marked. The lottery has a second row, for its handicap. */
export function StageOptions({ item }: { item: PlanItemModel }) {
  const { odds, secondRowOdds, isSecondRowRecommended } = item
  return (
    <div className={styles.options}>
      <Row item={item} odds={odds} isPicked={!isSecondRowRecommended} />
      {secondRowOdds && <Row item={item} odds={secondRowOdds} isPicked={isSecondRowRecommended} isSecond />}
    </div>
  )
}

interface RowProps {
  item: PlanItemModel
  odds: HandicapOddsModel
  /** Whether the author's picks and the result belong to this row. */
  isPicked: boolean
  isSecond?: boolean
}

function Row({ item, odds, isPicked, isSecond }: RowProps) {
  const texts = useTexts(detailTexts)
  const { firstRecommend, secondRecommend, calcResult, match } = item
  const { playType, handicap, firstOdds, drawOdds, secondOdds } = odds
  const isFootball = match.sportsType === SportsType.football
  const home = [texts.planPlayTypeOptionHomeWin, firstOdds] as const
  const away = [texts.planPlayTypeOptionAwayWin, secondOdds] as const
  const rows = {
    [PlayType.rq]: {
      title: isFootball ? texts.planPlayTypeRq : texts.pointSpread,
      line: handicap,
      options: [home, away],
    },
    [PlayType.dx]: {
      title: isFootball ? texts.planPlayTypeDx : texts.totalPoints,
      line: handicap,
      options: [
        [texts.planPlayTypeOptionDq, firstOdds],
        [texts.planPlayTypeOptionXq, secondOdds],
      ],
    },
    [PlayType.jc]: {
      title: isSecond ? texts.planPlayTypeJcRqSpf : texts.planPlayTypeJcSpf,
      line: isSecond ? handicap.replace(/^(?![+-])/, '+') : undefined,
      options: [home, [texts.planPlayTypeOptionDraw, drawOdds], away],
    },
  } as const
  const { title, line, options } = rows[playType]

  function flagOf(index: number): string | undefined {
    if (index === secondRecommend) return texts.planSecondRecommendFlag
    if (index !== firstRecommend) return undefined
    return secondRecommend === undefined ? texts.planRecommendFlag : texts.planFirstRecommendFlag
  }
  return (
    <div className={styles.row}>
      <OptionWidget title={title} subtitle={line} width={headWidth} />
      {options.map(([name, price], index) => {
        const flag = isPicked ? flagOf(index) : undefined
        return (
          <OptionWidget
            key={name}
            title={name}
            subtitle={price}
            flag={flag}
            isHighlighted={flag !== undefined}
            isTicked={isPicked && index === calcResult}
          />
        )
      })}
    </div>
  )
}
