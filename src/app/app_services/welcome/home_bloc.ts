import { firstValueFrom } from 'rxjs'
import { canShowSplash } from '#/app/app_services/welcome/splash_ad_helper.ts'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { AdPlatform } from '#/core/type/ad_platform.ts'
import { Moment } from '#/framework/vq/moment.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { lingyeAdverts, takuAdverts } from '#/platform/adverts.ts'
import type { LifeCycleState } from '#/platform/life_cycle.ts'
import { isSupported } from '#/platform/port.ts'
import { choosePlatform, eligiblePlatforms } from '#/ui/ad_sdk/ad_platform_choice.ts'
import { splashAdCounts } from '#/ui/ad_sdk/ad_sdk_plugin.ts'
import type { IAdSdkService } from '#/ui/ad_sdk/ad_sdk_service.ts'

const shortestWelcomeMs = 1000
const longestWaitForConfigMs = 3000
const longestWaitForSwitchesMs = 3000
const quickReturnSeconds = 60

/** Decides what the app opens with: the welcome page, perhaps an advert over it, and then the home page. */
export class HomeBloc {
  /** False while the welcome page covers the home page: at the start, and again while an advert loads. */
  readonly isShowHome = new ValueSubject(false)
  private readonly config: IAppConfigService
  private readonly ads: IAdSdkService
  private readonly currentUser: ICurrentUserService
  private readonly storage: IStorage
  private readonly versionName: string
  private leftAt: Moment | undefined

  constructor(
    config: IAppConfigService,
    ads: IAdSdkService,
    currentUser: ICurrentUserService,
    storage: IStorage,
    versionName: string,
  ) {
    this.config = config
    this.ads = ads
    this.currentUser = currentUser
    this.storage = storage
    this.versionName = versionName
  }

  /** Call it at the start of the app. `welcomedMs` is how long the welcome picture has been on the screen already. */
  mayShowOpenAd(welcomedMs = 0): Promise<void> {
    return this.showOpenAd(shortestWelcomeMs - welcomedMs)
  }

  /** Shows an advert on some returns to the app too. */
  handleAppLifecycleState(state: LifeCycleState): void {
    this.ads.setIsInForeground(state === 'resumed')
    if (state !== 'resumed') {
      this.leftAt = new Moment()
      return
    }
    const model = this.config.splashAdModel.value
    const isQuickReturn = this.leftAt !== undefined && this.leftAt.ageSeconds <= quickReturnSeconds
    if (model?.highFrequencyIntercept && isQuickReturn) return
    const { lastTime } = splashAdCounts(this.storage)
    if (!lastTime || Date.now() - lastTime.getTime() < (model?.hotOpenStaySeconds ?? 600) * 1000) return
    if (this.canShowSplash()) void this.showOpenAd(0)
  }

  private canShowSplash(): boolean {
    return canShowSplash(this.storage, this.versionName, this.config.splashAdModel.value)
  }

  private async showOpenAd(welcomeMs: number): Promise<void> {
    const start = new Moment()
    const showHome = () => {
      if (this.isShowHome.value) return
      const restMs = welcomeMs - start.ageMs
      if (restMs > 0) setTimeout(showHome, restMs)
      else this.isShowHome.next(true)
    }
    try {
      await this.showAdvert(showHome)
      await this.waitForSwitches()
    } finally {
      showHome()
    }
  }

  /** At the first start, only the servers know which tabs the home page has. */
  private async waitForSwitches(): Promise<void> {
    if (this.config.isConfigured) return
    await Promise.race([firstValueFrom(this.config.welcome), wait(longestWaitForSwitchesMs)])
  }

  private async showAdvert(showHome: () => void): Promise<void> {
    if (!isSupported(takuAdverts) && !isSupported(lingyeAdverts)) return
    await Promise.race([this.config.setup(), wait(longestWaitForConfigMs)])
    const model = this.config.splashAdModel.value
    const isAdFree = this.currentUser.user.value?.closeAd
    if (!model || !this.config.welcome.value?.ifThirdAd || isAdFree) return
    const counts = splashAdCounts(this.storage)
    counts.startDay()
    let platform = choosePlatform(model, counts)
    if (!platform) return

    this.isShowHome.next(false)
    setTimeout(showHome, (model.loadExpiredTime ?? 4) * 1000)
    const failed = new Set<AdPlatform>()
    while (platform && !(await this.tryPlatform(platform))) {
      failed.add(platform)
      platform = eligiblePlatforms(model.platforms, counts).find((other) => !failed.has(other))
    }
  }

  /** Returns false if another platform should be tried. */
  private async tryPlatform(platform: AdPlatform): Promise<boolean> {
    const plugin = this.ads.getPlugin(platform)
    if (!(await plugin.init())) return false
    return !this.canShowSplash() || plugin.showSplash()
  }
}

export const IHomeBloc = serviceKey<HomeBloc>('app_services.IHomeBloc')
