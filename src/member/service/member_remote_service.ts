import type { IPushService } from '#/core/contract/push_service.ts'
import { fromJsonHttpResult, RemoteService } from '#/core/http/remote_service.ts'
import { fields, flag } from '#/core/json/read_json.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import { withQuery } from '#/framework/vq_http/uri.ts'

/**
 * The user's setting for notifications that aren't about matches. `IMemberService` has all other requests of this area.
 * Each page has its own service, and disposes of it.
 */
export interface IMemberRemoteService extends IDispose {
  /** Whether the phone gets notifications about the authors whom the user follows. */
  getIsEnablePersonalizedRecommendation(): Promise<Result<boolean>>
  setPersonalizedRecommendation(isEnabled: boolean): Promise<Result>
}
export const IMemberRemoteService = serviceKey<IMemberRemoteService>('member.IMemberRemoteService')

export class MemberRemoteService extends RemoteService implements IMemberRemoteService {
  private readonly pushService: IPushService

  constructor(client: HttpClient, pushService: IPushService) {
    super(client)
    this.pushService = pushService
  }

  getIsEnablePersonalizedRecommendation(): Promise<Result<boolean>> {
    const address = withQuery('/Match/GetPushCatagroy', { GTClientID: this.pushService.pushToken ?? '' })
    const isOn = fromJsonHttpResult((data) => flag(fields(data).IsPushAd))
    return this.getJson(address, isOn)
  }

  setPersonalizedRecommendation(isEnabled: boolean): Promise<Result> {
    const form = { GTClientID: this.pushService.pushToken ?? '', isPushAd: isEnabled ? 1 : 0 }
    return this.order('/Match/SetPushAd', form)
  }
}
