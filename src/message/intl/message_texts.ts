/*
 * Holds the labels of the message centre for each language, built on one table in simplified
 * Chinese.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * A new text belongs here first, because the other languages start from this table. The one for
 * Hong Kong copies it and then replaces single entries, so a key that it leaves out, such as
 * `msgYesterdayText`, keeps the text from here, which suits words written alike in both scripts.
 * `en` takes the table unchanged and so shows Chinese.
 */
const simplified = {
  msgCommentListReplyComment: '回复评论',
  msgCommentListReplyTopic: '回复话题',
  msgCommentPageTitle: '评论回复',
  msgDeleteText: '删除',
  msgMessageListAuthorMark: '作者',
  msgMessageListMakeTopMark: '置顶',
  msgMessageListOfficialMark: '官方',
  msgMessagePageTitle: '我的消息',
  msgNoMessageHint: '暂时没有新消息',
  msgSenderMessageListClickForDetailsButton: '点击查看详情',
  msgSettingClearAllMessageButton: '清空所有消息内容',
  msgSettingClearMessageAlertTips: '确认清空所有消息内容',
  msgSettingNoDisturbingLabel: '消息免打扰',
  msgSettingNoDisturbingSubLabel: '开启后不再接收他的消息',
  msgSettingPageTitle: '消息设置',
  msgSettingStickLabel: '置顶消息',
  msgYesterdayText: '昨天',
  readAll: '全部标为已读',
}

/** The texts of the message centre. */
export const messageTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    msgCommentListReplyComment: '回覆評論',
    msgCommentListReplyTopic: '回覆話題',
    msgCommentPageTitle: '評論回覆',
    msgDeleteText: '刪除',
    msgMessageListMakeTopMark: '置頂',
    msgNoMessageHint: '暫時沒有新消息',
    msgSenderMessageListClickForDetailsButton: '點擊查看詳情',
    msgSettingClearAllMessageButton: '清空所有消息內容',
    msgSettingClearMessageAlertTips: '確認清空所有消息內容',
    msgSettingNoDisturbingLabel: '消息免打擾',
    msgSettingNoDisturbingSubLabel: '開啟後不再接收他的消息',
    msgSettingPageTitle: '消息設置',
    msgSettingStickLabel: '置頂消息',
    readAll: '全部標為已讀',
  },
  en: simplified,
})
