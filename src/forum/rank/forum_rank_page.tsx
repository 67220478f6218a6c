import { useEffect, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { rankTexts } from '#/forum/intl/rank_texts.ts'
import { ForumRankWidget } from '#/forum/rank/forum_rank_widget.tsx'
import { ForumRankType } from '#/forum/type/forum_rank_type.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import styles from './forum_rank_page.module.css'

const types = [ForumRankType.popular, ForumRankType.football, ForumRankType.basketball]

/** The tab 排榜 of the forum, with rankings of the best authors. */
export function ForumRankPage() {
  const texts = useTexts(rankTexts)
  const [type, setType] = useState(ForumRankType.popular)
  const titles: Readonly<Record<ForumRankType, string>> = {
    [ForumRankType.popular]: texts.forumRankTypeOfPopular,
    [ForumRankType.football]: texts.forumRankTypeOfFootball,
    [ForumRankType.basketball]: texts.forumRankTypeOfBasketball,
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each choice counts.
  useEffect(() => UmengEventHelper.addEvent(UmengEventType.FORUM_RANK_LIST), [type])
  return (
    <div className={styles.page}>
      <div className={styles.bar}>
        <SegmentedControl
          segments={types}
          value={type}
          onChanged={setType}
          titleBuilder={(it) => titles[it]}
          look="outlined"
          className={styles.types}
        />
      </div>
      <LazyIndexedStack pages={types} value={type}>
        {(it) => <ForumRankWidget type={it} />}
      </LazyIndexedStack>
    </div>
  )
}
