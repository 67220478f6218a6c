import { currentTexts } from '#/core/intl/texts.ts'
import { OddsDisplayHelper } from '#/match/helper/odds_display_helper.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { OddsFilterListModel, OddsFilterModel } from '#/match/model/odds_model.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import type { OddsFilterSelectedModel } from '#/match_score_football/model/football_filter_model.ts'
import type { OddsType } from '#/pages/type/odds_type.ts'

export const noLines: OddsFilterSelectedModel = { letGoalValues: [], overUnderValues: [], scheduleIds: [] }

/** The line as it is stored on the phone. `null` means that no bets are taken. */
export const lineValueOf = (line: OddsFilterModel): number | null => line.value ?? null

/** The name of the line, with the number of matches that have it. */
export function lineTitle(type: OddsType, value: number | undefined, count: number): string {
  const name =
    value === undefined
      ? currentTexts(matchScoreFootballTexts).maScFoOddsFilterNotSale
      : OddsDisplayHelper.convertHandicapToDisplayText(type, value)
  return `${name}(${count})`
}

/** The lines of these matches, lowest first. Matches without a line come last. */
export function linesOf(schedules: readonly FootballScheduleModel[]): OddsFilterListModel {
  const linesBy = (key: 'letGoal' | 'overUnder'): OddsFilterModel[] => {
    const ids = new Map<number | undefined, number[]>()
    for (const { match } of schedules) {
      ids.set(match[key], [...(ids.get(match[key]) ?? []), match.id])
    }
    return [...ids]
      .map(([value, scheduleIds]) => ({ value, scheduleIds }))
      .sort((a, b) => (a.value ?? Infinity) - (b.value ?? Infinity))
  }
  return { letGoalList: linesBy('letGoal'), overUnderList: linesBy('overUnder') }
}

const idsOf = (lines: readonly OddsFilterModel[], values: readonly (number | null)[]) =>
  lines.filter((line) => values.includes(lineValueOf(line))).flatMap(({ scheduleIds }) => scheduleIds)

/**
 * Returns the matches that have one of the chosen lines. If the user has chosen lines of both kinds, a match needs one
 * of each.
 */
export function getSelectedScheduleIds(
  { letGoalList, overUnderList }: OddsFilterListModel,
  { letGoalValues, overUnderValues }: OddsFilterSelectedModel,
): readonly number[] {
  const byHandicap = idsOf(letGoalList, letGoalValues)
  const byGoals = idsOf(overUnderList, overUnderValues)
  if (byHandicap.length === 0) return byGoals
  if (byGoals.length === 0) return byHandicap
  const both = new Set(byGoals)
  return [...new Set(byHandicap)].filter((id) => both.has(id))
}
