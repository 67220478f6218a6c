/*
 * Describes parts of the score pages for a gallery: each entry has a sentence on its use and an
 * example that draws it with sample values. The entries are independent of each other and share
 * only the constants at the top. Where a part needs state to react to taps, its example keeps that
 * state itself; elsewhere the handlers do nothing.
 */
import { useState } from 'react'
import { SportsType } from '#/core/type/sports_type.ts'
import { Empty } from '#/framework/vq/empty_state.ts'
import { DayTabBar } from '#/match_score/day/day_tab_bar.tsx'
import { ScheduleQueryDaysHelper } from '#/match_score/day/schedule_query_days_helper.ts'
import { ActionButton, FilterButton } from '#/match_score/filter/app_bar_buttons.tsx'
import { FilterActionsWidget } from '#/match_score/filter/filter_actions_widget.tsx'
import { FollowQueryActionBar } from '#/match_score/follow/follow_query_action_bar.tsx'
import { FollowSyncIndicator } from '#/match_score/follow/follow_sync_indicator.tsx'
import { NoFollowedMatches, NoMatches, NoSelectedLeagues } from '#/match_score/list/empty_looks.tsx'
import { MatchActionBar } from '#/match_score/list/match_action_bar.tsx'
import { MultiChoiceWidget } from '#/match_score/setting/multi_choice_widget.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'

/**
 * Worked out once, when the module loads, so that the example finds its chosen day among the same
 * objects on each render.
 */
const days = ScheduleQueryDaysHelper.getDays(SportsType.football, new Date())
const nothing = () => {}
const { asian, europe, overUnder } = OddsType
/**
 * Football's names for the bets. The example of the action bar looks its titles up here, so each
 * type that it passes needs an entry.
 */
const oddsTitles = { [asian]: '让球', [europe]: '胜平负', [overUnder]: '大小' }

const scoreSection: Section = {
  DayTabBar: {
    use: 'The days of a schedule, as tabs.',
    // This example calls hooks, so it has to be rendered as a component and not called as a plain
    // function from a loop or a condition. The ninth day is chosen at first, which needs a list of
    // at least nine.
    Example: () => {
      const [day, setDay] = useState(days[8]!)
      return <DayTabBar tabs={useTabs(days, day, setDay)} />
    },
  },
  ActionButton: {
    use: 'In the bar of a score list: opens something else, with a dot for news.',
    Example: () => (
      <div className={styles.row}>
        <ActionButton text="回查" hasDot onTap={nothing} />
      </div>
    ),
  },
  FilterButton: {
    use: 'In the bar of a score list: opens its filter, and tells whether it is in use.',
    // Both states next to each other, since the button looks different while a filter is in use.
    Example: () => (
      <div className={styles.row}>
        <FilterButton isFiltered={false} onTap={nothing} />
        <FilterButton isFiltered onTap={nothing} />
      </div>
    ),
  },
  FilterActionsWidget: {
    use: 'At the bottom of a filter: how many matches it hides, and what chooses many at once.',
    Example: () => (
      <FilterActionsWidget
        hiddenCount={128}
        onHotTap={nothing}
        onAllTap={nothing}
        onClearTap={nothing}
        onCustomTap={nothing}
        onConfirmTap={nothing}
      />
    ),
  },
  MatchActionBar: {
    use: 'What a long press on a match offers.',
    // Drawn twice, because the pin turns upside down and its label changes once a match is pinned.
    // React takes no boolean as a key, so the value becomes 'false' or 'true'.
    Example: () =>
      [false, true].map((isPinned) => (
        <div key={`${isPinned}`} className={styles.cells}>
          <MatchActionBar
            oddsTitle={(type) => oddsTitles[type]}
            oddsTypes={[asian, europe, overUnder]}
            isPinned={isPinned}
            onPinTap={nothing}
            onFollowTap={nothing}
            onOddsTap={nothing}
          />
        </div>
      )),
  },
  MultiChoiceWidget: {
    use: 'Several switches under one title, in a sheet of settings.',
    // One state drives both choices, and the second is its opposite. Turning '总进球' on therefore
    // turns '让球' off, and exactly one of them is on at any time.
    Example: () => {
      const [isOn, setIsOn] = useState(true)
      return (
        <MultiChoiceWidget
          title="数据显示"
          items={[
            { text: '让球', value: isOn, onChanged: setIsOn },
            { text: '总进球', value: !isOn, onChanged: () => setIsOn(!isOn) },
          ]}
        />
      )
    },
  },
  FollowSyncIndicator: {
    use: 'How far the followed matches have been sent or fetched.',
    // A fixed value, so the example stands still at 40 percent.
    Example: () => <FollowSyncIndicator progress={0.4} />,
  },
  FollowQueryActionBar: {
    use: 'Under the followed matches of past days: chooses and deletes them.',
    Example: () => (
      <FollowQueryActionBar
        selectedCount={12}
        onSelectAll={nothing}
        onUnselectAll={nothing}
        onDeleteSelected={nothing}
      />
    ),
  },
  'empty_looks.tsx': {
    use: 'What a score list shows without matches, by the reason for it.',
    // Each look gets its key where it is created, and the layout around it takes the same key
    // over. The layouts are what React sees as the list, so they are the ones that need it.
    Example: () =>
      [
        <NoMatches key={1} />,
        <NoFollowedMatches key={2} />,
        <NoSelectedLeagues key={3} onSettingTap={nothing} />,
      ].map((look) => <EmptyLayout key={look.key} state={new Empty()} empty={look} />),
  },
}
export default scoreSection
