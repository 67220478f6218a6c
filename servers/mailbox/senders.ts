import { authors, type Person } from '../cast.ts'

/** Somebody who writes to users. Each sender has one channel in every mailbox. */
export interface Sender {
  readonly channelId: number
  readonly senderId: number
  readonly name: string
  readonly picture: string
  readonly about?: string
  readonly kind: 'official' | 'author' | 'user'
  /** The user can't delete this channel. */
  readonly isKept?: boolean
  /** Where a tap on the sender's picture leads. */
  readonly address?: string
}

const official = (channelId: number, senderId: number, name: string, isKept: boolean): Sender => ({
  channelId,
  senderId,
  name,
  picture: `/sign.svg?text=${encodeURIComponent(name[0]!)}`,
  kind: 'official',
  isKept,
})

export const notices: Sender = {
  ...official(24, -1, '系统通知', true),
  about: '账号、购买和反馈的消息',
}
/**
 * The sender of letters about answers. The app knows it by its number, and shows its letters on a page of their own.
 */
export const replies: Sender = official(25, -4, '评论回复', true)
export const offers: Sender = { ...official(26, -2, '优惠活动', false), address: '/api/CouponStore' }

export function senderOf({ userId, name, picture, about }: Person): Sender {
  const author = authors.find((it) => it.userId === userId)
  return {
    channelId: userId,
    senderId: userId,
    name,
    picture,
    about,
    kind: author ? 'author' : 'user',
    address: author && `/api/author/${author.tag}.html`,
  }
}
