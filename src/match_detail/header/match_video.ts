import { distinctUntilChanged, filter, map, merge, Subscription, skip, startWith } from 'rxjs'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { HttpStatusException } from '#/framework/vq_http/problem_details.ts'
import { ContentLoader } from '#/framework/vq_rx_bloc/content_loader.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import type { MatchSport, MatchSummary } from '#/match_detail/match_sport.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import type { LiveItem } from '#/match_detail/media/live_item.ts'
import { IMatchDetailService } from '#/match_detail/service/match_detail_service.ts'
import { MatchDetailVideoType } from '#/match_detail/type/match_detail_video_type.ts'
import { serverInTime } from '#/platform/in_time.ts'

/** Live video can be opened from this many whole minutes before the kick-off. */
const earliestMinutes = 10

const { animate, live } = MatchDetailVideoType

/** Emits when another user logs in, or when the user binds a phone. */
const laterLogins = (user: ICurrentUserService['user']) =>
  user.pipe(
    startWith(user.value),
    map((it) => it && `${it.userId} ${it.handset !== ''}`),
    distinctUntilChanged(),
    skip(1),
    filter((it) => it !== undefined),
  )

const isOver = ({ isSettled, hasPlayed }: MatchSummary) => isSettled && hasPlayed

/** What runs below the bar of a match page: the animation, live video or nothing. */
export class MatchVideo implements IDispose {
  /** What the user has chosen, if the match offers it now. */
  readonly shownVideoType = new ValueSubject<MatchDetailVideoType | undefined>(undefined)
  /** Whether live video stays visible while the page scrolls. */
  readonly isLockLive: SeededSubject<boolean>
  /** Whether the user has asked for live video whose sources haven't loaded yet. */
  readonly isOpeningLive = new ValueSubject(false)

  private readonly sources = new ContentLoader<readonly LiveItem[] | undefined, readonly LiveItem[]>(
    undefined,
  )
  /** What the user has chosen. Has no value until it is known what the page opens with. */
  private readonly videoType: ValueSubject<MatchDetailVideoType | undefined> = new ValueSubject()
  private readonly summary: ValueSubject<MatchSummary>
  private readonly matches: MatchSport['matches']
  private readonly matchId: number
  private readonly storage: IStorage
  private readonly detailService: IMatchDetailService
  private readonly currentUser: ICurrentUserService
  private readonly config: IAppConfigService
  private readonly timeService: ITimeService
  private readonly changes = new Subscription()
  /** Counts the user's choices. */
  private choices = 0

  constructor(
    matches: MatchSport['matches'],
    matchId: number,
    summary: ValueSubject<MatchSummary>,
    it: ObjectContainer,
  ) {
    this.matches = matches
    this.matchId = matchId
    this.summary = summary
    this.storage = it.getRequired(IStorage)
    this.detailService = it.getRequired(IMatchDetailService)
    this.currentUser = it.getRequired(ICurrentUserService)
    this.config = it.getRequired(IAppConfigService)
    this.timeService = it.getRequired(ITimeService)
    this.isLockLive = new ValueSubject(this.storage.getBool(this.keyOf('IsLockLive'), false))
    const { user } = this.currentUser
    const reasons = merge(summary, this.liveItems, this.videoType, user, this.config.openControl)
    this.changes.add(reasons.subscribe(() => this.show()))
    this.changes.add(laterLogins(user).subscribe(() => this.loadLiveItems()))
  }

  /** The sources of live video. Undefined until they have loaded. */
  get liveItems(): ValueSubject<readonly LiveItem[] | undefined> {
    return this.sources.content
  }

  get isLoading(): boolean {
    return this.sources.isLoading
  }

  setVideoType(type: MatchDetailVideoType | undefined): void {
    this.choices++
    this.videoType.next(type)
    const key = this.keyOf('ShowVideoType')
    void (type === undefined ? this.storage.remove(key) : this.storage.putInt(key, type))
  }

  setIsLockLive(isLocked: boolean): void {
    this.isLockLive.next(isLocked)
    void this.storage.putBool(this.keyOf('IsLockLive'), isLocked)
  }

  /** Called for a tap on the animation's button. */
  toggleAnimation(): void {
    this.setVideoType(this.shownVideoType.value === animate ? undefined : animate)
    UmengEventHelper.addEvent(UmengEventType.scoreDetailAnimationLive)
  }

