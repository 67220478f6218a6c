/*
 * Puts a small card for one article into a chat room and takes it away once the bloc is closed.
 * The outer component creates the bloc, starts its load and decides from the bloc's subjects
 * whether there is a card at all. `Card` draws the article and reports back to the same bloc,
 * which it tells when it has become visible and when the user closes it. The bloc holds the
 * countdown, so neither component keeps a timer.
 */
import { X } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ChatRoomArticleFloatingBloc } from '#/prospect/chat_room/chat_room_article_floating_bloc.ts'
import type { ArticleSimpleDetailModel } from '#/prospect/model/article_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'
import { ArticleFacts, ArticlePay } from '#/prospect/view/article_facts.tsx'
import { useUnblockedArticles } from '#/prospect/view/article_list.tsx'
import { ArticleMatch } from '#/prospect/view/article_match.tsx'
import { AuthorName, AuthorPicture } from '#/prospect/view/author_head.tsx'
import { openArticle } from '#/prospect/view/open_article.ts'
import { SimpleRecordWidget } from '#/prospect/view/record_badges.tsx'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import styles from './chat_room_article_floating_view.module.css'

const { winningStreak, recentRecord, profitRate } = AuthorRecordType
/**
 * The set is used twice in `Card`: as the record types given to `AuthorName`, and to leave these
 * types out of the records in the foot. `undefined` is part of the element type so that `has`
 * accepts a record without a type. Such a record isn't in the set and stays in the foot.
 */
const recordsByName = new Set<AuthorRecordType | undefined>([winningStreak, recentRecord, profitRate])

/** Advertises the article that the host of a chat room has on sale, for ten seconds. */
export function ChatRoomArticleFloatingView({ userId }: { userId: number }) {
  const bloc = useBloc(
    (it) => new ChatRoomArticleFloatingBloc(userId, it.getRequired(IProspectRemoteService)),
  )
  // `void` makes the effect return nothing. React would otherwise take the promise for a cleanup
  // function.
  useEffect(() => void bloc.load(), [bloc])
  const article = useSubject(bloc.content)
  const isClosed = useSubject(bloc.isClosed)
  const isUnblocked = useUnblockedArticles()
  // If the host has nothing on sale, the server sends an article with the id 0.
  const isThere = !isClosed && article !== undefined && article.content.id !== 0 && isUnblocked(article)
  // Without an article this is `false`, which React draws as nothing. `Card` is mounted only when
  // there is something to show, so its element exists when the visibility is first observed.
  return isThere && <Card article={article} bloc={bloc} />
}

interface Props {
  article: ArticleSimpleDetailModel
  bloc: ChatRoomArticleFloatingBloc
}

function Card({ article: { author, content, schedule }, bloc }: Props) {
  const { viewClose } = useTexts(viewTexts)
  const card = useRef<HTMLElement>(null)
  // The chat room hides the card while it has no space for it. The ten seconds begin when the card is visible.
  useVisibility(card, {
    onVisibleFractionChanged(fraction) {
      // Any visible part is enough, so a fraction of 0.1 starts the countdown, while 0 leaves it
      // alone.
      if (fraction > 0) bloc.startCountdown()
    },
  })
  // A missing author or missing records count as an empty list, and then the foot shows the facts
  // of the article instead. With a `winningStreak` record and one of another type, only the second
  // is drawn there.
  const otherRecords = author?.records?.filter(({ type }) => !recordsByName.has(type)) ?? []
  return (
    <article ref={card} className={styles.card}>
      <button
        type="button"
        className={styles.open}
        aria-label={content.title}
        onClick={() => void openArticle(content)}
      />
      <div className={styles.head}>
        {author && (
          <>
            <AuthorPicture author={author} size={28} isFromChatRoom />
            <AuthorName author={author} recordTypes={recordsByName} isFromChatRoom />
          </>
        )}
        <span className={styles.countdown}>{useSubject(bloc.closeCountdown)}</span>
        <button type="button" className={styles.close} aria-label={viewClose} onClick={() => bloc.close()}>
          <X size={16} />
        </button>
      </div>
      <ArticleMatch schedule={schedule} />
      <div className={styles.foot}>
        <div className={styles.facts}>
          {otherRecords.length > 0 ? (
            drawInPlace(otherRecords, ({ text }) => <SimpleRecordWidget text={text} />)
          ) : (
            <ArticleFacts content={content} />
          )}
        </div>
        <ArticlePay content={content} isPriced={content.yuanbao >= 1} />
      </div>
    </article>
  )
}
