import type { CouponUse } from '#/core/contract/payment_service.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { CouponPayModel } from '#/wallet/coupon_pay/coupon_pay_model.ts'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'

export class CouponPayBloc extends RxContentBloc<CouponPayModel> {
  private readonly service: IWalletService
  private readonly use: CouponUse

  constructor(service: IWalletService, use: CouponUse) {
    super()
    this.service = service
    this.use = use
  }

  protected getContentData() {
    return this.service.getCouponSelectList(this.use)
  }
}
