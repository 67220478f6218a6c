/*
 * Shows a page layer with one option per handicap line and hands the chosen lines back when the
 * user confirms. The selection lives in the page's own state, which starts from `selectedLines`,
 * so the caller learns nothing of the taps before the confirmation closes the layer. An empty
 * selection can't be confirmed: the page then shows a prompt and stays open.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { Empty } from '#/framework/vq/empty_state.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { FilterActionsWidget } from '#/match_score/filter/filter_actions_widget.tsx'
import { toggled } from '#/match_score/filter/filter_option.ts'
import styles from '#/match_score/filter/filter_page.module.css'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import { lineTitle } from '#/match_score_football/helper/odds_filter_helper.ts'
import { matchScoreFootballTexts } from '#/match_score_football/intl/match_score_football_texts.ts'
import { OddsType } from '#/pages/type/odds_type.ts'
import { OptionListWidget } from '#/ui/view_kit/list/option_list_widget.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

type Line = number | undefined

interface Props {
  /** For each line, how many matches have it. `undefined` stands for matches without a line. */
  lineCounts: ReadonlyMap<Line, number>
  selectedLines: readonly Line[]
}

/** Lets the user filter loaded matches by their handicaps. The result is the chosen handicaps. */
export const openQueryOddsFilter = (props: Props): OpenLayer<readonly Line[]> =>
  router.showLayer(() => <QueryOddsFilterPage {...props} />, { level: 'page' })

function QueryOddsFilterPage({ lineCounts, selectedLines }: Props) {
  const texts = useTexts(matchScoreFootballTexts)
  const { maScFilterNoneSelectTips } = useTexts(matchScoreTexts)
  const { show } = usePrompt()
  const close = useClose<readonly Line[]>()
  // `selectedLines` is just the starting value; the state doesn't follow the prop afterwards.
  const [selected, setSelected] = useState(selectedLines)
  // `sort` moves `undefined` to the end by itself without calling the comparator, so the defaults
  // serve the types. The keys 0.5, `undefined`, -1 become -1, 0.5, `undefined`.
  const lines = [...lineCounts.keys()].sort((a = Infinity, b = Infinity) => a - b)
  // The assertion holds because the lines passed in are keys of the same map.
  const countOf = (line: Line) => lineCounts.get(line)!

  // The hidden count adds up matches, not lines: with 4 matches at -0.5 and 2 without a line,
  // selecting just -0.5 hides 2.
  return (
    <div className={styles.page}>
      <AppBar title={texts.maScFoQueryOddsFilterPageTitle} />
      <div className={styles.options}>
        {lines.length > 0 ? (
          <OptionListWidget
            sections={[{ items: lines }]}
            crossAxisCount={3}
            childAspectRatio={3.2}
            itemTitleBuilder={(line) => lineTitle(OddsType.asian, line, countOf(line))}
            itemSelectedBuilder={(line) => selected.includes(line)}
            onItemTap={(line) => setSelected(toggled(selected, line))}
          />
        ) : (
          <EmptyLayout state={new Empty()} />
        )}
      </div>
      <FilterActionsWidget
        hiddenCount={lines
          .filter((line) => !selected.includes(line))
          .reduce<number>((sum, line) => sum + countOf(line), 0)}
        onAllTap={() => setSelected([...lineCounts.keys()])}
        onClearTap={() => setSelected([])}
        onConfirmTap={() => (selected.length > 0 ? close(selected) : show(maScFilterNoneSelectTips))}
      />
    </div>
  )
}
