/*
 * Turns the server's page about an author's subscriptions into one model: the author with badges,
 * the packages with their days and price, and the texts around them. The badges go through
 * `toRecords`, as those of other authors do.
 */
import { type AuthorModel, toRecords } from '#/prospect/model/author_models.ts'
import type { LinChangPage } from '#/prospect/protos/authors_pb.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'

/** The subscriptions that an author offers. */
export interface SubscribeAuthorModel {
  readonly author: AuthorModel
  /** The author's results, in words. */
  readonly zhanJi: string
  readonly authorSay: string
  readonly subscribeModels: readonly SubscribeModel[]
  /** A text that contains the address of the rules. */
  readonly footerDesc: string
}

export interface SubscribeModel {
  readonly id: number
  readonly days: number
  /** The price in coins. */
  readonly yuanbao: number
  readonly popTips: string
}

/**
 * A badge whose `descType` is undefined counts as a league win rate. The default has to be set
 * before `toRecords`, which reads the type. Any other value, even 0, is passed on unchanged.
 */
export const toSubscribeAuthorModel = (page: LinChangPage): SubscribeAuthorModel => ({
  author: {
    id: page.writerId,
    name: page.writerName,
    avatar: page.headerPic,
    records: toRecords(
      page.descList.map(({ descType = AuthorRecordType.leagueWinRate, ...badge }) => ({
        ...badge,
        descType,
      })),
    ),
    isPush: false,
    isFocus: false,
  },
  zhanJi: page.zhanJi,
  authorSay: page.authorSay,
  subscribeModels: page.items.map(({ packageId, days, yuanbao, popTips }) => ({
    id: packageId,
    days,
    yuanbao,
    popTips,
  })),
  footerDesc: page.footerDesc,
})
