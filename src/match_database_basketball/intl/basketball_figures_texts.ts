import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDaBaLeagueTeamTechHeaderItemNames:
    '球队$$赛次$$平均得分$$平均失分$$投篮命中$$三分命中$$罚球命中$$平均篮板$$平均助攻$$平均盖帽$$平均抢断$$平均失误$$平均犯规',
  maDaBaLeagueTeamTechDragTips: '向左拖动显示更多',
  maDaBaLeaguePlayerStatisticsTypePoints: '得分',
  maDaBaLeaguePlayerStatisticsTypeShoot: '投篮',
  maDaBaLeaguePlayerStatisticsTypeThreePoint: '三分',
  maDaBaLeaguePlayerStatisticsTypeFreePoint: '罚球',
  maDaBaLeaguePlayerStatisticsTypeRebounds: '篮板',
  maDaBaLeaguePlayerStatisticsTypeAssists: '助攻',
  maDaBaLeaguePlayerStatisticsTypeBlocks: '盖帽',
  maDaBaLeaguePlayerStatisticsTypeSteals: '抢断',
  maDaBaLeaguePlayerStatisticsTypeTurnovers: '失误',
  maDaBaLeaguePlayerStatisticsTypeFouls: '犯规',
  maDaBaLeaguePlayerStatisticsTypeDoubleDouble: '两双',
  maDaBaLeaguePlayerStatisticsTypeTribleDouble: '三双',
}

/** The texts in the tables with figures of teams and players. "$$" separates the titles of the columns. */
export const basketballFiguresTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDaBaLeagueTeamTechHeaderItemNames:
      '球隊$$賽次$$平均得分$$平均失分$$投籃命中$$三分命中$$罰球命中$$平均籃板$$平均助攻$$平均蓋帽$$平均搶斷$$平均失誤$$平均犯規',
    maDaBaLeagueTeamTechDragTips: '向左拖動顯示更多',
    maDaBaLeaguePlayerStatisticsTypePoints: '得分',
    maDaBaLeaguePlayerStatisticsTypeShoot: '投籃',
    maDaBaLeaguePlayerStatisticsTypeThreePoint: '三分',
    maDaBaLeaguePlayerStatisticsTypeFreePoint: '罰球',
    maDaBaLeaguePlayerStatisticsTypeRebounds: '籃板',
    maDaBaLeaguePlayerStatisticsTypeAssists: '助攻',
    maDaBaLeaguePlayerStatisticsTypeBlocks: '蓋帽',
    maDaBaLeaguePlayerStatisticsTypeSteals: '搶斷',
    maDaBaLeaguePlayerStatisticsTypeTurnovers: '失誤',
    maDaBaLeaguePlayerStatisticsTypeFouls: '犯規',
    maDaBaLeaguePlayerStatisticsTypeDoubleDouble: '兩雙',
    maDaBaLeaguePlayerStatisticsTypeTribleDouble: '三雙',
  },
  en: simplified,
})
