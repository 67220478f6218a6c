/** The next matches of both teams. */
export interface FutureMatchesModel {
  readonly home: TeamMatches
  readonly away: TeamMatches
}

export interface TeamMatches {
  readonly teamId: number
  readonly matches: readonly FutureMatch[]
}

export interface FutureMatch {
  readonly id: number
  /** Milliseconds since 1970. */
  readonly matchTime: number
  readonly leagueName: string
  readonly homeTeamId: number
  readonly homeTeam: string
  readonly awayTeamId: number
  readonly awayTeam: string
  /** How many days after this page's match it is played. */
  readonly seperator: number
}

interface TeamMessage {
  readonly teamId: number
  readonly matches: readonly (Omit<FutureMatch, 'matchTime'> & { readonly matchTime: bigint })[]
}

/** Reads the message of either sport, which have the same fields. */
export const toFutureMatchesModel = (message: {
  readonly homeMatches?: TeamMessage
  readonly awayMatches?: TeamMessage
}): FutureMatchesModel => ({
  home: toTeamMatches(message.homeMatches),
  away: toTeamMatches(message.awayMatches),
})

const toTeamMatches = (team?: TeamMessage): TeamMatches => ({
  teamId: team?.teamId ?? 0,
  matches: (team?.matches ?? []).map((match) => ({
    id: match.id,
    matchTime: Number(match.matchTime) * 1000,
    leagueName: match.leagueName,
    homeTeamId: match.homeTeamId,
    homeTeam: match.homeTeam,
    awayTeamId: match.awayTeamId,
    awayTeam: match.awayTeam,
    seperator: match.seperator,
  })),
})
