import type { RedDotType } from '#/core/type/red_dot_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'

export interface RedDotModel {
  readonly type: RedDotType
  /** How much is new. */
  readonly num: number
}

/** The red dots of the logged-in user. */
export interface IRedDotService {
  readonly redDotListController: SeededSubject<RedDotModel[]>
  /** For the page that has shown what was new. */
  clean(type: RedDotType): void
  /** For whoever has changed what is new on the server. */
  refresh(): void
}
export const IRedDotService = serviceKey<IRedDotService>('core.IRedDotService')
