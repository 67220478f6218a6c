/*
 * Turns articles into the messages for the feed and for an author's page. Both public methods
 * merge the fields that the two messages share with those of the tipped match, then add their own
 * under the names that their schema uses. Match states and scores are read at the world's current
 * time on each call, so the same article can give a different message later.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import type { AuthorPageArticleSchema, NewsProSchema } from '#/prospect/protos/articles_pb.ts'
import { matchNames } from '../forum/match_names.ts'
import { PickKind } from '../forum/picks.ts'
import type { Subject } from '../posts/match_articles.ts'
import { LotteryGame } from '../season/lottery.ts'
import { inLanguage } from '../season/names.ts'
import type { World } from '../world.ts'
import type { Article } from './article.ts'
import { playOf } from './match_articles.ts'
import { Readers } from './readers.ts'
import { badgesOf, type Records } from './records.ts'

/**
 * The two sports number their states differently: -2 is 待定 in basketball, while football uses -11
 * for it. States without an entry, such as the positive ones of a running match, fall back to 进行中
 * in `match`.
 */
const footballStates: Readonly<Record<number, string>> = {
  [-1]: '完场',
  [-10]: '取消',
  [-11]: '待定',
  [-12]: '腰斩',
  [-13]: '中断',
  [-14]: '推迟',
  0: '未开',
}
const basketballStates: Readonly<Record<number, string>> = {
  [-1]: '完场',
  [-2]: '待定',
  [-3]: '中断',
  [-4]: '取消',
  [-5]: '推迟',
  0: '未开',
}

/** Articles in the form of the app's messages. */
export class ShownArticles {
  private readonly world: World
  private readonly readers: Readers

  constructor(world: World) {
    this.world = world
    this.readers = new Readers(world)
  }

  /**
   * Brings both sports to one shape: football calls its result `goals`, and basketball's state
   * already has a `score`.
   */
  private state({ code, match }: Subject): { status: number; score: readonly [number, number] } {
    const { football, basketball, clock } = this.world
    if (code === 2) return basketball.state(match, clock.now)
    const { status, goals } = football.state(match, clock.now)
    return { status, score: goals }
  }

  /**
   * Gives undefined without a subject, which callers replace by an empty object, so an article
   * without a tip has no match fields. `info`, `text` and `color` are working names that each
   * caller maps to its own message.
   */
  private match(subject: Subject | undefined, language: string) {
    if (!subject) return undefined
    const { football, basketball } = this.world
    const { code, match } = subject
    const { status, score } = this.state(subject)
    const { sclassId, sclassName, hTeam, gTeam } = matchNames(subject, language)
    // A match without a lottery number keeps the empty result, as `inLanguage` is called only when
    // there is a number.
    const jcNo = (code === 2 ? basketball : football).lottery.numberOf(match, LotteryGame.sports)
    return {
      scheduleId: match.id,
      sclassId,
      sclassName,
      sclassColor: match.competition.color.replace('#', ''),
      matchTime: timestampFromMs(match.startsAt),
      matchState: status,
      hTeam,
      gTeam,
      hTeamScore: score[0],
      gTeamScore: score[1],
      jcNo: jcNo && inLanguage(jcNo, language),
      info: `${hTeam} vs ${gTeam}`,
      text: (code === 2 ? basketballStates : footballStates)[status] ?? '进行中',
      color: status > 0 ? 'E23F23' : '519607',
    }
  }

  /**
   * An empty discount name is left out of the message, but its price is passed on as it is, even
   * -1, which stands for no discount.
   */
  private shared(article: Article) {
    const { id, title, payType, price, discount, tip } = article
    return {
      articleId: id,
      articleType: payType,
      title,
      yuanbao: price,
      discountYuanbao: discount?.price,
      discountText: discount?.name || undefined,
      playDesc: tip && playOf(tip),
      browseNum: this.readers.browseNum(article),
    }
  }

  inFeed(article: Article, records: Records, language: string): MessageInitShape<typeof NewsProSchema> {
    const { writer, brief, tip } = article
    // Takes out the three working names so that the spread below adds only fields named as in the
    // message.
    const { info, text, color, ...match } = this.match(tip?.subject, language) ?? {}
    // `records` comes from the caller, which also chose whether it covers one sport or both. Only
    // the first two badges are shown: an author with a run, a good recent record and a profit
    // loses the profit badge, since `badgesOf` adds it third.
    const record = records.of(writer)
    return {
      ...this.shared(article),
      ...match,
      sportType: tip?.subject.code,
      tagId: writer.tag,
      writerName: writer.name,
      writerAvatar: writer.picture,
      brief,
      queryNum: this.readers.queryNum(article),
      inSaleNum: record.onSale,
      stateStr: text,
      stateColor: color,
      recordTags: badgesOf(record)
        .slice(0, 2)
        .map(({ type, value, text: descText }) => ({ descType: type, descValue: value, descText })),
    }
  }

  onAuthorPage(article: Article, language: string): MessageInitShape<typeof AuthorPageArticleSchema> {
    const { tip } = article
    const { info, text, color, ...match } = this.match(tip?.subject, language) ?? {}
    // `playType` is 0 both for a lottery tip and for an article without a tip. `isWin` is true
    // only for a won tip: lost, even and undecided ones all give false, so it can't tell whether
    // the match is over.
    return {
      ...this.shared(article),
      ...match,
      sportType: tip?.subject.code,
      matchStateStr: text,
      matchStateColor: color,
      matchInfo: info,
      checkNum: this.readers.queryNum(article),
      playType: tip && tip.kind !== PickKind.lottery ? tip.kind : 0,
      isWin: this.world.articles.outcomeOf(article) === 'won',
    }
  }
}
