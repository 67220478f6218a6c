/*
 * Shows the options in sections, with a row of actions below them. The selection belongs to the
 * parent: every tap computes a complete new list of ids and hands it to `onSelected`, and the new
 * `selectedIds` then update the marks and the hidden count. With a sport, `SportFilterActions`
 * adds the hot and custom buttons and passes the other actions through.
 */
import { type ComponentProps, type ReactNode, useMemo } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Empty } from '#/framework/vq/empty_state.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { groupLeagueList, type LeagueOption, nameOf } from '#/match/helper/group_league_list.ts'
import { FilterActionsWidget } from '#/match_score/filter/filter_actions_widget.tsx'
import { isHotLeague, toggled } from '#/match_score/filter/filter_option.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import type { SportList } from '#/match_score/sport_list.ts'
import { MatchDatabaseLeagueSelect } from '#/pages/match_database.ts'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { OptionListWidget } from '#/ui/view_kit/list/option_list_widget.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './filter_page.module.css'

interface Props {
  /** Either leagues or countries. */
  options: readonly LeagueOption[]
  /**
   * May include ids that are not among the options. These add nothing to the hidden count.
   */
  selectedIds: readonly number[]
  /**
   * Receives the whole new selection, not just the option that changed.
   */
  onSelected: (ids: readonly number[]) => void
  /** Called only if something is selected. */
  onConfirm: () => void
  /**
   * With a sport, its hot leagues come first. Two more buttons select all hot leagues, or all leagues of the user's
   * custom list.
   */
  sport?: Pick<SportList, 'selectedLeagues' | 'sportsType'>
  /** Shown if there are no options. */
  empty?: ReactNode
}

/** Lets the user choose leagues or countries, grouped by their first letters. It fills its parent. */
export function LeagueFilterWidget(props: Props) {
  const { options, selectedIds, onSelected, onConfirm, sport, empty } = props
  const texts = useTexts(matchScoreTexts)
  const { show } = usePrompt()
  const { languageType } = useService(IAppService)
  const selected = new Set(selectedIds)
  // Only this boolean enters the memo below, so a new `sport` object does not cause the options to
  // be grouped again.
  const hasHot = sport !== undefined
  // Looking up the first letters is too slow to repeat it after every tap.
  const sections = useMemo(() => {
    // Hot leagues are taken out of the letter groups, so that each league appears once. Without a
    // sport, they stay among the others.
    const hot = hasHot ? options.filter(isHotLeague) : []
    const others = hasHot ? options.filter((option) => !isHotLeague(option)) : options
    // The language must be known by now, as its value is read without a fallback.
    const groups = groupLeagueList(others, nameOf, languageType.value!)
    const [title, indexTitle] = [texts.maScFilterListIndexHot, texts.maScFilterIndicatorIndexHot]
    // Without hot leagues the section is left out, so that no heading stands above nothing.
    return hot.length > 0 ? [{ title, indexTitle, items: hot }, ...groups] : groups
  }, [options, hasHot, texts, languageType])
  // Replaces the selection. Only a tap on a single option, through `toggled`, builds on the
  // previous one.
  const select = (chosen: readonly LeagueOption[]) => onSelected(chosen.map(({ id }) => id))

  // Adds up the matches of all options that are not selected. With counts of 10, 4, 3 and 1 and
  // only the first selected, 8 are hidden. An option without a count adds 0.
  const actions = {
    hiddenCount: options.reduce((sum, { id, count = 0 }) => (selected.has(id) ? sum : sum + count), 0),
    onAllTap: () => select(options),
    onClearTap: () => select([]),
    // An empty selection gets a hint and never reaches `onConfirm`, so the parent need not handle
    // it.
    onConfirmTap: () => (selectedIds.length > 0 ? onConfirm() : show(texts.maScFilterNoneSelectTips)),
  }
  return (
    <div className={styles.filter}>
      <div className={styles.options}>
        {options.length > 0 ? (
          <OptionListWidget
            sections={sections}
            crossAxisCount={4}
            childAspectRatio={2.67}
            itemTitleBuilder={nameOf}
            itemSelectedBuilder={({ id }) => selected.has(id)}
            onItemTap={({ id }) => onSelected(toggled(selectedIds, id))}
          />
        ) : (
          <EmptyLayout state={new Empty()} empty={empty} />
        )}
      </div>
      {sport ? (
        <SportFilterActions {...actions} sport={sport} options={options} select={select} />
      ) : (
        <FilterActionsWidget {...actions} />
      )}
    </div>
  )
}

/**
 * Extends the props of the action row, so that the shared handlers and the count pass through
 * unchanged.
 */
interface SportFilterActionsProps extends ComponentProps<typeof FilterActionsWidget> {
  sport: NonNullable<Props['sport']>
  options: readonly LeagueOption[]
  select: (chosen: readonly LeagueOption[]) => void
}

/**
 * A component of its own, because it calls `useService` with a key of the sport. Hooks must not be
 * called conditionally, and the widget above may have no sport.
 */
function SportFilterActions({ sport, options, select, ...actions }: SportFilterActionsProps) {
  const texts = useTexts(matchScoreTexts)
  const { show } = usePrompt()
  const { leagueListController } = useService(sport.selectedLeagues)

  async function selectCustom() {
    // Read at the tap, so leagues added since the last render count as well.
    const custom = leagueListController.value
    // With no custom leagues at all, the user is asked whether to choose some. The page for that
    // opens only if they confirm, and the selection here stays as it is either way.
    if (custom.length === 0) {
      const answer = await ConfirmDialog.simple(texts.maScFilterCustomSelectNotSetTips)
      if (answer === ConfirmDialogResult.confirm) {
        void router.navigate(new MatchDatabaseLeagueSelect({ defaultSportsType: sport.sportsType }))
      }
      return
    }
    // Keeps only the custom leagues that are offered here. If the custom list holds 999 and 8 but
    // only 8 is an option, 8 alone is selected.
    const offered = options.filter(({ id }) => custom.some((league) => league.id === id))
    // If none of them is offered, a message appears and the old selection stays, instead of being
    // replaced by an empty one.
    if (offered.length > 0) select(offered)
    else show(texts.maScFilterCustomSelectEmptyTips)
  }
  // The handlers stand after the spread, so they take precedence over any of the same name in
  // `actions`.
  return (
    <FilterActionsWidget
      {...actions}
      onHotTap={() => select(options.filter(isHotLeague))}
      onCustomTap={selectCustom}
    />
  )
}
