import { toInt } from '#/framework/vq/value_ext.ts'
import { textRecords } from '#/match_detail_basketball/service/text_records.ts'

/** The players' figures in a match. */
export interface BasketballMatchDetailNowStatisticModel {
  readonly homePlayers: readonly BasketballMatchDetailNowTeamStatisticModel[]
  readonly awayPlayers: readonly BasketballMatchDetailNowTeamStatisticModel[]
}

export interface BasketballMatchDetailNowTeamStatisticModel {
  readonly playerName: string
  /** "G", "F" or "C". Any other text is shown as it is. */
  readonly position: string
  readonly minutes: number
  readonly rebounds: number
  readonly assists: number
  readonly threePointsMade: number
  readonly threePointsAttempted: number
  readonly fieldGoalsMade: number
  readonly fieldGoalsAttempted: number
  readonly points: number
  readonly freeThrowsMade: number
  readonly freeThrowsAttempted: number
  readonly steals: number
  readonly blocks: number
  readonly offensiveRebounds: number
  readonly defensiveRebounds: number
  readonly turnovers: number
  readonly fouls: number
  readonly isStarter: boolean
  /** Whether the player is on the court now. */
  readonly isPlaying: boolean
  /**
   * The points of the player's side minus the other side's, while the player was on the court. It has a sign, or is
   * empty.
   */
  readonly plusMinus: string
}

const shortestRecord = 23

function toTeamStatisticModel(fields: readonly string[]): BasketballMatchDetailNowTeamStatisticModel {
  const text = (index: number) => fields[index] ?? ''
  /** A player who hasn't played may have no figures. They count as 0. */
  const count = (index: number) => toInt(fields[index] || 0)
  return {
    playerName: text(1),
    position: text(5),
    minutes: count(6),
    rebounds: count(15),
    assists: count(16),
    threePointsMade: count(9),
    threePointsAttempted: count(10),
    fieldGoalsMade: count(7),
    fieldGoalsAttempted: count(8),
    points: count(21),
    freeThrowsMade: count(11),
    freeThrowsAttempted: count(12),
    steals: count(18),
    blocks: count(20),
    offensiveRebounds: count(13),
    defensiveRebounds: count(14),
    turnovers: count(19),
    fouls: count(17),
    isStarter: text(22) === '1',
    isPlaying: text(4) === '1',
    plusMinus: text(24),
  }
}

export const MatchNowStatisticListDecoder = {
  /** Reads the feed. Gives nothing before the match has begun. */
  decode(source: string): BasketballMatchDetailNowStatisticModel | undefined {
    if (!source) return undefined
    const [, home = '', away = ''] = source.split('$')
    return {
      homePlayers: textRecords(home, shortestRecord, toTeamStatisticModel),
      awayPlayers: textRecords(away, shortestRecord, toTeamStatisticModel),
    }
  },
}
