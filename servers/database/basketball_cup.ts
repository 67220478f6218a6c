/*
 * Builds the message for one stage of a basketball cup. The requested stage, or else the present
 * one, selects the fixtures. The group stage becomes one block per group, with a table and its
 * matches, while another stage becomes a single block of matches alone. Tables count ended
 * matches, and both they and the match states are taken at the same `now`.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type {
  InfoCupPointDataSchema,
  InfoCupPointHashSchema,
} from '#/match_database_basketball/protos/cup_pb.ts'
import { share } from '../analysis/analysed_sport.ts'
import { matchMoment } from '../basketball/match_moment.ts'
import { chinaTime } from '../clock.ts'
import type { Basketball } from '../season/basketball.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Competition } from '../season/competition.ts'
import { appearancesIn, tableOf } from '../season/standings.ts'
import { nameTable, seasonChoice, streakOf } from './basketball_table.ts'
import { cupStages, goOn, groupNames } from './cup_stages.ts'

/** One stage of a cup; by default the present one. */
export function basketballCup(
  basketball: Basketball,
  cup: Competition,
  season: number,
  now: number,
  stageId: string | undefined,
): MessageInitShape<typeof InfoCupPointDataSchema> {
  const { calendar } = basketball
  const all = calendar.roundsIn(cup, season).flat()
  // The last listed match that has begun decides the stage; before the first one begins, the first
  // match does. The cup needs at least one match, or reading `stage` would throw.
  const present = (all.findLast(({ startsAt }) => startsAt <= now) ?? all[0]!).stage
  // Stage ids count from 1, like cupQualifyId below: '1' picks cupStages[0]. A missing id becomes
  // NaN and finds nothing, so the present stage is used.
  const selected = cupStages[Number(stageId) - 1]?.stage ?? present
  const fixtures = all.filter(({ stage }) => stage === selected)
  const ended = basketball.ended.of(cup, season, now)

  const scheduleDetail = (matches: readonly Fixture[]) =>
    matches
      .toSorted((a, b) => a.startsAt - b.startsAt)
      .map((fixture) => {
        const { status, score, half } = matchMoment(basketball, fixture, now)
        return {
          scheduleId: fixture.id,
          matchState: status,
          homeScore: score?.[0],
          awayScore: score?.[1],
          matchTime: chinaTime(fixture.startsAt),
          homeTeamId: fixture.homeId,
          awayTeamId: fixture.awayId,
          homeHalfScore: half?.[0],
          awayHalfScore: half?.[1],
        }
      })

  // Called by groupNames.map, so `group` is the index of the name: groups are numbered from 0 in
  // that order.
  const groupHash = (name: string, group: number): MessageInitShape<typeof InfoCupPointHashSchema> => {
    const played = ended.filter((fixture) => fixture.group === group)
    const appearances = appearancesIn(played, (fixture) => basketball.resultOf(fixture)!.score)
    const table = tableOf(calendar.teamsOf(cup, season, group), appearances, calendar.order)
    // A team without a match divides by 1 instead of 0, so its averages are 0 and not NaN.
    return {
      pointGroupName: name,
      pointDetail: table.map((row, place) => ({
        teamId: row.teamId,
        rank: place + 1,
        total: row.played,
        win: row.won,
        loss: row.lost,
        winScale: share(row.won, row.played),
        avgGet: row.scored / Math.max(row.played, 1),
        avgLoss: row.conceded / Math.max(row.played, 1),
        streak: streakOf(basketball, row.teamId, played),
        isQualified: place < goOn,
      })),
      scheduleDetail: scheduleDetail(fixtures.filter((fixture) => fixture.group === group)),
    }
  }
  // selectedIndex counts from 0, unlike cupQualifyId beside it.
  return {
    pointSeason: seasonChoice(basketball, cup, season, now),
    pointGroup: {
      selectedIndex: cupStages.findIndex(({ stage }) => stage === selected),
      groupName: cupStages.map(({ names: [nameCn, nameHk, nameEn] }, place) => ({
        cupQualifyId: place + 1,
        nameCn,
        nameHk,
        nameEn,
      })),
    },
    pointHash:
      selected === 'group' ? groupNames.map(groupHash) : [{ scheduleDetail: scheduleDetail(fixtures) }],
    language: nameTable(cup, [...new Set(fixtures.flatMap(({ homeId, awayId }) => [homeId, awayId]))]),
    leagueId: cup.id,
  }
}
