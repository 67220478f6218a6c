import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  identifyVerificationTips: '根据《互联网信息服务办法》信息发布需要完成实名认证',
  comment: '评论',
  like: '点赞',
  follow: '+关注',
  followed: '已关注',
  sendButton: '发送',
  textFieldHint: '发表你的评论...',
  noComment: '暂无评论',
  // For screen readers.
  close: '关闭',
}

/** The texts about comments and likes. */
export const postTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    identifyVerificationTips: '根據《互聯網信息服務辦法》信息發佈需要完成實名認證',
    comment: '評論',
    like: '點讚',
    follow: '+關注',
    followed: '已關注',
    sendButton: '發送',
    textFieldHint: '發表你的評論...',
    noComment: '暫無評論',
    close: '關閉',
  },
  en: simplified,
})
