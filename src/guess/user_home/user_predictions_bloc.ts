import { Complete } from '#/framework/vq/progress.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import { RxPagingBloc } from '#/framework/vq_rx_bloc/rx_paging_bloc.ts'
import {
  type GuessInfoModel,
  UserGuessInfoPaging,
  type UserRecordModel,
} from '#/guess/model/prediction_models.ts'
import type { UserHomeModel } from '#/guess/model/predictor_models.ts'

type FetchPage = (pageIndex?: number) => Promise<Result<UserGuessInfoPaging>>

/** The predictions of a predictor in one sport, and the results of all of them. */
export class UserPredictionsBloc extends RxPagingBloc<GuessInfoModel> {
  readonly record = new ValueSubject<UserRecordModel | undefined>(undefined)
  private readonly home: RxContentBloc<UserHomeModel>
  private readonly fetchPage: FetchPage

  /** `home` has the predictor's ranks. It loads together with the first page, which doesn't wait for it. */
  constructor(home: RxContentBloc<UserHomeModel>, fetchPage: FetchPage) {
    super(({ key }) => key)
    this.home = home
    this.fetchPage = fetchPage
    this.pagingProgress.subscribe((progress) => {
      if (!(progress instanceof Complete && progress.result instanceof Success)) return
      const page = progress.result.data
      if (page instanceof UserGuessInfoPaging) this.record.next(page.record)
    })
  }

  override dispose(): void {
    super.dispose()
    this.record.close()
  }

  protected getPagingData(pageIndex?: number): Promise<Result<UserGuessInfoPaging>> {
    if (pageIndex === undefined) void this.home.load()
    return this.fetchPage(pageIndex)
  }
}
