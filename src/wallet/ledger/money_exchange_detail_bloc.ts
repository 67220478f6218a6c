import { Paging } from '#/framework/vq/paging.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import type {
  MoneyExchangeDetailModel,
  MoneyExchangeDetailTypeModel,
} from '#/wallet/ledger/money_exchange_detail_model.ts'
import type { IWalletService } from '#/wallet/service/wallet_service.ts'

/** How far back the list goes. The servers use these numbers. */
export enum LedgerPeriod {
  today = 1,
  last1Week = 2,
  last1Month = 3,
  last3Month = 4,
}

/** Identifies a movement, which has no id. No two movements leave the same balance at the same moment. */
export const keyOfMovement = ({ oprTime, qiuBi, balance, description }: MoneyExchangeDetailModel): string =>
  [oprTime.getTime(), qiuBi, balance, description].join()

/**
 * The movements of the user's coins: everything they have got or spent. The user can choose a period and one of the
 * server's types.
 */
export class MoneyExchangeDetailBloc extends RxPagingBloc<MoneyExchangeDetailModel> {
  readonly typeList = new ValueSubject<readonly MoneyExchangeDetailTypeModel[]>([])
  /** The first type is chosen as soon as the types are known. */
  readonly currentSelectType = new ValueSubject<MoneyExchangeDetailTypeModel | undefined>(undefined)
  readonly currentSelectedDate = new ValueSubject(LedgerPeriod.last3Month)
  private readonly walletService: IWalletService

  constructor(walletService: IWalletService) {
    super(keyOfMovement)
    this.walletService = walletService
  }

  setCurrentSelectType(type: MoneyExchangeDetailTypeModel): void {
    this.choose(this.currentSelectType, type)
  }

  setCurrentDateType(period: LedgerPeriod): void {
    this.choose(this.currentSelectedDate, period)
  }

  protected async getPagingData(pageIndex?: number): Promise<Result<Paging<MoneyExchangeDetailModel>>> {
    if (!this.currentSelectType.value) {
      const types = await this.walletService.fetchMoneyExchangeDetailType()
      if (types instanceof Failure) return types
      // Another load may have brought the types meanwhile, and the user may have chosen one.
      if (!this.currentSelectType.value) {
        this.typeList.next(types.data)
        this.currentSelectType.next(types.data[0])
      }
    }
    const type = this.currentSelectType.value
    if (!type) return new Success(new Paging([]))
    return this.walletService.fetchMoneyExchangeDetail(this.currentSelectedDate.value, type.value, pageIndex)
  }

  private choose<T>(current: ValueSubject<T>, choice: T): void {
    if (choice === current.value) return
    current.next(choice)
    this.beginAnew()
  }
}
