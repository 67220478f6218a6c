/*
 * Shows the handicap lines and the goal lines as two sections in which several options can be
 * selected, with the number of matches they give. The parent holds the selection: taps and the
 * buttons for all and clear pass it a changed copy. The matches are worked out again from the
 * present lines on each render, and the confirmed selection carries that fresh result.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { Empty } from '#/framework/vq/empty_state.ts'
import type { OddsFilterListModel, OddsFilterModel } from '#/match/model/odds_model.ts'
import { FilterActionsWidget } from '#/match_score/filter/filter_actions_widget.tsx'
import { toggled } from '#/match_score/filter/filter_option.ts'
import styles from '#/match_score/filter/filter_page.module.css'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import {
  getSelectedScheduleIds,
  lineTitle,
  lineValueOf,
} from '#/match_score_football/helper/odds_filter_helper.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import type { OddsFilterSelectedModel } from '#/match_score_football/model/football_filter_model.ts'
import { SelectedCount } from '#/match_score_football/view/filter/selected_count.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'
import { OptionListWidget } from '#/ui/view_kit/list/option_list_widget.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

interface Props {
  lines: OddsFilterListModel
  selected: OddsFilterSelectedModel
  /**
   * Called with new values but with the scheduleIds of the former selection. They are brought up
   * to date only for onConfirm, so don't read them here.
   */
  onSelected: (selected: OddsFilterSelectedModel) => void
  /** Called with the chosen lines and their matches. There is at least one match. */
  onConfirm: (selected: OddsFilterSelectedModel) => void
}

/**
 * The field of the selection that a section changes. It lets one tap handler serve both sections.
 */
type ValuesKey = 'letGoalValues' | 'overUnderValues'

/** Lets the user choose lines for handicaps and for goals. It fills its parent. */
export function OddsFilterWidget({ lines, selected, onSelected, onConfirm }: Props) {
  const texts = useTexts(matchScoreFootballTexts)
  const { maScFilterNoneSelectTips } = useTexts(matchScoreTexts)
  const { show } = usePrompt()
  // Example: handicaps [0.25, null] with matches 1 and 2 for the first and 3 for the second, and
  // no goal line, give 1, 2 and 3. A goal line with matches 2 and 3 would narrow that to 2 and 3.
  const scheduleIds = getSelectedScheduleIds(lines, selected)

  // Returns an array of one section or none, so spreading it leaves out a kind without lines. Each
  // item carries its key and type, because the title, the selected state and the tap are all
  // worked out from the item.
  const sectionOf = (title: string, key: ValuesKey, type: OddsType, lines: readonly OddsFilterModel[]) =>
    lines.length > 0 ? [{ title: `${title}:`, items: lines.map((line) => ({ key, type, line })) }] : []
  const sections = [
    ...sectionOf(texts.maScFoAsianPlayTypeText, 'letGoalValues', OddsType.asian, lines.letGoalList),
    ...sectionOf(
      texts.maScFoOverUnderPlayTypeText,
      'overUnderValues',
      OddsType.overUnder,
      lines.overUnderList,
    ),
  ]

  // The selected state, the taps and the button for all go through lineValueOf, so they compare a
  // line in the same form. Confirming shows a tip when no match is left, which can happen even
  // with lines selected, if the two kinds have no match in common.
  return (
    <div className={styles.filter}>
      <div className={styles.options}>
        {sections.length > 0 ? (
          <OptionListWidget
            sections={sections}
            crossAxisCount={3}
            childAspectRatio={3.2}
            itemTitleBuilder={({ type, line }) => lineTitle(type, line.value, line.scheduleIds.length)}
            itemSelectedBuilder={({ key, line }) => selected[key].includes(lineValueOf(line))}
            onItemTap={({ key, line }) =>
              onSelected({ ...selected, [key]: toggled(selected[key], lineValueOf(line)) })
            }
          />
        ) : (
          <EmptyLayout state={new Empty()} />
        )}
      </div>
      <FilterActionsWidget
        leading={<SelectedCount count={scheduleIds.length} tips={texts.maScFoOddsFilterSelectTips} />}
        onAllTap={() =>
          onSelected({
            ...selected,
            letGoalValues: lines.letGoalList.map(lineValueOf),
            overUnderValues: lines.overUnderList.map(lineValueOf),
          })
        }
        onClearTap={() => onSelected({ ...selected, letGoalValues: [], overUnderValues: [] })}
        onConfirmTap={() =>
          scheduleIds.length > 0 ? onConfirm({ ...selected, scheduleIds }) : show(maScFilterNoneSelectTips)
        }
      />
    </div>
  )
}
