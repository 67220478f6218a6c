import type { Accounts } from '../accounts.ts'
import { replies } from '../mailbox/senders.ts'
import type { Comment, Post } from './post.ts'

/** The text without its HTML, for messages. */
export const plain = (html: string): string => html.replace(/<[^>]*>/g, ' ').trim()

/** Sends a letter about a new comment to the author of the post, if they have an account. */
export function tellAuthor(accounts: Accounts, post: Post, { id, userId, content, at }: Comment): void {
  const author = accounts.find(post.author.userId)
  if (!author || author.userId === userId) return
  const answer = { commentId: id, by: accounts.faceOf(userId), post, isToComment: false }
  author.mailbox.send(replies, { text: plain(content), answer }, at)
}
