/*
 * Shares links, texts and pictures with other apps. Each public method prepares its content and
 * hands the private share method two ways to deliver it: one through the phone's share sheet, one
 * through an app that the user picks. That method decides between them and opens the panel if
 * needed. All of this runs inside tellFailure, which turns an error into a log entry and a toast,
 * so callers don't learn from the promise whether anything was shared.
 */
import type { ReactNode } from 'react'
import { pictureOfView } from '#/account/share/picture_of_view.ts'
import { type IShareService, type ShareTarget, shareTargets } from '#/account/share/share_target.ts'
import { shareTexts } from '#/account/share/share_texts.ts'
import type { IAppService } from '#/core/contract/app_service.ts'
import type { IShare, ShareLinkOptions } from '#/core/contract/share.ts'
import type { IToastService } from '#/core/contract/toast_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { isSupported } from '#/platform/port.ts'
import { sharing } from '#/platform/sharing.ts'
import { qq, weChat } from '#/platform/social_apps.ts'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'

/**
 * Removes the user's token from every address in the text. Web pages share their own address, to which the app has
 * added the token.
 */
const withoutToken = (text: string): string =>
  text.replace(/([?&]|%3F|%26)app_token(?:=|%3D)(?:(?!%26|%23)[^&#\s])*(&|%26)?/gi, (_, before, after) =>
    after ? before : '',
  )

export class Share implements IShare {
  private readonly appService: IAppService
  private readonly toastService: IToastService
  private readonly logger: ILogger

  constructor(appService: IAppService, toastService: IToastService, logger: ILogger) {
    this.appService = appService
    this.toastService = toastService
    this.logger = logger
  }

  shareLink(address: string, title: string, options: ShareLinkOptions = {}): Promise<void> {
    // A separator survives only if another parameter follows: ?app_token=x&a=1 becomes ?a=1, and
    // ?a=1&app_token=x becomes ?a=1 too.
    const url = withoutToken(address)
    // An empty text becomes undefined, so the apps see a missing description and an empty one
    // alike.
    const description = withoutToken(options.description ?? '') || undefined
    const coverUrl = withoutToken(options.coverUrl ?? '') || undefined
    return this.tellFailure(() =>
      this.share(
        () => sharing.shareText(`${title}${description ? ` || ${description} || ` : ' '}${url}`),
        (app) => app.shareLink({ url, title, description, coverUrl }),
      ),
    )
  }

  shareText(text: string): Promise<void> {
    const shared = withoutToken(text)
    return this.tellFailure(() =>
      this.share(
        () => sharing.shareText(shared),
        (app) => app.shareText(shared),
      ),
    )
  }

  shareImageFromWidget(view: ReactNode): Promise<void> {
    return this.tellFailure(async () => {
      // The picture is finished before the user is asked for a target, so a view that can't be
      // drawn fails without showing the panel.
      const image = await showLoadingUntil(pictureOfView(view))
      await this.share(
        () => sharing.shareImage(image),
        (app) => app.shareImage(image),
      )
    })
  }

  /**
   * Uses the phone's share sheet if the app store demands it, or if the phone's shell can reach neither WeChat nor QQ.
   * Otherwise the user chooses one of these apps.
   */
  private async share(bySystem: () => Promise<void>, byApp: (app: IShareService) => Promise<void>) {
    // One reachable app is enough for the panel, which leaves out the other by itself.
    if (this.appService.isGooglePlayChannel() || ![weChat, qq].some(isSupported)) return bySystem()
    // Loaded only here, so the panel's code isn't fetched for shares that use the phone's sheet.
    const { ShareView } = await import('#/account/share/share_view.tsx')
    const target = await router.showLayer<ShareTarget>((close) => <ShareView onClose={close} />, {
      place: 'bottom',
    })
    // The user closed the panel. That is no failure, so they get no message.
    if (!target) return
    const { service, appName } = shareTargets[target]
    // The panel offers apps that the shell can reach, which may still not be installed. Hence this
    // check after the choice.
    if (await service.isInstalled()) return byApp(service)
    const texts = currentTexts(shareTexts)
    this.toastService.show(texts.shareErrorNotInstall(texts[appName]))
  }

  /**
   * Takes a function and awaits its result inside the try, so both a direct throw and a later
   * rejection are caught.
   */
  private async tellFailure(share: () => Promise<void>): Promise<void> {
    try {
      await share()
    } catch (error) {
      this.logger.e('Sharing failed', error)
      this.toastService.show(currentTexts(shareTexts).shareErrorUnknow)
    }
  }
}
