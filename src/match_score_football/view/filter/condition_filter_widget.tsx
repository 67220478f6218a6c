/*
 * Shows rows of condition options, of which one at most is selected, and reports taps and the
 * confirmation to its parent. The selection lives with the parent and is matched to the rows by
 * the titles of the row and the option. The ids of the matches are read anew from the present rows
 * on each render, so both the count on screen and the confirmed result follow the latest data.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { Empty } from '#/framework/vq/empty_state.ts'
import { FilterActionsWidget } from '#/match_score/filter/filter_actions_widget.tsx'
import pages from '#/match_score/filter/filter_page.module.css'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import type { ConditionFilterRowModel } from '#/match_score_football/model/condition_filter_model.ts'
import type { ConditionFilterSelectedModel } from '#/match_score_football/model/football_filter_model.ts'
import { SelectedCount } from '#/match_score_football/view/filter/selected_count.tsx'
import { OptionButton } from '#/ui/view_kit/control/option_button.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './condition_filter_widget.module.css'

interface Props {
  rows: readonly ConditionFilterRowModel[]
  selected: ConditionFilterSelectedModel | undefined
  /**
   * Gets undefined when the user taps the option that is already selected.
   */
  onSelected: (selected: ConditionFilterSelectedModel | undefined) => void
  /**
   * Called only when there is a selection. Without one, the confirm button shows a tip instead.
   */
  onConfirm: (selected: ConditionFilterSelectedModel) => void
}

/** Lets the user choose one of the conditions. It fills its parent. */
export function ConditionFilterWidget({ rows, selected, onSelected, onConfirm }: Props) {
  const texts = useTexts(matchScoreFootballTexts)
  const { maScFilterNoneSelectTips } = useTexts(matchScoreTexts)
  const { show } = usePrompt()
  // The ids stored in the selection are not used here. If it holds [1] and the option now lists
  // [1, 2], the count is 2 and both are confirmed. No selection, or a title that is no longer in
  // the rows, gives an empty list.
  const scheduleIds =
    rows
      .find(({ title }) => title === selected?.rowTitle)
      ?.options.find(({ title }) => title === selected?.optionTitle)?.scheduleIds ?? []

  return (
    <div className={pages.filter}>
      <div className={styles.rows}>
        {rows.length === 0 && <EmptyLayout state={new Empty()} />}
        {rows.map((row, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two rows may have the same title.
          <div key={index} className={styles.row}>
            <span className={styles.title}>{row.title}</span>
            {row.options.map(({ title, scheduleIds }, index) => {
              // Both titles have to match, or options with the same title in different rows would
              // light up together.
              const isSelected = selected?.rowTitle === row.title && selected.optionTitle === title
              // An option without matches gets no tap handler, so it can't be chosen.
              return (
                <OptionButton
                  // biome-ignore lint/suspicious/noArrayIndexKey: two options may have the same title.
                  key={index}
                  title={title}
                  isSelected={isSelected}
                  onTap={
                    scheduleIds.length > 0
                      ? () =>
                          onSelected(
                            isSelected ? undefined : { rowTitle: row.title, optionTitle: title, scheduleIds },
                          )
                      : undefined
                  }
                />
              )
            })}
          </div>
        ))}
      </div>
      <FilterActionsWidget
        leading={<SelectedCount count={scheduleIds.length} tips={texts.maScFoConditionFilterStatText} />}
        onConfirmTap={() =>
          selected ? onConfirm({ ...selected, scheduleIds }) : show(maScFilterNoneSelectTips)
        }
      />
    </div>
  )
}
