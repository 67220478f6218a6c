/*
 * Lists how each company's odds on a match moved, with the score and minute at every change.
 * liveOdds fetches the records for goals and corners, and its inner list function turns them into
 * one message list for each market. A counter shared by all those calls keeps the record numbers
 * apart, so the order of the calls is part of the result.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  VqOddsRecords_VqOddsCompany as Company,
  VqOddsRecords_VqOddsKind as OddsKind,
  VqOddsRecords_VqOddsType as OddsType,
  VqOddsRecords_VqStateKind as Part,
  type VqOddsRecordsSchema,
} from '#/match_detail_football/protos/live_pb.ts'
import type { Fixture } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballStateAt, kickOffOf, minuteOf, minuteText } from '../season/football_match.ts'
import type { Market } from '../season/odds.ts'
import { cornerOddsRecords, goalOddsRecords, type OddsRecord } from '../season/odds_records.ts'

const companies = [
  [Company.SB, 3],
  [Company.BET365, 8],
] as const

/** How the odds of a match have changed. Odds on corners exist only for matches that many people watch. */
export function liveOdds(football: Football, fixture: Fixture, now: number) {
  const timeline = football.timeline(fixture)
  const kickOff = kickOffOf(timeline) ?? Number.POSITIVE_INFINITY
  // The first company takes the markets 1 to 4, the second 5 to 8, and corners 9 and 10.
  // Reordering the calls would renumber the records.
  let market = 0
  const list = (records: readonly OddsRecord[], type: OddsType, kind: Part, isOnCorners = false) => {
    market++
    const name = type === OddsType.ASIAN ? 'handicap' : 'total'
    // The line travels in the draw field, and a market without a line sends 0.
    const priced = ({ home, line = 0, away }: Market) => ({ home, draw: line, away })
    // The app compares records by their numbers, so two markets must not share one.
    const numbered = (id: number) => id * 16 + market
    return {
      type,
      kind,
      records: records.map(({ id, since, opening, latest }) => {
        // This is the state when the record began, not the present one.
        const { status, goals, corners } = footballStateAt(timeline, since)
        const [homeScore, awayScore] = isOnCorners ? corners : goals
        // Before the kick-off the period has no effect, because endPlayTime is then empty.
        const period = status <= 2 ? 1 : status === 3 ? 2 : 3
        return {
          oddsId: numbered(id),
          matchState: status,
          homeScore,
          awayScore,
          firstOdds: priced(opening[name]),
          runOdds: priced(latest[name]),
          endPlayTime: since < kickOff ? '' : `${minuteText(minuteOf(timeline, { at: since, period }))}'`,
          modifyTime: BigInt(Math.floor(since / 1000)),
          isClosed: latest.isClosed,
        }
      }),
    }
  }
  const oddsRecords: MessageInitShape<typeof VqOddsRecordsSchema> = {
    odds: companies.map(([company, companyId]) => {
      // Each set of records feeds both a handicap and a total list, so the same record ids come up
      // twice.
      const full = goalOddsRecords(football, fixture, companyId, 'full', now)
      const half = goalOddsRecords(football, fixture, companyId, 'half', now)
      return {
        company,
        companyId,
        scheduleId: fixture.id,
        oddsKind: OddsKind.IMMEDIATELY,
        oddsList: [
          list(full, OddsType.ASIAN, Part.FULL),
          list(full, OddsType.OU, Part.FULL),
          list(half, OddsType.ASIAN, Part.HALF),
          list(half, OddsType.OU, Part.HALF),
        ],
      }
    }),
  }
  const onCorners = cornerOddsRecords(football, fixture, 8, now)
  const cornerOdds: MessageInitShape<typeof VqOddsRecordsSchema> = {
    odds: [
      {
        company: Company.BET365,
        companyId: 8,
        scheduleId: fixture.id,
        oddsKind: OddsKind.CORNER,
        oddsList: [
          list(onCorners, OddsType.ASIAN, Part.FULL, true),
          list(onCorners, OddsType.OU, Part.FULL, true),
        ],
      },
    ],
  }
  // The corner lists are built for every match, but sent only when the competition is marked
  // isHot.
  return { oddsRecords, cornerOdds: fixture.competition.isHot ? cornerOdds : undefined }
}
