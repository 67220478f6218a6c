/*
 * Holds the list of VIP benefits, which a load inherited from `RxContentBloc` gets from the member
 * service through `getContentData`.
 */
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { VipBenefitModel } from '#/member/model/vip_benefit_model.ts'
import type { IMemberService } from '#/member/service/member_service.ts'

export class VipBenefitBloc extends RxContentBloc<readonly VipBenefitModel[]> {
  private readonly service: IMemberService

  constructor(service: IMemberService) {
    super()
    this.service = service
  }

  protected override getContentData() {
    return this.service.getVipBenefits()
  }
}
