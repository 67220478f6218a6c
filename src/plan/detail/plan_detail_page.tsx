/*
 * Connects the bloc of one plan to the screen: title and follow button in the frame, the stages in
 * the body, and a bar for unlocking below. The frame and the bar read the bloc's content directly
 * and stay without title, button and bar while there is none. The body goes through `ContentView`,
 * which gets the bloc and hands the plan to `Plan`. `Plan` works out from the model which stage is
 * the last and what number a coming one gets.
 */
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IPaymentService } from '#/core/contract/payment_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { PlanDetailBloc } from '#/plan/detail/plan_detail_bloc.ts'
import { ComingStage, Stage } from '#/plan/detail/stage.tsx'
import { UnlockBar } from '#/plan/detail/unlock_bar.tsx'
import { detailTexts } from '#/plan/intl/detail_texts.ts'
import { rowTexts } from '#/plan/intl/row_texts.ts'
import type { PlanDetailModel } from '#/plan/model/plan_detail_model.ts'
import type { PlanDetail } from '#/plan/routes.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { PlanStatusType } from '#/plan/type/plan_status_type.ts'
import { AuthorInfoWidget } from '#/plan/view/author_info_widget.tsx'
import { FollowPlannerButton } from '#/plan/view/follow_planner_button.tsx'
import { Disclaimer } from '#/ui/view/disclaimer.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './plan_detail_page.module.css'

/** One issue of an author's plan: its matches, and for buyers also the author's picks and reasons. */
export function PlanDetailPage({ planId }: ArgumentsOf<typeof PlanDetail>) {
  const texts = useTexts(rowTexts)
  const bloc = useBloc(
    (it) =>
      new PlanDetailBloc(planId, {
        planService: it.getRequired(IPlanRemoteService),
        paymentService: it.getRequired(IPaymentService),
        currentUser: it.getRequired(ICurrentUserService),
        followUserService: it.getRequired(IFollowUserService),
        appService: it.getRequired(IAppService),
      }),
  )
  // Undefined before the first load, and again when a logged-in user logs out or is replaced.
  const plan = useSubject(bloc.content)
  // Has a meaning only once there is a plan. Without one, a guest compares undefined with
  // undefined and gets true, but the bar that uses the value isn't drawn then.
  const isOwn = useSubject(useService(ICurrentUserService).user)?.userId === plan?.author.id
  return (
    <PageFrame
      title={plan && texts.planPeroidNum(plan.periodNum)}
      actions={
        plan && (
          <span className={styles.follow}>
            <FollowPlannerButton author={plan.author} />
          </span>
        )
      }
      className={styles.page}
    >
      <ContentView bloc={bloc}>{(shown) => <Plan plan={shown} />}</ContentView>
      {plan && <UnlockBar plan={plan} bloc={bloc} isOwn={isOwn} />}
    </PageFrame>
  )
}

/**
 * A stage is the last one by its number, not by its place in the list, and items that share the
 * highest number all count as last. The key joins the match number with the schedule id, so that
 * such items stay distinct.
 */
function Plan({ plan: { author, status, items } }: { plan: PlanDetailModel }) {
  const texts = useTexts(detailTexts)
  // With matches 1 and 2 this is 2, and a coming stage gets number 3. The 0 covers a plan without
  // items, for which `Math.max` would give -Infinity; the coming stage is then number 1.
  const lastNumber = Math.max(0, ...items.map(({ matchNumber }) => matchNumber))
  return (
    <div className={styles.plan}>
      <section className={styles.card}>
        <AuthorInfoWidget author={author} isWhole />
      </section>
      {status === PlanStatusType.comingSoon && (
        <ComingStage number={lastNumber + 1} records={author.stageRecords} />
      )}
      {items.map((item) => (
        <Stage
          key={`${item.matchNumber} ${item.match.scheduleId}`}
          item={item}
          records={author.stageRecords}
          status={status}
          isLast={item.matchNumber === lastNumber}
        />
      ))}
      <Disclaimer>{texts.planDetailAgreement}</Disclaimer>
    </div>
  )
}
