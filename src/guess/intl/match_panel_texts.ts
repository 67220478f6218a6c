/*
 * Holds the headings and rules for the predictions on a match's page. The functions insert a
 * market name or the lowest odds into a sentence.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusMatchDetailFootballGameSection: '足球预测',
  gusMatchDetailBasketballGameSection: '篮球预测',
  gusMatchDetailGuessListSection: '热门高手',
  // The market name 让球 gives the heading 让球预测.
  gusPlayTypeTitle: (name: string) => `${name}预测`,
  gusFootballGuessDesc: '预测两队90分钟内(含补时)的结果',
  // The odds arrive as finished text, so rounding is up to the caller.
  gusPlayGameConditionDesc: (odds: string) => `赛前1分钟截止预测，数据低于${odds}时不能预测`,
}

/** The texts of the predictions on a match's page. */
export const matchPanelTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusMatchDetailFootballGameSection: '足球預測',
    gusMatchDetailBasketballGameSection: '籃球預測',
    gusMatchDetailGuessListSection: '熱門高手',
    gusPlayTypeTitle: (name: string) => `${name}預測`,
    gusFootballGuessDesc: '預測兩隊90分鐘內(含補時)的結果',
    gusPlayGameConditionDesc: (odds: string) => `賽前1分鐘截止預測，數據低於${odds}時不能預測`,
  },
  en: simplified,
})
