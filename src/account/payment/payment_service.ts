import { paymentTexts } from '#/account/intl/payment_texts.ts'
import type { PaymentFlow } from '#/account/payment/payment_flow.ts'
import { PaymentTurn } from '#/account/payment/payment_turn.ts'
import { UnansweredPayments } from '#/account/payment/unanswered_payments.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import type { IPaymentService, Payment, PayOutcome } from '#/core/contract/payment_service.ts'
import { type IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Login } from '#/pages/member.ts'
import { serverInTime } from '#/platform/in_time.ts'
import { showLoadingUntil } from '#/ui/view_kit/prompt/show_loading_until.tsx'

/** What every payment needs. */
export interface PaymentServices {
  readonly loginManager: IUserLoginManager
  readonly logger: ILogger
  readonly unanswered: UnansweredPayments
  /** Shows a message, even if the page on which the user paid has closed. */
  tell(message: string): void
}

/** Lets one payment run at a time. The code of a payment itself is loaded with the first one. */
export class PaymentService implements IPaymentService {
  private readonly services: PaymentServices
  private Flow: typeof PaymentFlow | undefined
  private running: PaymentTurn | undefined

  constructor(
    loginManager: IUserLoginManager,
    toastService: IToastService,
    logger: ILogger,
    storage: IStorage,
  ) {
    this.services = {
      loginManager,
      logger,
      unanswered: new UnansweredPayments(storage),
      tell: (message) => void toastService.show(message, { gravity: ToastGravity.CENTER }),
    }
  }

  forgetBalances(): void {
    this.services.unanswered.forgetProofs()
  }

  async pay<T = void>(payment: Payment<T>): Promise<PayOutcome<T>> {
    const { running } = this
    const turn = new PaymentTurn()
    // A second tap on the same page while a payment is running.
    if (running && !running.isStopped && running.page === turn.page) return { kind: 'stopped' }
    if (running?.isSent) {
      this.services.tell(currentTexts(paymentTexts).isPaying)
      return { kind: 'stopped' }
    }
    // The user has gone to another page and left a payment sheet open on the first. It would block all other payments.
    running?.stop()
    this.running = turn
    try {
      return await this.payInTurn(payment, turn)
    } finally {
      if (this.running === turn) this.running = undefined
    }
  }

  private async payInTurn<T>(payment: Payment<T>, turn: PaymentTurn): Promise<PayOutcome<T>> {
    const { loginManager, logger, tell } = this.services
    const payer = loginManager.user.value
    if (!payer) {
      await router.navigate(new Login())
      return { kind: loginManager.user.value ? 'loggedIn' : 'stopped' }
    }
    try {
      this.Flow ??= await showLoadingUntil(serverInTime(loadFlow()))
    } catch (error) {
      logger.e('The code of payments could not be loaded', error)
      tell(FailureExt.explain(error)!)
      return { kind: 'stopped' }
    }
    if (turn.isStopped) return { kind: 'stopped' }
    return new this.Flow(payment, payer.userId, turn, this.services).run()
  }
}

const loadFlow = () => import('#/account/payment/payment_flow.ts').then((file) => file.PaymentFlow)
