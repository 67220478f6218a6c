/*
 * Loads one plan, pays for it, and keeps it in step with the current user. The content changes
 * through a load, a change of user, a payment, or news that its author was followed or unfollowed
 * elsewhere. `unlock` needs a locked plan whose last load succeeded; after the payment it loads
 * the plan again, so that the server has the last word on the status.
 */
import type { Subscription } from 'rxjs'
import type { IAppService } from '#/core/contract/app_service.ts'
import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { FollowNews } from '#/core/contract/follow_news.ts'
import type { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { IPaymentService } from '#/core/contract/payment_service.ts'
import { CouponFun } from '#/core/type/coupon_fun.ts'
import { CouponProject } from '#/core/type/coupon_project.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { type Result, Success } from '#/framework/vq/result.ts'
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
  private readonly news: FollowNews
  private readonly otherUsers: Subscription

  constructor(planId: number, services: Services) {
    super()
    this.planId = planId
    this.services = services
    // The user for whom the content was last requested; undefined is a guest.
    let shownTo = this.userId
    this.otherUsers = laterUserIds(services.currentUser).subscribe((userId) => {
      void this.load()
      // From user 5 to a guest the content is cleared. From a guest to user 6 it stays until the
      // new answer comes, as a guest has bought nothing.
      if (shownTo !== undefined) this.content.next(undefined)
      shownTo = userId
    })
    // `userId` is the followed author here, not the current user.
    this.news = new FollowNews(FollowedUserType.plan, services.followUserService, (userId) => {
      const plan = this.content.value
      if (plan?.author.id === userId) this.content.next(this.withNews(plan))
    })
  }

  /**
   * Pays for the plan. Does nothing if the plan's last load has failed: it may be paid for already, or cost more by
   * now.
   */
  async unlock(onError: OnLoadError): Promise<void> {
    const { planService, paymentService } = this.services
    const progress = this.contentProgress.value
    // A load that is still running fails this test too, not only one that went wrong.
    const isRenewed = progress instanceof Complete && progress.result instanceof Success
    const plan = this.content.value
    if (!isRenewed || plan?.status !== PlanStatusType.locked) return
    // The user is noted before the wait, so that a plan paid for by user 5 isn't shown as unlocked
    // to user 6.
    const { planId, userId } = this
    const { payYuanbao: yuanbao } = plan
    const { kind } = await paymentService.pay({
      what: `plan ${planId}`,
      coupon: { project: CouponProject.plan, fun: CouponFun.query, id: planId, yuanbao },
      send: (choice) => planService.unlockPlan(planId, choice!),
    })
    // After a login the plan is being loaded already.
    if (kind === 'stopped' || kind === 'loggedIn') return
    // Read again, since a load or follow news may have replaced the content during the payment.
    const shown = this.content.value
    if (kind === 'paid' && shown && userId === this.userId)
      this.content.next({ ...shown, status: PlanStatusType.unlocked })
    // Also runs after a refused or unknown outcome. If it fails, the next `unlock` does nothing
    // until a load succeeds.
    await this.load(onError)
  }

  override dispose(): void {
    super.dispose()
    this.news.dispose()
    // Without this, a later login would start a load on a disposed bloc.
    this.otherUsers.unsubscribe()
    this.services.planService.dispose()
  }

  protected getContentData(): Promise<Result<PlanDetailModel>> {
    const { planService, appService } = this.services
    const request = planService.getPlanDetail(this.planId, appService.languageType.value!)
    // The news is laid over the answer, so a follow made during the request isn't lost.
    return this.news.addTo(request, (plan) => this.withNews(plan))
  }

  private withNews(plan: PlanDetailModel): PlanDetailModel {
    const { author } = plan
    // `??` lets a reported unfollow win: false replaces a true from the server, and only missing
    // news falls back on the answer.
    const isFocus = this.news.of(author.id)?.isFollowed ?? author.isFocus
    return { ...plan, author: { ...author, isFocus } }
  }

  private get userId(): number | undefined {
    return this.services.currentUser.user.value?.userId
  }
}
