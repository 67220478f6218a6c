/*
 * Polls the server for a list and publishes each successful reply through a subject. The
 * constructor starts the loop, which gets `refresh` as its work and a pause of 60,000 ms. The
 * instance closes its remote service in `dispose`, so code that lives longer must not share that
 * service.
 */
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { Loop } from '#/framework/vq/loop.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { Success } from '#/framework/vq/result.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import type { PublishInfoModel } from '#/match/model/publish_info_model.ts'
import type { IMatchRemoteService } from '#/match/service/match_remote_service.ts'

const pauseMs = 60_000

/** Keeps the list of matches that experts have written about up to date while the app runs. */
export interface IPublishInfoService extends IDispose {
  /** The last list that was loaded. It stays after a failed request. */
  readonly publishInfoList: SeededSubject<readonly PublishInfoModel[]>
}
export const IPublishInfoService = serviceKey<IPublishInfoService>('match.IPublishInfoService')

export class PublishInfoService implements IPublishInfoService {
  /**
   * Subscribers get this empty list until the first success, so it looks the same as a reply
   * without entries.
   */
  readonly publishInfoList = new ValueSubject<readonly PublishInfoModel[]>([])
  private readonly remoteService: IMatchRemoteService
  private readonly loop: Loop

  constructor(remoteService: IMatchRemoteService, logger: ILogger) {
    this.remoteService = remoteService
    this.loop = new Loop(
      logger,
      () => pauseMs,
      () => this.refresh(),
    )
    this.loop.wake()
  }

  dispose(): void {
    // The loop is disposed first because its work uses the service and the subject that are closed
    // next.
    this.loop.dispose()
    this.remoteService.dispose()
    this.publishInfoList.close()
  }

  private async refresh(): Promise<void> {
    const result = await this.remoteService.getPublishInfoList()
    if (result instanceof Success) this.publishInfoList.next(result.data)
  }
}
