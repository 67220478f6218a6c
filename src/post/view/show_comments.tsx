import type { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import { CommentSheet } from '#/post/view/comment_sheet.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

export interface CommentOptions {
  /** Nobody can comment any more. */
  readonly isClosed?: boolean
  /** What whoever tries to is told. */
  readonly closeReason?: string
}

/** The sheet with the comments on a post, and the field for one more. */
export function showComments(comments: PostCommentBloc, options: CommentOptions = {}): void {
  void showModalPopup(() => <CommentSheet comments={comments} {...options} />, { borderRadius: 10 })
}
