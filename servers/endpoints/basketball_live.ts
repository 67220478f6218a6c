/*
 * Answers the repeated requests of a live tab with protobuf messages, each computed from the
 * fixture and the present time of the clock. One path packs the score and two sets of odds into an
 * envelope. The other path stands on two hosts with one shared handler, and returns either the
 * events or the statistics as plain bytes. `baseInfo` and `odds` read the shared `basketball` and
 * `clock` themselves, while `events` and `statistics` work only on the game that the handler gives
 * them. Nothing is kept here between two requests.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import {
  VqAirliveEvent_VqEventType as EventType,
  TechStat_Kind as Kind,
  TechStat_SectionKind as Section,
  type TechStatSchema,
  type VqAirliveEventSchema,
  VqLqAirliveSchema,
  VqMatchLiveDetailsSchema,
  VqOddsKind,
  type VqQtOddsProtoSchema,
} from '#/match_detail_basketball/protos/live_pb.ts'
import type { VqLqAirliveBaseInfoSchema } from '#/match_detail_basketball/protos/live_score_pb.ts'
import { openingOf, seconds } from '../analysis/analysed_sport.ts'
import { teamName } from '../basketball/analysed_basketball.ts'
import { endpoints, get, type HttpEndpoint } from '../http/endpoint.ts'
import { bytes, envelope, notFound, written } from '../http/reply.ts'
import { basketballCommentary } from '../season/basketball_commentary.ts'
import { type BasketballGame, type Deed, minutesAndSeconds } from '../season/basketball_game.ts'
import { BasketballStatus, hasHalves } from '../season/basketball_match.ts'
import { basketballStatistics, type StatisticKind } from '../season/basketball_statistics.ts'
import { type Fixture, hasTeams } from '../season/calendar.ts'
import { inLanguage } from '../season/names.ts'
import { type BasketballPart, basketballOdds, type Market } from '../season/odds.ts'

/** What the live tab of a match asks for again and again. */
export default endpoints(({ basketball, clock }) => {
  // Scores, period and commentary are all taken from the match as it stands at the clock's present
  // time.
  function baseInfo(fixture: Fixture, lang: string): MessageInitShape<typeof VqLqAirliveBaseInfoSchema> {
    const { id, competition, startsAt, homeId, awayId } = fixture
    // The state's `clock` has to be renamed. Under its own name it would hide the shared clock,
    // and `clock.now` on this very line would throw, since the new constant has no value yet.
    const { status, clock: left, score, quarters, overtime } = basketball.state(fixture, clock.now)
    /** A side's points in a period. A period that has just begun has no points yet, not even 0. */
    const points = (period: number, side: 0 | 1) => {
      // Periods count from 1 and the list from 0, so period 3 reads `quarters[2]`. The overtime
      // has a field of its own.
      const told = period === BasketballStatus.overtime ? overtime : quarters[period - 1]
      // With status 2 and quarters [[20, 18], [0, 3]], the home side gets undefined for period 2
      // and the away side 3. Once the status is 3, the same 0 is sent as a 0. A period without an
      // entry gives undefined through `?.`.
      return told?.[side] === 0 && period === status ? undefined : told?.[side]
    }
    const hasWords = basketball.hasCommentary(fixture)
    // Only the last line goes into the message. Without commentary the list is empty, so
    // `lines.at(-1)` and with it `textLive` are undefined.
    const lines = hasWords ? basketballCommentary(fixture, basketball.course(fixture, clock.now)) : []
    return {
      scheduleID: id,
      leagueID: competition.id,
      homeTeamID: homeId,
      awayTeamID: awayId,
      matchState: status,
      homeScore: score[0],
      awayScore: score[1],
      homeScore1: points(1, 0),
      homeScore2: points(2, 0),
      homeScore3: points(3, 0),
      homeScore4: points(4, 0),
      homeScoreOT: points(5, 0),
      awayScore1: points(1, 1),
      awayScore2: points(2, 1),
      awayScore3: points(3, 1),
      awayScore4: points(4, 1),
      awayScoreOT: points(5, 1),
      matchTime: seconds(startsAt),
      remainTime: left,
      homeTeam: teamName(homeId, lang),
      awayTeam: teamName(awayId, lang),
      quarterCount: hasHalves(fixture) ? 2 : 4,
      textLive: lines.at(-1)?.text,
      isLive: status > 0,
      isProcess: true,
    }
  }

  /** The opening odds, followed by the present ones. */
  function odds(fixture: Fixture, bookmakerId: number, part: BasketballPart) {
    // A match whose teams aren't known yet gets a message without odds, not an error.
    if (!hasTeams(fixture)) return {}
    // The order matters: the opening moment must come first, because `index === 0` marks its odds
    // as initial. Two moments with three markets each make six entries.
    const list = [openingOf(fixture, clock.now), clock.now].flatMap((at, index) => {
      const { handicap, total, result, isClosed } = basketballOdds(basketball, fixture, bookmakerId, at, part)
      // The line of a market travels in `drawOdds`, between the odds of the two sides.
      const told = (
        kind: VqOddsKind,
        { home, line, away }: Market,
      ): MessageInitShape<typeof VqQtOddsProtoSchema> => ({
        kind,
        homeOdds: home,
        drawOdds: line,
        awayOdds: away,
        isInitial: index === 0,
        isClosed,
      })
      return [
        told(VqOddsKind.HANDICAP, handicap),
        told(VqOddsKind.ODDS_1X2, result),
        told(VqOddsKind.OVER_UNDER, total),
      ]
    })
    return { oddsList: list }
  }

  // Only the panel 'b' gets the statistics. Any other value, or none, gets the events.
  const details: HttpEndpoint['answer'] = ({ query: { scheid, lang = '0', panel } }) => {
    const fixture = basketball.calendar.fixture(Number(scheid))
    if (!fixture) return notFound()
    const game = basketball.course(fixture, clock.now)
    // Before the first deed the answer is an empty message. `notFound` is kept for an unknown
    // match.
    const told =
      game.deeds.length === 0
        ? {}
        : panel === 'b'
          ? { techStat: statistics(fixture, game, lang) }
          : { events: events(fixture, game, lang, basketball.isOdd(fixture)) }
    return bytes(written(VqMatchLiveDetailsSchema, told))
  }

  return [
    get('apk', '/phone/lqteamtechnic.aspx', ({ query: { id, lang = '0', companyId } }) => {
      const fixture = basketball.calendar.fixture(Number(id))
      if (!fixture) return notFound()
      const live = written(VqLqAirliveSchema, {
        baseInfo: baseInfo(fixture, lang),
        odds: odds(fixture, Number(companyId), 'full'),
        oddsHalf: odds(fixture, Number(companyId), 'half'),
      })
      return envelope(live)
    }),
    // The app asks one host for the events, the other one for the statistics.
    get('txt', '/phone/lq/airlive', details),
    get('pcf', '/phone/lq/airlive', details),
  ]
})

