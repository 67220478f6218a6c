/*
 * Two content blocs that each fetch one part of the recharge page from the wallet service. The
 * base class does the loading through getContentData.
 */
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { RechargeConfigModel, RechargePresetListModel } from '#/wallet/recharge/recharge_models.ts'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'

/** The ways to pay. */
export class RechargeConfigBloc extends RxContentBloc<RechargeConfigModel> {
  protected readonly getContentData: IWalletService['getRechargeConfig']

  constructor(walletService: IWalletService) {
    super()
    // The field can be set only after super(). The arrow function calls the method on
    // walletService, so its `this` stays right.
    this.getContentData = () => walletService.getRechargeConfig()
  }
}

/** The amounts for sale. */
export class RechargePresetListBloc extends RxContentBloc<RechargePresetListModel> {
  protected readonly getContentData: IWalletService['getRechargePresetList']

  constructor(walletService: IWalletService) {
    super()
    this.getContentData = () => walletService.getRechargePresetList()
  }
}
