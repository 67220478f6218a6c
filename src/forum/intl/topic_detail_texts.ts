/*
 * Holds the texts of a topic's page: unlocking, counts, the countdown and the reader's actions. In
 * `forumTopicDetailAgreement`, a pair of "@" encloses the name of the first document and a pair of
 * "#" that of the second, so every translation needs both pairs. zh_HK inherits what both scripts
 * write alike, such as "秒" and "屏蔽", and en takes the whole simplified set.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumTopicDetailPublish: '发布',
  forumTopicDetailEditText: '编辑',
  forumStraightWin: '连胜',
  forumTopicDetailSectionTitleRecommendedReason: '推荐理由',
  forumTopicDetailUnlockViewTips: '解锁后可查看选项和分析',
  forumTopicDetailUnlockCostForEnd: '打赏后可查看选项和分析',
  forumTopicDetailFollowUnlockTips: '关注作者显示隐藏内容',
  forumTopicDetailLikeUnlockTips: '点赞鼓励显示隐藏内容',
  forumTopicDetailEndOfMatch: '距开赛截止',
  forumSecond: '秒',
  forumMinute: '分',
  forumHour: '时',
  forumTopicDetailUnlockByPay: '立即解锁',
  forumTopicDetailUnlockByGiveReward: '打赏查看',
  forumTopicDetailUnlockByPopularize: '我要推广',
  // The three counters differ only in the verb: for 8 people they say "解锁" (unlocked), "查看"
  // (viewed) and "浏览" (browsed).
  forumTopicDetailPayCountText: (count: number) => `已有${count}人解锁`,
  forumTopicDetailPayCountTextForEnd: (count: number) => `已有${count}人查看`,
  forumTopicDetailReadCountText: (count: number) => `已有${count}人浏览`,
  forumTopicDetailAgreement:
    '文章内容仅供参考，购彩请前往线下，倡导理性消费。点击查看@《风险及免责声明》@#《增值服务协议》#',
  forumTopicActionBlacklist: '屏蔽',
  forumTopicActionCancelBlacklist: '取消屏蔽',
  forumTopicActionReport: '举报',
  loadAgain: '重新加载',
  // For screen readers.
  more: '更多',
}

export const topicDetailTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumTopicDetailPublish: '發布',
    forumTopicDetailEditText: '編輯',
    forumStraightWin: '連勝',
    forumTopicDetailSectionTitleRecommendedReason: '推薦理由',
    forumTopicDetailUnlockViewTips: '解鎖後可查看選項和分析',
    forumTopicDetailUnlockCostForEnd: '打賞後可查看選項和分析',
    forumTopicDetailFollowUnlockTips: '關註作者顯示隱藏內容',
    forumTopicDetailLikeUnlockTips: '點讚鼓勵顯示隱藏內容',
    forumTopicDetailEndOfMatch: '距開賽截止',
    forumHour: '時',
    forumTopicDetailUnlockByPay: '立即解鎖',
    forumTopicDetailUnlockByGiveReward: '打賞查看',
    forumTopicDetailUnlockByPopularize: '我要推廣',
    // `forumTopicDetailPayCountTextForEnd` has no override here, because "已有8人查看" reads the same
    // in both scripts.
    forumTopicDetailPayCountText: (count: number) => `已有${count}人解鎖`,
    forumTopicDetailReadCountText: (count: number) => `已有${count}人瀏覽`,
    forumTopicDetailAgreement:
      '文章內容僅供參考，購彩請前往線下，倡導理性消費。點擊查看@《風險及免責聲明》@#《增值服務協議》#',
    forumTopicActionReport: '舉報',
    loadAgain: '重新載入',
  },
  en: simplified,
})
