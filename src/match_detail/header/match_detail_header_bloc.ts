import { filter, merge, Subscription } from 'rxjs'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import { FollowNews } from '#/core/contract/follow_news.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { FollowedUserType } from '#/core/type/followed_user_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { Moment } from '#/framework/vq/moment.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { ContentLoader } from '#/framework/vq_rx_bloc/content_loader.ts'
import type { LatestStates } from '#/match/live/latest_states.ts'
import { IChatRemoteService } from '#/match_detail/chat/chat_remote_service.ts'
import type { OutgoingText } from '#/match_detail/chat/match_chat_bloc.ts'
import type { MatchChatConfigModel } from '#/match_detail/chat/match_chat_config_model.ts'
import type {
  IMatchDetailHeaderBloc,
  LiveChatChoice,
} from '#/match_detail/header/i_match_detail_header_bloc.ts'
import { IMatchHeaderFeeds, type MatchHeaderFeed } from '#/match_detail/header/match_header_feed.ts'
import { MatchMemory } from '#/match_detail/header/match_memory.ts'
import { MatchTabs } from '#/match_detail/header/match_tabs.ts'
import { MatchVideo } from '#/match_detail/header/match_video.ts'
import type { MatchSport, MatchSummary } from '#/match_detail/match_sport.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import { IMatchDetailService } from '#/match_detail/service/match_detail_service.ts'
import { serverInTime } from '#/platform/in_time.ts'

/** How long the tabs wait after the header has come. A tab whose condition isn't known by then is added later. */
const longestTabWaitMs = 3000
/** The pause before a failed request is sent again. */
const retryPauseMs = 15_000
/** How long the list of rooms is shown when it opens by itself. */
const roomListMs = 5000

/** The arguments with which a match page is opened. */
export interface MatchDetailArguments {
  readonly matchId: number
  /** The type of a tab. */
  readonly defaultTab?: number
  readonly defaultChatRoomId?: string
}

/**
 * The state of one match page in either sport: its tabs, chat rooms and video, and what the user has chosen of them. It
 * waits for nothing but the header, which comes from the feed that `useMatchHeader` keeps fresh.
 */
export class MatchDetailHeaderBloc<Header = unknown> implements IMatchDetailHeaderBloc, IDispose {
  readonly summary: ValueSubject<MatchSummary> = new ValueSubject()
  readonly tabs: MatchTabs<Header>
  readonly video: MatchVideo
  readonly selectedChatRoomId: ValueSubject<string> = new ValueSubject()
  /** The tag of the chosen live video. */
  readonly selectedLiveTag: ValueSubject<string> = new ValueSubject()
  readonly isChatRoomListShow: ValueSubject<boolean> = new ValueSubject()
  isChatRoomListPassing = false
  unsentText = ''
  readonly outgoingTexts = new Map<string, OutgoingText>()

  private readonly sport: MatchSport<Header>
  private readonly matchId: number
  private readonly feed: MatchHeaderFeed<Header>
  private readonly header: ValueSubject<Header>
  private readonly detailService: IMatchDetailService
  private readonly chatService: IChatRemoteService
  /**
   * The servers' switches as they were when the page opened. A later change must not move the tabs while the user taps.
   */
  private readonly control: OpenControlModel
  private readonly latestStates: LatestStates | undefined
  private readonly rooms = new ContentLoader<MatchChatConfigModel | undefined, MatchChatConfigModel>(
    undefined,
  )
  private readonly follows: FollowNews
  private readonly cat = new ContentLoader<boolean | undefined, boolean>(undefined)
  /**
   * Whether the page was opened for the briefing. Its tab is then offered even if no server answers whether there is a
   * briefing.
   */
  private readonly isCatExpected: boolean
  private readonly roomMemory: MatchMemory
  private readonly tagMemory: MatchMemory
  private readonly subscriptions = new Subscription()

  private choice: LiveChatChoice
  private areTabsDue = false
  private lastTry = new Moment()
  private roomListTimer: ReturnType<typeof setTimeout> | undefined

