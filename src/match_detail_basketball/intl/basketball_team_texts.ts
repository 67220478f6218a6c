import { defineTexts } from '#/core/intl/texts.ts'

/** Also shown in English, which has no words of its own for these. */
const simplified = {
  maDeBaTeamHomepageBuildTime: '加入联赛',
  maDeBaTeamHomepageStatisticTitle: ' 数据统计',
  maDeBaTeamLineupUnit: '万',
  maDeBaTeamLineupCurrency: '美元',
}

/** What the page of a basketball team says. */
export const basketballTeamTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeBaTeamHomepageBuildTime: '加入聯賽',
    maDeBaTeamHomepageStatisticTitle: ' 数据统计',
    maDeBaTeamLineupUnit: '萬',
    maDeBaTeamLineupCurrency: '美元',
  },
  en: simplified,
})
