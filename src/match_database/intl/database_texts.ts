import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDaMainPageTitle: '资料库',
  maDaMainSearchHint: '搜索国家或联赛',
  maDaMainCustomLeaguesSection: '自选赛事',
  maDaMainSelectedLeagueEditButton: '编辑',
  maDaMainEmptySelectedLeagueTips1: '暂无关注联赛，联赛资料库点击',
  maDaMainEmptySelectedLeagueTips2: '即可关注',
  maDaMainEmptySelectedLeagueSetting: '  前往设置>',
  maDaMainHotLeaguesSection: '热门赛事',
  maDaMainContinentSection: '地区赛事',
  maDaCountryResultPageTitleSuffix: '赛事',
  maDaLeagueResultPageTitleSuffix: '赛事资料库',
  maDaSearchResultPageTitle: '搜索结果',
  maDaSearchPageSubTitleMatch: '赛事',
  maDaSearchPageSubTitleTeam: '球队',
  maDaSearchResultEmptyTips: '未能搜索到相关信息',
}

/** The texts of the pages on the way to a league: the home, the lists and the search. */
export const databaseTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDaMainPageTitle: '資料庫',
    maDaMainSearchHint: '搜索國家或聯賽',
    maDaMainCustomLeaguesSection: '自選賽事',
    maDaMainSelectedLeagueEditButton: '編輯',
    maDaMainEmptySelectedLeagueTips1: '暫無關注聯賽，聯賽資料庫點擊',
    maDaMainEmptySelectedLeagueTips2: '即可關注',
    maDaMainEmptySelectedLeagueSetting: '  前往設置>',
    maDaMainHotLeaguesSection: '熱門賽事',
    maDaMainContinentSection: '地區賽事',
    maDaCountryResultPageTitleSuffix: '賽事',
    maDaLeagueResultPageTitleSuffix: '賽事資料庫',
    maDaSearchResultPageTitle: '搜索結果',
    maDaSearchPageSubTitleMatch: '賽事',
    maDaSearchPageSubTitleTeam: '球隊',
    maDaSearchResultEmptyTips: '未能搜索到相關信息',
  },
  en: simplified,
})
