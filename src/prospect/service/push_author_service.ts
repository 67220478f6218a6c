import { serviceKey } from '#/framework/vq/object_container.ts'
import { EventSubject } from '#/framework/vq/subject.ts'

export interface PushAuthorModel {
  readonly authorTagId: number
  readonly isPush: boolean
}

/** Tells all open pages when the user turns the notifications about an author's new articles on or off. */
export interface IPushAuthorService {
  readonly pushAuthorStream: EventSubject<PushAuthorModel>
  setPushAuthor(model: PushAuthorModel): void
}
export const IPushAuthorService = serviceKey<IPushAuthorService>('prospect.IPushAuthorService')

export class PushAuthorService implements IPushAuthorService {
  readonly pushAuthorStream = new EventSubject<PushAuthorModel>()

  setPushAuthor(model: PushAuthorModel): void {
    this.pushAuthorStream.next(model)
  }
}
