import type { ForumConfigModel } from '#/forum/model/forum_config_model.ts'
import type { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

export interface IForumConfigService {
  /** Has no value until the first load succeeds. */
  readonly forumConfig: ValueSubject<ForumConfigModel>
  /** Loads the settings again. A page that needs them calls it while there are none. */
  load(): Promise<Result<ForumConfigModel>>
}
export const IForumConfigService = serviceKey<IForumConfigService>('forum.IForumConfigService')

export class ForumConfigService implements IForumConfigService {
  readonly forumConfig = new ValueSubject<ForumConfigModel>()
  private readonly service: IForumRemoteService
  private running: Promise<Result<ForumConfigModel>> | undefined

  constructor(service: IForumRemoteService) {
    this.service = service
  }

  load(): Promise<Result<ForumConfigModel>> {
    this.running ??= this.request()
    return this.running
  }

  private async request(): Promise<Result<ForumConfigModel>> {
    const result = await this.service.getForumConfig()
    if (result instanceof Success) this.forumConfig.next(result.data)
    this.running = undefined
    return result
  }
}
