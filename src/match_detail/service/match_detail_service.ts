/*
 * Turns questions about a match into requests to two kinds of server and their replies into plain
 * values. Each method builds its address with getMarkUri, passes it to the client it was given and
 * wraps the outcome with toResult, so callers get a Result. The JSON and protobuf replies are read
 * in callbacks passed to the client, and toLiveItem then flattens the nested messages of the video
 * sources. The service keeps no state besides the client.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult } from '#/core/http/to_result.ts'
import { fields, flag, orElse } from '#/core/json/read_json.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { LiveItem } from '#/match_detail/media/live_item.ts'
import { type VqHdLiveData_VqLiveItem, VqHdLiveDataSchema } from '#/match_detail/protos/live_video_pb.ts'

/** Reports that a user has opened a source of a match's live video. */
export interface VideoView {
  readonly matchId: number
  readonly userId: number
  readonly channel: string
  readonly isExternal: boolean
}

export interface IMatchDetailService {
  /** Whether there is a briefing on the match. */
  getIsShowCat(sport: SportsType, matchId: number): Promise<Result<boolean>>
  /** The sources of live video. Some are only for users who have bound a phone. */
  getHdLiveData(matchId: number, hasPhone: boolean, sport: SportsType): Promise<Result<LiveItem[]>>
  videoStatistic(view: VideoView): Promise<Result<unknown>>
}
export const IMatchDetailService = serviceKey<IMatchDetailService>('match_detail.IMatchDetailService')

const appKind = 2
const phoneSystem = 1

export class MatchDetailService implements IMatchDetailService {
  private readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  getIsShowCat(sport: SportsType, matchId: number) {
    const uri = getMarkUri(HttpRequestUrlType.api, '/InfoCat/AnaylyMenu', {
      sportType: sport,
      scheduleId: matchId,
    })
    // A missing or null infoCat gives false, while a value of another type, such as 1, makes the
    // result a Failure instead of counting as true.
    return toResult(this.client.getFromJson(uri, (json) => orElse(flag, false)(fields(json).infoCat)))
  }

  getHdLiveData(matchId: number, hasPhone: boolean, sport: SportsType) {
    // The server expects numbers for flags, so Number turns true into 1 and false into 0.
    const uri = getMarkUri(HttpRequestUrlType.pcf, '/bfmatch/api/analysis/live/hdlinks', {
      id: matchId,
      phone: Number(hasPhone),
      ver: 2,
      sportskind: sport,
    })
    return toResult(
      this.client.getFromBytes(uri, (bytes) => {
        const { externalList, list } = fromBinary(VqHdLiveDataSchema, bytes)
        // The external sources come first whatever their orderNum is: an external one with 9 stays
        // ahead of a listed one with 1. Sorting by `order` is left to the caller.
        return [...externalList, ...list].map(toLiveItem)
      }),
    )
  }

  videoStatistic({ matchId, userId, channel, isExternal }: VideoView) {
    const uri = getMarkUri(HttpRequestUrlType.pcf, '/bfmatch/api/analysis/live/hdlinklogs', {
      scheduleid: matchId,
      userid: userId,
      phonesystem: phoneSystem,
      channel,
      external: Number(isExternal),
      appkind: appKind,
    })
    // The reply isn't read here, so the data of the result has no known type.
    return toResult(this.client.get(uri))
  }
}

function toLiveItem({
  name,
  m3u8,
  orderNum,
  authentication,
  liveRoom,
  tag,
}: VqHdLiveData_VqLiveItem): LiveItem {
  // Both levels of the message may be absent; a source without them gets an empty headers object,
  // so users of the item need no check.
  const headers = authentication?.customHeaders?.headers ?? []
  // A missing m3u8 becomes an empty url. For the chat room `||` is used instead of `??`, so that
  // an empty id also counts as no room. If a header name occurs twice, the last value wins.
  return {
    name,
    url: m3u8 ?? '',
    order: orderNum,
    headers: Object.fromEntries(headers.map(({ name, value }) => [name, value])),
    chatRoomId: liveRoom?.liveRoomId || undefined,
    tag,
  }
}
