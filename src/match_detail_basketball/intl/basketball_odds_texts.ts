import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeBaTabLetGoal: '让分',
  maDeBaTabTotal: '总分',
  maDeBaTabWinLoss: '胜负',
  maDeBaOddsDetailsTitle: '数据走势',
  maDeBaOddsDetailsTime: '时间',
  maDeBaOddsDetailsScore: '比分',
  maDeBaOddsDetailsHome: '主',
  maDeBaOddsDetailsHandicap: '盘',
  maDeBaOddsDetailsAway: '客',
  maDeBaOddsDetailsOver: '大',
  maDeBaOddsDetailsUnder: '小',
  maDeBaOddsDetailsChange: '变化',
  maDeBaLetGoalFilterTypeFull: '全场',
  maDeBaLetGoalFilterTypeHalf: '半场',
  maDeBaLetGoalFilterTypeSection1: '第一节',
  maDeBaLetGoalFilterTypeSection2: '第二节',
  maDeBaLetGoalFilterTypeSection3: '第三节',
  maDeBaLetGoalFilterTypeSection4: '第四节',
}

/** The texts of the odds tab and of the page with the changes of odds. */
export const basketballOddsTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeBaTabLetGoal: '讓分',
    maDeBaTabTotal: '總分',
    maDeBaTabWinLoss: '勝負',
    maDeBaOddsDetailsTitle: '數據走勢',
    maDeBaOddsDetailsTime: '時間',
    maDeBaOddsDetailsScore: '比分',
    maDeBaOddsDetailsHome: '主',
    maDeBaOddsDetailsHandicap: '盤',
    maDeBaOddsDetailsAway: '客',
    maDeBaOddsDetailsOver: '大',
    maDeBaOddsDetailsUnder: '小',
    maDeBaOddsDetailsChange: '變化',
    maDeBaLetGoalFilterTypeFull: '全場',
    maDeBaLetGoalFilterTypeHalf: '半場',
    maDeBaLetGoalFilterTypeSection1: '第一節',
    maDeBaLetGoalFilterTypeSection2: '第二節',
    maDeBaLetGoalFilterTypeSection3: '第三節',
    maDeBaLetGoalFilterTypeSection4: '第四節',
  },
  en: simplified,
})
