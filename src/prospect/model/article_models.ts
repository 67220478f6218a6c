import { type Timestamp, timestampDate } from '@bufbuild/protobuf/wkt'
import { format } from 'date-fns'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { roundAmount } from '#/core/text/number_text.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { Paging, pageAfter, toPaging } from '#/framework/vq/paging.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import { isOver } from '#/match/helper/match_status_helper.ts'
import { hasScore } from '#/match/helper/score_helper.ts'
import { PlayType } from '#/match/type/play_type.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import type {
  AuthorPageArticle,
  AuthorPageArticleList,
  MyPublishItem,
  NewsInsert,
  NewsPro,
  NewsProList,
  RecordTag,
  ScheduleNewsList,
} from '#/prospect/protos/articles_pb.ts'
import { ArticlePayType } from '#/prospect/type/article_pay_type.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'
import { PublishArticleStatus } from '#/prospect/type/publish_article_status.ts'

/** An article with the data that all lists have. */
export interface ArticleSimpleDetailModel {
  /** Missing in lists whose articles are all by one author. */
  readonly author?: AuthorModel
  readonly content: ArticleSimpleContentModel
  readonly schedule?: ScheduleSimpleModel
}

export interface ArticleSimpleContentModel {
  readonly id: number
  readonly title: string
  readonly brief: string
  readonly payType?: ArticlePayType
  /** How many users have paid for the article or rewarded it. */
  readonly queryNum: number
  readonly browseNum?: number
  /** The regular price in coins. */
  readonly yuanbao: number
  /** The current price, if there is a discount. 0 means free. */
  readonly discountYuanbao?: number
  readonly discountText?: string
  readonly playDesc?: string
  readonly playType?: PlayType
  /** Whether the article's tip came true. */
  readonly isWin?: boolean
  /** If present, a tap opens this address instead of the article. */
  readonly route?: string
}

export interface ScheduleSimpleModel {
  /** The kick-off time and the teams, as one text. */
  readonly matchInfo?: string
  readonly stateStr?: string
  readonly stateColor?: string
  readonly league?: LeagueModel
  readonly match?: MatchModel
}

export interface LeagueModel {
  readonly id: number
  readonly name: string
  readonly color?: string
}

export interface MatchModel {
  readonly sportsType: SportsType
  readonly scheduleId: number
  readonly matchTime?: Date
  /** A status of a match of this sport. It may be one that this version of the app doesn't know. */
  readonly matchState: number
  readonly jcNo?: string
  readonly homeName: string
  readonly awayName: string
  /** The scores are absent until the match has ended, because they don't count before. */
  readonly homeScore?: number
  readonly awayScore?: number
}

/** An advertised article. */
export interface ArticlePromotionModel {
  readonly articleId: number
  readonly title: string
  readonly labelName: string
  readonly labelBgColor?: string
  /** The index of its row on each page. */
  readonly pos: number
}

export interface MyPublishArticleModel {
  readonly article: ArticleSimpleDetailModel
  readonly status?: PublishArticleStatus
  /** The status in the server's words. */
  readonly statusStr: string
  readonly canEdit: boolean
}

export interface MatchInformationModel {
  /** The tabs with their titles, in the server's order. */
  readonly tabs: ReadonlyMap<MatchInformationTabType, string>
  readonly articles: readonly ArticleSimpleDetailModel[]
}

/** An article on the page of its author. It is on sale or belongs to the past. */
export interface ArticleOfAuthorModel extends ArticleSimpleDetailModel {
  readonly isHistory: boolean
}

/** A page of a feed, together with its promotions. */
export class ArticleFeedModel extends Paging<ArticleSimpleDetailModel> {
  readonly promotions: readonly ArticlePromotionModel[]

  constructor({ newsList, articleInsertList, ...place }: NewsProList) {
    super(convertReadable(newsList, toArticle), pageAfter(place))
    this.promotions = convertReadable(articleInsertList, toPromotion)
  }
}

export const toArticle = (news: NewsPro): ArticleSimpleDetailModel => ({
  author: {
    id: news.tagId,
    name: news.writerName ?? '',
    avatar: news.writerAvatar,
    articleNum: news.inSaleNum,
    records: news.recordTags.map(toRecord),
    isPush: false,
    isFocus: false,
  },
  content: {
    id: news.articleId,
    title: news.title,
    brief: news.brief ?? '',
    payType: ArticlePayType.fromValue(news.articleType),
    queryNum: news.queryNum,
    browseNum: news.browseNum,
    yuanbao: news.yuanbao,
    discountYuanbao: toDiscount(news.discountYuanbao),
    discountText: news.discountText,
    playDesc: news.playDesc,
    route: news.route,
  },
  schedule: {
    matchInfo: formatMatchInfo(news),
    stateStr: news.stateStr,
    stateColor: leagueColorOf(news.stateColor),
    league: toLeague(news),
    match: toMatch(news),
  },
})

