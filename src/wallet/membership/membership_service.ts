/*
 * Carries a purchase of a package from the user's request to the payment service. Each buying
 * method first sees to it that somebody is logged in, then gives `sell` the three steps in which
 * the two kinds of package differ. `sell` has `prepare` fetch dialogs, packages and a fresh user
 * together, lets the user choose and turns the choice into a `Payment`. Both methods share
 * `isPreparing`, so while one sale is loading no other can begin.
 */
import type { User } from '#/account/model/user.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IMembershipService } from '#/core/contract/membership_service.ts'
import type { IPaymentService, Payment } from '#/core/contract/payment_service.ts'
import { type IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { dataOrThrow, Failure, type Result } from '#/framework/vq/result.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Login } from '#/pages/member.ts'
import { serverInTime } from '#/platform/in_time.ts'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { adFreePayment, vipPayment } from '#/wallet/membership/package_payments.ts'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'

interface Services {
  readonly walletService: IWalletService
  readonly paymentService: IPaymentService
  readonly loginManager: IUserLoginManager
  readonly toastService: IToastService
}

/**
 * The type `Dialogs` is taken from this function, so the dialogs are loaded by the dynamic import
 * when a sale is prepared, not together with this service.
 */
const loadDialogs = () => import('#/wallet/membership/package_dialogs.tsx')
type Dialogs = Awaited<ReturnType<typeof loadDialogs>>

/**
 * `B` ties the steps together: a block that `load` fetched is what `choose` returns and
 * `toPayment` takes.
 */
interface Sale<B> {
  load(): Promise<Result<B[]>>
  choose(dialogs: Dialogs, blocks: readonly B[], user: User): Promise<B | undefined>
  toPayment(service: IWalletService, block: B): Payment
}

export class MembershipService implements IMembershipService {
  private readonly services: Services
  private isPreparing = false

  constructor(services: Services) {
    this.services = services
  }

  async buyVip(): Promise<void> {
    const { loginManager, walletService } = this.services
    if (!loginManager.user.value) {
      await router.navigate(new Login())
      return
    }
    await this.sell({
      load: () => walletService.getVipBlockList(),
      choose: (dialogs, blocks, { isVip }) => dialogs.chooseVipPackage(blocks, isVip),
      toPayment: vipPayment,
    })
  }

  async buyAdFree(): Promise<void> {
    const { loginManager, walletService } = this.services
    // The user is read again after the navigation. If there is still none, the sale ends here.
    if (!loginManager.user.value) await router.navigate(new Login())
    if (!loginManager.user.value) return
    await this.sell({
      load: () => walletService.getAdBlockList(),
      choose: (dialogs, blocks, { closeAdTime }) => dialogs.chooseAdFreePackage(blocks, closeAdTime),
      toPayment: adFreePayment,
    })
  }

  private async sell<B>({ load, choose, toPayment }: Sale<B>): Promise<void> {
    // No await stands between this check and setting the flag, so two quick taps can't both get
    // through.
    if (this.isPreparing) return
    const { walletService, paymentService, toastService } = this.services
    this.isPreparing = true
    // A rejection becomes a `Failure` value, so the lines below still run: the flag is cleared and
    // the reason is shown.
    const offer = await showLoadingUnlessLeft(this.prepare(load).catch(Failure.from))
    this.isPreparing = false
    // Nothing is offered unless everything has loaded. The user is told why.
    if (offer instanceof Failure)
      toastService.show(FailureExt.explain(offer) ?? '', { gravity: ToastGravity.CENTER })
    // An empty list of packages ends the sale without a message, as does a missing offer.
    if (!offer || offer instanceof Failure || offer.blocks.length === 0) return
    const block = await choose(offer.dialogs, offer.blocks, offer.user)
    if (block) await paymentService.pay(toPayment(walletService, block))
  }

  private async prepare<B>(load: () => Promise<Result<B[]>>) {
    // The three requests run side by side, and `dataOrThrow` makes a failed result reject, so one
    // failure fails the whole offer.
    const [dialogs, blocks, user] = await Promise.all([
      serverInTime(loadDialogs()),
      load().then(dataOrThrow),
      // The app may have closed during an earlier payment. The stored user then lacks what was bought.
      this.services.loginManager.refreshUser().then(dataOrThrow),
    ])
    return { dialogs, blocks, user }
  }
}
