import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeBaTeamHomepageBuildTime: '加入联赛',
  maDeBaTeamHomepageStatisticTitle: ' 数据统计',
  maDeBaTeamLineupUnit: '万',
  maDeBaTeamLineupCurrency: '美元',
}

/** The texts on the page of a basketball team. */
export const basketballTeamTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeBaTeamHomepageBuildTime: '加入聯賽',
    maDeBaTeamHomepageStatisticTitle: ' 數據統計',
    maDeBaTeamLineupUnit: '萬',
    maDeBaTeamLineupCurrency: '美元',
  },
  en: simplified,
})
