/*
 * Builds sample predictions and markets and shows them in the cards, rows and buttons of the
 * gallery. The samples are derived from one another by spreading: `play` starts from `hidden`, and
 * `ended` from `info`. A change to a base sample therefore reaches the examples built on it.
 */
import { SportsType } from '#/core/type/sports_type.ts'
import type { MarketModel } from '#/guess/model/game_models.ts'
import type { GuessInfoModel, GuessPlayModel } from '#/guess/model/prediction_models.ts'
import { guessModule } from '#/guess/program.ts'
import { ResultType } from '#/guess/type/result_type.ts'
import { MarketButtons } from '#/guess/view/market_buttons.tsx'
import { PredictionCard, PredictionOfMatchCard, PredictionRow } from '#/guess/view/prediction_rows.tsx'
import { PlayType } from '#/match/type/play_type.ts'
import type { Section } from '#/ui/gallery/section.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'

// Runs when the module is imported, so the themes of the game are installed before an example
// renders.
installAreaThemes([guessModule])

const { football } = SportsType

/**
 * The only sample play without a `pickText`; it shows how the views look when the pick isn't
 * given.
 */
const hidden: GuessPlayModel = {
  id: 1,
  kind: PlayType.rq,
  sportsType: football,
  goal: -0.25,
  odds: 0,
  queryNum: '14',
}
/**
 * Without a `result` the prediction is still open, as in `info`.
 */
const play = (id: number, pickText: string, result?: ResultType): GuessPlayModel => ({
  ...hidden,
  id,
  kind: PlayType.dx,
  goal: 2.5,
  odds: 0.95,
  pickText,
  result,
})
const info: GuessInfoModel = {
  key: '1',
  user: {
    userId: 1,
    userName: '老王说球从来不看赔率只看心情',
    recentRecord: '近10中8',
    showRankName: '周榜',
    showRank: '3',
    straightWinNum: 5,
    win: 28,
    lose: 12,
    isIntroduce: true,
  },
  match: {
    sportsType: football,
    scheduleId: 1,
    leagueName: '英超',
    leagueColor: '#ff3333',
    homeName: '伍尔弗汉普顿流浪者',
    awayName: '伯恩利',
    matchTime: new Date(2026, 11, 31, 19, 30),
  },
  plays: [hidden, play(2, '大')],
}
const { win, winHalf, draw, loseHalf, lose } = ResultType
/**
 * Replaces the match and the plays but keeps the `key` and the user of `info`. The league name is
 * undefined on purpose of the sample: the views must also manage without it.
 */
const ended: GuessInfoModel = {
  ...info,
  match: { ...info.match!, leagueName: undefined, homeScore: 2, awayScore: 1 },
  plays: [play(3, '伍尔弗汉普顿流浪者', win), play(4, '小', lose)],
}
/**
 * The id is 10 plus the number of the result, which keeps these plays apart from each other in one
 * card.
 */
const settled = [winHalf, draw, loseHalf].map((result) => play(10 + result, '大', result))

const asian: MarketModel = { type: PlayType.rq, line: 0.5 }
const nothing = () => {}

const predictionSection: Section = {
  PredictionCard: {
    use: 'Predictions in a list of many matches and predictors.',
    // The `key` of both samples is '1', so the React key is the id of the first play instead: 1
    // for `info` and 3 for `ended`.
    Example: () => [info, ended].map((it) => <PredictionCard key={it.plays[0]!.id} info={it} />),
  },
  PredictionOfMatchCard: {
    use: 'The same in the list of one match, where the recent record is a row of letters.',
    Example: () => (
      <PredictionOfMatchCard
        info={{ ...info, user: { ...info.user!, recentRecord: 'WWDLWWWLDW' }, plays: [hidden, ...settled] }}
      />
    ),
  },
  PredictionRow: {
    use: 'In a list by one predictor.',
    Example: () => [info, ended].map((it) => <PredictionRow key={it.plays[0]!.id} info={it} />),
  },
  MarketButtons: {
    use: 'The two sides of a market. `useGuess` makes a tap a prediction.',
    // The first market has a pick and no odds. In the second, `minOdd` is 0.8, so one side lies
    // below it with 0.7 and the other above it with 0.95.
    Example: () => (
      <>
        <MarketButtons market={{ ...asian, pick: 0 }} onTap={nothing} />
        <MarketButtons market={{ ...asian, odds: [0.7, 0.95] }} minOdd={0.8} onTap={nothing}>
          <span style={{ alignSelf: 'center', padding: '0 16px' }}>半球</span>
        </MarketButtons>
      </>
    ),
  },
}
export default predictionSection
