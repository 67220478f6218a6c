import type { BasketballCall } from './basketball_match.ts'
import type { Fixture, Pair } from './calendar.ts'
import { type Player, squad } from './players.ts'
import { chance } from './random.ts'

/** The kinds of events. A shot without points has missed. The last three kinds belong to no player. */
export type DeedKind =
  | 'layup'
  | 'jumper'
  | 'three'
  | 'freeThrow'
  | 'assist'
  | 'attackRebound'
  | 'defenceRebound'
  | 'steal'
  | 'block'
  | 'turnover'
  | 'foul'
  | BasketballCall
  | 'begin'
  | 'finish'
  | 'over'

export interface Deed {
  readonly kind: DeedKind
  readonly at: number
  /** The period as the status of the match. */
  readonly period: number
  /** The seconds left on the clock. */
  readonly left: number
  readonly isHome?: boolean
  readonly player?: Player
  /** The player who goes off. */
  readonly leaving?: Player
  readonly points: number
  /** The score after the event. */
  readonly score: Pair
}

export const minutesAndSeconds = ({ left }: Deed): [minutes: number, seconds: number] => [
  Math.floor(left / 60),
  Math.floor(left % 60),
]

export interface CourtPlayer {
  readonly player: Player
  readonly isStarter: boolean
  isPlaying: boolean
  seconds: number
  fouls: number
  /** The points of the player's side minus the other side's, while the player was on the court. */
  difference: number
}

const squadSize = 12
/** This many players take turns. The others play only when one of these has too many fouls. */
const rotation = 10
const foulsAtMost = 6
const timeoutsAtMost = 7

const createTeam = (teamId: number): CourtPlayer[] =>
  squad(teamId, squadSize).map((player, place) => {
    const isStarter = place < 5
    return { player, isStarter, isPlaying: isStarter, seconds: 0, fouls: 0, difference: 0 }
  })

/** A match while it is being played. Only players on the court take part in its events. */
export class BasketballGame {
  readonly deeds: Deed[] = []
  readonly home: readonly CourtPlayer[]
  readonly away: readonly CourtPlayer[]
  private readonly id: number
  private readonly score: Pair = [0, 0]
  private period = 0
  private leftAt: (at: number) => number = () => 0
  private at = 0
  private left = 0
  private draw = 0

  constructor({ id, homeId, awayId }: Fixture) {
    this.id = id
    this.home = createTeam(homeId)
    this.away = createTeam(awayId)
  }

  /** Begins a period. `leftAt` tells the seconds on the clock, which stands still once the period is over. */
  begin(period: number, leftAt: (at: number) => number): void {
    this.period = period
    this.leftAt = leftAt
    this.left = leftAt(this.at)
    this.add('begin')
  }

  runTo(at: number): void {
    const left = this.leftAt(at)
    for (const it of [...this.home, ...this.away]) if (it.isPlaying) it.seconds += this.left - left
    this.at = at
    this.left = left
  }

  finish(): void {
    this.add('finish')
  }

  end(): void {
    if (this.deeds.length === 0) return
    for (const it of [...this.home, ...this.away]) it.isPlaying = false
    this.add('over')
  }

  shoot(isHome: boolean, points: number): void {
    if (points === 1) this.foul(!isHome)
    const player = this.one(isHome)
    if (points === 1 && this.random() < 0.5) this.add('freeThrow', isHome, player)
    this.score[isHome ? 0 : 1] += points
    for (const it of this.playing(isHome)) it.difference += points
    for (const it of this.playing(!isHome)) it.difference -= points
    const isClose = this.random() < 0.55
    const kind = points === 1 ? 'freeThrow' : points === 3 ? 'three' : isClose ? 'layup' : 'jumper'
    this.add(kind, isHome, player, { points })
    if (points > 1 && this.random() < 0.6) this.add('assist', isHome, this.one(isHome, player))
  }

  call(isHome: boolean, call: BasketballCall): void {
    if (call === 'change') this.change(isHome)
    else this.add('timeout', isHome)
  }

  /** Lets one of the many things happen that give no points. */
  passTime(): void {
    const what = this.random()
    const isHome = this.random() < 0.5
    if (what < 0.46) this.miss(isHome)
    else if (what < 0.6) this.lose(isHome)
    else if (what < 0.72) this.foul(isHome)
    else if (what < 0.9) this.change(isHome)
    else if (what < 0.96) this.rest(isHome)
  }

  private miss(isHome: boolean): void {
    const how = this.random()
    this.add(how < 0.4 ? 'three' : how < 0.65 ? 'layup' : 'jumper', isHome, this.one(isHome))
    if (how > 0.9) this.add('block', !isHome, this.one(!isHome))
    if (this.random() < 0.25) this.add('attackRebound', isHome, this.one(isHome))
    else this.add('defenceRebound', !isHome, this.one(!isHome))
  }

  private lose(isHome: boolean): void {
    this.add('turnover', isHome, this.one(isHome))
    if (this.random() < 0.55) this.add('steal', !isHome, this.one(!isHome))
  }

  private foul(isHome: boolean): void {
    const player = this.one(isHome)
    player.fouls++
    this.add('foul', isHome, player)
    if (player.fouls >= foulsAtMost) this.change(isHome, player)
  }

  private change(isHome: boolean, leaving = this.one(isHome)): void {
    const able = this.team(isHome).filter((it) => !it.isPlaying && it.fouls < foulsAtMost)
    const coming = this.pick(able.slice(0, rotation - 5))
    if (!coming) return
    leaving.isPlaying = false
    coming.isPlaying = true
    this.add('change', isHome, coming, { leaving: leaving.player })
  }

  private rest(isHome: boolean): void {
    const taken = this.deeds.filter((it) => it.kind === 'timeout' && it.isHome === isHome)
    if (taken.length < timeoutsAtMost) this.add('timeout', isHome)
  }

  private add(kind: DeedKind, isHome?: boolean, who?: CourtPlayer, more?: Partial<Deed>): void {
    const { at, period, left } = this
    const score: Pair = [...this.score]
    this.deeds.push({ kind, at, period, left, isHome, player: who?.player, points: 0, score, ...more })
  }

  private team(isHome: boolean): readonly CourtPlayer[] {
    return isHome ? this.home : this.away
  }

  private playing(isHome: boolean): CourtPlayer[] {
    return this.team(isHome).filter(({ isPlaying }) => isPlaying)
  }

  private one(isHome: boolean, except?: CourtPlayer): CourtPlayer {
    return this.pick(this.playing(isHome).filter((it) => it !== except))!
  }

  /** Chooses a player. The first players are the best of their squad and are chosen more often. */
  private pick(players: readonly CourtPlayer[]): CourtPlayer | undefined {
    return players[Math.floor(this.random() ** 1.4 * players.length)]
  }

  private random(): number {
    return chance(61, this.id, this.draw++)
  }
}
