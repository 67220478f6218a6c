/*
 * Puts the homepage together around one bloc that loads the user. Its content decides the tabs and
 * fills the header and the bar. Until it arrives, the single tab 'waiting' shows how the loading
 * goes; then the lists of topics and comments take its place. Each list loads its own data and
 * calls back to have the user loaded again.
 */
import { useState } from 'react'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { HomepageBar } from '#/forum/personal_homepage/homepage_bar.tsx'
import { type HomepageTab, HomepageTabBar, tabsOf } from '#/forum/personal_homepage/homepage_tab_bar.tsx'
import { PersonalHomePageBloc } from '#/forum/personal_homepage/personal_home_page_bloc.ts'
import { PersonalHomePageHeader } from '#/forum/personal_homepage/personal_home_page_header.tsx'
import { TopicCommentWidget } from '#/forum/personal_homepage/topic_comment_widget.tsx'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { UserPublishTopicWidget } from '#/forum/topic_list/user_publish_topic_widget.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import type { PersonalHomePage } from '#/pages/forum.ts'
import { useDarkStatusBar } from '#/ui/theme/theme_mode.ts'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './personal_home_page_page.module.css'

/** The homepage of a user: who they are, and what they have written in the forum. */
export function PersonalHomePagePage({ userId }: ArgumentsOf<typeof PersonalHomePage>) {
  const bloc = useBloc(
    (it) =>
      new PersonalHomePageBloc(
        userId,
        it.getRequired(IForumRemoteService),
        it.getRequired(ICurrentUserService),
        it.getRequired(IFollowUserService),
      ),
  )
  const person = useSubject(bloc.content)
  // What the reader chose, which may be a tab that doesn't exist at the moment. It starts as
  // 'publish' although the first tab is 'waiting'.
  const [chosen, setChosen] = useState<HomepageTab>('publish')
  const keys = tabsOf(person)
  // Before the user has loaded, the keys are ['waiting'], so 'publish' isn't among them and
  // 'waiting' is selected. Afterwards 'publish' is found without a new choice. If a later load
  // takes 'comment' away, the selection falls back to 'publish'. The `!` holds because `tabsOf`
  // returns at least one key.
  const tabs = useTabs(keys, keys.includes(chosen) ? chosen : keys[0]!, setChosen)
  // A subject and not a plain state: folding then renders the bar, which subscribes to it, and not
  // the whole page with its lists.
  const [isFolded] = useState(() => new ValueSubject(false))
  useDarkStatusBar(useIsPageVisible())

  // The user's counts are refreshed along with a list. The promise is dropped, so the list doesn't
  // wait for the user.
  const reload = () => void bloc.load()
  return (
    <FoldingPage
      tabs={tabs}
      bar={<HomepageBar bloc={bloc} isFolded={isFolded} />}
      header={<div className={styles.header}>{person && <PersonalHomePageHeader person={person} />}</div>}
      headerClass={styles.brand}
      tabBar={person && <HomepageTabBar tabs={tabs} person={person} />}
      onFolded={(next) => isFolded.next(next)}
    >
      {(type) =>
        type === 'waiting' ? (
          <ContentView bloc={bloc} isFixed>
            {() => null}
          </ContentView>
        ) : (
          <KeepAliveWidget>
            {type === 'publish' ? (
              <UserPublishTopicWidget userId={userId} onReload={reload} />
            ) : (
              <TopicCommentWidget userId={userId} onReload={reload} />
            )}
          </KeepAliveWidget>
        )
      }
    </FoldingPage>
  )
}
