/*
 * Gathers a share link for the match and the app's icon, puts them with the given title and
 * content into a widget, and hands that to the sharing service. Both lookups run at the same time
 * while a loading display is shown. One that is late or finds nothing yields undefined, and the
 * picture is still made.
 */
import type { MatchModel } from '#/cat/model/cat_models.ts'
import type { ICatRemoteService } from '#/cat/service/cat_remote_service.ts'
import { CatShareWidget } from '#/cat/share/cat_share_widget.tsx'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { IShare } from '#/core/contract/share.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Success } from '#/framework/vq/result.ts'
import { wait } from '#/framework/vq/wait.ts'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'

/** After this time the picture is made without the parts that haven't loaded. */
const longestWaitMs = 5000

/** Shares a briefing, or one of its entries, as a picture. A code in the picture opens the briefing on other phones. */
export class ShareHelper implements IDispose {
  private readonly remoteService: ICatRemoteService
  private readonly appService: IAppService
  private readonly sharing: IShare

  constructor(remoteService: ICatRemoteService, appService: IAppService, sharing: IShare) {
    this.remoteService = remoteService
    this.appService = appService
    this.sharing = sharing
  }

  async share(match: MatchModel, title: string, content: string): Promise<void> {
    // One timer serves both races, so the whole wait is about 5 seconds, not 5 for each part.
    const late = wait(longestWaitMs).then(() => undefined)
    const parts = Promise.all([
      Promise.race([this.getShareLink(match), late]),
      Promise.race([this.appService.getAppIcon(), late]),
    ])
    const ready = await showLoadingUnlessLeft(parts)
    // Two missing parts still give an array, which is truthy, so this stops only when there is no
    // array at all.
    if (!ready) return
    const [shareLink, appIcon] = ready
    const { appName } = this.appService
    await this.sharing.shareImageFromWidget(
      <CatShareWidget {...{ match, title, content, shareLink, appName, appIcon }} />,
    )
  }

  dispose(): void {
    this.remoteService.dispose()
  }

  private async getShareLink({ scheduleId, sportType }: MatchModel): Promise<string | undefined> {
    const result = await this.remoteService.getCatShareLink(scheduleId, sportType)
    // A failed request and an empty link both become undefined.
    return (result instanceof Success && result.data) || undefined
  }
}
