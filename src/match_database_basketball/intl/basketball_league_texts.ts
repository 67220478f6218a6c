import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDaBaLeagueMainTabPoints: '积分排行',
  maDaBaLeagueMainTabTeam: '球队统计',
  maDaBaLeagueMainTabPlayer: '球员统计',
  maDaBaEasternConference: '东部联盟',
  maDaBaWesternConference: '西部联盟',
  maDaBaNorthernConference: '北区',
  maDaBaSouthernConference: '南区',
  maDaBaLeaguePointHeaderItemNames: '排名$$球队$$胜$$负$$胜率$$胜差$$联盟$$近10$$状态',
  maDaBaLeaguePointWinningStreakText: '连胜',
  maDaBaLeaguePointLosingStreakText: '连败',
  maDaBaLeagueSeasonPeriodTypeRegular: '常规赛',
  maDaBaLeagueSeasonPeriodTypePlayoff: '季后赛',
  maDaBaLeagueSeasonPeriodTypePre: '季前赛',
  maDaBaCupMainGroupPointsHeaderItemNames: '排名$$球队$$总$$胜$$负$$胜率$$均得$$均失$$状态',
  maDaBaCupMainScheduleHeaderItemNames: '时间$$主队$$比分$$客队',
}

/** The texts on the page of a basketball league or cup. "$$" separates the titles of a table's columns. */
export const basketballLeagueTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDaBaLeagueMainTabPoints: '積分排行',
    maDaBaLeagueMainTabTeam: '球隊統計',
    maDaBaLeagueMainTabPlayer: '球員統計',
    maDaBaEasternConference: '東部聯盟',
    maDaBaWesternConference: '西部聯盟',
    maDaBaNorthernConference: '北區',
    maDaBaSouthernConference: '南區',
    maDaBaLeaguePointHeaderItemNames: '排名$$球隊$$勝$$負$$勝率$$勝差$$聯盟$$近10$$狀態',
    maDaBaLeaguePointWinningStreakText: '連勝',
    maDaBaLeaguePointLosingStreakText: '連敗',
    maDaBaLeagueSeasonPeriodTypeRegular: '常規賽',
    maDaBaLeagueSeasonPeriodTypePlayoff: '季後賽',
    maDaBaLeagueSeasonPeriodTypePre: '季前賽',
    maDaBaCupMainGroupPointsHeaderItemNames: '排名$$球隊$$總$$勝$$負$$勝率$$均得$$均失$$狀態',
    maDaBaCupMainScheduleHeaderItemNames: '時間$$主隊$$比分$$客隊',
  },
  en: simplified,
})
