/*
 * Puts notices, boards, hot matches and a bar of categories above a list of topics, with a button
 * for publishing over it. The bloc delivers both the head and the topics, and the page only
 * subscribes to them. A choice in the bar goes to the head, which makes the bloc load the topics
 * again. Blocked authors are filtered out here, in the view, so a change of the blacklist needs no
 * request.
 */
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { CommunityPlates } from '#/forum/community/community_plates.tsx'
import { DiscussedMatches } from '#/forum/community/discussed_matches.tsx'
import { ForumCommunityBloc } from '#/forum/community/forum_community_bloc.ts'
import feed from '#/forum/feed/feed.module.css'
import { authorOfTopic, FeedTopics } from '#/forum/feed/feed_topics.tsx'
import type { TopicCategory } from '#/forum/model/feed_models.ts'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { PublishButton } from '#/forum/view/publish_button.tsx'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { NoticeBroadcastWidget } from '#/ui/view/notice/notice_broadcast_widget.tsx'
import { useNotices } from '#/ui/view/notice/use_notices.ts'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { AboveRows } from '#/ui/view_kit/refresh/above_rows.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import styles from './forum_community_page.module.css'

/** The tab 热门 of the forum: boards and hot matches, with topics below them. */
export function ForumCommunityPage() {
  // The bloc takes over the forum service that it gets here and disposes of it together with
  // itself.
  const bloc = useBloc(
    (it) => new ForumCommunityBloc(it.getRequired(IForumRemoteService), it.getRequired(IAppService)),
  )
  // Only the reload after publishing uses this, to report a failure.
  const showMessage = useLoadPrompt()
  const isUnblocked = useUnblocked(BlacklistTargetType.ballPubUser, authorOfTopic)
  // Undefined until a head has been loaded. Boards, matches and categories are left out until
  // then, while topics can already be there.
  const head = useSubject(bloc.head.content)
  const hasNotices = useNotices(NoticeType.forumMain).length > 0
  return (
    <div className={styles.page}>
      <ContentView
        bloc={bloc}
        isRenewed
        filter={isUnblocked}
        top={
          <>
            <div className={styles.head}>
              <AboveRows state={bloc.contentEmptyState} isReady={hasNotices}>
                <NoticeBroadcastWidget
                  interval={6}
                  noticeType={NoticeType.forumMain}
                  className={styles.notice}
                />
              </AboveRows>
              {head && <CommunityPlates plates={head.plates} />}
              {head && head.hotMatches.length > 0 && <DiscussedMatches matches={head.hotMatches} />}
            </div>
            {head && head.categories.length > 0 && <Categories bloc={bloc} categories={head.categories} />}
          </>
        }
      >
        {(topics) => <FeedTopics topics={topics} />}
      </ContentView>
      <div className={styles.publish}>
        <PublishButton onPublished={() => void bloc.load(showMessage)} />
      </div>
    </div>
  )
}

interface CategoriesProps {
  bloc: ForumCommunityBloc
  categories: readonly TopicCategory[]
}

/**
 * The list must not be empty, which the page checks before it renders this. The types serve as the
 * keys of the tabs, and each title is looked up by its type.
 */
function Categories({ bloc, categories }: CategoriesProps) {
  // The head publishes its content before it selects a category, so the choice can still be
  // undefined here. The first category fills in, and it is also the one that the head selects
  // next.
  const selected = useSubject(bloc.head.selectedFilter) ?? categories[0]!.type
  // A tap on the tab that is already selected causes no load, because setFilter ignores an
  // unchanged type.
  const tabs = useTabs(
    categories.map(({ type }) => type),
    selected,
    (type) => bloc.head.setFilter(type),
  )
  return (
    <div className={feed.categories}>
      <TabBar
        tabs={tabs}
        align="start"
        className={styles.categories}
        titleBuilder={(key) => categories.find(({ type }) => type === key)?.title}
      />
    </div>
  )
}
