/*
 * Defines the keys under which the football section registers and looks up its shared services.
 * The imports are types only, so using a key does not load the service behind it.
 */
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { OddsService } from '#/match_score/odds/odds_service.ts'
import type { OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import type { LiveSettingService } from '#/match_score/setting/live_setting_service.ts'
import type { FootballLiveSettingModel } from '#/match_score_football/model/football_live_setting_model.ts'
import type { FootballOddsSettingModel } from '#/match_score_football/model/football_odds_setting_model.ts'
import type { SimpleProcessService } from '#/match_score_football/service/simple_process_service.ts'

/**
 * The type and the constant below share one name, which lets a single import serve as annotation
 * and as key.
 */
export type IFootballLiveSettingService = LiveSettingService<FootballLiveSettingModel>
export const IFootballLiveSettingService = serviceKey<IFootballLiveSettingService>(
  'match_score_football.IFootballLiveSettingService',
)
export const IFootballOddsSettingService = serviceKey<OddsSettingService<FootballOddsSettingModel>>(
  'match_score_football.IOddsSettingService',
)
/**
 * The type is the general one, so the football prefix in the text tells this key apart.
 */
export const FootballOddsService = serviceKey<OddsService>('match_score_football.OddsService')
export const FootballSimpleProcessService = serviceKey<SimpleProcessService>(
  'match_score_football.SimpleProcessService',
)
