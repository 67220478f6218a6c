import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import type { IdModel } from '#/core/contract/id_model.ts'
import { ISportsService } from '#/core/contract/sports_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { Ioc, type ObjectContainer, type ServiceKey } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import type { MatchFollowService } from '#/match/follow/match_follow_service.ts'
import { type LiveScoreRemote, LiveService } from '#/match/live/live_service.ts'
import type { MatchNotes } from '#/match/note/match_notes.ts'
import type { MatchStickService } from '#/match/service/match_stick_service.ts'
import type { SelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { type OddsRemote, OddsService, type OddsServiceOptions } from '#/match_score/odds/odds_service.ts'
import { OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import { type LiveSettingModel, LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import type { FieldEnums } from '#/match_score/setting/stored_model.ts'
import type { ScoreSchedule, ScoreServices } from '#/match_score/sport_list.ts'

/** Where the container has the services of one sport. */
interface ScoreServiceKeys<
  S extends ScoreSchedule,
  C extends IdModel,
  L extends number,
  Setting extends LiveSettingModel,
> {
  readonly live: ServiceKey<LiveService<S['match'], S, C, string, L>>
  readonly liveSetting: ServiceKey<LiveSettingService<Setting>>
  readonly odds: ServiceKey<OddsService>
  readonly oddsSetting: ServiceKey<OddsSettingService>
  readonly follow: ServiceKey<MatchFollowService<S['match'], S>>
  readonly stick: ServiceKey<MatchStickService>
  readonly selectedLeagues: ServiceKey<SelectedLeagueService<S['league']>>
  readonly notes: ServiceKey<MatchNotes>
}

export interface ScoreParts<
  S extends ScoreSchedule,
  C extends IdModel,
  L extends number,
  Setting extends LiveSettingModel,
> {
  readonly sportsType: SportsType
  readonly keys: ScoreServiceKeys<S, C, L, Setting>
  /** Begins the keys under which the sport's choices are stored. */
  readonly storageArea: string
  readonly oddsSettingName: string
  readonly remote: ServiceKey<LiveScoreRemote<S, C, L> & OddsRemote>
  /** The enumeration of the list types. */
  readonly listTypes: object
  defaultSetting(channel: string): Setting
  readonly settingEnums?: FieldEnums<Setting>
  readonly oddsSourceOf: OddsServiceOptions['sourceOf']
  /** Writes a change into its match and gives what it did. */
  update(match: S['match'], change: C, language: LanguageType | undefined): ReadonlySet<string>
}

/** Registers the services that the lists of one sport stand on. What is followed and pinned is the match layer's. */
export function addScoreServices<
  S extends ScoreSchedule,
  C extends IdModel,
  L extends number,
  Setting extends LiveSettingModel,
>(container: ObjectContainer, parts: ScoreParts<S, C, L, Setting>): void {
  const { sportsType, keys, storageArea, listTypes } = parts
  const storageKey = (name: string) => `${storageArea}.${name}_${sportsType}`

  container.registerSingleton(
    keys.liveSetting,
    (it) =>
      new LiveSettingService<Setting>({
        storage: it.getRequired(IStorage),
        storageKey: storageKey('liveSetting'),
        defaults: parts.defaultSetting(it.getRequired(IAppService).channel),
        enums: { defaultScheduleListType: listTypes, ...parts.settingEnums } as FieldEnums<Setting>,
        appConfigService: it.getRequired(IAppConfigService),
      }),
  )
  container.registerSingleton(
    keys.live,
    (it) =>
      new LiveService<S['match'], S, C, string, L>({
        sportsType,
        sportsService: it.getRequired(ISportsService),
        languageType: it.getRequired(IAppService).languageType,
        storage: it.getRequired(IStorage),
        logger: it.getRequired(ILogger),
        remote: it.getRequired(parts.remote),
        update: parts.update,
        refreshDataIntervalStorageKey: storageKey('liveChangeRefreshDataInterval'),
        scheduleListTypeStorageKey: storageKey('liveScheduleListType'),
        scheduleListTypes: listTypes,
        defaultScheduleListType: it.getRequired(keys.liveSetting).settingController.value
          .defaultScheduleListType as L,
      }),
  )
  container.registerSingleton(
    keys.oddsSetting,
    (it) => new OddsSettingService(it.getRequired(IStorage), `${storageArea}.${parts.oddsSettingName}`),
  )
  container.registerSingleton(
    keys.odds,
    (it) =>
      new OddsService({
        sportsType,
        sportsService: it.getRequired(ISportsService),
        liveService: it.getRequired(keys.live),
        liveSettingService: it.getRequired(keys.liveSetting),
        oddsSettingService: it.getRequired(keys.oddsSetting),
        remote: it.getRequired(parts.remote),
        sourceOf: parts.oddsSourceOf,
        logger: it.getRequired(ILogger),
      }),
  )
}

export const lookUpScoreServices = <
  S extends ScoreSchedule,
  C extends IdModel,
  L extends number,
  Setting extends LiveSettingModel,
>(
  keys: ScoreServiceKeys<S, C, L, Setting>,
): ScoreServices<S, Setting> => ({
  live: Ioc.getRequired(keys.live),
  liveSetting: Ioc.getRequired(keys.liveSetting),
  odds: Ioc.getRequired(keys.odds),
  oddsSetting: Ioc.getRequired(keys.oddsSetting),
  follow: Ioc.getRequired(keys.follow),
  stick: Ioc.getRequired(keys.stick),
  selectedLeagues: Ioc.getRequired(keys.selectedLeagues),
  notes: Ioc.getRequired(keys.notes),
})
