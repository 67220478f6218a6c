/*
 * Decides which tabs a homepage has and draws the row for them. The page passes the result of
 * `tabsOf` through `useTabs` and hands it to the bar, so that the bar only has to label the tabs.
 * The link to the articles stands outside the tabs, because it opens another page.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { personalHomepageTexts } from '#/forum/intl/personal_homepage_texts.ts'
import type { PersonalHomePageModel } from '#/forum/model/user_models.ts'
import { ProspectAuthorHome } from '#/pages/prospect.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import type { Tabs } from '#/ui/view_kit/list/use_tabs.ts'
import styles from './homepage_tab_bar.module.css'

/** `waiting` is a placeholder until the user has loaded and the real tabs are known. */
export type HomepageTab = 'waiting' | 'publish' | 'comment'

/**
 * The result is never empty, and the page relies on that when it falls back to the first tab. A
 * user with `isShowComment` false gets just 'publish'.
 */
export function tabsOf(person?: PersonalHomePageModel): readonly HomepageTab[] {
  if (!person) return ['waiting']
  return person.isShowComment ? ['publish', 'comment'] : ['publish']
}

interface Props {
  /**
   * Made for a loaded user, so without 'waiting'. A tab other than 'comment' gets the title of
   * 'publish'.
   */
  tabs: Tabs<HomepageTab>
  person: PersonalHomePageModel
}

/** The tabs with what the user has written, and how much. The user's articles have a page of their own. */
export function HomepageTabBar({ tabs, person }: Props) {
  const texts = useTexts(personalHomepageTexts)
  // The articles are found by `tagId`, not by `userId`.
  const articles = () => new ProspectAuthorHome({ authorTagId: person.tagId, isFromChatRoom: false })
  return (
    <div className={styles.bar}>
      <div className={styles.tabs}>
        <TabBar
          tabs={tabs}
          titleBuilder={(tab) =>
            tab === 'comment' ? (
              <Title count={person.commentNum}>{texts.forumPersonalHomepageTabComment}</Title>
            ) : (
              <Title count={person.publishNum}>{texts.forumPersonalHomepageTabPublish}</Title>
            )
          }
        />
      </div>
      {person.isShowQianZhan && (
        <PageLink className={styles.articles} page={articles()}>
          <Title count={person.qianzhanNum}>{texts.forumPersonalHomepageTabProspect}</Title>
        </PageLink>
      )}
    </div>
  )
}

/**
 * The space between the spans keeps the number and the word apart in the text.
 */
const Title = ({ count, children }: { count: number; children: string }) => (
  <span className={styles.title}>
    <span>{count}</span> <span>{children}</span>
  </span>
)
