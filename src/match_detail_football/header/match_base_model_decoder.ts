/*
 * Builds a MatchBaseModel from a text record whose fields are known only by position. The status
 * is read early because it decides which scores count as valid. Numbers and flags that may be
 * missing go through tolerant readers, while the names, dates and league are taken as present.
 */
import { TextBoolDecoder, TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { toInt, toIntOrNull } from '#/framework/vq/value_ext.ts'
import { fieldsOf } from '#/match/feed/feed.ts'
import { FootballScoreHelper } from '#/match/helper/score_helper.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'

const { decode: toDate } = TextWormDateDecoder
/**
 * Records may end before the later flags, so a missing one is handed to the decoder as empty text
 * instead of undefined.
 */
const isSet = (flag: string | undefined) => TextBoolDecoder.decode(flag ?? '')

export const MatchBaseModelDecoder = {
  /** Reads the header's record. It has the names in two scripts. Everything else is in the language of the request. */
  decode(text: string, language: LanguageType): MatchBaseModel {
    // Index 25, the start of the half, is the last field read as certainly present, which fits the
    // 26 here.
    const fields = fieldsOf(text, 26)
    // Cantonese takes the names from fields 2 and 3, any other language from 0 and 1.
    const [homeName, awayName] = fields.slice(language === LanguageType.cantonese ? 2 : 0)
    const matchStatus = FootballMatchStatus.of(toInt(fields[4]))
    // The scoreboard tests scores against undefined, so an absent score must not come out as null
    // or 0.
    const scoreOf = (field: string | undefined) =>
      FootballScoreHelper.getValidScore(toIntOrNull(field), matchStatus)
    // Each letter is looked up on its own, so "dr" sets both flags, in either order.
    const lineupLetters = fields[51] ?? ''
    // Destructuring a string yields its characters: "10" gives "1", "0" and undefined, and isSet
    // accepts the last.
    const [liveSource1, liveSource2, liveSource3] = fields[75] ?? ''
    return {
      homeName: homeName!,
      awayName: awayName!,
      matchStatus,
      matchTime: toDate(fields[5]!),
      homeNameSuffix: fields[6],
      awayNameSuffix: fields[7],
      homeLogo: fields[8],
      awayLogo: fields[9],
      homeScore: scoreOf(fields[10]),
      awayScore: scoreOf(fields[11]),
      hasPredictedLineup: isSet(fields[12]),
      leagueId: toInt(fields[13]),
      leagueName: fields[15]!,
      homeTeamId: toIntOrNull(fields[17]),
      awayTeamId: toIntOrNull(fields[18]),
      extraInfoSecond: fields[19],
      extraInfoFirst: fields[20],
      halfStartTime: toDate(fields[25]!),
      homeHalfScore: toIntOrNull(fields[26]),
      awayHalfScore: toIntOrNull(fields[27]),
      hasAnimation: isSet(fields[29]),
      leagueSuffix: fields[39],
      isLeagueLinked: isSet(fields[40]),
      addedTime: toIntOrNull(fields[41]),
      homeCorners: toIntOrNull(fields[49]),
      awayCorners: toIntOrNull(fields[50]),
      hasOfficialLineup: lineupLetters.includes('d'),
      lineupFlagR: lineupLetters.includes('r'),
      homeRedCards: toIntOrNull(fields[58]),
      awayRedCards: toIntOrNull(fields[59]),
      homeYellowCards: toIntOrNull(fields[60]),
      awayYellowCards: toIntOrNull(fields[61]),
      liveSourceFlag1: isSet(liveSource1),
      liveSourceFlag2: isSet(liveSource2),
      liveSourceFlag3: isSet(liveSource3),
    }
  },
}
