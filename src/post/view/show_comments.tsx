import type { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import { CommentSheet } from '#/post/view/comment_sheet.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

export interface CommentOptions {
  /** Whether the post takes no more comments. */
  readonly isClosed?: boolean
  /** The message for a user who tries to comment all the same. */
  readonly closeReason?: string
}

/** Opens the sheet with the comments on a post and the field for a new one. */
export function showComments(comments: PostCommentBloc, options: CommentOptions = {}): void {
  void showModalPopup(() => <CommentSheet comments={comments} {...options} />, { borderRadius: 10 })
}
