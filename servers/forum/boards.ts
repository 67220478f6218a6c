import type { Subject } from '../posts/match_articles.ts'

export interface Board {
  readonly id: number
  readonly name: string
  /** Only the operators write on this board. */
  readonly isOfficial?: boolean
}

/**
 * The number 0 stands for a board like any other. No board has the number 1: a refusal begins with the status 1, which
 * would read as that board's number.
 */
const square: Board = { id: 0, name: '球迷广场' }
const bigFive: Board = { id: 3, name: '五大联赛' }
const football: Board = { id: 5, name: '环球足球' }
const cups: Board = { id: 7, name: '杯赛夜话' }
const bigBasketball: Board = { id: 4, name: '北美篮球' }
const basketball: Board = { id: 9, name: '篮球世界' }
export const newcomers: Board = { id: 12, name: '新手村' }
export const official: Board = { id: 20, name: '官方公告', isOfficial: true }

/** The boards in the order in which the user swipes through them. */
export const boards: readonly Board[] = [
  bigFive,
  square,
  football,
  cups,
  bigBasketball,
  basketball,
  newcomers,
  official,
]

export const boardOf = (id: number): Board => boards.find((board) => board.id === id) ?? square

const bigFiveIds = [1, 11, 21, 31, 41]

/** The board on which people talk about a match. */
export function boardAbout({ code, match: { competition } }: Subject): Board {
  if (code === 2) return competition.id === 1 ? bigBasketball : basketball
  if (competition.isCup) return cups
  return bigFiveIds.includes(competition.id) ? bigFive : football
}
