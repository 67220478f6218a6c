/*
 * Wires up the services behind one sport's score lists. The `sport` object supplies both the keys
 * to register under and the parts that differ between sports, so the code has no branch for a
 * particular sport. Each factory fetches what it needs from the container, so the services form a
 * chain: the live setting feeds the live service, and the latest states and the odds build on
 * that. The shared services and the sport's `scoreRemote` and `remote` are only looked up here, so
 * they need registrations of their own.
 */
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import type { IdModel } from '#/core/contract/id_model.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { LatestStates } from '#/match/live/latest_states.ts'
import { LiveService } from '#/match/live/live_service.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import { OddsService } from '#/match_score/odds/odds_service.ts'
import { OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import type { MatchRow } from '#/match_score/row/match_row.ts'
import { LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import type { FieldEnums } from '#/match_score/setting/stored_model.ts'
import type { SportList } from '#/match_score/sport_list.ts'

/**
 * Registers the services that the score lists of one sport need. `addSportServices` registers those for followed and
 * pinned matches.
 */
export function addScoreServices<S extends SportSchedule, Row extends MatchRow>(
  container: ObjectContainer,
  sport: SportList<S, Row>,
): void {
  const { sportsType, listTypeEnum } = sport
  // The keys combine the sport's storage name and its number. With the storage name `Foo` and type
  // 1, `liveSetting` is stored as `MatchScoreFoo.liveSetting_1`. Values saved under one format are
  // not found under another.
  const storageArea = `MatchScore${sport.storageName}`
  const storageKey = (name: string) => `${storageArea}.${name}_${sportsType}`

  // The defaults depend on the channel of the app. `settingEnums` is spread last, so a sport can
  // replace the entry for the list type.
  container.registerSingleton(
    sport.liveSetting,
    (it) =>
      new LiveSettingService<Row['setting']>({
        storage: it.getRequired(IStorage),
        storageKey: storageKey('liveSetting'),
        defaults: sport.defaultLiveSetting(it.getRequired(IAppService).channel),
        enums: { defaultScheduleListType: listTypeEnum, ...sport.settingEnums } as FieldEnums<Row['setting']>,
        appConfigService: it.getRequired(IAppConfigService),
      }),
  )
  // Registers a function instead of a boolean, so that each call reads the setting as it is then.
  // A plain value would stay as it was when the singleton was made.
  container.registerSingleton(
    sport.pinsFollowed,
    (it) => () => it.getRequired(sport.liveSetting).settingController.value.isIfFollowedStickMatch,
  )
  // The default list type is read from the settings once, when this service is built. A later
  // change of that setting does not reach the value passed here.
  container.registerSingleton(
    sport.live,
    (it) =>
      new LiveService<S['match'], S, IdModel, string, number>({
        sportsType,
        sportsService: it.getRequired(ISportsService),
        languageType: it.getRequired(IAppService).languageType,
        storage: it.getRequired(IStorage),
        logger: it.getRequired(ILogger),
        remote: it.getRequired(sport.scoreRemote),
        update: sport.update,
        refreshDataIntervalStorageKey: storageKey('liveChangeRefreshDataInterval'),
        scheduleListTypeStorageKey: storageKey('liveScheduleListType'),
        scheduleListTypes: listTypeEnum,
        defaultScheduleListType: it.getRequired(sport.liveSetting).settingController.value
          .defaultScheduleListType,
      }),
  )
  // Takes `sport.remote`, whereas the live service and the odds take `sport.scoreRemote`.
  container.registerSingleton(
    sport.latestStates,
    (it) =>
      new LatestStates({
        liveService: it.getRequired(sport.live),
        remoteService: it.getRequired(sport.remote),
        logger: it.getRequired(ILogger),
      }),
  )
  // This key has no sport number at its end. Only the storage name and `oddsSettingName` keep the
  // odds settings of two sports apart.
  container.registerSingleton(
    sport.oddsSetting,
    (it) =>
      new OddsSettingService(
        it.getRequired(IStorage),
        `${storageArea}.${sport.oddsSettingName}`,
        sport.defaultOddsSetting,
      ),
  )
  // Shares the live service and both setting services with the rest of the sport, as they are
  // singletons.
  container.registerSingleton(
    sport.odds,
    (it) =>
      new OddsService({
        sportsType,
        sportsService: it.getRequired(ISportsService),
        liveService: it.getRequired(sport.live),
        liveSettingService: it.getRequired(sport.liveSetting),
        oddsSettingService: it.getRequired(sport.oddsSetting),
        remote: it.getRequired(sport.scoreRemote),
        sourceOf: sport.oddsSourceOf,
        logger: it.getRequired(ILogger),
      }),
  )
}
