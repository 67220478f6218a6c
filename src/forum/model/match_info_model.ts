import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { SelectMatch, SelectOdds } from '#/forum/protos/publish_pb.ts'
import type { TopicMatch } from '#/forum/protos/topic_detail_pb.ts'
import { toDoubleOrNull } from '#/framework/vq/value_ext.ts'
import { PlayType } from '#/match/type/play_type.ts'

/** A match of a topic, or a match that can be added to one. */
export interface MatchModel {
  readonly sportsType: SportsType
  readonly scheduleId: number
  readonly leagueId: number
  readonly leagueName: string
  readonly matchTime?: Date
  readonly homeTeam: string
  readonly awayTeam: string
  readonly homeTeamLogo?: string
  readonly awayTeamLogo?: string
  readonly matchState?: number
  readonly homeScore?: number
  readonly awayScore?: number
}

/** A line of a match, on which the author can pick a side. */
export interface MatchRecommendInfoModel {
  readonly playType: PlayType
  /** The handicap or the total. The handicap is positive if the home team gives the goals. */
  readonly goal: number
  /** The index of the picked side in `pickSides`. */
  readonly optionIndex?: number
}

/** A match with the author's pick. */
export interface MatchInfoModel {
  readonly match: MatchModel
  /** The lines of the match. At most one of them has a picked side. */
  readonly options: readonly MatchRecommendInfoModel[]
}

/** The line with the picked side. Undefined if there is no pick. */
export const chosenLineOf = ({ options }: MatchInfoModel): MatchRecommendInfoModel | undefined =>
  options.find(({ optionIndex }) => optionIndex !== undefined)

/** A pick in the form in which it is published. */
export interface PublishTopicMatchModel {
  readonly scheduleId: number
  readonly playType: PlayType
  readonly goal: number
  readonly optionIndex: number
}

interface PickSide {
  /** The servers' name of the side in a topic that is read. */
  readonly name: string
  /** The servers' letter for the side in a topic that is published. */
  readonly letter: string
}

const win = { name: '胜', letter: 'w' }
const draw = { name: '平', letter: 'd' }
const loss = { name: '负', letter: 'l' }

/** The sides of a line, in the words of the servers. */
export function pickSides(sportsType: SportsType | undefined, playType: PlayType): readonly PickSide[] {
  switch (playType) {
    case PlayType.rq:
      return [
        { name: '主', letter: 'h' },
        { name: '客', letter: 'g' },
      ]
    case PlayType.dx:
      return [
        { name: '大', letter: 'o' },
        { name: '小', letter: 'u' },
      ]
    case PlayType.jc:
      return sportsType === SportsType.basketball ? [win, loss] : [win, draw, loss]
  }
}

export function toMatchInfoModel(sent: TopicMatch, language: LanguageType): MatchInfoModel {
  const isSimplified = LanguageTypeExt.isSimplified(language)
  const sportsType = SportsType.of(sent.typeId)
  return {
    match: {
      sportsType,
      scheduleId: sent.scheduleId,
      leagueId: sent.sclassId,
      leagueName: isSimplified ? sent.sclassNameJ : sent.sclassName,
      matchTime: TextWormDateDecoder.decodeOrNull(sent.matchTime),
      homeTeam: isSimplified ? sent.hTeamJ : sent.hTeam,
      awayTeam: isSimplified ? sent.gTeamJ : sent.gTeam,
      homeTeamLogo: sent.hTeamFlag || undefined,
      awayTeamLogo: sent.gTeamFlag || undefined,
      matchState: sent.matchState,
      homeScore: sent.hScore,
      awayScore: sent.gScore,
    },
    options: toPickedLines(sent, sportsType),
  }
}

function toPickedLines(
  { kind, result, goal, detail }: TopicMatch,
  sportsType: SportsType,
): MatchRecommendInfoModel[] {
  const playType = PlayType.of(kind)
  const side = pickSides(sportsType, playType).findIndex(({ name }) => name === result)
  const optionIndex = side < 0 ? undefined : side
  if (playType !== PlayType.jc) return [{ playType, goal, optionIndex }]
  return lotteryLines(detail).map((line) => ({
    playType,
    goal: line,
    // `goal` comes as a float, so the line is rounded in the same way.
    optionIndex: Math.fround(line) === goal ? optionIndex : undefined,
  }))
}

/** The text has two lines. After each of them come the odds of home, draw and away. */
function lotteryLines(detail: string): number[] {
  const numbers = detail.split(',').map(toDoubleOrNull)
  const lines = [numbers[0], numbers[4]].filter((line) => line !== undefined)
  return lines.length === 2 ? lines : []
}

export const toSelectableMatch = (match: SelectMatch): MatchModel => ({
  sportsType: SportsType.of(match.typeId),
  scheduleId: match.scheduleId,
  leagueId: match.sclassId,
  leagueName: match.sclassName,
  matchTime: TextWormDateDecoder.decodeOrNull(match.matchTime),
  homeTeam: match.hTeam,
  awayTeam: match.gTeam,
})

/** The lines that a match offers, without a pick. */
export const toRecommendInfoList = (odds: SelectOdds): MatchRecommendInfoModel[] => [
  ...(odds.isLetGoal ? [{ playType: PlayType.rq, goal: odds.letGoal }] : []),
  ...(odds.isTotalGoal ? [{ playType: PlayType.dx, goal: odds.totalGoal }] : []),
  ...(odds.isJcGoal ? [odds.jcGoal1, odds.jcGoal2].map((goal) => ({ playType: PlayType.jc, goal })) : []),
]
