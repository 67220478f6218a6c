import { leagueColorOf } from '#/match/helper/league_color.ts'
import type { FootballLeagueModel } from '#/match/model/league_model.ts'

const palette = [
  '#006665',
  '#518ed1',
  '#e88119',
  '#94971f',
  '#8f6dd5',
  '#53ac97',
  '#ff9965',
  '#a2e76e',
  '#8d8abc',
  '#996732',
  '#8c8a63',
  '#999011',
  '#ff6632',
  '#ca00c9',
  '#1ba56f',
  '#990098',
]

/** The league's own colour. A league without one always gets the same colour of the palette. */
export const footballLeagueColor = ({ id, leagueColor }: FootballLeagueModel): string =>
  leagueColorOf(leagueColor) ?? palette.at(id % palette.length)!
