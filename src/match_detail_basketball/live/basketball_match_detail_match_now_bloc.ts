/*
 * Loads the live data of one basketball match and offers it as subjects that the widgets can
 * watch. Four requests are registered with one `LiveRequests`, and each has a handler that
 * converts its reply and publishes it to the matching subject. The header's status sets the phase
 * of loading, while the status in the loaded score tells whether the data is final. The odds also
 * depend on the chosen bookmaker, and a new choice clears them and renews the request. The
 * constructor only registers the requests; `live.watch()` starts them.
 */
import type { IDispose } from '#/framework/vq/dispose.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { basketballMatches } from '#/match/basketball_matches.ts'
import { KeptChoice } from '#/match_detail/kept_choice.ts'
import { publishNews } from '#/match_detail/live/keep_same.ts'
import { type LiveRequest, livePhase } from '#/match_detail/live/live_request.ts'
import { LiveRequests } from '#/match_detail/live/live_requests.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import { basketballMatchSport, isSettled } from '#/match_detail_basketball/basketball_match_sport.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import {
  type BasketballMatchKaironModel,
  toBasketballMatchKaironModel,
} from '#/match_detail_basketball/live/basketball_match_kairon_model.ts'
import {
  type BasketballMatchNowEventModel,
  toBasketballMatchNowEventModel,
} from '#/match_detail_basketball/live/basketball_match_now_event_model.ts'
import {
  type BasketballMatchNowOddsModel,
  combineOdds,
} from '#/match_detail_basketball/live/basketball_match_now_odds_model.ts'
import { BasketballNowOddsCompanyType } from '#/match_detail_basketball/live/basketball_now_odds_company_type.ts'
import type { VqLqAirlive, VqMatchLiveDetails } from '#/match_detail_basketball/protos/live_pb.ts'
import type { BasketballLiveRemote } from '#/match_detail_basketball/service/basketball_live_remote.ts'
import {
  type BasketballMatchDetailNowStatisticModel,
  MatchNowStatisticListDecoder,
} from '#/match_detail_basketball/statistic/basketball_match_detail_now_statistic_model.ts'
import {
  type BasketballMatchNowTechModel,
  toBasketballMatchNowTechModel,
} from '#/match_detail_basketball/statistic/basketball_match_now_tech_model.ts'

/** The live odds of one bookmaker. */
export interface LiveOdds {
  /**
   * The odds on the whole match. Opening and present odds share the list and are told apart by
   * `isInitial`.
   */
  readonly full: readonly BasketballMatchNowOddsModel[]
  /** The odds on the first half. */
  readonly half: readonly BasketballMatchNowOddsModel[]
}

/** Keeps the live tab of a match up to date. */
export class BasketballMatchDetailMatchNowBloc implements IDispose {
  readonly matchId: number
  readonly live: LiveRequests
  readonly score = new ValueSubject<BasketballMatchKaironModel>()
  /** Undefined until the odds of the chosen bookmaker have come. */
  readonly odds: SeededSubject<LiveOdds | undefined> = new ValueSubject<LiveOdds | undefined>(undefined)
  readonly events = new ValueSubject<BasketballMatchNowEventModel>()
  /** The players' figures. */
  readonly teamStatistic = new ValueSubject<BasketballMatchDetailNowStatisticModel>()
  /** The teams' figures. */
  readonly tech = new ValueSubject<BasketballMatchNowTechModel>()
  /** Loads the score and the odds. */
  readonly now: LiveRequest<VqLqAirlive>
  /** Loads the events. */
  readonly details: LiveRequest<VqMatchLiveDetails>
  /**
   * Loads the players' figures as plain text, which `MatchNowStatisticListDecoder` turns into the
   * model.
   */
  readonly playerFeed: LiveRequest<string>
  /**
   * Loads the teams' figures. The message type is the same as for `details`, but only `techStat`
   * is read from it.
   */
  readonly techDetails: LiveRequest<VqMatchLiveDetails>
  private readonly remote: BasketballLiveRemote
  private readonly company: KeptChoice<BasketballNowOddsCompanyType>

