/*
 * Holds the wording of a plan with its stages, picks and states for three locales. The simplified
 * set is the base: zh_HK spreads it and then overrides what differs, and en is the very same
 * object. A key left out of zh_HK therefore falls back to the simplified wording.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  planDetailPagePublishTime: (time: string) => `${time} 发布`,
  planDetailPageReasonContentTitle: '推荐理由：',
  planDetailPageMaskTips: '解锁后可查看推荐项及分析',
  planDetailAgreement:
    '发表内容仅供参考，购彩请前往线下，倡导理性消费。点击查看@《风险及免责声明》@#《增值服务协议》#',
  planChineseNumerals: '零,一,二,三,四,五,六,七,八,九,十',
  // Takes the numeral as text, so '三' gives '阶段三'. In planChineseNumerals the numerals are
  // separated by commas and start at 零, so after a split the position equals the number.
  planMatchNumber: (numeral: string) => `阶段${numeral}`,
  planRecommendFlag: '推荐',
  planFirstRecommendFlag: '主推',
  planSecondRecommendFlag: '次推',
  planPlayTypeRq: '胜负',
  planPlayTypeDx: '进球数',
  planPlayTypeJcSpf: '胜平负',
  planPlayTypeJcRqSpf: '让球',
  planPlayTypeOptionHomeWin: '主胜',
  planPlayTypeOptionDraw: '平',
  planPlayTypeOptionAwayWin: '客胜',
  planPlayTypeOptionDq: '大',
  planPlayTypeOptionXq: '小',
  planStatusComingSoon: '即将更新 敬请留意',
  planStatusEnded: '本期已结束',
  planStatusLocked: '解锁',
  planStatusUnlocked: '已解锁',
  planStatusNotHitThisPeriod: '本期未红单',
}

/** A plan with its picks, and buying it. */
export const detailTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    planDetailPagePublishTime: (time: string) => `${time} 發布`,
    planDetailPageReasonContentTitle: '推薦理由：',
    planDetailPageMaskTips: '解鎖後可查看推薦項及分析',
    planDetailAgreement:
      '發表內容僅供參考，購彩請前往線下，倡導理性消費。點擊查看@《風險及免責聲明》@#《增值服務協議》#',
    planMatchNumber: (numeral: string) => `階段${numeral}`,
    planRecommendFlag: '推薦',
    planPlayTypeRq: '勝負',
    planPlayTypeDx: '進球數',
    planPlayTypeJcSpf: '勝平負',
    planPlayTypeJcRqSpf: '讓球',
    planPlayTypeOptionHomeWin: '主勝',
    planPlayTypeOptionAwayWin: '客勝',
    planStatusComingSoon: '即將更新 敬請留意',
    planStatusEnded: '本期已結束',
    planStatusLocked: '解鎖',
    planStatusUnlocked: '已解鎖',
    planStatusNotHitThisPeriod: '本期未紅單',
  },
  en: simplified,
})
