/*
 * Asks for a player's figures by season and sorts them into normal, attack and defence groups. The
 * three name lists drive both the types and the copying: `pick` reads from the message just the
 * fields named there.
 */
import type { LanguageType } from '#/core/type/language_type.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { askPlayer } from '#/match_database_football/player/ask_player.ts'
import { knownNumber } from '#/match_database_football/player/known_number.ts'
import { PlayerTecStatsSchema } from '#/match_database_football/protos/player_tec_stats_pb.ts'

/**
 * The names must be spelled as in the message, "goalFisrt" included, because `pick` uses them as
 * keys. A name added here becomes part of the model's type as well.
 */
const normalFigures = [
  'startingCount',
  'benchCount',
  'goalFisrt',
  'goalBackup',
  'goalPenalty',
  'redCards',
  'yellowCards',
  'offside',
  'enter',
  'miss',
  'bestPlayer',
  'points',
] as const
const attackFigures = [
  'shoot',
  'onTarget',
  'pass',
  'passWon',
  'assist',
  'keyPass',
  'longBallsWon',
  'throughBallWon',
  'dribblesWon',
  'wasFouled',
] as const
const defendFigures = [
  'fouled',
  'interce',
  'shotsBlocked',
  'stealBall',
  'turnOver',
  'tackles',
  'offsideProv',
  'aerialWon',
  'clearances',
  'clearancesWon',
] as const

/** A figure is undefined if the servers don't know it, or if it is 0: they send 0 for both. */
type Figures<K extends string> = { readonly [Name in K]?: number }

export type PlayerNormalStatsModel = Figures<(typeof normalFigures)[number]>
export type PlayerAttackStatsModel = Figures<(typeof attackFigures)[number]>
export type PlayerDefendStatsModel = Figures<(typeof defendFigures)[number]>

export interface PlayerYearTechStatsModel {
  /** Absent if the figures are for all seasons together. */
  readonly year?: string
  readonly normal: PlayerNormalStatsModel
  /**
   * Absent if the reply has no such group, which differs from a group whose figures are all
   * undefined.
   */
  readonly attack?: PlayerAttackStatsModel
  readonly defend?: PlayerDefendStatsModel
}

/**
 * The year that the servers send for all seasons together. It is compared as a text.
 */
const allYears = '0'

/**
 * Each name becomes a key, known or not: from a start count of 2 and 7 points, the other ten
 * normal figures are present but undefined. Without a message the default `{}` makes all of them
 * undefined. The cast is needed because `Object.fromEntries` forgets the names of the keys.
 */
const pick = <K extends string>(names: readonly K[], figures: Figures<K> = {}): Figures<K> =>
  Object.fromEntries(names.map((name) => [name, knownNumber(figures[name])])) as Figures<K>

/**
 * The entries keep the order of the reply, and the one for all seasons may stand anywhere among
 * them. It is known by its missing year.
 */
export const getPlayerYearTechStatsList = (client: HttpClient, language: LanguageType, playerId: number) =>
  askPlayer(
    client,
    'playerTechStats',
    language,
    playerId,
    PlayerTecStatsSchema,
    ({ statsList }): readonly PlayerYearTechStatsModel[] =>
      statsList.map(({ year, stats }) => ({
        year: year === allYears ? undefined : year,
        normal: pick(normalFigures, stats),
        attack: stats?.attack && pick(attackFigures, stats.attack),
        defend: stats?.defend && pick(defendFigures, stats.defend),
      })),
  )
