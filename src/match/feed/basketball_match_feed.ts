import { TextBoolDecoder, TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { toDoubleOrNull, toInt, toIntOrNull } from '#/framework/vq/value_ext.ts'
import { type FeedOptions, fieldsOf, firstById, readableRecords, sectionsOf } from '#/match/feed/feed.ts'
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
    if (!text) return []
    const [leagueSection = '', matchSection = ''] = sectionsOf(text, 2)
    const leagues = firstById(readableRecords(leagueSection, decodeLeague, options))
    return readableRecords(matchSection, decodeMatch, options).flatMap((match) => {
      const league = leagues.get(match.leagueId)
      return league ? { league, match } : []
    })
  },
}

export const BasketballMatchChangeModelListDecoder = {
  decode: (text: string): BasketballMatchChangeModel[] => readableRecords(text, decodeChange),
}

function decodeLeague(record: string): BasketballLeagueModel {
  const fields = fieldsOf(record, 3)
  return {
    id: toInt(fields[1]),
    shortName: fields[0]!,
    isHot: toBoolOrNull(fields[2]),
    leagueColor: fields[3] || undefined,
  }
}

/** Written out whole, like a football match. */
function decodeMatch(record: string): BasketballMatchModel {
  const fields = fieldsOf(record, 34)
  const status = BasketballMatchStatus.of(toInt(fields[4]))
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
    homeScore: toIntOrNull(fields[8]),
    awayScore: toIntOrNull(fields[9]),
    letGoal: toDoubleOrNull(fields[10]),
    explain: fields[13] || undefined,
    matchNo: fields[14] || undefined,
    stHomeScore: toIntOrNull(fields[15]),
    stAwayScore: toIntOrNull(fields[16]),
    ndHomeScore: toIntOrNull(fields[17]),
    ndAwayScore: toIntOrNull(fields[18]),
    rdHomeScore: toIntOrNull(fields[19]),
    rdAwayScore: toIntOrNull(fields[20]),
    thHomeScore: toIntOrNull(fields[21]),
    thAwayScore: toIntOrNull(fields[22]),
    otHomeScore: toIntOrNull(fields[23]),
    otAwayScore: toIntOrNull(fields[24]),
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
  const fields = fieldsOf(record, 19)
  return {
    id: toInt(fields[0]),
    status: BasketballMatchStatus.of(toInt(fields[1])),
    remainTimeString: fields[2] || undefined,
    homeScore: toIntOrNull(fields[3]),
    awayScore: toIntOrNull(fields[4]),
    explain: fields[5] || undefined,
    stHomeScore: toIntOrNull(fields[6]),
    stAwayScore: toIntOrNull(fields[7]),
    ndHomeScore: toIntOrNull(fields[8]),
    ndAwayScore: toIntOrNull(fields[9]),
    rdHomeScore: toIntOrNull(fields[10]),
    rdAwayScore: toIntOrNull(fields[11]),
    thHomeScore: toIntOrNull(fields[12]),
    thAwayScore: toIntOrNull(fields[13]),
    otHomeScore: toIntOrNull(fields[14]),
    otAwayScore: toIntOrNull(fields[15]),
    letGoal: toDoubleOrNull(fields[16]),
    explainEn: fields[17] || undefined,
    overUnder: toDoubleOrNull(fields[18]),
  }
}
