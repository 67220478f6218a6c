import type { MessageInitShape } from '@bufbuild/protobuf'
import type { VqRefereeStatisticsSchema } from '#/match_detail_football/protos/analysis_pb.ts'
import { share } from '../analysis/analysed_sport.ts'
import { type Fixture, roundsOf } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { playedMatches } from '../season/history.ts'
import { type Names, namesByLanguage, personName } from '../season/names.ts'
import { favouriteResult, tallyOf, teamName } from './analysed_football.ts'

/** Referees count from this number, which is higher than those of all players and coaches. */
const firstPersonId = 10_000_000

/**
 * A competition has three more referees than matches at a time. Each round, a team's match moves on by one place. The
 * referees move on by three, or some teams would always have the same one.
 */
function refereeOf({ competition, season, round, id }: Fixture): number {
  const place = id & 31
  const turn = season * roundsOf(competition) + round
  return competition.id * 32 + ((place + 3 * turn) % (competition.teamIds.length / 2 + 3))
}

/** The name of a match's referee. Some feeds don't know it. */
export const refereeNameOf = (fixture: Fixture): Names | undefined =>
  fixture.competition.isUnkind ? undefined : refereeName(refereeOf(fixture))

const refereeName = (refereeId: number): Names => personName(firstPersonId + refereeId)

/** The referee's last matches that were over at a moment. */
function matchesUnder(football: Football, fixture: Fixture, at: number, atMost: number): Fixture[] {
  const { competition, season, round } = fixture
  const refereeId = refereeOf(fixture)
  const found: Fixture[] = []
  for (let back = 1; found.length < atMost; back++) {
    const matches = football.calendar.round(competition, season, round - back)
    if (matches[0]!.id <= 0) break
    found.push(...matches.filter((match) => refereeOf(match) === refereeId && football.hadEnded(match, at)))
  }
  return found
}

/** Matches of this many rounds are searched: two seasons. */
const remembered = 104

/** The team's earlier matches under the referee of this match. */
export const playedUnder = (football: Football, fixture: Fixture, teamId: number, eve: number): Fixture[] =>
  playedMatches(football, [teamId], eve, remembered).filter(
    (match) => refereeOf(match) === refereeOf(fixture),
  )

export function refereeStatistics(
  football: Football,
  fixture: Fixture,
  eve: number,
  lang: string,
): MessageInitShape<typeof VqRefereeStatisticsSchema> {
  const { homeId, awayId } = fixture
  const near = matchesUnder(football, fixture, eve, 10)
  const team = (teamId: number) => {
    const { won, drawn, lost } = tallyOf(football, teamId, playedUnder(football, fixture, teamId, eve))
    return { teamId, teamName: teamName(teamId, lang), win: won, draw: drawn, loss: lost }
  }
  const yellows = near.flatMap((match) => football.state(match, Number.POSITIVE_INFINITY).yellows)
  const name = refereeNameOf(fixture)
  return {
    homeStatistics: team(homeId),
    awayStatistics: team(awayId),
    matchScale: {
      near: near.length,
      shangScale: share(near.filter((match) => favouriteResult(football, match) > 0).length, near.length),
    },
    avgYellow: {
      near: near.length,
      avgNumber: yellows.reduce((sum, count) => sum + count, 0) / Math.max(near.length, 1),
    },
    referee: name && { id: refereeOf(fixture), name: namesByLanguage(name) },
  }
}
