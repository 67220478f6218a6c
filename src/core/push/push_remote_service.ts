import type { IAppService } from '#/core/contract/app_service.ts'
import type { IDeviceService } from '#/core/contract/device_service.ts'
import { type IPushRemoteService, type MatchPush, PushSendType } from '#/core/contract/push_service.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { fromJsonHttpResult } from '#/core/http/remote_service.ts'
import { toResult, toResultVoid } from '#/core/http/to_result.ts'
import { whileWanted } from '#/core/http/while_wanted.ts'
import { signRequest } from '#/core/push/request_signature.ts'
import type { Result } from '#/framework/vq/result.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

export class PushRemoteService implements IPushRemoteService {
  private readonly client: HttpClient
  private readonly deviceService: IDeviceService
  private readonly appService: IAppService

  constructor(client: HttpClient, deviceService: IDeviceService, appService: IAppService) {
    this.client = client
    this.deviceService = deviceService
    this.appService = appService
  }

  registerGetuiPush(clientId: string): Promise<Result<number>> {
    return this.setMatchPush({
      pushToken: clientId,
      isNeedPush: true,
      sendTypes: Object.values(PushSendType),
    })
  }

  setMatchPush(push: MatchPush): Promise<Result<number>> {
    // The settings on the page are blocked until this has ended, so it must not wait too long.
    return toResult(whileWanted((signal) => this.sendMatchPush(push, signal)))
  }

  connectGetuiToCurrentUser(clientId: string): Promise<Result> {
    const path = withQuery('/match/connectgetuiid', { getuiid: clientId })
    return toResultVoid(this.client.postAsJson(path, HttpResult.fromJson))
  }

  private async sendMatchPush(
    { pushToken, isNeedPush, sendTypes, sport }: MatchPush,
    signal: AbortSignal,
  ): Promise<number> {
    const pType = sport === undefined ? '1' : '2'
    const deviceId = await this.deviceService.getDeviceId()
    const lang = String(this.appService.languageType.value ?? 0)
    const needPush = isNeedPush ? '1' : '0'
    const types = sendTypes.join(',')
    const getuiid = pushToken ?? 'null'
    return this.client.until(signal).postAsJson('/Match/PushAndroid', appUserIdOf, {
      pType,
      deviceId,
      lang,
      needPush,
      sendTypes: types,
      getuiid,
      sportKind: sport,
      signMsg: signRequest(pType, deviceId, lang, needPush, '1', types, getuiid),
    })
  }
}

/** This reply has its data beside the usual "data", not in it. */
const appUserIdOf = (json: Readonly<Record<string, unknown>>): number =>
  fromJsonHttpResult(toInt)({ ...json, data: json.AppUserId })
