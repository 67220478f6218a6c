/*
 * Turns the deeds of a basketball game into numbered lines of Chinese text. Each deed keeps its
 * own fields and gains an id and a text, whose wording depends on the kind of deed and, for shots,
 * on whether points were made.
 */
import { basketballTeamName } from './basketball_competitions.ts'
import type { BasketballGame, Deed, DeedKind } from './basketball_game.ts'
import { BasketballStatus, hasHalves } from './basketball_match.ts'
import type { Fixture } from './calendar.ts'

export interface CommentaryLine extends Deed {
  /** The number of the line. It begins anew in each period. */
  readonly id: number
  readonly text: string
}

const shots: Partial<Record<DeedKind, string>> = {
  layup: '上篮',
  jumper: '跳投',
  three: '三分',
  freeThrow: '罚球',
}

const others: Partial<Record<DeedKind, string>> = {
  assist: '送出助攻',
  attackRebound: '抢下前场篮板',
  defenceRebound: '抢下后场篮板',
  steal: '抢断',
  block: '盖帽',
  turnover: '失误',
  foul: '犯规',
}

/**
 * Overtimes are named by their distance from the first: one above it picks the second character,
 * which gives 第二个加时. Below that, the period is a quarter or, in competitions with halves, a half.
 */
export function periodName(fixture: Fixture, period: number): string {
  if (period >= BasketballStatus.overtime)
    return `第${'一二三四五六'[period - BasketballStatus.overtime]}个加时`
  return hasHalves(fixture) ? (period === 1 ? '上半场' : '下半场') : `第${'一二三四'[period - 1]}节`
}

function textOf(fixture: Fixture, { kind, period, isHome, player, leaving, points }: Deed): string {
  // Kinds of deeds without a player return before the name is used.
  const name = player?.names[0]
  if (kind === 'begin') return `${periodName(fixture, period)}开始`
  if (kind === 'finish') return `${periodName(fixture, period)}结束`
  if (kind === 'over') return '比赛结束'
  if (kind === 'change') return `${name}换下${leaving?.names[0]}`
  if (kind === 'timeout') return `${basketballTeamName(isHome ? fixture.homeId : fixture.awayId)[0]}请求暂停`
  return `${name}${shots[kind] ? `${shots[kind]}${points > 0 ? '命中' : '不中'}` : others[kind]}`
}

/** The commentary of a match, with a line for each event. */
export function basketballCommentary(fixture: Fixture, { deeds }: BasketballGame): CommentaryLine[] {
  const counts = new Map<number, number>()
  return deeds.map((deed) => {
    const id = (counts.get(deed.period) ?? 0) + 1
    counts.set(deed.period, id)
    return { ...deed, id, text: textOf(fixture, deed) }
  })
}
