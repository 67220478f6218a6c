/*
 * Converts the analysis header from its protobuf message into the model that the scoreboard and
 * the page use. The match itself is required, while the names and the controller may be missing
 * and are then replaced by empty names and defaults. Names come as UTF-8 bytes in several scripts,
 * so each one passes through nameIn, which picks the script for the language and decodes it.
 */
import { TextBoolDecoder, TextWormDateDecoder } from '#/core/text/text_decoder.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { BasketballScoreHelper } from '#/match/helper/score_helper.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import type { VqAnalysisHeader, VqAnalysisLanguageShort } from '#/match_detail_basketball/protos/header_pb.ts'

/** Reads the header. Throws an error if it lacks something that every match has. */
export function toBasketballMatchDetailHeaderModel(
  { detail, language: names, controller }: VqAnalysisHeader,
  language: LanguageType,
): BasketballMatchDetailHeaderModel {
  if (!detail) throw new TypeError('A header without a match')
  // Needed before the teams are built, because getValidScore judges both scores by the status.
  const status = BasketballMatchStatus.of(detail.matchState)
  // The map runs over three fixed indexes, so there are three results even if the controller or an
  // entry is missing; a missing one is decoded as an empty text. The non-null assertions at the
  // end rely on this.
  const [liveFlag1, liveFlag2, liveFlag3] = [0, 1, 2].map((index) =>
    TextBoolDecoder.decode(controller?.kaironLive[index] ?? ''),
  )
  // Names and places in the table are both keyed by team id. The league's name is keyed by the
  // league's id and the round by the match's.
  const teamOf = (teamId: number) => ({
    teamId,
    name: nameIn(language, names?.team[teamId]),
    orderName: nameIn(language, names?.order[teamId]),
  })
  return {
    leagueId: detail.leagueID,
    leagueName: nameIn(language, names?.sclass[detail.leagueID]),
    homeTeam: {
      ...teamOf(detail.homeTeamID),
      score: BasketballScoreHelper.getValidScore(detail.homeScore, status),
      score1: detail.homeScore1,
      score2: detail.homeScore2,
      score3: detail.homeScore3,
      logo: detail.homeFlag,
    },
    awayTeam: {
      ...teamOf(detail.awayTeamID),
      score: BasketballScoreHelper.getValidScore(detail.awayScore, status),
      score1: detail.awayScore1,
      score2: detail.awayScore2,
      score3: detail.awayScore3,
      logo: detail.awayFlag,
    },
    matchTime: TextWormDateDecoder.decode(detail.matchTime),
    quarterCount: detail.quarterCount,
    isHaveAnimation: controller?.isHaveAnimation ?? false,
    isHavePoint: controller?.isHavePoint ?? false,
    status,
    qualifyName: nameIn(language, names?.qualify[detail.scheduleID]),
    remainTime: detail.remainTime || undefined,
    liveFlag1: liveFlag1!,
    liveFlag2: liveFlag2!,
    liveFlag3: liveFlag3!,
  }
}

/**
 * Four languages share three scripts: crown and cantonese both read hk.
 */
const scripts = {
  [LanguageType.english]: 'en',
  [LanguageType.crown]: 'hk',
  [LanguageType.cantonese]: 'hk',
  [LanguageType.mandarin]: 'cn',
} as const

type Names = Pick<VqAnalysisLanguageShort, 'cn' | 'hk' | 'en'>

/**
 * No entry gives an empty name, but bytes that aren't valid UTF-8 throw, because the decoder is
 * fatal. One broken name therefore fails the whole header.
 */
const nameIn = (language: LanguageType, names: Names | undefined): string =>
  names ? new TextDecoder('utf-8', { fatal: true }).decode(names[scripts[language]]) : ''
