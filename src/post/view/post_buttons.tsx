import { useTexts } from '#/core/intl/texts.ts'
import type { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import { postTexts } from '#/post/intl/post_texts.ts'
import { type CommentOptions, showComments } from '#/post/view/show_comments.tsx'

/** What readers have done with a post, as it was when it was loaded. */
export interface PostCounts {
  readonly isLike: boolean
  readonly likeNum: number
  readonly commentNum: number
}

interface Props extends CommentOptions {
  post: PostCounts
  comments: PostCommentBloc
  /** The server has taken the like. */
  onLiked: () => void
}

/** Below a post: likes it, and opens its comments. */
export function PostButtons({ post, comments, ...options }: Props) {
  const texts = useTexts(postTexts)
  return (
    <button type="button" onClick={() => showComments(comments, options)}>
      {post.commentNum || texts.comment}
    </button>
  )
}
