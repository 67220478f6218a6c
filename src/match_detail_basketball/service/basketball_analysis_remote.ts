/*
 * Fetches the analysis of a match and its `jcodds` file, both stored under folders made from the
 * match id.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { type LanguageType, LanguageTypeExt } from '#/core/type/language_type.ts'
import { getIdPath22 } from '#/match_detail/service/match_folder.ts'
import { MatchTabRemote, messageOf, payloadOf } from '#/match_detail/service/match_tab_remote.ts'
import { LqJcOddsSchema, VqAnalysisPageSchema } from '#/match_detail_basketball/protos/analysis_pb.ts'
import { withoutCrown } from '#/match_detail_basketball/service/without_crown.ts'

const { txt } = HttpRequestUrlType

/** The requests of the analysis tab. */
export class BasketballAnalysisRemote extends MatchTabRemote {
  fetchAnalysis(language: LanguageType, matchId: number) {
    // Crown becomes Mandarin first, so both read the folder `cn`. Cantonese reads `hk`.
    const folder = LanguageTypeExt.stringValue2(withoutCrown(language))
    // Match 1234567 is under `76/54`, and match 7 under `70/00`.
    const path = `/phone/txt/lqanalysis/${folder}/${getIdPath22(matchId)}.txt`
    return this.get(txt, path, payloadOf(VqAnalysisPageSchema))
  }

  /**
   * This reply is a bare message without an envelope, hence `messageOf`.
   */
  fetchJcOdds(matchId: number) {
    const path = `/phone/txt/basketball/jcodds/${getIdPath22(matchId)}.txt`
    return this.get(txt, path, messageOf(LqJcOddsSchema))
  }
}
