/*
 * Holds the forum's tab titles by locale. zh_HK inherits `forumMainTabOfRank` through the spread,
 * as its characters are the same in both scripts.
 */
import { defineTexts } from '#/core/intl/texts.ts'

const simplified = {
  forumMainTabOfCommunity: '社区',
  forumMainTabOfHot: '热门',
  forumMainTabOfRank: '排榜',
  forumMainTabOfPlate: '板块',
  forumMainTabOfFocus: '关注',
}

export const forumMainTexts = defineTexts({
  zh_CN: simplified,
  zh_HK: {
    ...simplified,
    forumMainTabOfCommunity: '社區',
    forumMainTabOfHot: '熱門',
    forumMainTabOfPlate: '板塊',
    forumMainTabOfFocus: '關注',
  },
  en: simplified,
})
