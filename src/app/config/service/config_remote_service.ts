/*
 * Sends the requests for configuration, adverts, notices, changeable texts and activation, and
 * turns the replies into models. Each method builds a path, usually gives the client a parser for
 * the body, and wraps the call so that the caller receives a `Result`. The configuration comes as
 * a binary protobuf message, while the other parsed replies are JSON.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { toPopupAdvert } from '#/app/config/extension/advert_ext.ts'
import { toNoticeModel } from '#/app/config/extension/notice_ext.ts'
import { type InitConfig, InitConfigSchema } from '#/app/config/protos/init_config_pb.ts'
import type { AdvertModel } from '#/core/contract/advert_model.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { NoticeModel } from '#/core/contract/notice_service.ts'
import type { SpotModel } from '#/core/contract/spot_service.ts'
import { NullThrownError } from '#/core/http/http_errors.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { fromJsonHttpResult, getPayload, ignoringStatus } from '#/core/http/remote_service.ts'
import { toResult, toResultVoid } from '#/core/http/to_result.ts'
import { filledText } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

type Json = Readonly<Record<string, unknown>>

/** What the first start reports about the device and the build. The names are those of the request. */
export interface Activation {
  readonly deviceId: string
  readonly identifier: string
  readonly Oaid: string
  readonly Fromkind: string
  readonly MarketName: string
  readonly version: string
  readonly model: string
}

export interface IConfigRemoteService {
  getAppConfig(configVersion: string, channel: string, appVersion: string): Promise<Result<InitConfig>>
  getPopupAdvert(): Promise<Result<AdvertModel>>
  getNoticeList(): Promise<Result<NoticeModel[]>>
  getSpot(): Promise<Result<SpotModel>>
  /** Succeeds if the user had the app before this installation. `installTime` is in milliseconds since 1970. */
  getIsOldUser(deviceId: string, installTime: number): Promise<Result>
  activeApp(activation: Activation): Promise<Result<HttpReply>>
}
/**
 * An interface does not exist at run time, so this constant of the same name serves as its key.
 * TypeScript keeps types and values apart, which allows one import for both.
 */
export const IConfigRemoteService = serviceKey<IConfigRemoteService>('config.IConfigRemoteService')

export class ConfigRemoteService implements IConfigRemoteService {
  private readonly client: HttpClient
  private readonly appService: IAppService

  constructor(client: HttpClient, appService: IAppService) {
    this.client = client
    this.appService = appService
  }

  /**
   * Version, channel and app version are parts of the path, so '1', 'oppo' and '1.2.0' ask for
   * `1/oppo/1.2.0.bin`. The channel comes from the caller here, whereas `getPopupAdvert` takes it
   * from `appService`.
   */
  getAppConfig(configVersion: string, channel: string, appVersion: string): Promise<Result<InitConfig>> {
    const path = `/Files/proto/SwitchConfig/${configVersion}/${channel}/${appVersion}.bin`
    return toResult(this.client.getFromBytes(withQuery(path, { api: 4 }), toInitConfig))
  }

  getPopupAdvert(): Promise<Result<AdvertModel>> {
    const path = withQuery('/tool/GetPopup', { Market: this.appService.channel })
    return toResult(this.client.postAsJson(path, fromJsonHttpResult(toPopupAdvert)))
  }

  getNoticeList(): Promise<Result<NoticeModel[]>> {
    return toResult(this.client.getFromJson('/match/NoticeList?api=2', fromJsonHttpResult(toNotices)))
  }

  /**
   * `toSpot` passes the whole reply on as its own data, so the usual check of the result still
   * applies. With `Result: true`, an empty `GuessDesc` becomes undefined; with `Result: false`,
   * the call fails even if texts are present.
   */
  getSpot(): Promise<Result<SpotModel>> {
    return toResult(this.client.getFromJson('/account/GetSpot', toSpot))
  }

  /**
   * The answer lies in success or failure alone, and no data is returned. A caller must therefore
   * tell a refusal from a failed connection by the error.
   */
  getIsOldUser(deviceId: string, installTime: number): Promise<Result> {
    const path = withQuery('/account/OldUser', { deviceId, installtime: installTime })
    return toResultVoid(this.client.postAsJson(path, HttpResult.fromJson))
  }

  /**
   * No parser is given, so the caller gets the reply itself.
   */
  activeApp(activation: Activation): Promise<Result<HttpReply>> {
    return toResult(this.client.get(withQuery('Tool/ActiveApp', { ...activation })))
  }
}

function toInitConfig(bytes: Uint8Array): InitConfig {
  // The status is ignored, so a configuration that comes with a status such as 3 is still used.
  const payload = getPayload(bytes, ignoringStatus)
  // An empty reply must not count as a configuration, because it would close all features.
  if (payload.length === 0) throw new NullThrownError()
  // Protobuf decodes zero bytes without an error, into a message with no fields set, so the length
  // has to be checked before this call.
  return fromBinary(InitConfigSchema, payload)
}

/**
 * Two kinds of notices drop out here: `convertReadable` skips entries that cannot be read, and
 * `flatMap` removes those for which `toNoticeModel` gives no model.
 */
const toNotices = (list: readonly Json[]): NoticeModel[] =>
  convertReadable(list, toNoticeModel).flatMap((notice) => notice ?? [])

/** This reply has its data beside the usual "data", not in it. */
const toSpot = (json: Json): SpotModel =>
  fromJsonHttpResult(({ GuessDesc, PwdTips }: Json) => ({
    guessDesc: filledText(GuessDesc),
    pwdTips: filledText(PwdTips),
  }))({ ...json, data: json })
