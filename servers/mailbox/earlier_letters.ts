/*
 * Makes up the letters that are already in a mailbox at its first use. User 1001 gets answers,
 * notices, offers, articles and private letters, and anybody else starts with none. Each letter
 * carries its age instead of a time, and the mailbox subtracts that from its clock when it is
 * first opened. The order of the list doesn't matter for display, since a channel sorts by time.
 */
import { type Author, authors } from '../cast.ts'
import { talkers } from '../chat/talk.ts'
import type { Posts } from '../posts/posts.ts'
import { day, hour, minute } from '../season/calendar.ts'
import type { EarlierLetter } from './mailbox.ts'
import { notices, offers, replies, senderOf } from './senders.ts'

const thanks = ['说得对', '学到了', '这场我不同意你', '哈哈哈', '你是现场看的吗？']

/** Answers to what the user wrote. They fill more than a page, and the newest is unread. */
const answersIn = (userId: number, posts: Posts): EarlierLetter[] => {
  // The user needs at least one topic here: with an empty list, `index % 0` is NaN and the lookup
  // below finds nothing.
  const own = posts.topics.passed.filter(({ author }) => author.userId === userId)
  const articles = posts.articles.filter(({ route }) => !route)
  return articles.slice(0, 25).map((post, index) => {
    const by = talkers[index % talkers.length]!
    // Of each four answers, the first is about a topic of the user, and the other three are about
    // a comment under an article.
    const isToComment = index % 4 > 0
    const about = isToComment ? post : own[index % own.length]!
    const answer = { commentId: 1_000_000 + index, by, post: about, isToComment }
    // The ages are 20 minutes, then 5 hours 20 minutes, up to 120 hours 20 minutes for the 25th.
    // Index 0 is therefore the newest, and the only unread one.
    const ago = 20 * minute + index * 5 * hour
    return { sender: replies, text: thanks[index % thanks.length]!, ago, isUnread: index === 0, answer }
  })
}

/**
 * The number of an article is unique for each writer and count: with ten authors, number 2 of the
 * writer at index 3 gives 23. The writer must be an object from `authors` itself, since `indexOf`
 * compares by identity.
 */
const newArticle = (writer: Author, number: number, ago: number, isUnread = false): EarlierLetter => ({
  sender: senderOf(writer),
  writer,
  title: `第${number * authors.length + authors.indexOf(writer)}期赛前分析`,
  text: `${writer.name}发布了新文章`,
  address: `/api/news/${number * authors.length + authors.indexOf(writer)}.html`,
  ago,
  isUnread,
})

/** The letters of the first user: from seven senders, with three unread. */
const reader = (userId: number, posts: Posts): EarlierLetter[] => [
  ...answersIn(userId, posts),
  {
    sender: notices,
    title: '欢迎来到球迷圈',
    text: '关注喜欢的作者，第一时间看到他们的新文章。',
    ago: 400 * day,
  },
  {
    sender: notices,
    title: '反馈已回复',
    text: '感谢您的反馈，我们已转交相关同事。',
    address: '/feedback',
    ago: 10 * day,
  },
  { sender: notices, text: '您的账号在新设备上登录。如非本人操作，请尽快修改密码。', ago: 2 * day },
  {
    sender: offers,
    title: '会员日八折',
    text: '每月28日开通会员享八折优惠，券已放入我的优惠。',
    picture: '/banner/12.svg?text=会员日',
    address: '/api/vip',
    ago: 3 * day,
  },
  {
    sender: offers,
    title: '充值送券',
    text: '今晚截止',
    picture: '/banner/33.svg?text=充值送券',
    address: '/api/CouponStore',
    isOuter: true,
    ago: 3 * hour,
    isUnread: true,
  },
  newArticle(authors[0]!, 1, 5 * day),
  newArticle(authors[0]!, 2, 26 * hour, true),
  newArticle(authors[3]!, 1, 8 * day),
  { sender: senderOf(talkers[3]!), text: '你好，你上次说的那场比赛有录像吗？', ago: 30 * hour },
  {
    sender: senderOf(talkers[8]!),
    text: '周末一起看球吗？我在老地方占了位置，从下午两点开始，先看一场预备队的，再看晚上的焦点战，记得带围巾。',
    ago: 45 * day,
  },
]

export const earlierLettersOf = (userId: number, posts: Posts): readonly EarlierLetter[] =>
  userId === 1001 ? reader(userId, posts) : []
