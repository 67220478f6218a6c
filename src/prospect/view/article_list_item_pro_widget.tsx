/*
 * Draws an article as a card from top to bottom: title, match, summary, and a foot with readers,
 * price and author. Parts whose data is missing are left out, so the same card serves articles
 * without a match or an author. The title button opens the article and the author is a link of its
 * own; they stand side by side because one control can't be nested in another.
 */
import { Banknote, Eye, Gift, Link, LockOpen } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { splitMarks } from '#/core/text/split_marks.ts'
import { MatchLine, StateWord } from '#/match/view/match_line.tsx'
import { articleRowTexts } from '#/prospect/intl/article_row_texts.ts'
import type {
  ArticleSimpleContentModel,
  ArticleSimpleDetailModel,
  ScheduleSimpleModel,
} from '#/prospect/model/article_models.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { ArticlePayType } from '#/prospect/type/article_pay_type.ts'
import { ArticlePriceInWords } from '#/prospect/view/article_price.tsx'
import { ExpertLink } from '#/prospect/view/expert_link.tsx'
import { openArticle } from '#/prospect/view/open_article.ts'
import { AuthorRecordWidget } from '#/prospect/view/record_badges.tsx'
import { RedDotNumWidget } from '#/ui/view/red_dot_num_widget.tsx'
import styles from './article_list_item_pro_widget.module.css'

/** An article as a card. The league stands in front of the title. */
export function ArticleListItemProWidget({ model }: { model: ArticleSimpleDetailModel }) {
  // The icon in the title follows `payType`, while the price in the foot depends only on `yuanbao`
  // being above 0. The two are decided separately, so a card can have one without the other.
  const { author, content, schedule } = model
  // A league without a colour gets no inline background, and `data-coloured` tells the stylesheet
  // which case it is.
  const league = schedule?.league
  return (
    <article className={styles.card}>
      <button type="button" className={styles.title} onClick={() => void openArticle({ id: content.id })}>
        {league && (
          <span
            className={styles.league}
            data-coloured={league.color !== undefined}
            style={{ background: league.color }}
          >
            {league.name}
          </span>
        )}
        {content.payType === ArticlePayType.fee && <Banknote size={16} />}
        {content.payType === ArticlePayType.award && <Gift size={16} />}
        <bdi>{content.title}</bdi>
      </button>
      {(schedule?.match || schedule?.matchInfo) && <MatchInfo schedule={schedule} />}
      {content.brief && <p className={styles.brief}>{content.brief}</p>}
      <div className={styles.foot}>
        <Readers content={content} />
        {content.yuanbao > 0 && <ArticlePriceInWords content={content} />}
        {author && <Author author={author} />}
      </div>
    </article>
  )
}

/**
 * A full match wins over the plain text in `matchInfo`, which is the fallback. The card draws this
 * line only if at least one of them is there, so the icon never stands alone.
 */
const MatchInfo = ({
  schedule: { stateStr, stateColor, matchInfo, match },
}: {
  schedule: ScheduleSimpleModel
}) => (
  <p className={styles.match}>
    <Link size={12} />
    {match ? (
      <MatchLine
        match={match}
        home={match.homeName}
        away={match.awayName}
        beforeTime={<StateWord match={match} text={stateStr} color={stateColor} />}
      />
    ) : (
      <bdi>{matchInfo}</bdi>
    )}
  </p>
)

/** How many users have paid for the article or rewarded it. If nobody has, how many have opened it. */
function Readers({ content: { payType, queryNum, browseNum = 0 } }: { content: ArticleSimpleContentModel }) {
  const texts = useTexts(articleRowTexts)
  // This comes before the checks of `payType`, so it holds for every kind of article. With
  // `queryNum` 0 and `browseNum` 57 the card shows the eye and 57; a missing `browseNum` is shown
  // as 0.
  if (queryNum === 0)
    return (
      <span className={styles.readers}>
        <Eye size={14} />
        {browseNum}
      </span>
    )
  // A paid article with `queryNum` 5 shows the open lock and 5, and `browseNum` is no longer used.
  if (payType === ArticlePayType.fee)
    return (
      <span className={styles.readers}>
        <LockOpen size={14} />
        <b>{queryNum}</b>
      </span>
    )
  // For any other `payType` this is false, which React draws as nothing. The translated sentence
  // carries its own marks, so each language decides which words are bold.
  return (
    payType === ArticlePayType.award && (
      <span className={styles.readers}>
        {splitMarks(texts.prArticleListRewardCountText(queryNum), '*').map(({ text, mark }) =>
          mark ? <b key={text}>{text}</b> : text,
        )}
      </span>
    )
  )
}

/**
 * There is room for one badge, so only the first record is drawn. A missing or empty list gives
 * none.
 */
const Author = ({ author: { id, name, articleNum, records } }: { author: AuthorModel }) => (
  <ExpertLink authorId={id} className={styles.author}>
    <bdi className={styles.name}>{name}</bdi>
    <RedDotNumWidget count={articleNum} />
    {records?.[0] && <AuthorRecordWidget {...records[0]} />}
  </ExpertLink>
)
