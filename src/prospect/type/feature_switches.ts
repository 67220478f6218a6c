import type { OpenSwitches } from '#/core/contract/open_control_model.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import { PiazzaItemEntranceType } from '#/prospect/type/piazza_item_entrance_type.ts'

type Switches<T extends number> = Readonly<Record<T, keyof OpenSwitches>>

export const entranceSwitches: Switches<PiazzaItemEntranceType> = {
  [PiazzaItemEntranceType.plan]: 'isOpenPlan',
  [PiazzaItemEntranceType.prospect]: 'isOpenProspect',
  [PiazzaItemEntranceType.linchange]: 'isOpenLinChange',
  [PiazzaItemEntranceType.guess]: 'isOpenGuessChannel',
  [PiazzaItemEntranceType.aiPredict]: 'isOpenAiPredict',
  [PiazzaItemEntranceType.forum]: 'isOpenForumChannel',
}

export const informationTabSwitches: Switches<MatchInformationTabType> = {
  [MatchInformationTabType.prospect]: 'isOpenProspectChannel',
  [MatchInformationTabType.plan]: 'isOpenPlan',
  [MatchInformationTabType.guess]: 'isOpenMatchDetailGuess',
  [MatchInformationTabType.forum]: 'isOpenForumChannel',
}

/**
 * Filters a list by the features that are switched on. Apply it when drawing, with `useOpenControl`, because the
 * switches may come after the list. Items that belong to no feature stay.
 */
export const isSwitchedOn =
  <T extends number>(open: OpenSwitches, switches: Switches<T>) =>
  (type: T | undefined): boolean =>
    type === undefined || open[switches[type]]
