import type { HomePageChannel } from '#/core/type/home_page_channel.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'

/** The tabs of the home page. */
export interface IVisibleService {
  readonly homePageChannels: SeededSubject<readonly HomePageChannel[]>
  readonly currentHomePageChannel: SeededSubject<HomePageChannel>
  /** Chooses a tab. If the home page doesn't have it now, nothing changes and this returns false. */
  setCurrentHomePageChannel(channel: HomePageChannel): boolean
}
export const IVisibleService = serviceKey<IVisibleService>('app_base.IVisibleService')
