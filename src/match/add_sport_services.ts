/*
 * Registers one factory for each service that a `SportMatches` object names, so the same classes
 * serve several sports, each under its own storage keys. The services build on each other: the
 * follow service takes the alerts, the sync service and the pins, and the sync service takes the
 * alerts and the notes. As singletons, the alerts and notes are the same objects for whoever asks.
 * Some factories also subscribe to the service they create, so that part of the behaviour starts
 * with its creation.
 */
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { FailureExt } from '#/core/http/failure_ext.ts'
import { protectData } from '#/core/storage/protect_data.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { explainFollowOutcome } from '#/match/follow/explain_follow_outcome.ts'
import { FollowedMatchStore } from '#/match/follow/followed_match_store.ts'
import { MatchAlerts } from '#/match/follow/match_alerts.ts'
import { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import { pinFollowed } from '#/match/follow/pin_followed.ts'
import { MatchNotes } from '#/match/note/match_notes.ts'
import { IMatchRemoteService } from '#/match/service/match_remote_service.ts'
import { MatchStickService } from '#/match/service/match_stick_service.ts'
import { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import type { SportMatches, SportSchedule } from '#/match/sport_matches.ts'
import type { MatchDAO, StoredMatch } from '#/match/store/match_store.ts'
import { MatchFollowSyncService } from '#/match/sync/match_follow_sync_service.ts'
import { tabs } from '#/platform/tabs.ts'

/** Registers the services for what the user chooses in one sport: followed and pinned matches, notes and leagues. */
export function addSportServices<S extends SportSchedule, D extends StoredMatch, DAO extends MatchDAO<D>>(
  container: ObjectContainer,
  sport: SportMatches<S, D, DAO>,
): void {
  const { sportsType, storageName } = sport
  // The sport is in the key twice, as name and as type, which keeps the sports apart in the shared
  // storage. With the name "Basketball" the alerts are kept under "MatchBasketball.dueAlerts_"
  // followed by the type. If a key changes, what users have saved under the old one is no longer
  // found.
  const storageKey = (name: string) => `Match${storageName}.${name}_${sportsType}`

  container.registerSingleton(sport.alerts, (it) => {
    const remoteService = it.getRequired(IMatchRemoteService)
    return new MatchAlerts({
      storage: it.getRequired(IStorage),
      storageKey: storageKey('dueAlerts'),
      // Binds the sport, so that `MatchAlerts` passes just the id and the switch.
      tellServer: (id, isOn) => remoteService.setIsFollowMatch(sportsType, id, isOn),
    })
  })
  // The factory asks for the notes, which are registered further down, so it must not run before
  // `addSportServices` is done. Notes and alerts must not ask for the sync service in turn, or
  // they would need each other to be created.
  container.registerSingleton(
    sport.sync,
    (it) =>
      new MatchFollowSyncService({
        sport,
        dao: it.getRequired(sport.dao),
        notes: it.getRequired(sport.notes),
        alerts: it.getRequired(sport.alerts),
        remoteService: it.getRequired(IMatchRemoteService),
        currentUser: it.getRequired(ICurrentUserService),
        storage: it.getRequired(IStorage),
        ownerStorageKey: storageKey('favoritesOwner'),
        timeService: it.getRequired(ITimeService),
      }),
  )
  // `get` instead of `getRequired` marks what a sport can do without: the live service and
  // `pinsFollowed`.
  container.registerSingleton(sport.follow, (it) => {
    const service = new MatchFollowService({
      sportsType,
      store: new FollowedMatchStore({
        sport,
        dao: it.getRequired(sport.dao),
        remoteService: it.getRequired(sport.remote),
        appService: it.getRequired(IAppService),
        timeService: it.getRequired(ITimeService),
      }),
      storage: it.getRequired(IStorage),
      storageKeys: {
        followedMatchCountWithDay: storageKey('followedMatchCountWithDay'),
        mixinInactiveScheduleIds: storageKey('mixinInactiveScheduleIds'),
        newPutDbScheduleIds: storageKey('newPutDbScheduleIds'),
        begunFollows: storageKey('begunFollows'),
      },
      timeService: it.getRequired(ITimeService),
      logger: it.getRequired(ILogger),
      appConfigService: it.getRequired(IAppConfigService),
      currentUser: it.getRequired(ICurrentUserService),
      alerts: it.getRequired(sport.alerts),
      syncService: it.getRequired(sport.sync),
      liveService: it.get(sport.live),
    })
    // The listeners are attached before the service is handed out, so no caller can cause an event
    // that they miss.
    explainFollowOutcome(service, it.getRequired(IToastService))
    service.matchFollowedController.subscribe(protectData)
    pinFollowed(
      service.wishController,
      it.getRequired(sport.stick),
      it.get(sport.pinsFollowed) ?? (() => false),
    )
    return service
  })
  container.registerSingleton(sport.notes, (it) => {
    // The topic contains the sport, so tabs don't mix up the notes of two sports.
    const notes = new MatchNotes({
      dao: it.getRequired(sport.dao),
      currentUser: it.getRequired(ICurrentUserService),
      timeService: it.getRequired(ITimeService),
      logger: it.getRequired(ILogger),
      tabs,
      tabsTopic: storageKey('notes'),
    })
    const toastService = it.getRequired(IToastService)
    // `explain` may have no text for an error, but `show` takes a string.
    notes.failed.subscribe((error) =>
      toastService.show(FailureExt.explain(error) ?? '', { gravity: ToastGravity.CENTER }),
    )
    notes.changed.subscribe(protectData)
    return notes
  })
  // The key starts with "MatchScore", unlike those of `storageKey`. Using `storageKey` here would
  // lose the pins that are already saved.
  container.registerSingleton(
    sport.stick,
    (it) =>
      new MatchStickService(
        it.getRequired(IStorage),
        `MatchScore${storageName}.stickedScheduleIds_${sportsType}`,
      ),
  )
  container.registerSingleton(
    sport.selectedLeagues,
    (it) =>
      new SelectedLeagueService(it.getRequired(IStorage), storageKey('selectedLeagues'), sport.leagueForm),
  )
}
