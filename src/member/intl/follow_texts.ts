/*
 * Supplies the wording for following, blocking and publishing, keyed by language. The simplified
 * object is the base of zh_HK, where entries after the spread win, and it serves en unchanged.
 */
import { defineTexts } from '#/core/intl/texts.ts'

/**
 * Texts that read the same in both scripts, such as 取消屏蔽 and 前瞻作者, are written only here and reach
 * zh_HK through the spread.
 */
const simplified = {
  meFollow: '+ 关注',
  meFollowed: '已关注',
  meFollowedForum: '社区',
  meFollowedGuess: '飞猜',
  meFollowedPlan: '专家团',
  meFollowedProspect: '前瞻专家',
  meFollowedTitle: '我的关注',
  meMyBlacklistCancelBlacklist: '取消屏蔽',
  meMyBlacklistPageTitle: '屏蔽名单',
  meMyBlacklistTabBallPub: '板块',
  meMyBlacklistTabBallPubUser: '社区用户',
  meMyBlacklistTabProspectUser: '前瞻作者',
  meMyPublishForum: '社区文章',
  meMyPublishProspect: '前瞻文章',
  meMyPublishTitle: '我的发表',
}

/** The texts for followed users, blocked users and the user's own publications. */
export const followTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    meFollow: '+ 關注',
    meFollowed: '已關注',
    meFollowedForum: '社區',
    meFollowedGuess: '飛猜',
    meFollowedPlan: '專家團',
    meFollowedProspect: '前瞻專家',
    meFollowedTitle: '我的關注',
    meMyBlacklistPageTitle: '屏蔽名單',
    meMyBlacklistTabBallPub: '板塊',
    meMyBlacklistTabBallPubUser: '社區用户',
    meMyPublishForum: '社區文章',
    meMyPublishTitle: '我的發表',
  },
  en: simplified,
})
