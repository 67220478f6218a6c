import type { IPushService } from '#/core/contract/push_service.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { fromJsonHttpResult } from '#/core/http/remote_service.ts'
import { toResult, toResultVoid } from '#/core/http/to_result.ts'
import { askWhileWanted } from '#/core/http/while_wanted.ts'
import { fields, flag } from '#/core/json/read_json.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

/**
 * The user's setting for notifications that aren't about matches. Each page has its own service, and disposes of it.
 */
export interface IMemberRemoteService extends IDispose {
  /** Whether the phone gets notifications about the authors whom the user follows. */
  getIsEnablePersonalizedRecommendation(): Promise<Result<boolean>>
  setPersonalizedRecommendation(isEnabled: boolean): Promise<Result>
}
export const IMemberRemoteService = serviceKey<IMemberRemoteService>('member.IMemberRemoteService')

export class MemberRemoteService implements IMemberRemoteService {
  private readonly client: HttpClient
  private readonly pushService: IPushService

  constructor(client: HttpClient, pushService: IPushService) {
    this.client = client
    this.pushService = pushService
  }

  getIsEnablePersonalizedRecommendation(): Promise<Result<boolean>> {
    const address = withQuery('/Match/GetPushCatagroy', { GTClientID: this.pushService.pushToken ?? '' })
    const isOn = fromJsonHttpResult((data) => flag(fields(data).IsPushAd))
    return toResult(askWhileWanted(this.client, (it) => it.getFromJson(address, isOn)))
  }

  setPersonalizedRecommendation(isEnabled: boolean): Promise<Result> {
    const form = { GTClientID: this.pushService.pushToken ?? '', isPushAd: isEnabled ? 1 : 0 }
    return toResultVoid(
      askWhileWanted(this.client, (it) => it.postAsJson('/Match/SetPushAd', HttpResult.fromJson, form)),
    )
  }

  dispose(): void {
    this.client.close()
  }
}
