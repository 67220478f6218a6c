/*
 * Turns the text of a basketball feed into models, for whole lists and for changes of matches. A
 * list is split into a league section and a match section, their records are decoded one by one,
 * and each match is then joined with its league by id. A decoder for a record throws when it can't
 * read it, and `readableRecords` turns that into a left-out record, or into an error if none is
 * left. The fields have no names in the feed, so their positions are the whole contract.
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
import { BasketballMatchStatusHelper } from '#/match/helper/basketball_match_status_helper.ts'
import type {
  BasketballMatchChangeModel,
  BasketballMatchModel,
  BasketballScheduleModel,
} from '#/match/model/basketball_match_model.ts'
import type { BasketballLeagueModel } from '#/match/model/league_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'

const { decodeOrNull: toBoolOrNull } = TextBoolDecoder

export const BasketballScheduleModelListDecoder = {
  decode(text: string, options?: FeedOptions): BasketballScheduleModel[] {
    // An empty text means no matches. Without this line `sectionsOf` would throw, as it finds one
    // section instead of two.
    if (!text) return []
    // `sectionsOf` has made sure of both sections, so the defaults only satisfy the type check.
    // Further sections are ignored.
    const [leagueSection = '', matchSection = ''] = sectionsOf(text, 2)
    const leagues = firstById(readableRecords(leagueSection, decodeLeague, options))
    const matches = readableRecords(matchSection, decodeMatch, options)
    // Must come before `withoutRepeats`, which keeps the first match of an id: a copy with an
    // unknown league would otherwise displace a good one. It also makes the `!` below hold.
    const known = matches.filter(({ leagueId }) => leagues.has(leagueId))
    return withoutRepeats(known).map((match) => ({ league: leagues.get(match.leagueId)!, match }))
  },
}

export const BasketballMatchChangeModelListDecoder = {
  // Needs no check for an empty text, since that has no records and gives an empty list.
  decode: (text: string): BasketballMatchChangeModel[] => withoutRepeats(readableRecords(text, decodeChange)),
}

function decodeLeague(record: string): BasketballLeagueModel {
  // The name comes before the id, as in "NBA^1^1^#0000FF". The colour is optional, so three fields
  // are enough.
  const fields = fieldsOf(record, 3)
  return {
    id: toInt(fields[1]),
    shortName: fields[0]!,
    isHot: toBoolOrNull(fields[2]),
    leagueColor: fields[3] || undefined,
  }
}

/** One object literal for speed, as in `football_match_feed.ts`. */
function decodeMatch(record: string): BasketballMatchModel {
  // Fields 0 to 33 exist from here on, though they may be empty. Those from 34 on may be missing,
  // so they are read with functions that accept undefined.
  const fields = fieldsOf(record, 34)
  const status = BasketballMatchStatus.of(toInt(fields[4]))
  // One character for each flag: "010" sets just the second. If the field is missing, all three
  // are false, not unknown.
  const videoFlags = fields[44] ?? ''
  return {
    id: toInt(fields[0]),
    status,
    leagueId: toInt(fields[1]),
    matchTime: TextWormDateDecoder.decode(fields[3]!),
    remainTimeString: BasketballMatchStatusHelper.isPlaying(status) ? fields[5] || undefined : undefined,
    homeTeam: fields[6]!,
    awayTeam: fields[7]!,
    homeTeamId: toIntOrNull(fields[37]),
    awayTeamId: toIntOrNull(fields[38]),
    homeScore: toCountOrNull(fields[8]),
    awayScore: toCountOrNull(fields[9]),
    letGoal: toDoubleOrNull(fields[10]),
    explain: fields[13] || undefined,
    matchNo: fields[14] || undefined,
    stHomeScore: toCountOrNull(fields[15]),
    stAwayScore: toCountOrNull(fields[16]),
    ndHomeScore: toCountOrNull(fields[17]),
    ndAwayScore: toCountOrNull(fields[18]),
    rdHomeScore: toCountOrNull(fields[19]),
    rdAwayScore: toCountOrNull(fields[20]),
    thHomeScore: toCountOrNull(fields[21]),
    thAwayScore: toCountOrNull(fields[22]),
    otHomeScore: toCountOrNull(fields[23]),
    otAwayScore: toCountOrNull(fields[24]),
    isHasLive: toBoolOrNull(fields[25]),
    overUnder: toDoubleOrNull(fields[28]),
    homeRanking: fields[31] || undefined,
    awayRanking: fields[32] || undefined,
    leagueType: toIntOrNull(fields[33]),
    isHasAnimationLive: toBoolOrNull(fields[36]),
    isJcSinglePass: toBoolOrNull(fields[41]),
    isRqSinglePass: toBoolOrNull(fields[42]),
    videoFlag1: videoFlags[0] === '1',
    videoFlag2: videoFlags[1] === '1',
    videoFlag3: videoFlags[2] === '1',
  }
}

function decodeChange(record: string): BasketballMatchChangeModel {
  // The positions differ from those in `decodeMatch`: `letGoal` is field 16 here and 10 there. The
  // last field that is read is 18, so a record that was cut off is refused and doesn't pass for
  // one with unknown values.
  const fields = fieldsOf(record, 19)
  return {
    id: toInt(fields[0]),
    status: BasketballMatchStatus.of(toInt(fields[1])),
    remainTimeString: fields[2] || undefined,
    homeScore: toCountOrNull(fields[3]),
    awayScore: toCountOrNull(fields[4]),
    explain: fields[5] || undefined,
    stHomeScore: toCountOrNull(fields[6]),
    stAwayScore: toCountOrNull(fields[7]),
    ndHomeScore: toCountOrNull(fields[8]),
    ndAwayScore: toCountOrNull(fields[9]),
    rdHomeScore: toCountOrNull(fields[10]),
    rdAwayScore: toCountOrNull(fields[11]),
    thHomeScore: toCountOrNull(fields[12]),
    thAwayScore: toCountOrNull(fields[13]),
    otHomeScore: toCountOrNull(fields[14]),
    otAwayScore: toCountOrNull(fields[15]),
    letGoal: toDoubleOrNull(fields[16]),
    explainEn: fields[17] || undefined,
    overUnder: toDoubleOrNull(fields[18]),
  }
}
