import { X } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { Complete } from '#/framework/vq/progress.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import type { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import { postTexts } from '#/post/intl/post_texts.ts'
import type { CommentModel } from '#/post/model/comment_model.ts'
import { CommentInput } from '#/post/view/comment_input.tsx'
import { CommentRow } from '#/post/view/comment_row.tsx'
import type { CommentOptions } from '#/post/view/show_comments.tsx'
import bars from '#/ui/theme/bar.module.css'
import { NoDataPicture } from '#/ui/view_kit/load_state/no_data_picture.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import styles from './comment_sheet.module.css'

interface Props extends CommentOptions {
  comments: PostCommentBloc
}

const authorOf = ({ author }: CommentModel) => author.userId

export function CommentSheet({ comments, ...options }: Props) {
  const texts = useTexts(postTexts)
  const showMessage = useLoadPrompt()
  const close = useClose()
  const list = useRef<HTMLDivElement>(null)
  const isUnblocked = useUnblocked(BlacklistTargetType.ballPubUser, authorOf)
  const count = useSubject(comments.pagingView).itemList?.filter(isUnblocked).length

  // If there were no comments when the sheet was last open, there may be some now.
  useEffect(() => {
    const isWithout = comments.currentListItems.length === 0
    if (isWithout && comments.pagingProgress.value instanceof Complete) void comments.reload(showMessage)
  }, [comments, showMessage])

  return (
    <div className={styles.sheet}>
      <header className={styles.header}>
        <h2>
          {texts.comment}
          {count ? `(${count})` : ''}
        </h2>
        <button type="button" className={bars.iconButton} aria-label={texts.close} onClick={() => close()}>
          <X size={20} />
        </button>
      </header>
      <PagingView
        ref={list}
        bloc={comments}
        filter={isUnblocked}
        layoutHeight={300}
        empty={
          <>
            <NoDataPicture />
            {texts.noComment}
          </>
        }
      >
        {(items) => (
          <ul className={styles.list}>
            {items.map((comment) => (
              <CommentRow key={comment.commentId} comment={comment} />
            ))}
          </ul>
        )}
      </PagingView>
      <CommentInput comments={comments} {...options} onSent={() => list.current?.scrollTo({ top: 0 })} />
    </div>
  )
}
