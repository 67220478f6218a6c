/*
 * Builds the main page of articles from a bar of tabs and tools, two tab pages and a button for
 * publishing. The current tab is kept in state, read from storage at the start and written back on
 * each change. The article page reports its bloc upwards through `onFeed`, and the page hands it
 * to the filter button, so that the button in the bar acts on the feed below.
 */
import { useEffect, useState } from 'react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { Web } from '#/pages/web.ts'
import type { ArticleCategoryBloc } from '#/prospect/feed/article_category_bloc.ts'
import { ArticleMainPage } from '#/prospect/feed/article_main_page.tsx'
import { FeedFilterButton } from '#/prospect/feed/feed_filter_button.tsx'
import { FocusPage } from '#/prospect/focus/focus_page.tsx'
import { mainTexts } from '#/prospect/intl/main_texts.ts'
import { useRecommendedUsers } from '#/prospect/main/use_recommended_users.tsx'
import { PublishButton } from '#/prospect/view/publish_button.tsx'
import { MessageWidget } from '#/ui/view/bar/message_widget.tsx'
import { SearchWidget } from '#/ui/view/bar/search_widget.tsx'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './prospect_main_page.module.css'

/** The numbers are stored on the phone, so they must not change. */
enum PageType {
  article = 0,
  focus = 2,
}

/**
 * The order on screen, which differs from that of the numbers: focus comes first although it is 2.
 * Storage holds the number and not the position, so reordering this list leaves stored tabs valid.
 */
const pageTypes = [PageType.focus, PageType.article]
const currentTabKey = 'Prospect.prospectCurrentTab'

/** The experts' articles in two tabs: one by category, and one with the authors whom the user follows. */
export function ProspectMainPage() {
  const texts = useTexts(mainTexts)
  const storage = useService(IStorage)
  // Undefined until the article page reports its bloc. Until then the bar shows the search without
  // the filter button.
  const [feed, setFeed] = useState<ArticleCategoryBloc>()
  // The function form reads storage on the first render only. Just a stored 2 opens the focus tab.
  // Any other value, or none, leads to the articles.
  const [tab, setTab] = useState(() =>
    storage.getInt(currentTabKey) === PageType.focus ? PageType.focus : PageType.article,
  )
  // The state changes first and nothing waits for the write, so slow storage does not hold up the
  // switch.
  const tabs = useTabs(pageTypes, tab, (type) => {
    setTab(type)
    void storage.putInt(currentTabKey, type)
  })
  // The empty list ties this event to the mounting of the page, so switching tabs does not count
  // again.
  useEffect(() => UmengEventHelper.addEvent(UmengEventType.NEWS_MAIN_TAB), [])
  useRecommendedUsers()
  return (
    <div className={styles.page}>
      <AppBar actions={<MessageWidget />} />
      <div className={styles.bar}>
        <TabBar
          tabs={tabs}
          align="start"
          titleBuilder={(type) =>
            type === PageType.focus ? texts.prMainPageTypeFocus : texts.prMainPageTypeProspect
          }
        />
        <LinChangeButton />
        {tab === PageType.article && (
          <div className={styles.tools}>
            {feed && <FeedFilterButton bloc={feed} />}
            <SearchWidget />
          </div>
        )}
      </div>
      <TabPages tabs={tabs}>
        {(type) => (
          <KeepAliveWidget>
            {type === PageType.focus ? <FocusPage /> : <ArticleMainPage onFeed={setFeed} />}
          </KeepAliveWidget>
        )}
      </TabPages>
      <div className={styles.publish}>
        <PublishButton />
      </div>
    </div>
  )
}

/** Opens the tips that authors give right before a match. */
function LinChangeButton() {
  // The same text labels the link and is passed on as the title of the web page it opens.
  const { prLinChangeTitle: title } = useTexts(mainTexts)
  return (
    <PageLink className={styles.linChange} page={new Web({ url: OpenUrl.prospectLinChangePath(), title })}>
      {title}
    </PageLink>
  )
}
