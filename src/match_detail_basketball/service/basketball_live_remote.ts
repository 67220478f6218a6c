/*
 * Asks for the live data of a match from three kinds of host. Replies come as a message in an
 * envelope, as a bare message or as plain text, and the reader passed to `get` has to fit the
 * form. Plain text is handed on unparsed.
 */
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { getIdPath12 } from '#/match_detail/service/match_folder.ts'
import { MatchTabRemote, messageOf, payloadOf, plainText } from '#/match_detail/service/match_tab_remote.ts'
import { VqLqAirliveSchema, VqMatchLiveDetailsSchema } from '#/match_detail_basketball/protos/live_pb.ts'
import { withoutCrown } from '#/match_detail_basketball/service/without_crown.ts'

const { apk, pcf, txt } = HttpRequestUrlType

/** Makes each address unique, so that no cache answers with an older file. */
const flesh = () => ({ flesh: Date.now() })

/** The requests of the live tab, the statistics and the commentary. */
export class BasketballLiveRemote extends MatchTabRemote {
  fetchNow(language: LanguageType, matchId: number, companyId: number) {
    return this.get(apk, '/phone/lqteamtechnic.aspx', payloadOf(VqLqAirliveSchema), {
      id: matchId,
      v: 1,
      lang: withoutCrown(language),
      companyId,
    })
  }

  fetchMatchNow(language: LanguageType, matchId: number) {
    return this.get(txt, '/phone/lq/airlive', messageOf(VqMatchLiveDetailsSchema), {
      lang: withoutCrown(language),
      scheid: matchId,
      panel: 'e',
    })
  }

  /**
   * Shares its path with `fetchMatchNow` but differs in host and `panel`. The language goes out
   * unchanged: crown is sent as 2 here and as 0 there.
   */
  fetchTech(language: LanguageType, matchId: number) {
    return this.get(pcf, '/phone/lq/airlive', messageOf(VqMatchLiveDetailsSchema), {
      scheid: matchId,
      lang: language,
      panel: 'b',
    })
  }

  /**
   * Match 1234567 is under `1/23`, and match 42 under `0/00`.
   */
  fetchNowTeamStatistic(matchId: number) {
    return this.get(txt, `/jsdata/tech/${getIdPath12(matchId)}.js`, plainText, flesh())
  }

  fetchTextLive(matchId: number) {
    return this.get(txt, `/jsdata/txtlive/${getIdPath12(matchId)}.js`, plainText, flesh())
  }

  /** The latest lines of the commentary. */
  fetchRefreshTextLive(matchId: number) {
    // Only the `cg` before the extension sets this address apart from that of the whole
    // commentary.
    return this.get(txt, `/jsdata/txtlive/${getIdPath12(matchId)}cg.js`, plainText, flesh())
  }
}
