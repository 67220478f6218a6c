import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  gusGameHasGuessText: '有推荐',
  gusListInjuryTimeLabel: '补',
  gusGameFilterEmptySelectLeagueTips: '至少要选择一个赛事',
  gusOptionFilterCloseButton: '关闭',
  gusOptionFilterSelectAllButton: '全选',
  gusOptionFilterInvertButton: '反选',
  gusOptionFilterConfirmButton: '确认',
}

/** The matches of the day and the filter by league. */
export const gameTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    gusGameHasGuessText: '有推薦',
    gusListInjuryTimeLabel: '補',
    gusGameFilterEmptySelectLeagueTips: '至少要選擇一個賽事',
    gusOptionFilterCloseButton: '關閉',
    gusOptionFilterSelectAllButton: '全選',
    gusOptionFilterInvertButton: '反選',
    gusOptionFilterConfirmButton: '確認',
  },
  en: simplified,
})
