import { type CatDetailModel, type CatModel, toCatDetailModel, toCatModel } from '#/cat/model/cat_models.ts'
import { BriefingListSchema, BriefingSchema } from '#/cat/protos/briefings_pb.ts'
import { fromPayload } from '#/core/http/remote_service.ts'
import { toResult } from '#/core/http/to_result.ts'
import { askWhileWanted } from '#/core/http/while_wanted.ts'
import { fields, text } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

/** The briefings on matches. */
export interface ICatRemoteService extends IDispose {
  getCatList(language: LanguageType): Promise<Result<CatModel[]>>
  getCatDetail(scheduleId: number, language: LanguageType): Promise<Result<CatDetailModel>>
  /** Where others can read the briefing. It may be empty. */
  getCatShareLink(scheduleId: number, sportType?: SportsType): Promise<Result<string>>
}
export const ICatRemoteService = serviceKey<ICatRemoteService>('cat.ICatRemoteService')

export class CatRemoteService implements ICatRemoteService {
  private readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  getCatList(lang: LanguageType): Promise<Result<CatModel[]>> {
    const read = fromPayload(BriefingListSchema, ({ list }) => convertReadable(list, toCatModel))
    return this.getBytes(withQuery('infocat', { lang }), read)
  }

  getCatDetail(scheduleId: number, lang: LanguageType): Promise<Result<CatDetailModel>> {
    const address = withQuery(`/infocat/${scheduleId}.htm`, { lang })
    return this.getBytes(address, fromPayload(BriefingSchema, toCatDetailModel))
  }

  getCatShareLink(id: number, sportType?: SportsType): Promise<Result<string>> {
    const address = withQuery('/member/GetShareUrl', { ShareView: 'infocat', id, sportType })
    const read = (json: unknown) => text(fields(json).shareUrl)
    return toResult(askWhileWanted(this.client, (it) => it.getFromJson(address, read)))
  }

  dispose(): void {
    this.client.close()
  }

  private getBytes<T>(address: string, read: (bytes: Uint8Array) => T): Promise<Result<NonNullable<T>>> {
    return toResult(askWhileWanted(this.client, (it) => it.getFromBytes(address, read)))
  }
}
