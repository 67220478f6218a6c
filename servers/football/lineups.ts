/*
 * Produces the line-ups of a match, before and after the official ones are out, and rates the
 * players. The squad's order decides who starts and who sits on the bench, and both kinds of
 * line-up share that choice. performances replays the deeds of a match into events for each player
 * and derives a rating from them. officialLineups combines the official line-up with these ratings
 * and with those of each team's previous match, and the kind of line-up that the match has decides
 * which parts are filled.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  VqAirLivePlayerTech_VqTechDataKind as Column,
  VqAirLivePlayerTech_VqTechEventKind as KeyEvent,
  type LastMatchMarking_PlayerMarkingSchema,
  type PerLineupSchema,
  type VqAirLivePlayerTech_VqPlayerKeyEventSchema,
  type VqAirLivePlayerTech_VqPlayerTeamDataSchema,
  type VqLineup_VqPlayerSchema,
} from '#/match_detail_football/protos/lineup_pb.ts'
import type { VqAirLiveFullSchema } from '#/match_detail_football/protos/live_pb.ts'
import type { Fixture } from '../season/calendar.ts'
import { type Football, hasOfficialLineup } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { type FootballDeed, footballCourse, starters, substitutes } from '../season/football_course.ts'
import { kickOffOf, minuteOf } from '../season/football_match.ts'
import { playedMatches } from '../season/history.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { ageOf, type Player, player, squad } from '../season/players.ts'
import { between, chance, pick } from '../season/random.ts'
import { coachOf, formationOf, pictureOf, positionOf, siteOf, squadSize, worthOf } from './squads.ts'

type KeyEvents = MessageInitShape<typeof VqAirLivePlayerTech_VqPlayerKeyEventSchema>[]

/**
 * missingPlayers gives these to the first and third missing player, the suspension to the second
 * and the other reason to the fourth. The injury is picked by the player's id, so the match plays
 * no part in it.
 */
const injuries: readonly Names[] = [
  ['大腿拉伤', '大腿拉傷', 'Thigh strain'],
  ['膝盖受伤', '膝蓋受傷', 'Knee injury'],
  ['脚踝扭伤', '腳踝扭傷', 'Sprained ankle'],
]
const suspension: Names = ['红牌停赛', '紅牌停賽', 'Red card']
const otherReason: Names = ['国家队征召', '國家隊徵召', 'With the national team']

/**
 * A player's place in the squad list also decides the position on the pitch. In a competition
 * marked isUnkind, all the coordinates are 0, so the app gets players without usable positions.
 */
const starting = (teamId: number, { competition }: Fixture) =>
  squad(teamId, starters).map((member, place) => ({
    member,
    site: competition.isUnkind ? { siteY: 0, siteX: 0 } : siteOf(teamId, place),
  }))

/**
 * This cuts the starters off a longer list. It relies on squad giving the same first players
 * whatever the count, or someone could be both a starter and a substitute.
 */
const bench = (teamId: number) => squad(teamId, starters + substitutes).slice(starters)

export function predictedLineup(fixture: Fixture, lang: string): MessageInitShape<typeof PerLineupSchema> {
  const team = (teamId: number) => {
    const shown = (member: Player) => ({
      playerId: member.id,
      number: String(member.shirtNumber),
      name: inLanguage(member.names, lang),
      imgUrl: pictureOf(member),
    })
    return {
      teamId,
      teamName: inLanguage(footballTeamName(teamId), lang),
      coachName: coachOf(teamId, lang),
      formation: formationOf(teamId),
      regularPlayers: starting(teamId, fixture).map(({ member, site }) => ({ ...shown(member), ...site })),
      backupPlayers: bench(teamId).map(shown),
    }
  }
  return { homeLineup: team(fixture.homeId), awayLineup: team(fixture.awayId) }
}

/** The players who can't play. `kind` is the app's number for the kind of reason. */
export const missingPlayers = (fixture: Fixture, teamId: number) =>
  squad(teamId, squadSize)
    .slice(22, 22 + between(0, 4, 83, fixture.id, teamId))
    .map((member, index) => ({
      member,
      kind: [4, 5, 4, 0][index]!,
      reason: [pick(injuries, 84, member.id), suspension, pick(injuries, 84, member.id), otherReason][index]!,
    }))

