import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/**
 * Set when the server decides whether the switches apply as they are or everything is open. Otherwise the phone
 * decides.
 */
export enum ForceControlType {
  serverData = 1,
  open = 2,
}

export namespace ForceControlType {
  export const of = enumLookup<ForceControlType>(ForceControlType)
}

/** The features that the server can close without a new release. */
export interface OpenSwitches {
  readonly isOpenDatabaseOddsData: boolean
  readonly isOpenScoreOddsFilter: boolean
  readonly isOpenLeagueOddsTrend: boolean
  readonly isOpenSameHistoryTrend: boolean
  readonly isOpenMatchProbability: boolean
  readonly isOpenLiveOdds: boolean
  readonly isOpenCornerTrend: boolean
  readonly isOpenPreMatchOdds: boolean
  readonly isOpenVsAndRecentOdds: boolean
  readonly isOpenOddsTrend: boolean
  readonly isOpenMediaAnalysis: boolean
  readonly isOpenScoreOdds: boolean
  readonly isOpenTeamHomepage: boolean
  readonly isOpenGuessListOdds: boolean
  readonly isOpenMyRecordEntrance: boolean
  readonly isOpenMyGuessEntrance: boolean
  readonly isOpenMatchProspect: boolean
  readonly isOpenGuessChannel: boolean
  readonly isOpenMatchDetailGuess: boolean
  readonly isOpenPersonalGuess: boolean
  readonly isOpenPersonalGuessForMatchDetail: boolean
  readonly isOpenVisitorLoginButton: boolean
  readonly isOpenProfessionalToggleButton: boolean
  readonly isOpenJcCalculator: boolean
  readonly isOpenAdBanner: boolean
  readonly isOpenForumChannel: boolean
  readonly isOpenMatchDetailShare: boolean
  readonly isOpenGeneralRecharge: boolean
  readonly isOpenVideoLive: boolean
  readonly isOpenPlan: boolean
  readonly isOpenProspect: boolean
  readonly isOpenLinChange: boolean
  readonly isOpenAiPredict: boolean
  readonly isOpenProspectChannel: boolean
  readonly isOpenHub: boolean
  readonly isOpenVip: boolean
  readonly isOpenHubLive: boolean
}

export interface OpenControlModel extends OpenSwitches {
  /** Whether the phone may open all features by itself. */
  readonly isAllowedToOpen: boolean
  readonly forceControlType?: ForceControlType
  /** The app stores in whose builds the user's actions never open features. */
  readonly disableAppBehaviorOpenChannels: readonly string[]
}
