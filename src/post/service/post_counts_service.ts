import { serviceKey } from '#/framework/vq/object_container.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

export interface PostCounts {
  readonly likeNum: number
  readonly commentNum: number
}

/**
 * Remembers the last counts that the user has seen on the page of each post. The lists show them when the user comes
 * back.
 */
export interface IPostCountsService {
  readonly seen: SeededSubject<ReadonlyMap<number, PostCounts>>
  show(postId: number, counts: PostCounts): void
}
export const IPostCountsService = serviceKey<IPostCountsService>('post.IPostCountsService')

export class PostCountsService implements IPostCountsService {
  readonly seen = new ValueSubject<ReadonlyMap<number, PostCounts>>(new Map())

  show(postId: number, counts: PostCounts): void {
    this.seen.next(new Map(this.seen.value).set(postId, counts))
  }
}
