import { ValueSubject } from '#/framework/vq/subject.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { type CouponModel, CouponSortType, type CouponStatus } from '#/wallet/coupon/coupon_model.ts'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'

/** The user's coupons for certain projects. */
export class MyCouponBloc extends RxContentBloc<CouponModel[]> {
  readonly sortType = new ValueSubject(CouponSortType.expire)
  protected readonly getContentData: () => ReturnType<IWalletService['getCoupons']>

  constructor(walletService: IWalletService, projects: readonly number[], status: CouponStatus) {
    super()
    this.getContentData = () => walletService.getCoupons(projects, this.sortType.value, status)
  }

  setSortType(sortType: CouponSortType): void {
    this.sortType.next(sortType)
    this.content.next(undefined)
    void this.load()
  }
}
