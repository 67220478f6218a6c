import type { IAppConfigService } from '#/core/contract/app_config_service.ts'
import type { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { FollowedMatchCount } from '#/match/follow/followed_match_count.ts'

const allSportsCountKey = 'Match.allFollowedMatchCountWithDay'
const followsWithoutLogin = 5
const followsWithoutVip = 30

export interface DailyFollowLimitsOptions {
  storage: IStorage
  /** The storage key of this sport's own count. */
  storageKey: string
  appConfigService: Pick<IAppConfigService, 'nonVipMaxFollowMatchCount'>
  currentUser: ICurrentUserService
}

/** Limits how many matches a user may follow on one day. */
export class DailyFollowLimits {
  /** Emits the limit when a user who is not logged in has reached it. */
  readonly reachedWithoutLogin = new EventSubject<number>()
  readonly reachedWithoutVip = new EventSubject<number>()
  private readonly options: DailyFollowLimitsOptions
  private readonly sportCount: FollowedMatchCount
  private readonly allSportsCount: FollowedMatchCount
  /** Follows that are still running, and may still be counted. */
  private readonly follows = new Set<Promise<void>>()

  constructor(options: DailyFollowLimitsOptions) {
    this.options = options
    this.sportCount = new FollowedMatchCount(options.storage, options.storageKey)
    this.allSportsCount = new FollowedMatchCount(options.storage, allSportsCountKey)
  }

  /** Runs `follow` if the limits allow one more match. Otherwise returns false. */
  async runIfAllowed(follow: () => Promise<boolean>): Promise<boolean> {
    // If all running follows succeed, the limit is reached. If one of them fails, there is room for this match. So wait
    // for them.
    while (!this.brokenBy(1) && this.brokenBy(1 + this.follows.size)) await Promise.race(this.follows)
    const broken = this.brokenBy(1)
    if (broken) {
      broken.reached.next(broken.limit)
      return false
    }
    const outcome = follow()
    const end = outcome.then(
      () => {},
      () => {},
    )
    this.follows.add(end)
    void end.then(() => this.follows.delete(end))
    return outcome
  }

  countFollow(): void {
    this.sportCount.addFollow()
    this.allSportsCount.addFollow()
  }

  giveBackFollow(): void {
    this.sportCount.giveBackFollow()
    this.allSportsCount.giveBackFollow()
  }

  private brokenBy(follows: number): { reached: EventSubject<number>; limit: number } | undefined {
    const { currentUser, appConfigService } = this.options
    const user = currentUser.user.value
    if (!user && this.sportCount.today + follows > followsWithoutLogin)
      return { reached: this.reachedWithoutLogin, limit: followsWithoutLogin }
    const limit = appConfigService.nonVipMaxFollowMatchCount.value ?? followsWithoutVip
    if (user?.isVip || this.allSportsCount.today + follows <= limit) return undefined
    return { reached: this.reachedWithoutVip, limit }
  }
}
