/*
 * Holds the labels of an author's homepage by locale. In zh_HK the spread comes first, so that the
 * entries after it win; `forumPersonalHomepageTabProspect` is inherited because both scripts write
 * it alike. en uses the simplified set.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumVerifyAuthor: '社区认证作者',
  forumPersonalHomepageTabPublish: '发表话题',
  forumPersonalHomepageTabComment: '话题评论',
  forumPersonalHomepageTabProspect: '前瞻分析',
  forumPersonalHomepageComment: '评论',
  forumPersonalHomepageCommentReply: '回复',
  newTopicNotice: '新话题提醒',
}

export const personalHomepageTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumVerifyAuthor: '社區認證作者',
    forumPersonalHomepageTabPublish: '發表話題',
    forumPersonalHomepageTabComment: '話題評論',
    forumPersonalHomepageComment: '評論',
    forumPersonalHomepageCommentReply: '回覆',
    newTopicNotice: '新話題提醒',
  },
  en: simplified,
})
