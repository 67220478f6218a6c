/*
 * Shows one ranking of authors at a time, picked by two controls: the kind of ranking and the
 * sport. Both choices are local state, and together they form a string that identifies the
 * ranking. That string gives `RankWidget` a fresh start on each change and separates the looks
 * that are reported to analytics.
 */
import { useEffect, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { rankTexts } from '#/prospect/intl/rank_texts.ts'
import { RankWidget } from '#/prospect/rank/rank_widget.tsx'
import { ProspectRankType } from '#/prospect/type/prospect_rank_type.ts'
import { SearchWidget } from '#/ui/view/bar/search_widget.tsx'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { useVisibility } from '#/ui/view_kit/visibility/use_visibility.ts'
import styles from './rank_page.module.css'

/**
 * The order of the segments on the screen. The page opens with `profit`, which is not the first of
 * them.
 */
const types = [
  ProspectRankType.popular,
  ProspectRankType.straightWin,
  ProspectRankType.hit,
  ProspectRankType.profit,
  ProspectRankType.redGuest,
]
const sports = [SportsType.football, SportsType.basketball]
/** The analytics event for a look at a ranking. */
const rankingSeen = '138'

/** The best authors. The user chooses the ranking and the sport. */
export function RankPage() {
  const texts = useTexts(rankTexts)
  const [type, setType] = useState(ProspectRankType.profit)
  const [sportsType, setSportsType] = useState(SportsType.football)
  // The `Record` type makes the compiler demand a title for every ranking, so a new member of the
  // enum can't be forgotten here. It doesn't add the member to `types`, though.
  const typeTitles: Readonly<Record<ProspectRankType, string>> = {
    [ProspectRankType.popular]: texts.prRankTypePopular,
    [ProspectRankType.straightWin]: texts.prRankTypeStraightWin,
    [ProspectRankType.hit]: texts.prRankTypeHit,
    [ProspectRankType.profit]: texts.prRankTypeProfit,
    [ProspectRankType.redGuest]: texts.prRankTypeRedGuest,
  }
  const sportTitles: Readonly<Record<SportsType, string>> = {
    [SportsType.football]: texts.prPopularRankingTabFootball,
    [SportsType.basketball]: texts.prPopularRankingTabBasketball,
  }
  // Has to contain everything that tells two rankings apart. If a third choice is added, it
  // belongs in here as well, or the old list would stay on the screen.
  const ranking = `${type}-${sportsType}`
  const bar = useRef<HTMLDivElement>(null)
  // The empty dependency list reports the opening of the page, not each change of ranking.
  useEffect(() => UmengEventHelper.addEvent(UmengEventType.prospect_rank_tab), [])
  // The bar is watched instead of the list, and it stays in place when the ranking changes.
  // `ranking` is passed so that a new choice counts as a new look. The reported name is joined
  // from the titles on the screen, so editing those texts changes the analytics data too.
  useVisibility(
    bar,
    {
      onFullyVisibleAfterDelay: () =>
        UmengEventHelper.addEventString(rankingSeen, {
          name: `${typeTitles[type]}_${sportTitles[sportsType]}`,
        }),
    },
    ranking,
  )
  return (
    <div className={styles.page}>
      <AppBar
        title={texts.prRankTitle}
        actions={<SearchWidget umengEventType={UmengEventType.prospectRankSearch} />}
      />
      <div ref={bar} className={styles.bar}>
        <SegmentedControl
          segments={types}
          value={type}
          onChanged={setType}
          titleBuilder={(it) => typeTitles[it]}
          look="outlined"
          className={styles.types}
        />
        <SegmentedControl
          segments={sports}
          value={sportsType}
          onChanged={setSportsType}
          titleBuilder={(it) => sportTitles[it]}
          look="outlined"
          className={styles.sports}
        />
      </div>
      <main className={styles.ranking}>
        <RankWidget key={ranking} type={type} sportsType={sportsType} />
      </main>
    </div>
  )
}
