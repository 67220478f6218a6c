/*
 * Derives the tabs from the servers' switches and keeps the chosen one among them. Each change of
 * the switches runs through show, which replaces the tabs and moves the choice if needed; a tap
 * comes in through setCurrentHomePageChannel. Both ways end in the same subject, whose
 * subscription stores the choice for the next start.
 */
import { distinctUntilChanged } from 'rxjs'
import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import type { IVisibleService } from '#/core/contract/visible_service.ts'
import { HomePageChannel } from '#/core/type/home_page_channel.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

const selectedChannelKey = 'Config.selectedHomePageChannel'

type Channels = readonly HomePageChannel[]

/** The visible tabs, in the order in which they stand in the bar. */
const visibleChannels = ({ isOpenProspectChannel, isOpenHub }: OpenControlModel): Channels => [
  ...(isOpenProspectChannel ? [HomePageChannel.prospect] : []),
  HomePageChannel.score,
  ...(isOpenHub ? [HomePageChannel.hub] : []),
  HomePageChannel.cat,
  HomePageChannel.mine,
]

/**
 * The result is visible in any list from visibleChannels, since score is part of it whatever the
 * switches say.
 */
const preferredOf = (channels: Channels) =>
  channels.includes(HomePageChannel.hub) ? HomePageChannel.hub : HomePageChannel.score

/** Keeps the home page's tabs and which of them is chosen. */
export class VisibleService implements IVisibleService {
  readonly homePageChannels: SeededSubject<Channels>
  readonly currentHomePageChannel: SeededSubject<HomePageChannel>

  /**
   * A function, because the answer changes over time and is needed anew at each change of the
   * tabs.
   */
  private readonly isHomeShown: () => boolean

  constructor({ openControl }: IAppConfigService, storage: IStorage, isHomeShown: () => boolean) {
    this.isHomeShown = isHomeShown
    const channels = visibleChannels(openControl.value)
    const stored = HomePageChannel.of(storage.getInt(selectedChannelKey))
    this.homePageChannels = new ValueSubject(channels)
    this.currentHomePageChannel = new ValueSubject(
      stored !== undefined && channels.includes(stored) ? stored : preferredOf(channels),
    )
    // Subscribed only after both subjects exist, because show uses them.
    openControl.subscribe((control) => this.show(visibleChannels(control)))
    this.currentHomePageChannel
      .pipe(distinctUntilChanged())
      .subscribe((channel) => void storage.putInt(selectedChannelKey, channel))
  }

  setCurrentHomePageChannel(channel: HomePageChannel): boolean {
    // The false tells the page that its bar is out of date; it then draws the latest tabs.
    if (!this.homePageChannels.value.includes(channel)) return false
    this.currentHomePageChannel.next(channel)
    return true
  }

  /**
   * Updates the tabs. If the preferred tab has just become visible, it is chosen, unless the user already looks at
   * another.
   */
  private show(channels: Channels): void {
    // Read before the new tabs are set. Afterwards the preferred tab would be in the list each
    // time and could never count as new.
    const before = this.homePageChannels.value
    const preferred = preferredOf(channels)
    this.homePageChannels.next(channels)
    const isNew = !before.includes(preferred) && !this.isHomeShown()
    // The second condition applies even while the user looks on: a tab that has closed can't stay
    // chosen.
    if (isNew || !channels.includes(this.currentHomePageChannel.value))
      this.currentHomePageChannel.next(preferred)
  }
}
