import type { RedDotType } from '#/core/type/red_dot_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'

export interface RedDotModel {
  readonly type: RedDotType
  /** The number of new things. */
  readonly num: number
}

/** The red dots of the logged-in user. */
export interface IRedDotService {
  readonly redDotListController: SeededSubject<RedDotModel[]>
  /** Removes a red dot. The page that has shown the new things calls it. */
  clean(type: RedDotType): void
  /** Loads the red dots again. Call it after a change on the server that affects them. */
  refresh(): void
}
export const IRedDotService = serviceKey<IRedDotService>('core.IRedDotService')
