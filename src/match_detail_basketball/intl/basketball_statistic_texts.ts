import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeBaMatchNowStatisticSubTitles: '位置,时间,得分,投篮,三分,罚球,助攻,总板,抢断,盖帽,攻板,防板,失误,犯规',
  maDeBaMatchNowStatisticTotal: '总计',
  maDeBaMatchNowStatrer: '首',
  maDeBaMatchNowTeamStatisticTips: '着色为在场球员',
  maDeBaMatchNowStatisticPositionTypeGuard: '后卫',
  maDeBaMatchNowStatisticPositionTypeForward: '前锋',
  maDeBaMatchNowStatisticPositionTypeCenter: '中锋',
  maDebaNowTechSectionKindAll: '全部',
  maDebaNowTechSectionKindFirst: '第一节',
  maDebaNowTechSectionKindSecond: '第二节',
  maDebaNowTechSectionKindThird: '第三节',
  maDebaNowTechSectionKindFourth: '第四节',
  maDebaNowTechSectionKindOverTime: '加时',
}

/** The texts of the players' and the teams' statistics. */
export const basketballStatisticTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeBaMatchNowStatisticSubTitles: '位置,時間,得分,投籃,三分,罰球,助攻,總板,搶斷,蓋帽,攻板,防板,失誤,犯規',
    maDeBaMatchNowStatisticTotal: '總計',
    maDeBaMatchNowStatrer: '首',
    maDeBaMatchNowTeamStatisticTips: '着色為在場球員',
    maDeBaMatchNowStatisticPositionTypeGuard: '後衞',
    maDeBaMatchNowStatisticPositionTypeForward: '前鋒',
    maDeBaMatchNowStatisticPositionTypeCenter: '中鋒',
    maDebaNowTechSectionKindAll: '全部',
    maDebaNowTechSectionKindFirst: '第一節',
    maDebaNowTechSectionKindSecond: '第二節',
    maDebaNowTechSectionKindThird: '第三節',
    maDebaNowTechSectionKindFourth: '第四節',
    maDebaNowTechSectionKindOverTime: '加時',
  },
  en: simplified,
})
