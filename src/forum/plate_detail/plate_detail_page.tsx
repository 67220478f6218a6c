/*
 * Shows one board: its head, its topics in two orders and a button to publish. A bloc holds the id
 * and the head of the current board, and a swipe changes the board inside that bloc, so the same
 * page goes on with another id. The lists and the publish button therefore take the id from the
 * bloc and not from the page's arguments. A pull on a list and a published topic both load the
 * head again through this bloc.
 */
import { MessageSquareText, Search } from 'lucide-react'
import { useState } from 'react'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { plateTexts } from '#/forum/intl/plate_texts.ts'
import { ActiveMembers } from '#/forum/plate_detail/active_members.tsx'
import { showMembers } from '#/forum/plate_detail/members_sheet.tsx'
import { PlateDetailBloc } from '#/forum/plate_detail/plate_detail_bloc.ts'
import { TopicListWidget } from '#/forum/plate_detail/topic_list_widget.tsx'
import { usePageSwipe } from '#/forum/plate_detail/use_page_swipe.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { TopicOrderType } from '#/forum/type/topic_order_type.ts'
import { PublishButton } from '#/forum/view/publish_button.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { PlateDetail } from '#/pages/forum.ts'
import bars from '#/ui/theme/bar.module.css'
import { NoticeBroadcastWidget } from '#/ui/view/notice/notice_broadcast_widget.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AppBar } from '#/ui/view_kit/page/app_bar.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { IfKnown } from '#/ui/view_kit/refresh/if_known.tsx'
import styles from './plate_detail_page.module.css'

/**
 * Both the tabs and the stack of lists use this array, so its order is the order on the screen.
 */
const orders = [TopicOrderType.latestPublish, TopicOrderType.latestReply]

/** The usual height of a head, in pixels. It keeps the list below in place from board to board. */
const headHeight = 134

/** The page of a board. A horizontal swipe leads to the next board. */
export function PlateDetailPage(page: ArgumentsOf<typeof PlateDetail>) {
  const texts = useTexts(plateTexts)
  // The id from the arguments is just the board to start with. After a swipe it no longer matches
  // the board shown.
  const bloc = useBloc((it) => new PlateDetailBloc(page.plateId, it.getRequired(IForumRemoteService)))
  const plateId = useSubject(bloc.plateId)!
  // There is no content until the head has loaded. The empty list then hides the button for the
  // members in the app bar.
  const users = useSubject(bloc.content)?.activeUsers ?? []
  // These handlers go on the body, so a swipe counts over the head, the tabs and the lists, but
  // not over the app bar.
  const swipe = usePageSwipe((isNext) => bloc.changePage(isNext))
  // Kept here and not in the stack, which is built anew for each board. Whoever reads the latest
  // replies of board 1 also gets the latest replies of board 2 after a swipe.
  const [order, setOrder] = useState(TopicOrderType.latestPublish)
  const tabs = useTabs(orders, order, setOrder)
  // The type demands a title for each order, so a new order without one doesn't compile.
  const titles: Readonly<Record<TopicOrderType, string>> = {
    [TopicOrderType.latestPublish]: texts.forumPlateDetailOrderTypePublish,
    [TopicOrderType.latestReply]: texts.forumPlateDetailOrderTypeReply,
  }
  // Part of the key of the stack. After a topic is published on board 1, the key changes from "1
  // 0" to "1 1", React mounts new lists, and these load their topics afresh.
  const [publishedCount, setPublishedCount] = useState(0)

  // The head needs its own load because it shows the number of topics. The new key only renews the
  // lists.
  function showPublished() {
    void bloc.load()
    setPublishedCount((count) => count + 1)
  }
  return (
    <div className={styles.page}>
      <AppBar
        actions={
          users.length > 0 && (
            <button
              type="button"
              className={bars.iconButton}
              aria-label={texts.forumPlateDetailRecentUserTitle}
              onClick={() => showMembers(users)}
            >
              <Search size={20} />
            </button>
          )
        }
      />
      <main className={styles.body} {...swipe}>
        <IfKnown bloc={bloc}>
          <ContentView bloc={bloc} isFixed layoutHeight={headHeight}>
            {({ pubName, totalTopicNum, activeUsers }) => (
              <>
                <h1 className={styles.head}>
                  <span>#{pubName}</span>
                  <MessageSquareText size={14} />
                  {totalTopicNum}
                </h1>
                <NoticeBroadcastWidget interval={6} noticeType={NoticeType.forumMain} />
                {activeUsers.length > 0 && <ActiveMembers users={activeUsers} />}
              </>
            )}
          </ContentView>
          <TabBar tabs={tabs} align="start" className={styles.tabs} titleBuilder={(type) => titles[type]} />
          <LazyIndexedStack key={`${plateId} ${publishedCount}`} pages={orders} value={order}>
            {(type) => <TopicListWidget plate={bloc} plateId={plateId} order={type} />}
          </LazyIndexedStack>
          <div className={styles.publish}>
            <PublishButton ballPubId={plateId} onPublished={showPublished} />
          </div>
        </IfKnown>
      </main>
    </div>
  )
}
