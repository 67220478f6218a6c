import { MessageSquareMore, ThumbsUp } from 'lucide-react'
import { type ReactNode, useEffect, useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useService } from '#/framework/vq/use_service.ts'
import type { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import { postTexts } from '#/post/intl/post_texts.ts'
import { IPostCountsService, type PostCounts } from '#/post/service/post_counts_service.ts'
import { IPostService } from '#/post/service/post_service.ts'
import { type CommentOptions, showComments } from '#/post/view/show_comments.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './post_buttons.module.css'

/** The counts of a post, and whether the user has liked it. All are as old as the last load. */
interface ReadPost extends PostCounts {
  readonly isLike: boolean
}

interface Props extends CommentOptions {
  post: ReadPost
  comments: PostCommentBloc
  /** Called when the server has accepted the like. */
  onLiked: () => void
  /** Stands at the end of the bar, for example the price of the post. */
  children?: ReactNode
}

/** The bar below a post, with the buttons for a like and for the comments. */
export function PostButtons({ post, comments, onLiked, children, ...options }: Props) {
  const texts = useTexts(postTexts)
  const { isLogged, checkAndLogin } = useUserLoginStatus()
  const { showResultMessage } = usePrompt()
  const service = useBloc((it) => it.getRequired(IPostService))
  const [isLiking, setIsLiking] = useState(false)
  // What the user has added since the post was loaded.
  const [likedPost, setLikedPost] = useState<ReadPost>()
  const [written, setWritten] = useState({ post, count: 0 })
  const ownComments = written.post === post ? written.count : 0
  useListen(comments.published, () => setWritten({ post, count: ownComments + 1 }))

  const isLike = post.isLike || likedPost === post
  const likeNum = post.likeNum + (isLike && !post.isLike ? 1 : 0)
  const commentNum = post.commentNum + ownComments
  const countsService = useService(IPostCountsService)
  const { postId } = comments
  useEffect(
    () => countsService.show(postId, { likeNum, commentNum }),
    [countsService, postId, likeNum, commentNum],
  )

  async function like() {
    if (isLike || isLiking) return
    // Don't send the like right after the login: the user may have liked the post before, and sees that first.
    if (!isLogged) return void checkAndLogin()
    setIsLiking(true)
    const result = await service.like(comments.postId)
    setIsLiking(false)
    showResultMessage(result)
    if (!(result instanceof Success)) return
    setLikedPost(post)
    onLiked()
  }
  return (
    <footer className={styles.bar}>
      <button
        type="button"
        className={styles.button}
        aria-label={`${texts.like} ${likeNum || ''}`}
        aria-pressed={isLike}
        aria-busy={isLiking}
        onClick={() => void like()}
      >
        <ThumbsUp size={20} />
        {likeNum > 0 ? likeNum : texts.like}
      </button>
      <button
        type="button"
        className={styles.button}
        aria-label={`${texts.comment} ${commentNum || ''}`}
        onClick={() => showComments(comments, options)}
      >
        <MessageSquareMore size={20} />
        {commentNum > 0 ? commentNum : texts.comment}
      </button>
      {children}
    </footer>
  )
}