/**
 * Keeps only changes and timeouts, in the order of the deeds; baskets, fouls and the like are left
 * out.
 */
function events(
  { id, competition, homeId, awayId }: Fixture,
  { deeds }: BasketballGame,
  lang: string,
  isOdd: boolean,
): MessageInitShape<typeof VqAirliveEventSchema> {
  return {
    scheduleId: id,
    sclassId: competition.id,
    homeId,
    guestId: awayId,
    homeName: teamName(homeId, lang),
    guestName: teamName(awayId, lang),
    events: deeds
      .filter(({ kind }) => kind === 'change' || kind === 'timeout')
      .map((deed) => {
        // A deed without a player, or without one who leaves, passes its undefined on through
        // `&&`, so `inLanguage` is called only with names. In a match that is odd, each event has
        // the state 99 instead of its period.
        const [happenMinutes, happenSeconds] = minutesAndSeconds(deed)
        return {
          teamId: deed.isHome ? homeId : awayId,
          kind: deed.kind === 'change' ? EventType.Change : EventType.Pause,
          playerFirst: deed.player && inLanguage(deed.player.names, lang),
          playerSecond: deed.leaving && inLanguage(deed.leaving.names, lang),
          matchState: isOdd ? 99 : deed.period,
          happenMinutes,
          happenSeconds,
        }
      }),
  }
}

/**
 * The type demands an entry for each `StatisticKind`, so a new kind of statistic doesn't compile
 * until it has a number in the message.
 */
const kinds: Readonly<Record<StatisticKind, Kind>> = {
  timeouts: Kind.CUR_TIMEOUT,
  periodFouls: Kind.CUR_FOULS,
  shots: Kind.SHOOT,
  threes: Kind.THREE_SHOOT,
  freeThrows: Kind.PUNISH_BALL,
  rebounds: Kind.BOARD,
  assists: Kind.HELP_ATTACK,
  steals: Kind.ROB,
  blocks: Kind.COVER,
  fouls: Kind.FOUL,
  turnovers: Kind.MISPLAY,
  inside: Kind.INNER,
  lead: Kind.BIGGEST_LEAD,
}

/**
 * Counts the same deeds twice: once all together for the whole match, then again for each section
 * with only the deeds of that section.
 */
function statistics(
  fixture: Fixture,
  { deeds }: BasketballGame,
  lang: string,
): MessageInitShape<typeof TechStatSchema> {
  // Works for any part of the deeds, so the totals and the sections have the same shape. The share
  // of a side is sent a second time as `optionalText`.
  const rows = (part: readonly Deed[]) =>
    basketballStatistics(part).map(({ kind, name, home, away }) => ({
      kind: kinds[kind],
      name: inLanguage(name, lang),
      home: { ...home, optionalText: home.share },
      away: { ...away, optionalText: away.share },
    }))
  // Some leagues don't count by periods. Matches in halves have no sections either, since the message can't name a
  // half.
  const isWhole = fixture.competition.isUnkind || hasHalves(fixture)
  // A period up to `Section.Ot` is its own section number. Any later one is cut down to
  // `Section.Ot`, so further overtimes fall into the same section.
  const sectionOf = ({ period }: Deed): Section => Math.min(period, Section.Ot)
  // The set keeps each section once, in the order in which the deeds first reach it. A period
  // without deeds gets no section.
  const sections = isWhole ? [] : [...new Set(deeds.map(sectionOf))]
  return {
    itemList: rows(deeds),
    sectionList: sections.map((sectionKind) => ({
      sectionKind,
      sectionDatas: rows(deeds.filter((deed) => sectionOf(deed) === sectionKind)),
    })),
  }
}
