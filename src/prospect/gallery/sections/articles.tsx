/*
 * Supplies sample articles and the gallery's examples of the widgets that draw articles and their
 * authors' records. One full article is the base, and two of the other samples are copies of it
 * with a few fields changed. The exported section pairs each widget's name with a description and
 * an example built from these samples.
 */
import { SportsType } from '#/core/type/sports_type.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { PlayType } from '#/match/type/play_type.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import { prospectModule } from '#/prospect/program.ts'
import { ArticlePayType } from '#/prospect/type/article_pay_type.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'
import { ArticleListItemProWidget } from '#/prospect/view/article_list_item_pro_widget.tsx'
import { ArticleListItemWidget } from '#/prospect/view/article_list_item_widget.tsx'
import { AuthorRecordWidget, AuthorTagWidget } from '#/prospect/view/record_badges.tsx'
import type { Section } from '#/ui/gallery/section.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'

// Runs on import, so the themes of this module are installed before any example here is drawn.
installAreaThemes([prospectModule])

/**
 * Months count from zero in `Date`, so 11 means December. The time is local to the browser, while
 * the 19:30 in `matchInfo` below is fixed text.
 */
const match = {
  sportsType: SportsType.football,
  scheduleId: 1,
  matchTime: new Date(2026, 11, 31, 19, 30),
  matchState: FootballMatchStatus.end,
  jcNo: '周四001',
  homeName: '伍尔弗汉普顿流浪者',
  awayName: '伯恩利',
  homeScore: 2,
  awayScore: 1,
}
/**
 * The fullest sample, with an author, four records of different types, a price of 38 with a
 * discounted one of 28.5, and a coloured league. The long title and home team show how a row copes
 * with little room.
 */
const article: ArticleSimpleDetailModel = {
  author: {
    id: 1,
    name: '老王说球',
    articleNum: 3,
    records: [
      { text: '5连红', type: AuthorRecordType.winningStreak },
      { text: '近10中8', subText: '英超', type: AuthorRecordType.recentRecord },
      { text: '120%', subText: '盈利', type: AuthorRecordType.profitRate },
      { text: '人气第3', type: AuthorRecordType.popularityRank },
    ],
    isPush: false,
    isFocus: false,
  },
  content: {
    id: 1,
    title: '主队主场连胜能否延续，盘口已经给出答案：客队防线伤兵满营',
    brief: '客队连续三轮客场不胜，后防两名主力缺阵，主队近五个主场四胜一平。',
    payType: ArticlePayType.fee,
    queryNum: 14,
    browseNum: 120,
    yuanbao: 38,
    discountYuanbao: 28.5,
    discountText: '限时',
    playType: PlayType.rq,
  },
  schedule: {
    matchInfo: '19:30 伍尔弗汉普顿流浪者 vs 伯恩利',
    stateStr: '完',
    stateColor: '#519607',
    league: { id: 36, name: '英超', color: '#ff3333' },
    match,
  },
}
/**
 * The barest sample: no author, no schedule, an empty brief and a price of 0. A row has to do
 * without all of these.
 */
const free: ArticleSimpleDetailModel = {
  content: { id: 2, title: '免费前瞻', brief: '', payType: ArticlePayType.free, queryNum: 0, yuanbao: 0 },
}
/**
 * A spread copies one level only, so `content` and `schedule` are spread again to keep their other
 * fields. The league here has no colour, so a row must manage without one.
 */
const rewarded: ArticleSimpleDetailModel = {
  ...article,
  content: { ...article.content, id: 3, payType: ArticlePayType.award, yuanbao: 0 },
  schedule: { ...article.schedule, league: { id: 1, name: '联赛没有颜色' } },
}
/**
 * The two discount fields must be set to undefined. If they were merely left out, the spread would
 * bring back 28.5 and its label. The match is copied too, so that `article` keeps its finished
 * one.
 */
const plain: ArticleSimpleDetailModel = {
  ...article,
  content: { ...article.content, id: 4, discountYuanbao: undefined, discountText: undefined },
  schedule: { ...article.schedule, match: { ...match, matchState: FootballMatchStatus.firstHalf } },
}

const articleSection: Section = {
  ArticleListItemWidget: {
    use: 'An article in most lists: its author, the match and the price.',
    // The ids serve as React keys, here 1, 4 and 2, so a new sample needs an id of its own.
    Example: () =>
      [article, plain, free].map((it) => <ArticleListItemWidget key={it.content.id} model={it} />),
  },
  ArticleListItemProWidget: {
    use: 'An article in the feeds by category: it begins with what it is about.',
    Example: () =>
      [article, plain, rewarded, free].map((it) => (
        <ArticleListItemProWidget key={it.content.id} model={it} />
      )),
  },
  AuthorRecordWidget: {
    use: 'What an author has to show, in a word. `SimpleRecordWidget` and `HalfFullRecordWidget` are quieter.',
    // The records' texts serve as keys and must differ from one another. The last three badges
    // share one text and differ only in the sport: football, basketball and none.
    Example: () => (
      <>
        {article.author!.records!.map((record) => (
          <AuthorRecordWidget key={record.text} {...record} />
        ))}
        <AuthorRecordWidget text="近10中8" sportsType={SportsType.football} />
        <AuthorRecordWidget text="近10中8" sportsType={SportsType.basketball} />
        <AuthorRecordWidget text="近10中8" />
      </>
    ),
  },
  AuthorTagWidget: {
    use: 'The tags on the page of an author, above the figures they are counted from.',
    // The first tag names no colours and the second brings its own pair, so both looks stand side
    // by side.
    Example: () => (
      <>
        <AuthorTagWidget tag={{ descValue: '5', descText: '连红' }} />
        <AuthorTagWidget
          tag={{ descValue: '120%', backgroundColor: '#0fad46', backgroundColorLight: '#e0ffe8' }}
        />
      </>
    ),
  },
}
export default articleSection
