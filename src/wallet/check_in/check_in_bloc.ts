import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import type { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { isRefusal } from '#/core/http/to_result.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { inTime } from '#/platform/in_time.ts'
import type { CheckInCalendarModel, CheckInRightModel } from '#/wallet/check_in/check_in_models.ts'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'

/** The longest wait for the calendar after a check-in. The user has waited for the check-in itself before. */
const longestLookMs = 5000

/**
 * The check-ins of this month, and today's check-in. What counts as today is decided by the phone's date, not by the
 * servers'.
 */
export class CheckInBloc extends RxContentBloc<CheckInCalendarModel> {
  private readonly walletService: IWalletService
  private readonly loginManager: IUserLoginManager
  private readonly today: Date

  constructor(walletService: IWalletService, loginManager: IUserLoginManager, today: Date) {
    super()
    this.walletService = walletService
    this.loginManager = loginManager
    this.today = today
  }

  isCheckedIn({ dates }: CheckInCalendarModel): boolean {
    return dates.includes(this.today.getDate())
  }

  async checkIn(): Promise<Result<CheckInRightModel>> {
    const result = await this.walletService.checkIn()
    const calendar = this.load()
    const isDone = result instanceof Success || (!isRefusal(result) && (await this.isDoneAfterAll(calendar)))
    if (!isDone) return result
    // The check-in may have brought the user a coupon.
    void refreshUntilKnown(this.loginManager)
    return result instanceof Success ? result : new Success({})
  }

  protected getContentData(): Promise<Result<CheckInCalendarModel>> {
    return this.walletService.getCheckInCalendar()
  }

  /** Whether the calendar shows today's check-in. This is how the app finds out if only the answer was lost. */
  private async isDoneAfterAll(calendar: Promise<Result<CheckInCalendarModel>>): Promise<boolean> {
    const result = await inTime('server', longestLookMs, calendar).catch(Failure.from)
    return result instanceof Success && this.isCheckedIn(result.data)
  }
}
