import { isRefusal } from '#/core/http/to_result.ts'
import { Failure, type Result } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { IMemberRemoteService } from '#/member/service/member_remote_service.ts'

/** Whether the phone gets notifications about the authors whom the user follows: nothing until the servers say so. */
export class PreferenceSettingBloc extends RxContentBloc<boolean> {
  private readonly remote: IMemberRemoteService

  constructor(remote: IMemberRemoteService) {
    super()
    this.remote = remote
  }

  async setPersonalizedRecommendation(isEnabled: boolean): Promise<Result> {
    const result = await this.remote.setPersonalizedRecommendation(isEnabled)
    if (!(result instanceof Failure)) this.content.next(isEnabled)
    // The server may have done it all the same.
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
