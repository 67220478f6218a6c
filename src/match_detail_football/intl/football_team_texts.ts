import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeFoTeamHomepageClubRankTitle: '俱乐部排名',
  maDeFoTeamHomePageCountryRank: '世界排名',
  maDeFoTeamHomepageBuildTime: '成立时间',
  maDeFoTeamHomePageTabInformationTitleOfSeason: '赛季数据',
  maDeFoTeamHomePageTabFeatureTitle: '球队特点',
  maDeFoTeamHomePageTeamFeatureTypeOfAdvantage: '优势',
  maDeFoTeamHomePageTeamFeatureTypeOfDisadvantage: '弱点',
  maDeFoTeamHomePageTeamFeatureTypeOfStyle: '风格',
  maDeFoTeamHomePageTitleOfTransfer: '转会记录',
  maDeFoTeamTransferSubtitles: '球员,去向,球队/时间,类型',
  maDeFoTeamTransferTypeOfAll: '全部',
  maDeFoTeamTransferTypeOfIn: '转入',
  maDeFoTeamTransferTypeOfOut: '转出',
  maDeFoTeamLineupUnit: '万',
  maDeFoTeamLineupCurrency: '欧元',
}

/** The texts on the page of a football team. */
export const footballTeamTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeFoTeamHomepageClubRankTitle: '俱樂部排名',
    maDeFoTeamHomePageCountryRank: '世界排名',
    maDeFoTeamHomepageBuildTime: '成立時間',
    maDeFoTeamHomePageTabInformationTitleOfSeason: '賽季數據',
    maDeFoTeamHomePageTabFeatureTitle: '球隊特點',
    maDeFoTeamHomePageTeamFeatureTypeOfAdvantage: '優勢',
    maDeFoTeamHomePageTeamFeatureTypeOfDisadvantage: '弱點',
    maDeFoTeamHomePageTeamFeatureTypeOfStyle: '風格',
    maDeFoTeamHomePageTitleOfTransfer: '轉會記錄',
    maDeFoTeamTransferSubtitles: '球員,去向,球隊/時間,類型',
    maDeFoTeamTransferTypeOfAll: '全部',
    maDeFoTeamTransferTypeOfIn: '轉入',
    maDeFoTeamTransferTypeOfOut: '轉出',
    maDeFoTeamLineupUnit: '萬',
    maDeFoTeamLineupCurrency: '歐元',
  },
  en: simplified,
})
