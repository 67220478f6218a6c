/*
 * Fetches the header of a match as a protobuf file and the team pictures as JSON. `fetchPictures`
 * gives a function that puts the pictures into a header, so it needs no header itself and the
 * caller joins the two. Both requests go through `toResult`, which gives a `Failure` when a reply
 * can't be read.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HeaderRemote } from '#/match_detail/match_sport.ts'
import { getIdPath12 } from '#/match_detail/service/match_folder.ts'
import { toBasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/analysis_header.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import { BasketballTeamImageModel } from '#/match_detail_basketball/header/basketball_team_image_model.ts'
import { VqAnalysisHeaderSchema } from '#/match_detail_basketball/protos/header_pb.ts'

/**
 * The type and the key share one name: the type serves signatures, the key finds the service in
 * the container.
 */
export type IMatchDetailBasketBallService = HeaderRemote<BasketballMatchDetailHeaderModel>
export const IMatchDetailBasketBallService = serviceKey<IMatchDetailBasketBallService>(
  'match_detail_basketball.IMatchDetailBasketBallService',
)

/** The requests that are needed to open a match. The requests of the tabs are loaded with the tabs. */
export class MatchDetailBasketballService implements IMatchDetailBasketBallService {
  private readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  /** The header is one file with all languages. */
  fetchMatchDetailHeader(language: LanguageType, matchId: number) {
    // Match 600001 is at `6/00/600001.txt`. The language is not part of the path and matters only
    // once the file is decoded.
    const path = `/phone/txt/lqanalysisheader/${getIdPath12(matchId)}.txt`
    // Decoding and conversion run inside the callback, so an unknown status ends as a `Failure`
    // too.
    return toResult(
      this.client.getFromBytes(getMarkUri(HttpRequestUrlType.txt, path), (bytes) =>
        toBasketballMatchDetailHeaderModel(fromBinary(VqAnalysisHeaderSchema, bytes), language),
      ),
    )
  }

  fetchPictures(matchId: number) {
    const uri = getMarkUri(HttpRequestUrlType.apk, '/phone/basketball/schedule.aspx', {
      sid: matchId,
      from: 2,
    })
    return toResult(
      this.client.getFromJson(uri, (json) => withPictures(BasketballTeamImageModel.fromJson(json))),
    )
  }
}

/**
 * An empty text means no picture, so `||` is needed where `??` would blank the logo. The header
 * and both teams are copied, and the header passed in stays unchanged.
 */
const withPictures =
  ({ hTeamIcon, gTeamICon }: BasketballTeamImageModel) =>
  (header: BasketballMatchDetailHeaderModel): BasketballMatchDetailHeaderModel => ({
    ...header,
    homeTeam: { ...header.homeTeam, logo: hTeamIcon || header.homeTeam.logo },
    awayTeam: { ...header.awayTeam, logo: gTeamICon || header.awayTeam.logo },
  })
