import { defaultOddsSetting, type OddsSettingModel } from '#/match_score/odds/odds_setting_service.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

export interface FootballOddsSettingModel extends OddsSettingModel {
  /** Used instead of `oddsTypeList` if the chosen company is the sports lottery. */
  readonly jzOddsTypeList: readonly OddsType[]
}

export const defaultFootballOddsSetting: FootballOddsSettingModel = {
  ...defaultOddsSetting,
  jzOddsTypeList: [OddsType.asian, OddsType.europe],
}
