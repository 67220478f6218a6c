/*
 * Defines the texts of a feed's filter per locale, including the hints for when no author or no
 * league is chosen.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * The titles and the tabs for authors and leagues read the same but have separate keys, so
 * changing one leaves the other as it was.
 */
const simplified = {
  prArticleCostFilterTitle: '文章类型',
  prArticleFilterButton: '筛选',
  prArticleFilterByAuthorTitle: '作者筛选',
  prArticleFilterByLeagueTitle: '赛事筛选',
  prArticleOptionFilterEmptySelectAuthorTips: '至少要选择一个作者',
  prArticleOptionFilterEmptySelectLeagueTips: '至少要选择一个赛事',
  prArticleOptionFilterTabAuthor: '作者筛选',
  prArticleOptionFilterTabLeague: '赛事筛选',
}

/** The texts of a feed's filter. */
export const optionFilterTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    prArticleCostFilterTitle: '文章類型',
    prArticleFilterButton: '篩選',
    prArticleFilterByAuthorTitle: '作者篩選',
    prArticleFilterByLeagueTitle: '賽事篩選',
    prArticleOptionFilterEmptySelectAuthorTips: '至少要選擇一個作者',
    prArticleOptionFilterEmptySelectLeagueTips: '至少要選擇一個賽事',
    prArticleOptionFilterTabAuthor: '作者篩選',
    prArticleOptionFilterTabLeague: '賽事篩選',
  },
  en: simplified,
})
