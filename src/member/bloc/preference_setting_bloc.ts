import { isRefusal } from '#/core/http/to_result.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { IMemberRemoteService } from '#/member/service/member_remote_service.ts'

/**
 * Whether the phone gets notifications about the authors whom the user follows. Undefined until the servers have
 * answered.
 */
export class PreferenceSettingBloc extends RxContentBloc<boolean> {
  private readonly remote: IMemberRemoteService

  constructor(remote: IMemberRemoteService) {
    super()
    this.remote = remote
  }

  async setPersonalizedRecommendation(isEnabled: boolean): Promise<Result> {
    const result = await this.remote.setPersonalizedRecommendation(isEnabled)
    if (!(result instanceof Failure)) this.content.next(isEnabled)
    // The answer was lost, but the server may have made the change. So the setting is loaded again.
    else if (!isRefusal(result)) void this.load()
    return result
  }

  override dispose(): void {
    this.remote.dispose()
    super.dispose()
  }

  protected override getContentData() {
    return this.remote.getIsEnablePersonalizedRecommendation()
  }
}
