import { wait } from '#/framework/vq/wait.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { HubTabModel } from '#/hub/main/hub_tab_model.ts'
import type { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'

/** How long the first rows of a list wait for the hot matches. These stand above the rows and would push them down. */
const longestWaitMs = 500

/** The tabs of the hub and the hot matches above them. Neither waits for the other. */
export class HubMainBloc extends RxContentBloc<HubTabModel[]> {
  readonly hotMatchs = new ContentBloc(async () => {
    const result = await this.service.getHotMatchList()
    this.areHotMatchsLate = this.areRowsShown
    return result
  })
  /** Whether rows were on the screen before the hot matches came. */
  areHotMatchsLate = false
  private areRowsShown = false
  private hotMatchsLoad?: Promise<unknown>
  private beforeRows?: Promise<unknown>
  private readonly service: IHubRemoteService

  constructor(service: IHubRemoteService) {
    super()
    this.service = service
  }

  /** The lists of the tabs await this before they show their first rows. */
  async untilRowsMayShow(): Promise<void> {
    this.beforeRows ??= Promise.race([this.hotMatchsLoad, wait(longestWaitMs)])
    await this.beforeRows
    this.areRowsShown = true
  }

  override dispose(): void {
    super.dispose()
    this.hotMatchs.dispose()
    this.service.dispose()
  }

  protected getContentData() {
    this.hotMatchsLoad = this.hotMatchs.load()
    return this.service.getHubTabs()
  }
}
