import type { ReactNode } from 'react'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'
import { ArticleFacts, ArticlePay } from '#/prospect/view/article_facts.tsx'
import { AuthorLink } from '#/prospect/view/author_link.tsx'
import { MatchLine } from '#/prospect/view/match_line.tsx'
import { openArticle } from '#/prospect/view/open_article.ts'
import { HalfFullRecordWidget, SimpleRecordWidget } from '#/prospect/view/record_badges.tsx'
import { RedDotNumWidget } from '#/ui/view/red_dot_num_widget.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './article_list_item_widget.module.css'

interface Props {
  model: ArticleSimpleDetailModel
  /** No longer on sale. */
  isHistory?: boolean
  isFromChatRoom?: boolean
  /** The user's own: price and readers show also where they are 0. */
  isOwn?: boolean
  /** In place of opening the article. */
  onOpen?: () => void
}

/** A row of a list: who writes, how good he is, on which match, and what it costs. A tap opens the article. */
export function ArticleListItemWidget({ model, isHistory, isFromChatRoom, isOwn, onOpen }: Props) {
  const { author, content, schedule } = model
  const open = onOpen ?? (() => void openArticle(content, { isFromChatRoom }))
  return (
    <article className={styles.row}>
      {author && <AuthorLine author={author} />}
      <button type="button" className={styles.title} onClick={open}>
        <bdi>{content.title}</bdi>
      </button>
      <MatchLine schedule={schedule} />
      <div className={styles.foot}>
        <ArticleFacts content={content} isOwn={isOwn} />
        <span className={styles.pay}>
          <ArticlePay content={content} isPriced={!isHistory && (content.yuanbao > 0 || isOwn === true)} />
        </span>
      </div>
    </article>
  )
}

function AuthorLine({ author: { id, name, avatar, articleNum, records = [] } }: { author: AuthorModel }) {
  const framed = [AuthorRecordType.winningStreak, AuthorRecordType.recentRecord]
  const isFramed = (type?: AuthorRecordType) => type !== undefined && framed.includes(type)
  const profit = records.find(({ type }) => type === AuthorRecordType.profitRate)
  const others = records.filter(({ type }) => type !== AuthorRecordType.profitRate && !isFramed(type))
  return (
    <div className={styles.author}>
      <AuthorLink authorId={id} className={styles.picture}>
        <UserPicture path={avatar} size={36} />
        <span className={styles.onSale}>
          <RedDotNumWidget count={articleNum} />
        </span>
      </AuthorLink>
      <div className={styles.about}>
        <Badges>
          <AuthorLink authorId={id} className={styles.name}>
            <bdi>{name}</bdi>
          </AuthorLink>
          {records
            .filter(({ type }) => isFramed(type))
            .map(({ text, subText }) => (
              <HalfFullRecordWidget key={text} text={text} label={subText} />
            ))}
        </Badges>
        {others.length > 0 && (
          <Badges>
            {others.map(({ text }) => (
              <SimpleRecordWidget key={text} text={text} />
            ))}
          </Badges>
        )}
      </div>
      {profit && (
        <div className={styles.profit}>
          <b>{profit.text}</b>
          {profit.subText}
        </div>
      )}
    </div>
  )
}

const Badges = ({ children }: { children: ReactNode }) => <div className={styles.badges}>{children}</div>
