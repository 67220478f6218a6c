import { ValueSubject } from '#/framework/vq/subject.ts'
import { useLaterService } from '#/framework/vq/use_service.ts'
import { useSelected } from '#/framework/vq/use_subject.ts'
import { IPostCountsService, type PostCounts } from '#/post/service/post_counts_service.ts'

const nothingSeen = new ValueSubject<ReadonlyMap<number, PostCounts>>(new Map())

/**
 * The numbers of likes and comments of a post in a list. They include what the user has seen on the post's page since
 * the list was loaded.
 */
export function useLatestCounts(postId: number, { likeNum, commentNum }: PostCounts): PostCounts {
  const seen = useSelected(useLaterService(IPostCountsService)?.seen ?? nothingSeen, (it) => it.get(postId))
  // Both numbers only grow, so the greater one is the newer.
  return {
    likeNum: Math.max(likeNum, seen?.likeNum ?? 0),
    commentNum: Math.max(commentNum, seen?.commentNum ?? 0),
  }
}
