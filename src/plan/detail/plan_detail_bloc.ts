import type { Subscription } from 'rxjs'
import type { IAppService } from '#/core/contract/app_service.ts'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { FollowUserModel, IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { IPaymentService } from '#/core/contract/payment_service.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import type { OnLoadError } from '#/framework/vq_rx_bloc/content_loader.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { PlanDetailModel } from '#/plan/model/plan_detail_model.ts'
import type { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { PlanStatusType } from '#/plan/type/plan_status_type.ts'

interface Services {
  planService: IPlanRemoteService
  paymentService: IPaymentService
  currentUser: ICurrentUserService
  followUserService: IFollowUserService
  appService: IAppService
}

/** A plan as the current user may see it. What this user has bought is removed when another one logs in. */
export class PlanDetailBloc extends RxContentBloc<PlanDetailModel> {
  private readonly planId: number
  private readonly services: Services
  private readonly changes: Subscription
  /**
   * The last change of whom the user follows, if it came after the plan was requested. The reply may be older than
   * that.
   */
  private heard: FollowUserModel | undefined

  constructor(planId: number, services: Services) {
    super()
    this.planId = planId
    this.services = services
    let shownTo = this.userId
    this.changes = laterUserIds(services.currentUser).subscribe((userId) => {
      void this.load()
      if (shownTo !== undefined) this.content.next(undefined)
      shownTo = userId
    })
    this.changes.add(
      services.followUserService.followUserController.subscribe((change) => {
        if (change.kind !== undefined && change.kind !== FollowedUserType.plan) return
        this.heard = change
        const plan = this.content.value
        if (plan?.author.id === change.userId) this.content.next(withFollow(plan, change))
      }),
    )
  }

  /**
   * Pays for the plan. Does nothing if the plan's last load has failed: it may be paid for already, or cost more by
   * now.
   */
  async unlock(onError: OnLoadError): Promise<void> {
    const { planService, paymentService } = this.services
    const progress = this.contentProgress.value
    const isRenewed = progress instanceof Complete && progress.result instanceof Success
    const plan = this.content.value
    if (!isRenewed || plan?.status !== PlanStatusType.locked) return
    const { planId, userId } = this
    const { payYuanbao: yuanbao } = plan
    const { kind } = await paymentService.pay({
      what: `plan ${planId}`,
      coupon: { project: CouponProject.plan, fun: CouponFun.query, id: planId, yuanbao },
      send: (choice) => planService.unlockPlan(planId, yuanbao, choice),
    })
    // After a login the plan is being loaded already.
    if (kind === 'stopped' || kind === 'loggedIn') return
    const shown = this.content.value
    if (kind === 'paid' && shown && userId === this.userId)
      this.content.next({ ...shown, status: PlanStatusType.unlocked })
    await this.load(onError)
  }

  override dispose(): void {
    super.dispose()
    this.changes.unsubscribe()
    this.services.planService.dispose()
  }

  protected async getContentData(): Promise<Result<PlanDetailModel>> {
    const { planService, appService } = this.services
    this.heard = undefined
    const result = await planService.getPlanDetail(this.planId, appService.languageType.value!)
    return result instanceof Failure ? result : new Success(withFollow(result.data, this.heard))
  }

  private get userId(): number | undefined {
    return this.services.currentUser.user.value?.userId
  }
}

const withFollow = (plan: PlanDetailModel, follow?: FollowUserModel): PlanDetailModel =>
  follow?.userId === plan.author.id
    ? { ...plan, author: { ...plan.author, isFocus: follow.isFollowed } }
    : plan
