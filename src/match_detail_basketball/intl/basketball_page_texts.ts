import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeBaTabNow: '直播',
  maDeBaTabStatistic: '统计',
  maDeBaTabAnalysis: '分析',
  maDeBaTabOddsTrend: '走势',
  maDeBaTabInformation: '专家',
  maDeBaTabCat: '凯朗猫',
  maDeBaTabVip: '会员',
  maDeBaTabChat: '聊天室',
  maDeBaHomeFlag: '主',
  maDeBaAwayFlag: '客',
  maDeBaAnimation: '动画直播',
  maDeBaVideoLive: '视频直播',
  // Several tabs and pages use these texts.
  maDeBaMatchNowFirstHalf: '上半场',
  maDeBaMatchNowSecondHalf: '下半场',
  maDeBaMatchNowOddsClosed: '封',
}

/** The texts in the frame of a basketball match's page. */
export const basketballPageTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeBaTabNow: '直播',
    maDeBaTabStatistic: '統計',
    maDeBaTabAnalysis: '分析',
    maDeBaTabOddsTrend: '走勢',
    maDeBaTabInformation: '專家',
    maDeBaTabCat: '凱朗貓',
    maDeBaTabVip: '會員',
    maDeBaTabChat: '聊天室',
    maDeBaHomeFlag: '主',
    maDeBaAwayFlag: '客',
    maDeBaAnimation: '動畫直播',
    maDeBaVideoLive: '視頻直播',
    maDeBaMatchNowFirstHalf: '上半場',
    maDeBaMatchNowSecondHalf: '下半場',
    maDeBaMatchNowOddsClosed: '封',
  },
  en: simplified,
})