function officialLineup(fixture: Fixture, lang: string) {
  const team = (teamId: number) => {
    const shown = (member: Player): MessageInitShape<typeof VqLineup_VqPlayerSchema> => ({
      id: member.id,
      number: String(member.shirtNumber),
      name: inLanguage(member.names, lang),
      imgUrl: pictureOf(member),
      age: ageOf(member, fixture.startsAt),
      expectedValue: worthOf(member),
    })
    // The captain is a place in the starting list, not a player id. It starts from 1, so the first
    // player is never captain, and it depends only on the team, so it stays the same from match to
    // match.
    const captain = between(1, 10, 82, teamId)
    return {
      players: starting(teamId, fixture).map(({ member, site }, place) => ({
        ...shown(member),
        ...site,
        pos: inLanguage(positionOf(member), lang),
        captainType: Number(place === captain),
      })),
      bench: bench(teamId).map(shown),
      missing: missingPlayers(fixture, teamId).map(({ member, kind, reason }) => ({
        ...shown(member),
        playerKind: kind,
        injuryReson: inLanguage(reason, lang),
      })),
    }
  }
  return { home: team(fixture.homeId), away: team(fixture.awayId) }
}

/**
 * Corners and decisions are missing, so note skips them. Assists and players going off are missing
 * too, since they belong to the deed's second player, whom performances handles itself.
 */
const keyEvents: Readonly<Partial<Record<FootballDeed['kind'], KeyEvent>>> = {
  goal: KeyEvent.Goal,
  penalty: KeyEvent.Penalty,
  missedPenalty: KeyEvent.PenaltyFailure,
  ownGoal: KeyEvent.OwnGoal,
  yellow: KeyEvent.yellowCard,
  secondYellow: KeyEvent.DoubleYellow,
  red: KeyEvent.redCard,
  change: KeyEvent.ChangeUp,
}

/** How much each event changes a player's rating. */
const worth: Readonly<Partial<Record<KeyEvent, number>>> = {
  [KeyEvent.Goal]: 1.1,
  [KeyEvent.Penalty]: 0.8,
  [KeyEvent.Assist]: 0.6,
  [KeyEvent.PenaltyFailure]: -0.7,
  [KeyEvent.OwnGoal]: -1,
  [KeyEvent.yellowCard]: -0.2,
  [KeyEvent.DoubleYellow]: -1.2,
  [KeyEvent.redCard]: -1.6,
}

/** All players of a team who have played so far, with their events and ratings. */
export function performances(football: Football, fixture: Fixture, teamId: number, now: number) {
  const timeline = football.pastTimeline(fixture)
  // Starters are entered with no events, so that they get a rating even when nothing happens to
  // them. Substitutes join the map only with their first event, and so come after the starters.
  const events = new Map<number, KeyEvents>(squad(teamId, starters).map(({ id }) => [id, []]))
  const note = (playerId: number | undefined, kind: KeyEvent | undefined, deed: FootballDeed) => {
    // The course holds the deeds of both teams, so players of the other team are dropped here.
    // This goes by the player's own team, not by the deed's side.
    if (playerId === undefined || kind === undefined || player(playerId).teamId !== teamId) return
    const happentTime = minuteOf(timeline, deed)[0]
    events.set(playerId, [...(events.get(playerId) ?? []), { kind, happentTime }])
  }
  for (const deed of footballCourse(fixture, timeline.events)) {
    // Penalties of a shoot-out don't count as a player's goals.
    if (deed.at > now || deed.period === 4) continue
    note(deed.playerId, keyEvents[deed.kind], deed)
    // Any second player outside a change is counted as having given an assist.
    note(deed.otherId, deed.kind === 'change' ? KeyEvent.ChangeDown : KeyEvent.Assist, deed)
  }
  return [...events].map(([playerId, done]) => {
    // Kinds without a worth, such as changes, count as 0. The others add up, so a yellow card
    // followed by a second yellow costs 0.2 + 1.2 = 1.4.
    const earned = done.reduce((sum, { kind }) => sum + (worth[kind!] ?? 0), 0)
    // With a chance of 0.5 the base is 6.6. A goal and an assist lift it to 8.3, while four goals
    // would give 11 and are held at 10. The floor is 3.
    const rating = Math.min(Math.max(5.9 + 1.4 * chance(85, fixture.id, playerId) + earned, 3), 10)
    return { member: player(playerId), events: done, rating: Math.round(rating * 10) / 10 }
  })
}

