import type { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { MatchSport, MatchTab, TabOffer } from '#/match_detail/match_sport.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'

/** The tabs of one match page, by their types, and the chosen tab. The chosen tab may be known first. */
export class MatchTabs<Header> {
  readonly tabTypes: ValueSubject<readonly number[]> = new ValueSubject()
  readonly currentTabType: ValueSubject<number> = new ValueSubject()
  private readonly sport: MatchSport<Header>
  private readonly storage: IStorage
  private readonly storageKey: string
  /**
   * The tab that the page was opened for. It opens as soon as it is offered, unless the user chooses another tab
   * before.
   */
  private awaitedType: number | undefined

  constructor(sport: MatchSport<Header>, storage: IStorage, askedType?: number) {
    this.sport = sport
    this.storage = storage
    this.storageKey = matchStorageKey(sport.matches, 'tabTypeRecord')
    const holder = sport.tabs.find(({ guessType }) => guessType !== undefined && guessType === askedType)
    this.awaitedType = holder?.type ?? askedType
  }

  get current(): MatchTab<Header> | undefined {
    return this.sport.tabs.find(({ type }) => type === this.currentTabType.value)
  }

  /**
   * Opens the live tab, unless the page was opened for another one. Every match has this tab, so it needn't wait until
   * the others are known.
   */
  openLive(): void {
    if (this.awaitedType !== undefined || this.currentTabType.hasValue) return
    this.currentTabType.next(this.sport.tabs.find(({ role }) => role === 'live')!.type)
  }

  /** Adds the tabs that are offered now. Tabs are never removed, because the user may be reading one. */
  offer(offer: TabOffer<Header>, hasPlayed: boolean): void {
    const shown = this.tabTypes.value ?? []
    const tabs = this.sport.tabs.filter((tab) => shown.includes(tab.type) || (tab.isOffered?.(offer) ?? true))
    if (tabs.length === shown.length) return
    const types = tabs.map(({ type }) => type)
    if (this.awaitedType !== undefined && types.includes(this.awaitedType)) this.open(this.awaitedType)
    else if (!this.currentTabType.hasValue) this.currentTabType.next(this.firstOf(tabs, hasPlayed))
    this.tabTypes.next(types)
  }

  /** Opens the tab that the user has chosen. The next match opens with it too. */
  setCurrentTabType(type: number): void {
    this.open(type)
    void this.storage.putInt(this.storageKey, type)
  }

  private open(type: number): void {
    this.awaitedType = undefined
    if (type !== this.currentTabType.value) this.currentTabType.next(type)
  }

  private firstOf(tabs: readonly MatchTab<Header>[], hasPlayed: boolean): number {
    const lastType = hasPlayed ? undefined : this.storage.getInt(this.storageKey)
    const first =
      tabs.find(({ type }) => type === lastType) ??
      tabs.find(({ role }) => role === (hasPlayed ? 'live' : 'analysis')) ??
      tabs[0]!
    return first.type
  }
}
