import type { Subscription } from 'rxjs'
import { appBaseTexts } from '#/app/app_base/intl/app_base_texts.ts'
import type { ICouponExpireService } from '#/core/contract/coupon_expire_service.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { MyCoupon } from '#/pages/wallet.ts'
import type { BottomNoticeModel } from '#/ui/view/notice/bottom_notice_widget.tsx'

const longestWaitForCouponsMs = 3000
const warningPauseMs = 24 * 60 * 60 * 1000
/** The key for the time when the user closed the warning, in milliseconds since 1970. */
const warningClosedKey = 'AppBase.platformWarningDisplayTime'

/** The notices above the tab bar. One is shown at a time, in the order in which they came. */
export class HomeNotices implements IDispose {
  readonly shown = new ValueSubject<BottomNoticeModel | undefined>(undefined)
  private readonly waiting: BottomNoticeModel[] = []
  private readonly storage: IStorage
  private coupons: Subscription | undefined
  private takeBackCoupons = () => {}

  constructor(storage: IStorage) {
    this.storage = storage
  }

  /** The notice about coupons that expire soon comes before the platform's warning. */
  async start(couponService: ICouponExpireService | undefined): Promise<void> {
    if (couponService) {
      this.coupons = couponService.expiredCount.subscribe((count) => this.tellOfCoupons(count, couponService))
      await Promise.race([couponService.refresh(), wait(longestWaitForCouponsMs)])
    }
    if (Date.now() - this.storage.getInt(warningClosedKey, 0) < warningPauseMs) return
    this.add({
      text: () => currentTexts(appBaseTexts).homePlatformWarning,
      alignment: 'center',
      onClose: () => void this.storage.putInt(warningClosedKey, Date.now()),
    })
  }

  dispose(): void {
    this.coupons?.unsubscribe()
    this.shown.close()
  }

  private tellOfCoupons(count: number, couponService: ICouponExpireService): void {
    // The notice on the screen may be about the coupons of a user who has logged out since.
    this.takeBackCoupons()
    if (count < 1) return
    this.takeBackCoupons = this.add({
      text: () => currentTexts(appBaseTexts).homeExpredCoupon(count),
      alignment: 'start',
      onClose: () => couponService.closeNotification(),
      onTap: () => void router.navigate(new MyCoupon()),
    })
  }

  /** Shows the notice, or queues it. The returned function takes it away, read or not. */
  private add(notice: BottomNoticeModel): () => void {
    const queued: BottomNoticeModel = {
      ...notice,
      onClose: () => {
        // A second tap must not close the next notice.
        if (this.shown.value !== queued) return
        takeBack()
        notice.onClose()
      },
    }
    const takeBack = () => {
      if (this.shown.value === queued) this.shown.next(this.waiting.shift())
      else if (this.waiting.includes(queued)) this.waiting.splice(this.waiting.indexOf(queued), 1)
    }
    if (this.shown.value) this.waiting.push(queued)
    else this.shown.next(queued)
    return takeBack
  }
}
