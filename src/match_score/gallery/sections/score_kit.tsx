/*
 * Draws the smaller parts of the score pages under each other, with fixed sample values, so that
 * their looks can be compared at once. Only the chosen day and one switch are state; the other
 * handlers do nothing. The bar of match actions appears once for each sport, unpinned for football
 * and pinned for basketball, which shows both of its looks. The empty looks come last, each in the
 * layout that a list would put it in.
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
import bars from '#/ui/theme/bar.module.css'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import styles from './score_kit.module.css'

/**
 * Worked out once, when the module loads. All renders share these days, so the chosen day stays
 * one of them.
 */
const days = ScheduleQueryDaysHelper.getDays(SportsType.football, new Date())
/**
 * Fills the handlers that a part requires but that have nothing to do here.
 */
const nothing = () => {}
const { asian, europe, overUnder } = OddsType
/**
 * By sport first, because the same kind of bet has another name in each: the asian one is '让球' in
 * football and '让分' in basketball.
 */
const oddsTitles = {
  [SportsType.football]: { [asian]: '让球', [europe]: '胜平负', [overUnder]: '大小' },
  [SportsType.basketball]: { [asian]: '让分', [europe]: '胜负', [overUnder]: '总分' },
}

export default function ScoreKit() {
  // The ninth day is chosen at first, so the helper must return at least nine. The exclamation
  // mark only satisfies the type checker.
  const [day, setDay] = useState(days[8]!)
  // Shared by the checkboxes, the choices and the bar for followed matches, so a tap on one
  // changes them all. In each pair the second shows the opposite of the first: at the start '声音'
  // is on and '振动' is off, and a tap on '振动' swaps them.
  const [isOn, setIsOn] = useState(true)
  // The buttons appear in this order.
  const oddsTypes = [asian, europe, overUnder]

  return (
    <div className={styles.parts}>
      <div className={bars.appBar}>
        <h2 className={bars.appBarTitle}>赛程赛果</h2>
        <div className={bars.appBarActions}>
          <ActionButton text="回查" hasDot onTap={nothing} />
          <FilterButton isFiltered onTap={nothing} />
        </div>
      </div>
      <DayTabBar tabs={useTabs(days, day, setDay)} />
      {[SportsType.football, SportsType.basketball].map((sport) => (
        <div key={sport} className={styles.row}>
          <MatchActionBar
            oddsTypes={oddsTypes}
            isPinned={sport === SportsType.basketball}
            onPinTap={nothing}
            onFollowTap={nothing}
            oddsTitle={(type) => oddsTitles[sport][type]}
            onOddsTap={nothing}
          />
        </div>
      ))}
      <FilterActionsWidget
        hiddenCount={128}
        onHotTap={nothing}
        onAllTap={nothing}
        onClearTap={nothing}
        onCustomTap={nothing}
        onConfirmTap={nothing}
      />
      <div>
        <SettingRow title="进球提示">
          <TitleCheckbox title="声音" value={isOn} onChanged={setIsOn} />
          <TitleCheckbox title="振动" value={!isOn} onChanged={() => setIsOn(!isOn)} />
        </SettingRow>
        <SettingRow title="数据显示" onTap={nothing}>
          让球+总进球
        </SettingRow>
      </div>
      <MultiChoiceWidget
        title="数据显示"
        items={[
          { text: '让球', value: isOn, onChanged: setIsOn },
          { text: '总进球', value: !isOn, onChanged: () => setIsOn(!isOn) },
        ]}
      />
      <FollowSyncIndicator progress={0.4} />
      <FollowQueryActionBar
        isSelectedEmpty={!isOn}
        onSelectAll={nothing}
        onUnselectAll={nothing}
        onDeleteSelected={nothing}
      />
      {[
        <NoMatches key={1} />,
        <NoFollowedMatches key={2} />,
        <NoSelectedLeagues key={3} onSettingTap={nothing} />,
      ].map((look) => (
        <EmptyLayout key={look.key} state={new Empty()} empty={look} />
      ))}
    </div>
  )
}
