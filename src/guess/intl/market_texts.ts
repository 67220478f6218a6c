/*
 * Names the markets, their sides and their lines, and holds two hints that refuse a prediction.
 * Texts that the Hong Kong version doesn't replace, such as 大小, are taken from the simplified
 * ones.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusPlayTypeAsianFootball: '让球',
  gusPlayTypeAsianBasketball: '让分',
  gusPlayTypeOverUnder: '大小',
  gusOverUnderHandicap: (line: string) => `${line}球`,
  gusTeamWinText: '胜出',
  gusHomeTeam: '主队',
  gusAwayTeam: '客队',
  gusGameOptionHome: '支持主',
  gusGameOptionAway: '支持客',
  gusGameOptionOver: '支持大',
  gusGameOptionUnder: '支持小',
  gusEndTips: '本赛事已截止，请选择另一场',
  gusRepeatPlayTips: '大小，让球（让分）只能各预测一次',
}

/** The texts of the two markets: their names, their sides and their lines. */
export const marketTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusPlayTypeAsianFootball: '讓球',
    gusPlayTypeAsianBasketball: '讓分',
    gusTeamWinText: '勝出',
    gusHomeTeam: '主隊',
    gusAwayTeam: '客隊',
    gusEndTips: '本賽事已截止，請選擇另一場',
    gusRepeatPlayTips: '大小，讓球（讓分）只能各預測一次',
  },
  en: simplified,
})
