/*
 * Translates between the server's list of closed features, the model with one boolean per feature,
 * and the JSON kept on the phone. One table drives these conversions: it gives the server's code
 * for a switch and its fixed value in builds for the App Store. The server's list is turned into a
 * model first, and the effective switches are then derived from that model, which stays unchanged.
 */
import type { InitConfig_FnList } from '#/app/config/protos/init_config_pb.ts'
import {
  ForceControlType,
  type OpenControlModel,
  type OpenSwitches,
} from '#/core/contract/open_control_model.ts'

type SwitchName = keyof OpenSwitches

interface Switch {
  /** The number by which the server closes the feature. */
  readonly code: number
  /** Whether the feature is open in builds for the App Store, whatever the server says. */
  readonly isOpenInAppStore: boolean
}

const open = (code: number): Switch => ({ code, isOpenInAppStore: true })
const closed = (code: number): Switch => ({ code, isOpenInAppStore: false })

/**
 * The Record type makes the compiler demand an entry for each switch in OpenSwitches. The codes
 * have gaps and aren't in order, so a new switch needs the server's number and not the next free
 * one.
 */
const switches: Readonly<Record<SwitchName, Switch>> = {
  isOpenDatabaseOddsData: open(1),
  isOpenScoreOddsFilter: closed(2),
  isOpenLeagueOddsTrend: open(3),
  isOpenSameHistoryTrend: open(4),
  isOpenMatchProbability: closed(5),
  isOpenLiveOdds: open(6),
  isOpenCornerTrend: open(7),
  isOpenPreMatchOdds: open(8),
  isOpenVsAndRecentOdds: open(9),
  isOpenOddsTrend: open(10),
  isOpenMediaAnalysis: open(11),
  isOpenScoreOdds: open(12),
  isOpenTeamHomepage: open(13),
  isOpenGuessListOdds: open(14),
  isOpenMyRecordEntrance: open(15),
  isOpenMyGuessEntrance: closed(16),
  isOpenMatchProspect: open(19),
  isOpenGuessChannel: open(20),
  isOpenMatchDetailGuess: open(21),
  isOpenPersonalGuess: closed(22),
  isOpenPersonalGuessForMatchDetail: closed(23),
  isOpenVisitorLoginButton: open(24),
  isOpenProfessionalToggleButton: open(25),
  isOpenJcCalculator: open(26),
  isOpenAdBanner: open(28),
  isOpenForumChannel: open(30),
  isOpenMatchDetailShare: open(32),
  isOpenGeneralRecharge: closed(38),
  isOpenVideoLive: open(39),
  isOpenPlan: open(40),
  isOpenProspect: open(41),
  isOpenLinChange: open(42),
  isOpenAiPredict: closed(43),
  isOpenProspectChannel: open(44),
  isOpenHub: open(37),
  isOpenVip: open(45),
  isOpenHubLive: open(46),
}
/**
 * Object.keys returns plain strings. The cast holds because the table has exactly the switch names
 * as keys.
 */
const switchNames = Object.keys(switches) as SwitchName[]

/**
 * Builds the complete set of switches from one rule. For a server list of [5, 6] the rule gives
 * false for isOpenMatchProbability and isOpenLiveOdds and true for the others. The cast is needed
 * because Object.fromEntries forgets the names.
 */
const setSwitches = (isOpen: (name: SwitchName) => boolean) =>
  Object.fromEntries(switchNames.map((name) => [name, isOpen(name)])) as unknown as OpenSwitches

/** The switches as the server sets them. */
export const toOpenControlModel = (list: InitConfig_FnList): OpenControlModel => ({
  isAllowedToOpen: list.openMode,
  forceControlType: ForceControlType.of(list.versionType),
  disableAppBehaviorOpenChannels: list.disableAppOpenChannels,
  ...setSwitches((name) => !list.fns.includes(switches[name].code)),
})

/**
 * The switches that apply in this build. `isOpen` opens all of them, except in builds for the App Store, where each has
 * a fixed value.
 */
export const toEffectiveOpenControl = (
  model: OpenControlModel,
  isOpen: boolean,
  isAppStoreChannel: boolean,
): OpenControlModel => ({
  ...model,
  ...setSwitches((name) => (isAppStoreChannel ? switches[name].isOpenInAppStore : isOpen || model[name])),
})

/**
 * One switch is stored under another name than it has in the model. Reading and writing both go
 * through this function, or the stored value would be lost.
 */
const jsonKeyOf = (name: SwitchName) => (name === 'isOpenVideoLive' ? 'isOpenLive' : name)

/** A missing switch counts as closed. */
export function openControlFromJson(stored: unknown): OpenControlModel {
  // The cast checks nothing. Null or undefined would throw at the first member, so the caller must
  // pass an object.
  const json = stored as Readonly<Record<string, unknown>>
  return {
    isAllowedToOpen: json.isAllowedToOpen === true,
    forceControlType: ForceControlType.of(json.forceControlType),
    disableAppBehaviorOpenChannels: json.disableAppBehaviorOpenChannels
      ? String(json.disableAppBehaviorOpenChannels).split(',')
      : [],
    ...setSwitches((name) => json[jsonKeyOf(name)] === true),
  }
}

/**
 * Channels are stored as one text: ['oppo', 'vivo'] becomes 'oppo,vivo' and is split again on
 * reading. An empty list is stored as null and comes back as an empty list. A name with a comma
 * would come back as two.
 */
export const openControlToJson = (model: OpenControlModel): Readonly<Record<string, unknown>> => ({
  isAllowedToOpen: model.isAllowedToOpen,
  forceControlType: model.forceControlType ?? null,
  disableAppBehaviorOpenChannels: model.disableAppBehaviorOpenChannels.join(',') || null,
  ...Object.fromEntries(switchNames.map((name) => [jsonKeyOf(name), model[name]])),
})
