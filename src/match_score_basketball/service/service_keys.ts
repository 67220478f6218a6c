/*
 * Keys that tie a name in the object container to the shared match_score type a lookup gives back,
 * so that basketball registers and finds its own instances of these services.
 */
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { OddsService } from '#/match_score/odds/odds_service.ts'
import type { OddsSettingService } from '#/match_score/odds/odds_setting_service.ts'
import type { LiveSettingService } from '#/match_score/setting/live_setting_service.ts'

export const IBasketballLiveSettingService = serviceKey<LiveSettingService>(
  'match_score_basketball.IBasketballLiveSettingService',
)
/**
 * The name in the container has no "Basketball" after the dot, unlike the constant.
 */
export const IBasketballOddsSettingService = serviceKey<OddsSettingService>(
  'match_score_basketball.IOddsSettingService',
)
export const BasketballOddsService = serviceKey<OddsService>('match_score_basketball.OddsService')
