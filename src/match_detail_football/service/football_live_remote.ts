/*
 * Asks for live events, corner events, commentary and line-ups of a match. Events and the official
 * line-up come from the same address and have the same message type; only the `panel` parameter
 * tells the requests apart. The latest commentary is a file per match, and older lines are fetched
 * by passing the id of a known line.
 */
import { create } from '@bufbuild/protobuf'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { getIdPath22 } from '#/match_detail/service/match_folder.ts'
import { MatchTabRemote, messageOf, payloadOf } from '#/match_detail/service/match_tab_remote.ts'
import { PerLineupSchema } from '#/match_detail_football/protos/lineup_pb.ts'
import {
  VqAirLiveFullSchema,
  VqCornerEventsSchema,
  VqTxtLiveSchema,
} from '#/match_detail_football/protos/live_pb.ts'

const { apk, pcf, txt } = HttpRequestUrlType

/** The requests of the live tab, the commentary and the line-ups. */
export class FootballLiveRemote extends MatchTabRemote {
  fetchEvent(language: LanguageType, matchId: number) {
    return this.get(txt, '/phone/zq/airlive', messageOf(VqAirLiveFullSchema), {
      lang: language,
      scheid: matchId,
      panel: 'abcefghijkp0123',
    })
  }

  fetchCornerEvent(language: LanguageType, matchId: number) {
    // Unlike the other replies here, this one is read out of an envelope.
    return this.get(apk, '/phone/BigData/cornerOddsDetail.aspx', payloadOf(VqCornerEventsSchema), {
      lang: language,
      id: matchId,
      v: 3,
    })
  }

  fetchTextLive(language: LanguageType, matchId: number) {
    const path = `/phone/txt/football/txtlive/${language}/${getIdPath22(matchId)}.txt`
    // The file holds the full live message, of which only the commentary is passed on. If that
    // part is absent, an empty message takes its place, so callers needn't handle undefined.
    return this.get(
      txt,
      path,
      (bytes) => messageOf(VqAirLiveFullSchema)(bytes).txtLives ?? create(VqTxtLiveSchema),
    )
  }

  /** The lines of the commentary before the line `lastId`. */
  fetchTextLiveHistory(language: LanguageType, lastId: number, matchId: number) {
    // Up to 50 lines are asked for at a time. The match parameter is spelled `scheId` on this host
    // but `scheid` for `airlive`, so the names can't be shared.
    return this.get(pcf, '/bfmatch/api/info/fb/txtlive', messageOf(VqTxtLiveSchema), {
      scheId: matchId,
      pageSize: 50,
      lang: language,
      lastId,
    })
  }

  getOfficialLineup(language: LanguageType, matchId: number) {
    // The panels differ from those of `fetchEvent`, but the reply is still the whole live message,
    // not just a line-up.
    return this.get(txt, '/phone/zq/airlive', messageOf(VqAirLiveFullSchema), {
      scheid: matchId,
      lang: language,
      panel: 'dor',
    })
  }

  getPredictedLineup(language: LanguageType, matchId: number) {
    return this.get(pcf, '/bfmatch/api/info/fb/perlineup', messageOf(PerLineupSchema), {
      scheId: matchId,
      lang: language,
    })
  }
}
