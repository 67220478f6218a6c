/*
 * Holds the title, the hint and the column names of the search for predictors, with only the hint
 * and 返还 rewritten for Hong Kong.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusSearchUserPageTitle: '搜索',
  gusSearchUserTextFieldHint: '请输入用户名搜索（两个字或以上）',
  gusUserDataNameWeek: '周',
  gusUserDataNameMonth: '月',
  gusUserDataNameSeason: '季',
  gusUserDataNameRestitution: '返还',
}

/** The texts of the search for predictors. */
export const searchTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusSearchUserTextFieldHint: '請輸入用戶名搜索（兩個字或以上）',
    gusUserDataNameRestitution: '返還',
  },
  en: simplified,
})
