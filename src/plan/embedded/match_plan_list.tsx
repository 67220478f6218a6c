import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import type { PlanMatchPlanList } from '#/pages/plan.ts'
import { rowTexts } from '#/plan/intl/row_texts.ts'
import { CardList } from '#/plan/list/card_list.tsx'
import type { PlanSimpleInfoModel } from '#/plan/model/plan_models.ts'
import { IPlanRemoteService } from '#/plan/service/plan_remote_service.ts'
import { AuthorInfoWidget } from '#/plan/view/author_info_widget.tsx'
import { PeriodTitle } from '#/plan/view/period_title.tsx'
import { PlanLink } from '#/plan/view/plan_links.tsx'
import { LabelFlag } from '#/plan/view/record_badges.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import styles from './match_plan_list.module.css'

/** The plans on a match. */
export function MatchPlanList({ sportsType, scheduleId }: ArgumentsOf<typeof PlanMatchPlanList>) {
  const service = useBloc((it) => it.getRequired(IPlanRemoteService))
  const bloc = useBloc(() => new ContentBloc(() => service.getMatchPlanList(sportsType, scheduleId)))
  return (
    <ContentView bloc={bloc} isRenewed>
      {(plans) => (
        <CardList items={plans} itemKey={({ periodId }) => periodId} height={110}>
          {(plan) => <MatchPlan plan={plan} />}
        </CardList>
      )}
    </ContentView>
  )
}

function MatchPlan({ plan }: { plan: PlanSimpleInfoModel }) {
  const texts = useTexts(rowTexts)
  const { periodId, author, browseNum } = plan
  const { stageRecords = [] } = author
  return (
    <PlanLink periodId={periodId} className={styles.plan}>
      <AuthorInfoWidget author={author} isWhole isInLink />
      <span className={styles.period}>
        <PeriodTitle plan={plan} />
        <span className={styles.facts}>
          {stageRecords.length > 0
            ? drawInPlace(stageRecords, ({ value }) => <LabelFlag>{value}</LabelFlag>)
            : browseNum > 0 && <MarkedText>{texts.planViewerCount(browseNum)}</MarkedText>}
        </span>
      </span>
    </PlanLink>
  )
}
