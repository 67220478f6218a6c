/*
 * Lets the user switch between the followed experts' articles and the experts themselves. The
 * segmented control and the stack share one list of pages and one state, so they cannot disagree.
 * Each page sits in its own `ForUsers`.
 */
import { useEffect, useState } from 'react'
import { ForUsers } from '#/account/view/for_users.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { FocusArticleWidget } from '#/prospect/focus/focus_article_widget.tsx'
import { FocusAuthorWidget } from '#/prospect/focus/focus_author_widget.tsx'
import { focusTexts } from '#/prospect/intl/focus_texts.ts'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import styles from './focus_page.module.css'

/**
 * Sets the order of the segments and the type of the state. Both the titles and the stack treat
 * whatever is not `article` as `author`, so a third page needs a branch in each.
 */
const pages = ['article', 'author'] as const

/** The tab 关注 of the articles. It shows the newest articles of followed experts, or the experts themselves. */
export function FocusPage() {
  const texts = useTexts(focusTexts)
  const [page, setPage] = useState<(typeof pages)[number]>('article')
  // Counts a visit when the page mounts, not each switch between the segments.
  useEffect(() => UmengEventHelper.addEvent(UmengEventType.NEWS_TAB_FOLLOW), [])
  return (
    <div className={styles.page}>
      <div className={styles.bar}>
        <SegmentedControl
          segments={pages}
          value={page}
          onChanged={setPage}
          titleBuilder={(it) => (it === 'article' ? texts.prFocusAuthorArticle : texts.prFocusAuthorList)}
          look="outlined"
          className={styles.pages}
        />
      </div>
      <LazyIndexedStack pages={pages} value={page}>
        {(it) => <ForUsers>{it === 'article' ? <FocusArticleWidget /> : <FocusAuthorWidget />}</ForUsers>}
      </LazyIndexedStack>
    </div>
  )
}