/** The ratings of a team's players in its last match. */
function lastMatch(football: Football, fixture: Fixture, teamId: number, now: number, lang: string) {
  const [last] = playedMatches(football, [teamId], football.eveOf(fixture, now), 1)
  if (!last) return []
  // The infinite time lets all events of that finished match count.
  return performances(football, last, teamId, Number.POSITIVE_INFINITY).map(
    ({ member, rating }): MessageInitShape<typeof LastMatchMarking_PlayerMarkingSchema> => ({
      playerId: member.id,
      playerName: inLanguage(member.names, lang),
      playerNum: String(member.shirtNumber),
      imgUrl: pictureOf(member),
      rating,
    }),
  )
}

/** The line-ups of a match, the missing players, and the ratings in this match and the last one. */
export function officialLineups(
  football: Football,
  fixture: Fixture,
  now: number,
  lang: string,
): MessageInitShape<typeof VqAirLiveFullSchema> {
  const { homeId, awayId } = fixture
  const kind = football.lineup(fixture, now)
  // A line-up of kind "ratings" passes too. It brings the missing players and the ratings of the
  // last match, but no player lists.
  if (!hasOfficialLineup(kind) && kind !== 'ratings') return {}
  const { home, away } = officialLineup(fixture, lang)
  const hasPlayers = kind !== 'ratings' && kind !== 'emptyOfficial'
  // Without a known kick-off, the infinite default keeps this false.
  const hasBegun = (kickOffOf(football.timeline(fixture)) ?? Number.POSITIVE_INFINITY) <= now
  const [homeDone, awayDone] = [homeId, awayId].map((id) => performances(football, fixture, id, now))
  // The best is sought across both teams, among ratings already rounded to one decimal. Players
  // who tie for it are all marked as best.
  const best = Math.max(...[...homeDone!, ...awayDone!].map(({ rating }) => rating))
  const data = (
    teamId: number,
    done: ReturnType<typeof performances>,
  ): MessageInitShape<typeof VqAirLivePlayerTech_VqPlayerTeamDataSchema> => ({
    teamId,
    teamName: inLanguage(footballTeamName(teamId), lang),
    formation: formationOf(teamId),
    playerTechInfo: done.map(({ member, events, rating }) => ({
      playerId: member.id,
      playerName: inLanguage(member.names, lang),
      playerNum: member.shirtNumber,
      techInfos: [{ infoKind: Column.Ranking, infoValue: rating.toFixed(1) }],
      isBest: rating === best,
      events,
    })),
  })
  // Spreading false adds nothing, so without players the lists and formations are absent rather
  // than empty.
  return {
    lineup: {
      ...(hasPlayers && {
        homePlayerList: home.players,
        guestPlayerList: away.players,
        homeBakPlayerList: home.bench,
        guestBakPlayerList: away.bench,
        homeFormation: formationOf(homeId),
        guestFormation: formationOf(awayId),
      }),
      homeInjury: home.missing,
      guestInjury: away.missing,
      homeTeamId: homeId,
      guestTeamId: awayId,
      homeTeamName: inLanguage(footballTeamName(homeId), lang),
      guestTeamName: inLanguage(footballTeamName(awayId), lang),
      homeCoachName: coachOf(homeId, lang),
      guestCoachName: coachOf(awayId, lang),
    },
    playerTech:
      hasPlayers && hasBegun
        ? { homeTeamDatas: data(homeId, homeDone!), guestTeamDatas: data(awayId, awayDone!) }
        : undefined,
    lastMatchEval: {
      homeMarking: lastMatch(football, fixture, homeId, now, lang),
      awayMarking: lastMatch(football, fixture, awayId, now, lang),
    },
  }
}