  constructor(
    sport: MatchSport<Header>,
    { matchId, defaultTab, defaultChatRoomId }: MatchDetailArguments,
    it: ObjectContainer,
  ) {
    const storage = it.getRequired(IStorage)
    this.sport = sport
    this.matchId = matchId
    this.feed = it.getRequired(IMatchHeaderFeeds).feedOf(sport, matchId)
    this.header = this.feed.header
    this.detailService = it.getRequired(IMatchDetailService)
    this.chatService = it.getRequired(IChatRemoteService)
    this.control = it.getRequired(IAppConfigService).openControl.value
    this.latestStates = it.get(sport.matches.latestStates)
    this.tabs = new MatchTabs(sport, storage, defaultTab)
    this.isCatExpected = sport.tabs.some(({ role, type }) => role === 'cat' && type === defaultTab)
    this.video = new MatchVideo(sport.matches, matchId, this.summary, it)
    this.roomMemory = new MatchMemory(storage, matchStorageKey(sport.matches, 'selectedMatchChatRoomIdMap'))
    this.tagMemory = new MatchMemory(storage, matchStorageKey(sport.matches, 'selectedMatchVideoLiveTagMap'))
    this.choice = defaultChatRoomId
      ? { roomId: defaultChatRoomId }
      : { roomId: this.roomMemory.get(matchId), tag: this.tagMemory.get(matchId) }

    const { matchChatConfig, video, tabs } = this
    this.follows = new FollowNews(FollowedUserType.prospect, it.getRequired(IFollowUserService), () => {
      const config = matchChatConfig.value
      if (config) matchChatConfig.next(this.withFollows(config))
    })
    const logins = laterUserIds(it.getRequired(ICurrentUserService)).pipe(filter((id) => id !== undefined))
    for (const hearing of [
      this.header.subscribe((header) => this.takeHeader(header)),
      merge(matchChatConfig, this.cat.content).subscribe(() => this.offerTabs()),
      merge(matchChatConfig, video.liveItems).subscribe(() => this.applyChoice()),
      merge(matchChatConfig, tabs.currentTabType).subscribe(() => this.showRoomsAtFirst()),
      // The answer also tells which hosts the user follows, so a new login needs a new one.
      logins.subscribe(() => this.loadRooms()),
    ])
      this.subscriptions.add(hearing)
    const listed = it.get(sport.matches.live)?.freshScheduleOf(matchId)
    if (listed && sport.summary(sport.fromListed(listed), matchId).hasPlayed) tabs.openLive()
    void this.loadMissing()
    void video.openFirst(defaultChatRoomId)
  }

  /** Undefined until it has loaded. */
  get matchChatConfig(): ValueSubject<MatchChatConfigModel | undefined> {
    return this.rooms.content
  }

  get hasSeveralRooms(): boolean {
    return (this.matchChatConfig.value?.rooms.length ?? 0) > 1
  }

  setSelectedLiveChat(choice: LiveChatChoice): void {
    this.choice = choice
    this.applyChoice()
  }

  /** Opens or closes the list for the user. From then on it no longer closes by itself. */
  setIsChatRoomListShow(isShown: boolean): void {
    clearTimeout(this.roomListTimer)
    this.isChatRoomListPassing = false
    this.isChatRoomListShow.next(isShown)
  }

  /**
   * The address of the web page that draws the match. Ask for it only when the animation opens or when the user chooses
   * 2D or 3D, not for each new header: another address would load the page again.
   */
  getLiveUrl(is3D: boolean): string {
    return this.sport.animationUrl(this.header.value as Header, this.matchId, is3D)
  }

  dispose(): void {
    this.subscriptions.unsubscribe()
    clearTimeout(this.roomListTimer)
    for (const part of [this.video, this.rooms, this.follows, this.cat, this.chatService]) part.dispose()
  }

  private takeHeader(header: Header): void {
    const isFirst = !this.summary.hasValue
    const summary = this.sport.summary(header, this.matchId)
    this.summary.next(summary)
    // Back on the page before, no row may show an older score than this page. The header may be from an earlier visit.
    const { matchStatus: status, homeScore, awayScore } = summary.match
    this.latestStates?.tell(this.matchId, { status, homeScore, awayScore }, this.feed.headerTime)
    if (summary.hasPlayed) this.tabs.openLive()
    if (isFirst) void this.prepareTabs()
    else if (this.lastTry.ageMs >= retryPauseMs) void this.loadMissing()
    this.offerTabs()
  }

