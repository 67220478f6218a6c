import { serviceKey } from '#/framework/vq/object_container.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

export interface PostCounts {
  readonly likeNum: number
  readonly commentNum: number
}

/** What the user has last seen of each post that he opened, for the lists that he comes back to. */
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
