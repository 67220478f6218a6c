/*
 * Turns fixtures into the rows of matches that an analysis shows: one already played, the next
 * ones of both teams, and earlier ones with the same lines. What differs between sports comes in
 * through `AnalysedSport`, so the same code serves both. Rows with equal lines are ordinary played
 * rows with their results against the lines added.
 */
import { dateOf, type Fixture } from '../season/calendar.ts'
import { comingMatches, playedMatches } from '../season/history.ts'
import { inLanguage } from '../season/names.ts'
import { type AnalysedSport, crownId, seconds, settled } from './analysed_sport.ts'

/** A played match. Some of these fields exist only in basketball's messages. */
export function playedRow({ teamName, scores }: AnalysedSport, fixture: Fixture, lang: string) {
  const { id, competition, startsAt, homeId, awayId } = fixture
  // The pairs are home first, which is why `side` is 0 or 1. A sport without quarters gives no
  // third pair, and `quarty1Score` is then undefined.
  const [full, half, quarter] = scores(fixture)
  const team = (teamId: number, side: 0 | 1) => ({
    id: teamId,
    name: inLanguage(teamName(teamId), lang),
    fullName: inLanguage(teamName(teamId), lang),
    score: full![side],
    halfScore: half![side],
    quarty1Score: quarter?.[side],
  })
  return {
    id,
    leagueId: competition.id,
    leagueName: inLanguage(competition.shortName, lang),
    leagueFullName: inLanguage(competition.fullName, lang),
    matchTime: seconds(startsAt),
    homeTeam: team(homeId, 0),
    awayTeam: team(awayId, 1),
  }
}

const futureMatches = 3

/** The next matches of both teams after this one, and how many days later they are. */
export function nextMatches(analysed: AnalysedSport, fixture: Fixture, now: number, lang: string) {
  const { sport, teamName } = analysed
  const name = (teamId: number) => inLanguage(teamName(teamId), lang)
  const ofTeam = (teamId: number) => ({
    teamId,
    teamName: name(teamId),
    matches: comingMatches(sport, teamId, fixture.startsAt, now, futureMatches).map(
      ({ id, startsAt, competition, homeId, awayId }) => ({
        id,
        matchTime: seconds(startsAt),
        leagueId: competition.id,
        leagueName: inLanguage(competition.shortName, lang),
        leagueFullName: inLanguage(competition.fullName, lang),
        homeTeamId: homeId,
        homeTeam: name(homeId),
        homeTeamFull: name(homeId),
        awayTeamId: awayId,
        awayTeam: name(awayId),
        awayTeamFull: name(awayId),
        seperator: dateOf(startsAt) - dateOf(fixture.startsAt),
      }),
    ),
  })
  return { homeMatches: ofTeam(fixture.homeId), awayMatches: ofTeam(fixture.awayId) }
}

/**
 * The search looks through at most 100 played matches of a team and shows at most 10 of those that
 * fit, so a rare line may give fewer rows or none.
 */
const sameAtMost = 10
const searched = 100

/** For each team, its earlier matches with the same handicap as this one, and those with the same total. */
export function sameLines(analysed: AnalysedSport, fixture: Fixture, now: number, lang: string) {
  const { sport, teamName, lines } = analysed
  const eve = sport.eveOf(fixture, now)
  // Lines are stated for the home side, so the sign turns for a guest: against a home side that
  // gives 0.5, it has -0.5. Home and away matches can then be compared. A level line becomes -0
  // for the guest, which `===` still takes as equal to 0.
  const given = (match: Fixture, teamId: number, at: number) =>
    lines(match, crownId, at, 0).handicap * (match.homeId === teamId ? 1 : -1)
  const ofTeam = (teamId: number) => {
    const played = playedMatches(sport, [teamId], eve, searched)
    const rows = (matches: readonly Fixture[]) =>
      matches.slice(0, sameAtMost).map((match) => {
        // Index 0 is the full match; the other entries are for its parts.
        const { letgoal, ou } = settled(analysed, match, teamId, lang)
        return { ...playedRow(analysed, match, lang), letgoal: letgoal[0], ou: ou[0] }
      })
    // This match's lines are taken at its eve, those of the old matches at their own start.
    const handicap = given(fixture, teamId, eve)
    const { total } = lines(fixture, crownId, eve, 0)
    return {
      teamId,
      teamName: inLanguage(teamName(teamId), lang),
      letgoalMatches: rows(played.filter((match) => given(match, teamId, match.startsAt) === handicap)),
      ouMatches: rows(played.filter((match) => lines(match, crownId, match.startsAt, 0).total === total)),
    }
  }
  return { homeMatches: ofTeam(fixture.homeId), awayMatches: ofTeam(fixture.awayId) }
}
