import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDaLeagueSelectCustomTitle: '已选联赛',
  maDaLeagueSelectMarkTitle: '选择联赛',
  maDaLeagueSelectTopTips: '选中的赛事，将在比分页“自选”中展示，及在资料库提供便捷入口',
  maDaLeagueSelectFootballText: '足球',
  maDaLeagueSelectBasketballText: '篮球',
  maDaLeagueSelectMark: '选择',
  maDaLeagueSelectUnmark: '取消',
  maDaClearSelection: '清除选择',
  maDaClearAllLeagues: '是否清除所有已选联赛',
  maDaCustomLeagueEmptyDataTips: '暂无关注赛事，马上标记赛事',
  maDaCustomLeagueToSettingButton: '去设置',
}

/** The texts of the page on which users choose their own leagues. */
export const leagueSelectTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDaLeagueSelectCustomTitle: '已選聯賽',
    maDaLeagueSelectMarkTitle: '選擇聯賽',
    maDaLeagueSelectTopTips: '選中的賽事，將在比分頁“自選”中展示，及在資料庫提供便捷入口',
    maDaLeagueSelectFootballText: '足球',
    maDaLeagueSelectBasketballText: '籃球',
    maDaLeagueSelectMark: '選擇',
    maDaLeagueSelectUnmark: '取消',
    maDaClearSelection: '清除選擇',
    maDaClearAllLeagues: '是否清除所有已選聯賽',
    maDaCustomLeagueEmptyDataTips: '暫無關注賽事，馬上標記賽事',
    maDaCustomLeagueToSettingButton: '去設置',
  },
  en: simplified,
})
