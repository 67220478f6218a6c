import { SportsType } from '#/core/type/sports_type.ts'
import { int, member, page } from '#/framework/vq_router2/page.ts'

/** The plans that the user has bought, as a tab. */
export const MyPaidPlan = page()('MyPaidPlan')

/** The plans on a match, which stand in the match's page. */
export const PlanMatchPlanList = page()('PlanMatchPlanList', {
  sportsType: member(SportsType),
  scheduleId: int,
})

/** Experts whose plans the servers recommend, side by side. */
export const PlanRecommendedAuthor = page()('PlanRecommendedAuthor')
