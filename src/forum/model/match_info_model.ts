import { TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { SelectMatch, SelectOdds } from '#/forum/protos/publish_pb.ts'
import type { TopicMatch } from '#/forum/protos/topic_detail_pb.ts'
import { toDoubleOrNull } from '#/framework/vq/value_ext.ts'
import { PlayType } from '#/match/type/play_type.ts'

/** A match of a topic, or one that a topic can have. */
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

/** A line that a pick can be on. */
export interface MatchRecommendInfoModel {
  readonly playType: PlayType
  /** The handicap or the total, positive where the home team gives. */
  readonly goal: number
  /** Which of its `pickSides` is chosen. */
  readonly optionIndex?: number
}

/** A match with what its author picks. */
export interface MatchInfoModel {
  readonly match: MatchModel
  /** None or one has a chosen side. */
  readonly options: readonly MatchRecommendInfoModel[]
}

/** What is picked, once it is. */
export const chosenLineOf = ({ options }: MatchInfoModel): MatchRecommendInfoModel | undefined =>
  options.find(({ optionIndex }) => optionIndex !== undefined)

/** A pick as it is published. */
export interface PublishTopicMatchModel {
  readonly scheduleId: number
  readonly playType: PlayType
  readonly goal: number
  readonly optionIndex: number
}

interface PickSide {
  /** In a topic that is read. */
  readonly name: string
  /** In one that is published. */
  readonly letter: string
}

const win = { name: '胜', letter: 'w' }
const draw = { name: '平', letter: 'd' }
const loss = { name: '负', letter: 'l' }

/** What can be chosen on a line, as the servers know it. */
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
    // The chosen line comes as a float.
    optionIndex: Math.fround(line) === goal ? optionIndex : undefined,
  }))
}

/** Each line is followed by the odds of home, draw and away. */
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

/** The lines that a match offers, none of them chosen. */
export const toRecommendInfoList = (odds: SelectOdds): MatchRecommendInfoModel[] => [
  ...(odds.isLetGoal ? [{ playType: PlayType.rq, goal: odds.letGoal }] : []),
  ...(odds.isTotalGoal ? [{ playType: PlayType.dx, goal: odds.totalGoal }] : []),
  ...(odds.isJcGoal ? [odds.jcGoal1, odds.jcGoal2].map((goal) => ({ playType: PlayType.jc, goal })) : []),
]