  constructor(
    services: ObjectContainer,
    remote: BasketballLiveRemote,
    matchId: number,
    header: ValueSubject<BasketballMatchDetailHeaderModel>,
  ) {
    this.matchId = matchId
    this.remote = remote
    // The storage key is built without the match's id, so the choice carries over to other
    // matches. Crown applies until the user has chosen.
    this.company = new KeptChoice<BasketballNowOddsCompanyType>(
      services.getRequired(IStorage),
      matchStorageKey(basketballMatches, 'basketballNowOddsCompanyType'),
      BasketballNowOddsCompanyType.crown,
      BasketballNowOddsCompanyType,
    )
    // The header may report the end before the score request does, so `isFinal` goes by the status
    // of the loaded score. As long as no score has come, it is true.
    this.live = new LiveRequests(services, {
      phase: () => livePhase(header.value && basketballMatchSport.summary(header.value, matchId)),
      isFinal: () => !this.score.value || isSettled(this.score.value.matchStatus),
    })
    // The bookmaker is read when a request is made, not when it is registered. That is why `renew`
    // after a choice asks for the new one.
    this.now = this.live.add(
      (language) => remote.fetchNow(language, matchId, this.company.chosen.value),
      (reply) => this.takeNow(reply),
    )
    this.details = this.live.add(
      (language) => remote.fetchMatchNow(language, matchId),
      ({ events }) => {
        // A reply without events leaves the earlier ones in place. The players' and teams' figures
        // follow the same rule.
        if (events) publishNews(this.events, toBasketballMatchNowEventModel(events))
      },
    )
    this.playerFeed = this.live.add(
      () => remote.fetchNowTeamStatistic(matchId),
      (text) => {
        const players = MatchNowStatisticListDecoder.decode(text)
        if (players) publishNews(this.teamStatistic, players)
      },
    )
    this.techDetails = this.live.add(
      (language) => remote.fetchTech(language, matchId),
      ({ techStat }) => {
        if (techStat) publishNews(this.tech, toBasketballMatchNowTechModel(techStat))
      },
    )
  }

  get oddsCompanyType(): SeededSubject<BasketballNowOddsCompanyType> {
    return this.company.chosen
  }

  /** Chooses the bookmaker whose odds are shown. Until its odds have come, none are shown. */
  async setOddsCompanyType(company: BasketballNowOddsCompanyType): Promise<Result | undefined> {
    // Choosing the same bookmaker again must not blank the odds that are on show.
    if (company === this.company.chosen.value) return undefined
    // The order matters. The choice comes first, because the renewed request reads it. Clearing
    // the odds before the wait hides the old bookmaker's prices and also keeps `takeNow` from
    // marking the new ones as moved against them.
    this.company.choose(company)
    this.odds.next(undefined)
    const result = await this.now.renew()
    // If the user has chosen yet another bookmaker during the wait, this result, even a failure,
    // no longer concerns the page, so the caller gets undefined.
    return company === this.company.chosen.value ? result : undefined
  }

  /**
   * The bloc disposes of the remote it was given, so that remote must not be shared with anything
   * that outlives the bloc.
   */
  dispose(): void {
    this.live.dispose()
    this.remote.dispose()
  }

  private takeNow({ baseInfo, odds, oddsHalf }: VqLqAirlive): void {
    const before = this.odds.value
    // A reply that brings only a score keeps the odds on show. If there are none yet, it still
    // publishes empty lists, which tells "no odds" from "not loaded".
    if (odds || oddsHalf || !before) {
      publishNews(this.odds, {
        full: combineOdds(odds, before?.full),
        half: combineOdds(oddsHalf, before?.half),
      })
    }
    if (baseInfo) publishNews(this.score, toBasketballMatchKaironModel(baseInfo))
  }
}
