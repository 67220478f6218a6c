/*
 * Asks for the files behind the analysis tab, one address per match and language. The methods
 * build a path and hand it to the inherited `get` together with a reader for the expected message.
 * Folders differ in how they write the language, so the form used in each path has to stay with
 * its folder.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'
import { getIdPath22 } from '#/match_detail/service/match_folder.ts'
import { MatchTabRemote, messageOf, payloadOf } from '#/match_detail/service/match_tab_remote.ts'
import {
  VqAnalysisPageSchema,
  VqAnalysisRefreshPageSchema,
  VqNearMatchesSchema,
  VqVsMatchesSchema,
} from '#/match_detail_football/protos/analysis_pb.ts'
import { VqMatchProbabilityListSchema } from '#/match_detail_football/protos/match_probability_pb.ts'
import { fileLanguages } from '#/match_detail_football/service/file_language.ts'

const { txt } = HttpRequestUrlType
/**
 * Taken off its object, so it is called without a `this`.
 */
const { stringValue2 } = LanguageTypeExt

/** The requests of the analysis tab and of the page with matches that had the same odds. */
export class FootballAnalysisRemote extends MatchTabRemote {
  fetchAnalysis(language: LanguageType, matchId: number) {
    // Match 1234567 in Cantonese gives "hk/76/54/1234567.txt": the folders are made from the last
    // four digits, read backwards. A short number is filled up with zeros, so 7 is under "70/00".
    const path = `/phone/txt/zqanalysis/${stringValue2(language)}/${getIdPath22(matchId)}.txt`
    return this.get(txt, path, payloadOf(VqAnalysisPageSchema))
  }

  fetchAnalysisOdds(language: LanguageType, matchId: number) {
    // This folder has "big" for Cantonese where the one above has "hk".
    const path = `/phone/txt/zqfreshanaly/${fileLanguages[language]}/${getIdPath22(matchId)}.txt`
    return this.get(txt, path, payloadOf(VqAnalysisRefreshPageSchema))
  }

  getNearMatchesOdds(language: LanguageType, matchId: number) {
    const path = `/phone/txt/zqanalysis_nearodds/${stringValue2(language)}/${getIdPath22(matchId)}.txt`
    return this.get(txt, path, payloadOf(VqNearMatchesSchema))
  }

  getVsMatchesOdds(language: LanguageType, matchId: number) {
    const path = `/phone/txt/zqanalysis_vsodds/${stringValue2(language)}/${getIdPath22(matchId)}.txt`
    return this.get(txt, path, payloadOf(VqVsMatchesSchema))
  }

  getMatchProbabilityDetail(language: LanguageType, matchId: number) {
    // Here the language is its bare number, 1 for Cantonese, and the reply is read as the message
    // itself, without an envelope around it.
    const path = `/phone/txt/football/percent/${language}/${getIdPath22(matchId)}.txt`
    return this.get(txt, path, messageOf(VqMatchProbabilityListSchema))
  }
}
