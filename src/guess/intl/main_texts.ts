/*
 * Holds the texts of the home page, its menu and the question before a reset, for three languages.
 * The Hong Kong version starts from the simplified texts and replaces those that are written
 * differently; English uses the simplified ones.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusMainTitle: '飞猜PK',
  /** The name of the menu's button, for screen readers. */
  menu: '菜单',
  gusMainTitleTabHot: '热门',
  gusMainTitleTabGuess: '预测',
  gusMainTitleTabRanking: '排榜',
  gusMainTitleTabFollowed: '关注',
  gusMenuPopupItemMyGuess: '我的预测',
  // The unit 金币 gives 金币明细.
  gusMenuPopupItemMoneyDetail: (unit: string) => `${unit}明细`,
  gusMenuPopupItemRule: '玩法规则',
  gusMenuPopupItemResetRecord: '重置成绩',
  gusUseResetTicketConfirmTips: (count: number) => `重置成绩需使用${count}张重置券，是否确认？`,
  // The amount is a string, so the caller formats it. It is followed directly by the unit: 100 and
  // 金币 give 100金币.
  gusResetRecordConfirmTips: (amount: string, unit: string) => `重置成绩需支付${amount}${unit}，是否确认？`,
}

/** The texts of the game's home page and its menu. */
export const mainTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusMainTitle: '飛猜PK',
    menu: '選單',
    gusMainTitleTabHot: '熱門',
    gusMainTitleTabGuess: '預測',
    gusMainTitleTabFollowed: '關注',
    gusMenuPopupItemMyGuess: '我的預測',
    gusMenuPopupItemMoneyDetail: (unit: string) => `${unit}明細`,
    gusMenuPopupItemRule: '玩法規則',
    gusMenuPopupItemResetRecord: '重置成績',
    gusUseResetTicketConfirmTips: (count: number) => `重置成績需使用${count}張重置券，是否確認？`,
    gusResetRecordConfirmTips: (amount: string, unit: string) => `重置成績需支付${amount}${unit}，是否確認？`,
  },
  en: simplified,
})
