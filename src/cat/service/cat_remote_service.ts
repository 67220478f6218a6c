/*
 * Asks the server for the list of briefings, for a single briefing and for the link to share one.
 * The methods only build an address and a reader; the request itself and the wrapping in a Result
 * are left to the base class. The briefings arrive as protobuf bytes and are decoded with a
 * schema, the link arrives as JSON.
 */
import { type CatDetailModel, type CatModel, toCatDetailModel, toCatModel } from '#/cat/model/cat_models.ts'
import { BriefingListSchema, BriefingSchema } from '#/cat/protos/briefings_pb.ts'
import { fromPayload, RemoteService } from '#/core/http/remote_service.ts'
import { fields, text } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

/** Loads the briefings on matches. */
export interface ICatRemoteService extends IDispose {
  getCatList(language: LanguageType): Promise<Result<CatModel[]>>
  getCatDetail(scheduleId: number, language: LanguageType): Promise<Result<CatDetailModel>>
  /** The address of a web page with the briefing, for people without the app. It may be empty. */
  getCatShareLink(scheduleId: number, sportType?: SportsType): Promise<Result<string>>
}
/**
 * Shares its name with the interface, since TypeScript keeps types and values apart. One import
 * gives both the type and the key under which the container holds the service.
 */
export const ICatRemoteService = serviceKey<ICatRemoteService>('cat.ICatRemoteService')

export class CatRemoteService extends RemoteService implements ICatRemoteService {
  getCatList(lang: LanguageType): Promise<Result<CatModel[]>> {
    // The items are converted one by one, and one that makes toCatModel throw is left out. A
    // briefing of an unknown sport thus costs that item and not the list.
    const read = fromPayload(BriefingListSchema, ({ list }) => convertReadable(list, toCatModel))
    return this.getBytes(withQuery('infocat', { lang }), read)
  }

  getCatDetail(scheduleId: number, lang: LanguageType): Promise<Result<CatDetailModel>> {
    // Match 7 in language 4 gives api/infocat/7.htm?lang=4. The path ends up below api with or
    // without a leading slash.
    const address = withQuery(`/infocat/${scheduleId}.htm`, { lang })
    return this.getBytes(address, fromPayload(BriefingSchema, toCatDetailModel))
  }

  getCatShareLink(id: number, sportType?: SportsType): Promise<Result<string>> {
    // An undefined sport is left out of the query and not sent as a word.
    const address = withQuery('/member/GetShareUrl', { ShareView: 'infocat', id, sportType })
    return this.getJson(address, (json) => text(fields(json).shareUrl))
  }
}
