/*
 * Pairs three wallet messages, written by field number, with the JSON that each stands for. One
 * coupon exists in both forms and is shared by the two coupon messages, so a change to one form
 * needs the same change in the other.
 */
import type { Messages } from './messages.ts'

/**
 * Fields 5, 8, 9 and 12 wrap their value in a message of its own. The 1 in field 5 counts seconds,
 * hence 1970-01-01T00:00:01Z below. 12.5 has an exact float form, so it comes back unchanged.
 */
const coupon = {
  1: 70,
  2: 2,
  3: '8折',
  4: 'title',
  5: { 1: 1 },
  6: 'desc',
  7: 3,
  8: { 1: '满10可用' },
  9: { 1: 12.5 },
  10: true,
  11: 6,
  12: { 1: '/home' },
}
const shownCoupon = {
  ticketId: 70,
  ticketType: 2,
  ticketTypeName: '8折',
  ticketTitle: 'title',
  expireTime: '1970-01-01T00:00:01Z',
  ticketDesc: 'desc',
  ticketState: 3,
  conditionDesc: '满10可用',
  afterCouponYuabao: 12.5,
  recommend: true,
  useProject: 6,
  route: '/home',
}

/**
 * A list with one entry is given here without an array: the coupon stands bare in field 1 or 4,
 * but its JSON is a list.
 */
export const wallet: Messages = {
  'wallet.CouponList': [
    {
      1: coupon,
      2: [
        { 1: 3, 2: 'forum' },
        { 1: 1, 2: 'prospect' },
      ],
    },
    {
      list: [shownCoupon],
      projects: [
        { key: 3, value: 'forum' },
        { key: 1, value: 'prospect' },
      ],
    },
  ],
  'wallet.CouponSelList': [
    {
      1: { 1: 1288.5 },
      2: { 1: 24 },
      3: { 1: 'unlock' },
      4: coupon,
      5: { 1: true },
      6: { 1: 'vip' },
      7: { 1: '<b>a</b>' },
    },
    {
      balance: 1288.5,
      price: 24,
      unlockDesc: 'unlock',
      list: [shownCoupon],
      isVipCheck: true,
      vipTips: 'vip',
      agreement: '<b>a</b>',
    },
  ],
  'wallet.BoughtArticleList': [
    {
      1: {
        1: 2,
        2: 70,
        3: 1001,
        4: 4,
        5: 'board',
        6: '08:30',
        7: 7,
        8: 'title',
        9: '/a.png',
        10: 'Name',
        11: 11,
      },
      2: 1,
      3: 3,
    },
    {
      articleList: [
        {
          kind: 2,
          articleId: 70,
          userId: 1001,
          pubId: 4,
          pubName: 'board',
          checkTime: '08:30',
          yuanbao: 7,
          title: 'title',
          photo: '/a.png',
          userName: 'Name',
          unixCheckTime: 11,
        },
      ],
      pageIndex: 1,
      pageCount: 3,
    },
  ],
}
