import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** The server overrules the phone's own choice between the switches as they are and everything open. */
export enum ForceControlType {
  serverData = 1,
  open = 2,
}

export namespace ForceControlType {
  export const of = enumLookup<ForceControlType>(ForceControlType)
}

/** What the app offers. Each is a feature, or a part of one, that the server can close without a new release. */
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
  /** Whether the phone may open everything by itself. */
  readonly isAllowedToOpen: boolean
  readonly forceControlType?: ForceControlType
  /** The shops whose builds never open anything by what the user does. */
  readonly disableAppBehaviorOpenChannels: readonly string[]
}