  /** Called for a tap on the live video's button. If no video opens, gives the text that tells the user why. */
  async toggleLive(checkAndLogin: () => Promise<boolean>): Promise<string | undefined> {
    if (this.shownVideoType.value === live) this.setVideoType(undefined)
    else if (!this.isOpeningLive.value) {
      this.isOpeningLive.next(true)
      try {
        if (await checkAndLogin()) return await this.openLive()
      } finally {
        this.isOpeningLive.next(false)
      }
    }
    return undefined
  }

  /** Loads the sources of live video. They depend on the user and on whether they have bound a phone. */
  loadLiveItems(): Promise<Result<readonly LiveItem[]>> {
    const hasPhone = Boolean(this.currentUser.user.value?.handset)
    return this.sources.load(
      () => serverInTime(this.detailService.getHdLiveData(this.matchId, hasPhone, this.matches.sportsType)),
      (items) => items,
    )
  }

  /**
   * Chooses what the page opens with: the video of the chat room that it was opened for, or else what the user had
   * last.
   */
  async openFirst(roomId?: string): Promise<void> {
    if (roomId) await this.sources.outcome()
    if (this.videoType.hasValue) return
    const hasRoomVideo = roomId && this.liveItems.value?.some(({ chatRoomId }) => chatRoomId === roomId)
    const stored = this.storage.getInt(this.keyOf('ShowVideoType'))
    this.videoType.next(hasRoomVideo ? live : MatchDetailVideoType.of(stored))
  }

  dispose(): void {
    this.changes.unsubscribe()
    this.sources.dispose()
    this.videoType.close()
  }

  private keyOf(name: string): string {
    return matchStorageKey(this.matches, `${this.matches.storageName.toLowerCase()}MatchDetail${name}`)
  }

  private async openLive(): Promise<string | undefined> {
    const texts = currentTexts(matchPageTexts)
    if (this.summary.value && isOver(this.summary.value)) return texts.maDeLiveEnd
    const { choices } = this
    const result = await this.refreshLiveItems()
    // In the meantime the user has left the page or chosen something else.
    if (this.videoType.closed || this.choices !== choices) return undefined
    if (!this.liveItems.value) return explainMissing(result) ?? texts.maDeLiveUnsupportTips
    if (this.isTooEarly) return texts.maDeLiveNotStartTips
    if (this.liveItems.value.length === 0) return texts.maDeLiveSourceEmpty
    this.setVideoType(live)
    UmengEventHelper.addEvent(UmengEventType.scoreDetailVideoLive)
    return undefined
  }

  private async refreshLiveItems(): Promise<Result<readonly LiveItem[]>> {
    const { isLoading } = this.sources
    const result = await this.sources.outcome()
    const isGood = result instanceof Success && result.data.length > 0
    return isLoading || isGood ? result : this.loadLiveItems()
  }

  private get isTooEarly(): boolean {
    const summary = this.summary.value
    if (!summary?.isNotStarted) return false
    const ahead = summary.match.matchTime.getTime() - this.timeService.now().getTime()
    return Math.trunc(ahead / 60_000) > earliestMinutes
  }

  private show(): void {
    const type = this.typeToShow()
    if (type !== this.shownVideoType.value) this.shownVideoType.next(type)
  }

  private typeToShow(): MatchDetailVideoType | undefined {
    const summary = this.summary.value
    if (!summary) return undefined
    if (this.videoType.value === animate) return summary.hasAnimation ? animate : undefined
    if (this.videoType.value !== live || !this.liveItems.value?.length) return undefined
    const mayShow =
      this.shownVideoType.value === live
        ? // The end of the match must not cut off a video that is running.
          summary.hasVideo || isOver(summary)
        : // A video that was chosen for an earlier match opens only where a tap on the button would open it too.
          summary.hasVideo &&
          this.config.openControl.value.isOpenVideoLive &&
          this.currentUser.user.value !== undefined &&
          !isOver(summary) &&
          !this.isTooEarly
    return mayShow ? live : undefined
  }
}

/**
 * The text for a network failure, if that is why the sources are missing. Only a refusal by the server means that there
 * are none for this user.
 */
function explainMissing(result: Result<unknown>): string | undefined {
  const isUnreachable = result instanceof Failure && !(result.error instanceof HttpStatusException)
  return isUnreachable ? FailureExt.getMessage(result) : undefined
}
