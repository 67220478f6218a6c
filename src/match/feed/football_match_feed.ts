/*
 * Turns the text of a football feed into models, for whole lists and for changes of matches. A
 * list is decoded section by section, and each match is joined with its league and, if known, its
 * country. Beyond reading fields, the decoders judge by the status which scores mean anything, so
 * that a match that hasn't begun has an unknown score and not 0:0. Both decoders share these
 * rules, because a change has to fit the match it updates.
 */
import { TextBoolDecoder, TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { toDoubleOrNull, toInt, toIntOrNull } from '#/framework/vq/value_ext.ts'
import {
  type FeedOptions,
  fieldsOf,
  firstById,
  readableRecords,
  sectionsOf,
  toCountOrNull,
  withoutRepeats,
} from '#/match/feed/feed.ts'
import type {
  FootballMatchChangeModel,
  FootballMatchModel,
  FootballScheduleModel,
} from '#/match/model/football_match_model.ts'
import type { FootballCountryModel, FootballLeagueModel } from '#/match/model/league_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'

/**
 * `toBool` is for fields that the required length guarantees, `toBoolOrNull` for those that a
 * shorter record may lack.
 */
const { decode: toBool, decodeOrNull: toBoolOrNull } = TextBoolDecoder
const { decode: toDate, decodeOrNull: toDateOrNull } = TextWormDateDecoder

export const FootballScheduleModelListDecoder = {
  /**
   * `skipFirstSection` is needed for the lottery lists and for matches requested by id: they have one more section in
   * front.
   */
  decode(
    text: string,
    { skipFirstSection = false, ...options }: FeedOptions & { skipFirstSection?: boolean } = {},
  ): FootballScheduleModel[] {
    if (!text) return []
    const first = skipFirstSection ? 1 : 0
    // With a section in front, three are required and the first is cut off, so the leagues come
    // first in either case.
    const [leagueSection = '', matchSection = ''] = sectionsOf(text, first + 2).slice(first)
    const leagues = firstById(readableRecords(leagueSection, decodeLeague, options))
    // Leagues and countries come from the same records: "英超^36^1^英格兰超级联赛^1^英格兰^7^#FF3333" gives
    // league 36 and country 1. Many leagues may repeat a country, and `firstById` keeps one of
    // them. A record too short for a country can still give its league.
    const countries = firstById(readableRecords(leagueSection, decodeCountry, options))
    const matches = readableRecords(matchSection, decodeMatch, options)
    // A match needs its league, but not its country. The filter has to run before
    // `withoutRepeats`, which could otherwise keep a copy with an unknown league and drop the good
    // one.
    const known = matches.filter(({ leagueId }) => leagues.has(leagueId))
    return withoutRepeats(known).map((match) => ({
      country: countries.get(match.countryId),
      league: leagues.get(match.leagueId)!,
      match,
    }))
  },
}

export const FootballMatchChangeModelListDecoder = {
  // A change has no league to check. If a match occurs twice, the first change counts.
  decode: (text: string): FootballMatchChangeModel[] => withoutRepeats(readableRecords(text, decodeChange)),
}

function decodeLeague(record: string): FootballLeagueModel {
  // Four fields are enough for a league. The colour is field 7, behind the country, and may be
  // missing.
  const fields = fieldsOf(record, 4)
  return {
    id: toInt(fields[1]),
    shortName: fields[0]!,
    isHot: toBool(fields[2]!),
    fullName: fields[3] || undefined,
    leagueColor: fields[7] || undefined,
  }
}

function decodeCountry(record: string): FootballCountryModel {
  // Ends at the sort number in field 6, so seven fields are required. The id must be readable,
  // while the sort number may be unknown.
  const fields = fieldsOf(record, 7)
  return { id: toInt(fields[4]), name: fields[5]!, sort: toIntOrNull(fields[6]) }
}

/** One object literal for speed: assembled from parts, a thousand matches would take twenty times as long. */
function decodeMatch(record: string): FootballMatchModel {
  // Guarantees fields 0 to 38. Team ids, the pass flags and the video flags lie behind them and
  // may be missing.
  const fields = fieldsOf(record, 39)
  // Throws for a status that isn't known, so the match is left out and not shown in a wrong state.
  const status = FootballMatchStatus.of(toInt(fields[2]))
  const isScored = hasScore(status)
  const isHalfScored = hasHalfScore(status)
  // The feed tells in field 27 whether its corners count. Without "1" there, numbers in fields 25
  // and 26 are ignored.
  const isCornersKnown = isScored && fields[27] === '1'
  // "101" sets the first and third flag. A missing field gives false for all three.
  const videoFlags = fields[53] ?? ''
  return {
    id: toInt(fields[0]),
    status,
    leagueId: toInt(fields[1]),
    matchTime: toDate(fields[3]!),
    actualStartTime: toDateOrNull(fields[4]!),
    homeTeam: fields[5]!,
    awayTeam: fields[6]!,
    homeTeamId: toIntOrNull(fields[39]),
    awayTeamId: toIntOrNull(fields[40]),
    homeScore: isScored ? toCountOrNull(fields[7]) : undefined,
    awayScore: isScored ? toCountOrNull(fields[8]) : undefined,
    homeHalfScore: isHalfScored ? toCountOrNull(fields[9]) : undefined,
    awayHalfScore: isHalfScored ? toCountOrNull(fields[10]) : undefined,
    homeRedCard: toCountOrNull(fields[11]),
    awayRedCard: toCountOrNull(fields[12]),
    homeYellowCard: toCountOrNull(fields[13]),
    awayYellowCard: toCountOrNull(fields[14]),
    letGoal: toDoubleOrNull(fields[15]),
    matchNo: fields[16] || undefined,
    tvList: fields[17] || undefined,
    isHasLineup: toBool(fields[18]!),
    homeRanking: fields[19] || undefined,
    awayRanking: fields[20] || undefined,
    explain: fields[21] || undefined,
    homeCornerKick: isCornersKnown ? toCountOrNull(fields[25]) : undefined,
    awayCornerKick: isCornersKnown ? toCountOrNull(fields[26]) : undefined,
    explain2: fields[28] || undefined,
    overUnder: toDoubleOrNull(fields[31]),
    countryId: toIntOrNull(fields[33]),
    isHasAnimationLive: toBool(fields[34]!),
    isHasHdLive: toBool(fields[36]!),
    varExplain: fields[37] || undefined,
    addedTime: fields[38] || undefined,
    isJcSinglePass: toBoolOrNull(fields[45]),
    isRqSinglePass: toBoolOrNull(fields[46]),
    videoFlag1: videoFlags[0] === '1',
    videoFlag2: videoFlags[1] === '1',
    videoFlag3: videoFlags[2] === '1',
  }
}

function decodeChange(record: string): FootballMatchChangeModel {
  // The positions are other than in `decodeMatch`: the home score is field 4 here and 7 there. A
  // value added to one decoder needs its own position in the other.
  const fields = fieldsOf(record, 22)
  const status = FootballMatchStatus.of(toInt(fields[1]))
  const isScored = hasScore(status)
  const isHalfScored = hasHalfScore(status)
  // Same rule as in `decodeMatch`, with the mark in field 16. If the two differed, corners would
  // come or go with the first change.
  const isCornersKnown = isScored && fields[16] === '1'
  return {
    id: toInt(fields[0]),
    status,
    matchTime: toDate(fields[2]!),
    actualStartTime: toDateOrNull(fields[3]!),
    homeScore: isScored ? toCountOrNull(fields[4]) : undefined,
    awayScore: isScored ? toCountOrNull(fields[5]) : undefined,
    homeHalfScore: isHalfScored ? toCountOrNull(fields[6]) : undefined,
    awayHalfScore: isHalfScored ? toCountOrNull(fields[7]) : undefined,
    homeRedCard: toCountOrNull(fields[8]),
    awayRedCard: toCountOrNull(fields[9]),
    homeYellowCard: toCountOrNull(fields[10]),
    awayYellowCard: toCountOrNull(fields[11]),
    explain: fields[13] || undefined,
    homeCornerKick: isCornersKnown ? toCountOrNull(fields[14]) : undefined,
    awayCornerKick: isCornersKnown ? toCountOrNull(fields[15]) : undefined,
    explain2: fields[17] || undefined,
    varExplain: fields[20] || undefined,
    addedTime: fields[21] || undefined,
  }
}

/**
 * Names the statuses without a score, so any other status, such as `cut`, keeps its score.
 */
const hasScore = (status: FootballMatchStatus): boolean =>
  status !== FootballMatchStatus.notStarted &&
  status !== FootballMatchStatus.postpone &&
  status !== FootballMatchStatus.cancel

/**
 * Builds on `hasScore`: in the first half there is a score but none for half-time, and from `half`
 * on there are both.
 */
const hasHalfScore = (status: FootballMatchStatus): boolean =>
  hasScore(status) && status !== FootballMatchStatus.firstHalf