/** The server sends the articles on sale with every page. They are only added to the first one. */
export function toArticlesOfAuthor(
  { onSaleList, historyList, ...place }: AuthorPageArticleList,
  isFirstPage: boolean,
): Paging<ArticleOfAuthorModel> {
  const read = (articles: readonly AuthorPageArticle[], isHistory: boolean) =>
    convertReadable(articles, (article) => toArticleOfAuthor(article, isHistory))
  const onSale = isFirstPage ? read(onSaleList, false) : []
  return toPaging([...onSale, ...read(historyList, true)], place)
}

const toArticleOfAuthor = (article: AuthorPageArticle, isHistory: boolean): ArticleOfAuthorModel => ({
  isHistory,
  content: {
    id: article.articleId,
    title: article.title,
    brief: '',
    payType: ArticlePayType.fromValue(article.articleType),
    queryNum: article.checkNum,
    browseNum: article.browseNum,
    yuanbao: article.yuanbao,
    discountYuanbao: toDiscount(article.discountYuanbao),
    discountText: article.discountText,
    playDesc: article.playDesc,
    playType: [PlayType.rq, PlayType.dx].find((type) => type === article.playType),
    isWin: article.isWin,
  },
  schedule:
    article.matchStateStr === undefined || article.matchInfo === undefined
      ? undefined
      : {
          matchInfo: article.matchInfo,
          stateStr: article.matchStateStr,
          stateColor: leagueColorOf(article.matchStateColor),
          league: toLeague(article),
          match: toMatch(article),
        },
})

export const toMyPublishArticleModel = (item: MyPublishItem): MyPublishArticleModel => ({
  article: {
    content: {
      id: item.articleId,
      title: item.title,
      brief: '',
      payType: ArticlePayType.fee,
      queryNum: 0,
      browseNum: item.browseNum,
      yuanbao: item.yuanbao,
    },
    schedule: {
      league: toLeague(item),
      match: toMatch({ ...item, hTeam: item.homeTeamName, gTeam: item.awayTeamName }),
    },
  },
  status: PublishArticleStatus.of(item.status),
  statusStr: item.statusStr,
  canEdit: item.canEdit,
})

export const toMatchInformationModel = (reply: ScheduleNewsList): MatchInformationModel => ({
  tabs: new Map(
    reply.menuMap.flatMap(({ key, value }) => {
      const tab = MatchInformationTabType.of(key)
      return tab ? [[tab, value?.name ?? '']] : []
    }),
  ),
  articles: convertReadable(reply.newsPlusList, toArticle),
})

const toPromotion = (insert: NewsInsert): ArticlePromotionModel => ({
  articleId: insert.articleId,
  title: insert.title,
  labelName: insert.labelName ?? '',
  labelBgColor: leagueColorOf(insert.labelBgColor),
  pos: insert.pos,
})

const toRecord = ({ descType, descValue = '', descText }: RecordTag) => ({
  text: descValue,
  subText: descText,
  type: AuthorRecordType.of(descType),
})

/** Some servers send -1 if there is no discount. Prices come as floats such as 8.100000381, so they are rounded. */
const toDiscount = (price: number | undefined): number | undefined =>
  price === undefined || price < 0 ? undefined : roundAmount(price)

interface LeagueFields {
  readonly sclassId?: number
  readonly sclassName?: string
  readonly sclassColor?: string
}

const toLeague = ({ sclassId = 0, sclassName, sclassColor }: LeagueFields): LeagueModel | undefined =>
  sclassName ? { id: sclassId, name: sclassName, color: leagueColorOf(sclassColor) } : undefined

interface MatchFields {
  readonly sportType?: number
  readonly scheduleId?: number
  readonly matchTime?: Timestamp
  readonly matchState?: number
  readonly jcNo?: string
  readonly hTeam?: string
  readonly gTeam?: string
  readonly hTeamScore?: number
  readonly gTeamScore?: number
}

function toMatch(match: MatchFields): MatchModel | undefined {
  const sportsType = SportsType.ofOrNull(match.sportType)
  // An article that is about no match has the match id 0, or none.
  if (!sportsType || !match.scheduleId) return undefined
  const matchState = match.matchState ?? 0
  const hasEnded = isOver(matchState) && hasScore(sportsType, matchState)
  return {
    sportsType,
    scheduleId: match.scheduleId,
    matchTime: match.matchTime && timestampDate(match.matchTime),
    matchState,
    jcNo: match.jcNo,
    homeName: match.hTeam ?? '',
    awayName: match.gTeam ?? '',
    homeScore: hasEnded ? match.hTeamScore : undefined,
    awayScore: hasEnded ? match.gTeamScore : undefined,
  }
}

/** For example "19:30 Home vs Away". */
function formatMatchInfo({ matchTime, hTeam, gTeam }: MatchFields): string | undefined {
  if (hTeam === undefined || gTeam === undefined) return undefined
  const time = matchTime ? `${format(timestampDate(matchTime), 'HH:mm')} ` : ''
  return `${time}${hTeam} vs ${gTeam}`
}
