import type {
  FootballCornerOddsTrendTeamItemModel,
  FootballCornerOddsTrendTeamModel,
} from '#/match_detail_football/odds/corner_odds_models.ts'

type Match = FootballCornerOddsTrendTeamItemModel

/** What a team's matches add up to in corners. */
export interface FootballCornerOddsTrendTeamStatisticModel {
  /** Matches in which the team had more corners than the other side. `draw` and `loss` count the others. */
  readonly win: number
  readonly draw: number
  readonly loss: number
  /** The percentage of won bets, or of matches over the total. */
  readonly rate: number
}

export function trendStatistic(
  { teamId }: FootballCornerOddsTrendTeamModel,
  matches: readonly Match[],
): FootballCornerOddsTrendTeamStatisticModel {
  const count = (isMeant: (match: Match) => boolean) => matches.filter(isMeant).length
  const ahead = ({ homeTeamId, homeScore, awayScore }: Match) =>
    homeTeamId === teamId ? homeScore - awayScore : awayScore - homeScore
  return {
    win: count((match) => ahead(match) > 0),
    draw: count((match) => ahead(match) === 0),
    loss: count((match) => ahead(match) < 0),
    rate: (count(({ result }) => result === 'w' || result === 'o') * 100) / matches.length,
  }
}
