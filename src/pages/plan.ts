import { SportsType } from '#/core/type/sports_type.ts'
import { int, member, page } from '#/framework/vq_router2/page.ts'

/** The page of an expert who sells plans. */
export const PlanAuthorHome = page()('PlanAuthorHome', { authorId: int })

/** The plans that the user has bought. They stand in a tab of another page. */
export const MyPaidPlan = page()('MyPaidPlan')

/** The plans on a match. They stand inside the match's page. */
export const PlanMatchPlanList = page()('PlanMatchPlanList', {
  sportsType: member(SportsType),
  scheduleId: int,
})

/** A row of experts whose plans the servers recommend. */
export const PlanRecommendedAuthor = page()('PlanRecommendedAuthor')
