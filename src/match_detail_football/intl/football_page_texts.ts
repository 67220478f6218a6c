import { defineTexts } from '#/core/intl/texts.ts'

/** These texts have no English translation. In English, the app shows them in Chinese. */
const simplified = {
  maDeFoTabEvent: '直播',
  maDeFoTabAnalysis: '分析',
  maDeFoTabOdds: '走势',
  maDeFoTabInformation: '专家',
  maDeFoTabCat: '凯朗猫',
  maDeFoTabVip: '会员',
  maDeFoTabChat: '聊天室',
  maDeFoTabLineup: '阵容',
  maDeFoAnimateLive: '动画直播',
  maDeFoVideoLive: '视频直播',
  maDeFoMatchDetailAddedTimeLabel: '补',
  // Marks for odds, which several tabs and pages use.
  maDeFoOddsClosed: '封',
  maDeFoEventLetGoalOddsSubTitleFirst: '初',
  maDeFoEventLetGoalOddsSubTitleLive: '即',
  corners: '角球',
  yellowCard: '黄牌',
  redCard: '红牌',
}

/** The texts in the frame of a football match's page. */
export const footballPageTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    maDeFoTabEvent: '直播',
    maDeFoTabAnalysis: '分析',
    maDeFoTabOdds: '走勢',
    maDeFoTabInformation: '專家',
    maDeFoTabCat: '凱朗貓',
    maDeFoTabVip: '會員',
    maDeFoTabChat: '聊天室',
    maDeFoTabLineup: '陣容',
    maDeFoAnimateLive: '動畫直播',
    maDeFoVideoLive: '視頻直播',
    maDeFoMatchDetailAddedTimeLabel: '補',
    maDeFoOddsClosed: '封',
    maDeFoEventLetGoalOddsSubTitleFirst: '初',
    maDeFoEventLetGoalOddsSubTitleLive: '即',
    corners: '角球',
    yellowCard: '黃牌',
    redCard: '紅牌',
  },
  en: { ...simplified, corners: 'Corners', yellowCard: 'Yellow card', redCard: 'Red card' },
})
