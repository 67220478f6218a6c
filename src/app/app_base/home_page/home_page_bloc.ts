/*
 * Ties the home page to the app's services for as long as the page exists. The constructor
 * connects the push routes, the offer of the professional mode and the life cycle at once, then
 * sets timers that spread the remaining work: floating windows after 1 s, later areas and follow
 * counting after 2 s, tab preloading after 3.5 s and notices after 5 s. Subscriptions made here
 * end up in one shared Subscription, so that dispose stops them together, and its closed state
 * also tells a step that was still waiting that the page is gone.
 */
import { type Observable, Subscription, timer } from 'rxjs'
import { HomeNotices } from '#/app/app_base/home_page/home_notices.ts'
import { showStartPrompts } from '#/app/app_base/home_page/start_prompts.ts'
import { preloadChannels } from '#/app/app_base/home_tabs/channel_page.tsx'
import { appBaseTexts } from '#/app/app_base/intl/app_base_texts.ts'
import { laterAreas } from '#/app/app_base/later_areas.ts'
import { IHomeBloc } from '#/app/app_services/welcome/home_bloc.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICouponExpireService } from '#/core/contract/coupon_expire_service.ts'
import type { ScheduleModel } from '#/core/contract/id_model.ts'
import { IPushService } from '#/core/contract/push_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { IVisibleService } from '#/core/contract/visible_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { promptInTurn } from '#/core/service/prompt_in_turn.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer, ServiceKey } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import {
  BasketballMatchFollowService,
  FootballMatchFollowService,
} from '#/match/follow/match_follow_services.ts'
import { MatchScoreFootballSetting } from '#/pages/match_score_football.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'

const floatingWindowsAfterMs = 1000
/** By this time the first list has loaded. */
const secondWaveAfterMs = 2000
/** By this time the first screen has come to rest. */
const preloadAfterMs = 3500
/**
 * The platform's warning can come up to 3 s later still, because HomeNotices.start first waits for
 * the coupons.
 */
const noticesAfterMs = 5000

/**
 * The one member that countFollows needs, so that the same method serves the football and the
 * basketball service.
 */
interface Follows {
  readonly matchFollowedController: Observable<ScheduleModel>
}

/**
 * What happens around the home page's tabs: adverts and notices after the start, notifications, and the switch to the
 * background.
 */
export class HomePageBloc implements IDispose {
  /**
   * Public because the page draws its shown notice. Nothing is queued in it until startNotices has
   * run.
   */
  readonly notices: HomeNotices
  private readonly container: ObjectContainer
  private readonly running = new Subscription()

  constructor(container: ObjectContainer) {
    this.container = container
    this.notices = new HomeNotices(container.getRequired(IStorage))
    // The analytics start when their service is built.
    container.getRequired(IUmengService)
    this.followLifeCycle()

    const { professionalToggleButtonOpened } = container.getRequired(IAppConfigService)
    this.listen(container.getRequired(IPushService).notificationRoutes, PageRouterHelper.navigatePath)
    // The dialog is passed as a function and not opened here, so it goes through the same
    // promptInTurn as the prompts of the start.
    this.listen(professionalToggleButtonOpened, () => promptInTurn(offerProfessionalMode))

    // The timer's value, 0, reaches init as its argument. A parameter added to init would receive
    // it.
    this.listen(timer(floatingWindowsAfterMs), FloatingWindowHelper.init)
    this.listen(timer(secondWaveAfterMs), () => this.startSecondWave())
    const { homePageChannels } = container.getRequired(IVisibleService)
    // The tabs are read when the timer fires, so a change of the servers' switches in the first
    // 3.5 s is taken into account.
    this.listen(timer(preloadAfterMs), () => preloadChannels(homePageChannels.value))
    this.running.add(showStartPrompts(container))
    this.listen(timer(noticesAfterMs), () => this.startNotices())
  }

  dispose(): void {
    this.running.unsubscribe()
    this.notices.dispose()
  }

  /**
   * What hear returns is ignored, so a promise from it is not awaited. A subscription added after
   * dispose ends at once, as a closed Subscription does that with whatever it is given.
   */
  private listen<T>(events: Observable<T>, hear: (event: T) => unknown): void {
    this.running.add(events.subscribe(hear))
  }

  private startSecondWave(): void {
    const logger = this.container.getRequired(ILogger)
    laterAreas.loadAll((name, error) => logger.e(`The area ${name} could not be loaded`, error))
    this.countFollows(SportsType.football, FootballMatchFollowService)
    this.countFollows(SportsType.basketball, BasketballMatchFollowService)
  }

  /** The coupons belong to the member area. If that can't be loaded, the other notices appear all the same. */
  private async startNotices(): Promise<void> {
    await laterAreas.load(['member']).catch(() => {})
    // Loading the area may outlast the page. Without this check, start would subscribe to the
    // coupons after dispose had already run, and nothing would end that subscription. The coupon
    // service is fetched with get, since it may be absent; start then goes straight to the
    // platform's warning.
    if (!this.running.closed) await this.notices.start(this.container.get(ICouponExpireService))
  }

  /** Users who follow many matches are offered the professional mode. */
  private countFollows(sport: SportsType, service: ServiceKey<Follows>): void {
    const config = this.container.getRequired(IAppConfigService)
    // No count is kept here: each followed match goes to the config service with its sport and id.
    this.listen(this.container.getRequired(service).matchFollowedController, ({ match }) =>
      config.followMatchToOpenProfessionalToggleButton(sport, match.id),
    )
  }

  private followLifeCycle(): void {
    const homeBloc = this.container.getRequired(IHomeBloc)
    const { appName } = this.container.getRequired(IAppService)
    const toast = this.container.getRequired(IToastService)
    this.running.add(
      lifeCycle.onStateChange((state) => {
        // The text is looked up at each pause and not once in the constructor, so that it follows
        // the current language.
        if (state === 'paused') toast.show(currentTexts(appBaseTexts).appToBackgroundTips(appName))
        homeBloc.handleAppLifecycleState(state)
      }),
    )
  }
}

/**
 * Any answer but confirm leaves the user where they are. The promise ends with the answer and
 * doesn't wait for the navigation, so a caller that awaits it isn't held up by the settings page.
 */
async function offerProfessionalMode(): Promise<void> {
  const answer = await ConfirmDialog.simple(currentTexts(appBaseTexts).openProfessionalAlert)
  if (answer === ConfirmDialogResult.confirm)
    void router.navigate(new MatchScoreFootballSetting({ isDisableTitle: false }))
}
