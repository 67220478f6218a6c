/*
 * Supplies the author's page with its labels for three locales. The zh_HK set spreads the
 * simplified one and then overrides what is written differently, so '近' is inherited, while en
 * reuses the simplified set unchanged.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  planAuthorHomeOnSalePlan: '在售单',
  planAuthorHomeHistoryPlan: '历史单',
  planAuthorHomeEmptyTitle: '计划单',
  planAuthorHomePlanResultNear: '近',
  planAuthorHomePlanResultFar: '远',
}

/** The texts of an author's page. */
export const authorHomeTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    planAuthorHomeOnSalePlan: '在售單',
    planAuthorHomeHistoryPlan: '歷史單',
    planAuthorHomeEmptyTitle: '計劃單',
    planAuthorHomePlanResultFar: '遠',
  },
  en: simplified,
})
