import { distinctUntilChanged, map, type Subscription, skip, startWith } from 'rxjs'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IPaymentService } from '#/core/contract/payment_service.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { VipBlockModel } from '#/wallet/membership/package_models.ts'
import { vipPayment } from '#/wallet/membership/package_payments.ts'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'
import type { VipMatchDetailModel } from '#/wallet/vip_match/vip_match_models.ts'

interface VipMatch {
  readonly detail: VipMatchDetailModel
  /** Whether the user may see the analysis. If not, the membership is offered. */
  readonly isUnlocked: boolean
}

interface Services {
  readonly walletService: IWalletService
  readonly paymentService: IPaymentService
  readonly loginManager: IUserLoginManager
}

/** The members' analysis of a match. It loads again when another user logs in, and when a membership begins or ends. */
export class VipMatchBloc extends RxContentBloc<VipMatch> {
  private readonly services: Services
  private readonly sportsType: SportsType
  private readonly scheduleId: number
  private readonly subscription: Subscription

  constructor(services: Services, sportsType: SportsType, scheduleId: number) {
    super()
    this.services = services
    this.sportsType = sportsType
    this.scheduleId = scheduleId
    const { user } = services.loginManager
    this.subscription = user
      .pipe(
        startWith(user.value),
        map((it) => ({ userId: it?.userId, isVip: it?.isVip ?? false })),
        distinctUntilChanged((a, b) => a.userId === b.userId && a.isVip === b.isVip),
        skip(1),
      )
      .subscribe(({ isVip }) => {
        // A user who only logs in to buy the membership must find their package still chosen. So the content stays
        // until the new one has come.
        if (isVip || this.content.value?.isUnlocked) this.content.next(undefined)
        void this.load()
      })
  }

  async buy(block: VipBlockModel): Promise<void> {
    const { walletService, paymentService } = this.services
    const { kind } = await paymentService.pay(vipPayment(walletService, block))
    if (kind !== 'stopped') await this.load()
  }

  override dispose(): void {
    super.dispose()
    this.subscription.unsubscribe()
  }

  protected async getContentData(): Promise<VipMatch> {
    const { walletService, loginManager } = this.services
    const detail = dataOrThrow(await walletService.getVipMatchDetail(this.sportsType, this.scheduleId))
    return { detail, isUnlocked: detail.isShow || (loginManager.user.value?.isVip ?? false) }
  }
}

/** The packages of the membership with their prices, for a user who isn't a member. */
export class VipPackagesBloc extends RxContentBloc<readonly VipBlockModel[]> {
  private readonly walletService: IWalletService
  private readonly loginManager: IUserLoginManager

  constructor(walletService: IWalletService, loginManager: IUserLoginManager) {
    super()
    this.walletService = walletService
    this.loginManager = loginManager
  }

  /** Loads the packages again. If that fails, the old ones are removed, so that they aren't sold at old prices. */
  renew(): void {
    void this.load(() => this.content.next(undefined))
  }

  protected async getContentData(): Promise<readonly VipBlockModel[]> {
    const { walletService, loginManager } = this
    const [blocks] = await Promise.all([
      walletService.getVipBlockList().then(dataOrThrow),
      // The app may have closed during an earlier payment. The stored user then doesn't know about the membership.
      loginManager.user.value && loginManager.refreshUser().then(dataOrThrow),
    ])
    return blocks
  }
}