  private async prepareTabs(): Promise<void> {
    // Requests that failed before the header came are sent once more.
    await Promise.race([this.loadMissing(), wait(longestTabWaitMs)])
    this.areTabsDue = true
    this.offerTabs()
  }

  private offerTabs(): void {
    const header = this.header.value
    const summary = this.summary.value
    if (!this.areTabsDue || header === undefined || !summary) return
    const hasChatRooms = Boolean(this.matchChatConfig.value?.rooms.length)
    const hasCat = this.cat.content.value ?? this.isCatExpected
    this.tabs.offer({ header, control: this.control, hasChatRooms, hasCat }, summary.hasPlayed)
  }

  /** Loads what the tabs depend on, unless it is already there. Ends when all of it has come or failed. */
  private loadMissing(): Promise<unknown> {
    this.lastTry = new Moment()
    const { rooms, cat, video } = this
    if (!video.liveItems.value && !video.isLoading) void video.loadLiveItems()
    return Promise.all([
      loadIfMissing(rooms, () => this.loadRooms()),
      loadIfMissing(cat, () => this.loadCat()),
    ])
  }

  private loadRooms(): Promise<Result<MatchChatConfigModel>> {
    const { sportsType } = this.sport.matches
    return this.rooms.load(
      () => {
        const request = this.chatService.getMatchChatConfig(this.matchId, sportsType)
        return this.follows.addTo(request, (config) => this.withFollows(config))
      },
      (config) => config,
    )
  }

  private withFollows(config: MatchChatConfigModel): MatchChatConfigModel {
    const rooms = config.rooms.map((room) => {
      const news = room.tagId === undefined ? undefined : this.follows.of(room.tagId)
      return news ? { ...room, isFollowedUser: news.isFollowed ?? room.isFollowedUser } : room
    })
    return { ...config, rooms }
  }

  private loadCat(): Promise<Result<boolean>> {
    const { sportsType } = this.sport.matches
    return this.cat.load(
      () => serverInTime(this.detailService.getIsShowCat(sportsType, this.matchId)),
      (isShown) => isShown,
    )
  }

  /**
   * Applies the user's choice of a room and a video as far as both are known. Either of them may load later than the
   * other.
   */
  private applyChoice(): void {
    const rooms = this.matchChatConfig.value?.rooms ?? []
    const isRoomKnown = rooms.some(({ id }) => id === this.choice.roomId)
    if (!isRoomKnown && !this.selectedChatRoomId.hasValue && rooms[0])
      this.choice = { roomId: rooms[0].id, tag: this.choice.tag ?? rooms[0].tag }

    const { roomId, tag } = this.choice
    const sources = this.video.liveItems.value ?? []
    const source =
      sources.find((it) => it.tag === tag) ?? sources.find((it) => roomId && it.chatRoomId === roomId)
    this.select(source?.tag ?? tag, this.selectedLiveTag, this.tagMemory)
    this.select(rooms.find(({ id }) => id === roomId)?.id, this.selectedChatRoomId, this.roomMemory)
  }

  private select(chosen: string | undefined, selected: ValueSubject<string>, memory: MatchMemory): void {
    if (!chosen || chosen === selected.value) return
    selected.next(chosen)
    memory.put(this.matchId, chosen)
  }

  private showRoomsAtFirst(): void {
    if (this.isChatRoomListShow.hasValue || !this.hasSeveralRooms || this.tabs.current?.role !== 'chat')
      return
    this.isChatRoomListPassing = true
    this.isChatRoomListShow.next(true)
    this.roomListTimer = setTimeout(() => this.setIsChatRoomListShow(false), roomListMs)
  }
}

function loadIfMissing<T>(
  loader: ContentLoader<T | undefined, T>,
  load: () => Promise<unknown>,
): Promise<unknown> | undefined {
  if (loader.content.value !== undefined) return undefined
  return loader.isLoading ? loader.outcome() : load()
}
