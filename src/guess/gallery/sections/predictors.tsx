/*
 * Shows predictors in plain and in ranked rows, most of them made from one sample user by
 * spreading. The examples are wrapped in `InGame`, which supplies the service of the game to the
 * rows.
 */
import { SportsType } from '#/core/type/sports_type.ts'
import { InGame } from '#/guess/gallery/in_game.tsx'
import type { DataUserModel } from '#/guess/model/predictor_models.ts'
import { RankingType } from '#/guess/type/ranking_type.ts'
import { PredictorRow, RankedPredictorRow } from '#/guess/view/predictor_rows.tsx'
import type { Section } from '#/ui/gallery/section.ts'

/**
 * The `rankValue` is a fraction and fits the weekly example below: 16 wins out of 28 are 0.5714.
 */
const user: DataUserModel = {
  userId: 1,
  userName: '老王说球从来不看赔率只看心情',
  sportsType: SportsType.football,
  todayJoin: 3,
  isFollowed: false,
  recentRecord: '近10中8',
  straightWinNum: 5,
  desc: '十年足彩老玩家',
  rankValue: 0.5714,
}

const predictorSection: Section = {
  PredictorRow: {
    use: 'A predictor among the followed or the recommended ones.',
    // The second user has only a name, an id and two states, so the row is also seen without a
    // record, a description and a value.
    Example: () => (
      <InGame>
        <PredictorRow user={user} valueName="胜率" />
        <PredictorRow user={{ userId: 2, userName: '小李', todayJoin: 0, isFollowed: true }} />
      </InGame>
    ),
  },
  RankedPredictorRow: {
    use: 'A predictor in a ranking. Each ranking shows the figures that it goes by.',
    // The meaning of `rankValue` depends on `type`: a fraction for the win rate, but whole numbers
    // such as 12 and 120 for the other two.
    Example: () => (
      <InGame>
        <RankedPredictorRow
          user={{ ...user, rank: 1, countNum: 28, win: 16, loss: 12 }}
          type={RankingType.winRateWeek}
          valueName="周胜率"
        />
        <RankedPredictorRow user={{ ...user, rank: 2, rankValue: 12 }} type={RankingType.seriesWin} />
        <RankedPredictorRow
          user={{ ...user, userName: '小李', rank: 14, rankValue: 120, countNum: 28, todayJoin: 0 }}
          type={RankingType.popularity}
        />
      </InGame>
    ),
  },
}
export default predictorSection
