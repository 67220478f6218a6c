import { placeOfPlayer } from '../season/competition.ts'
import { starters } from '../season/football_course.ts'
import { inLanguage, type Names, personName, words } from '../season/names.ts'
import type { Player } from '../season/players.ts'
import { between, pick } from '../season/random.ts'

export const squadSize = 30

/** The number of players in each line in front of the goalkeeper. */
const formations = ['4-4-2', '4-3-3', '4-2-3-1', '3-5-2', '5-3-2']
export const formationOf = (teamId: number): string => pick(formations, 80, teamId)

/** The positions from the back to the front. */
export const positions: readonly Names[] = words(
  '门将 門將 Goalkeeper, 后卫 後衛 Defender, 中场 中場 Midfielder, 前锋 前鋒 Forward',
)

/** The line in which a player stands, and their place in it. Both count from 1; 0 means that they are unknown. */
export function siteOf(teamId: number, place: number): { siteY: number; siteX: number } {
  const lines = [1, ...formationOf(teamId).split('-').map(Number)]
  let before = 0
  for (const [index, size] of lines.entries()) {
    if (place < before + size) return { siteY: index + 1, siteX: place - before + 1 }
    before += size
  }
  return { siteY: 0, siteX: 0 }
}

export function positionOf({ id, teamId }: Player): Names {
  const place = placeOfPlayer(id)
  // The first substitute is a goalkeeper too.
  if (place >= starters) return positions[place === starters ? 0 : 1 + (place % 3)]!
  const { siteY } = siteOf(teamId, place)
  const isForward = siteY > formationOf(teamId).split('-').length
  return positions[isForward ? 3 : Math.min(siteY - 1, 2)]!
}

export const coachOf = (teamId: number, lang: string): string => inLanguage(personName(-teamId), lang)

/** A player's worth in tens of thousands of euros. */
export const worthOf = ({ id }: Player): number => between(5, 800, 81, id) * 10

/** A player's picture. Some players have none, and the feeds write the path of the others in two ways. */
export function pictureOf({ id }: Player): string {
  if (id % 7 === 0) return ''
  return id % 7 === 1 ? `/Image/player/${id}.svg` : `${id}.svg`
}
