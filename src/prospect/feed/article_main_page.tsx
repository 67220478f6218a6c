/*
 * Builds the page in two stages. First the main bloc loads the menu, and then a category widget is
 * mounted for the first menu, with a bloc of its own for filters and rows. `Head` stands above
 * both stages and is given the state of whatever is below it. The category bloc is handed to the
 * caller while its widget is mounted, so that controls outside the page act on the same feed.
 */
import { useEffect } from 'react'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import {
  ArticleCategoryBloc,
  type FeedRow,
  feedRowKey,
  isPromotion,
} from '#/prospect/feed/article_category_bloc.ts'
import { ArticleMainBloc } from '#/prospect/feed/article_main_bloc.ts'
import { HotAuthorWidget } from '#/prospect/feed/hot_author_widget.tsx'
import { PromotionListItem } from '#/prospect/feed/promotion_list_item.tsx'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { useUnblockedArticles } from '#/prospect/view/article_list.tsx'
import { ArticleListItemProWidget } from '#/prospect/view/article_list_item_pro_widget.tsx'
import { BannerAdWidget } from '#/ui/view/banner/banner_ad_widget.tsx'
import { NoticeBroadcastWidget } from '#/ui/view/notice/notice_broadcast_widget.tsx'
import { useNotices } from '#/ui/view/notice/use_notices.ts'
import { AboveRows } from '#/ui/view_kit/refresh/above_rows.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import styles from './article_main_page.module.css'

interface Props {
  /** Called with the feed that is shown. The filter button outside of the page needs it. */
  onFeed: (bloc: ArticleCategoryBloc | undefined) => void
}

/** The feeds of articles by category, below banners and the popular authors. */
export function ArticleMainPage({ onFeed }: Props) {
  const bloc = useBloc((it) => new ArticleMainBloc(it.getRequired(IProspectRemoteService)))
  const menu = useSubject(bloc.content)
  // The servers may send several menus, but only the first one is used.
  const menuId = menu?.menuMap.keys().next().value
  // True while the menu is loading, after a failure, and when the menu has no entries.
  // `ContentView` then fills the place of the feed.
  if (menuId === undefined) {
    return (
      <ContentView bloc={bloc} isEmpty top={<Head bloc={bloc} state={bloc.contentEmptyState} />}>
        {() => null}
      </ContentView>
    )
  }
  // If no list belongs to this menu, the map is empty. Then there are no buttons, and the feed is
  // asked for without a sub-menu.
  const subMenus = menu!.subMenuList.find((it) => it.menuId === menuId)?.subMenuMap ?? new Map()
  // The category bloc takes the menu and its first sub-menu in its constructor, so another menu
  // needs a new widget. The key does this: a reload with equal entries keeps the widget and its
  // rows, and a changed id or title replaces it. The entries are sorted, so 'hot', 'new' and
  // 'new', 'hot' give the same key and a mere change of order doesn't throw the feed away.
  return (
    <ArticleCategoryWidget
      key={JSON.stringify([menuId, ...[...subMenus].sort()])}
      main={bloc}
      menuId={menuId}
      subMenus={subMenus}
      onFeed={onFeed}
    />
  )
}

interface HeadProps {
  bloc: ArticleMainBloc
  /** The state of the feed below the head. */
  state: SeededSubject<EmptyState>
}

function Head({ bloc, state }: HeadProps) {
  // Banners without a picture don't count. Either a banner with one or a single notice makes the
  // part above the rows ready.
  const hasBanner = useNotices(NoticeType.prospectBanner).some(({ picUrl }) => picUrl)
  const hasNotices = useNotices(NoticeType.androidProspectNotice).length > 0
  return (
    <div className={styles.head}>
      <AboveRows state={state} isReady={hasBanner || hasNotices}>
        <BannerAdWidget
          noticeType={NoticeType.prospectBanner}
          className={styles.banner!}
          staySeconds={6}
          hasDots={false}
        />
        <NoticeBroadcastWidget
          interval={6}
          noticeType={NoticeType.androidProspectNotice}
          className={styles.notice}
          divider={<hr className={styles.divider} />}
        />
      </AboveRows>
      <HotAuthorWidget bloc={bloc.hotAuthors} hasRows={useSubject(state) instanceof HasContent} />
    </div>
  )
}

interface CategoryProps extends Props {
  main: ArticleMainBloc
  menuId: string
  /** The keys of the sub-menus with their titles. */
  subMenus: ReadonlyMap<string, string>
}

function ArticleCategoryWidget({ main, menuId, subMenus, onFeed }: CategoryProps) {
  // The first sub-menu in the order of the map is selected at the start.
  const bloc = useBloc(
    (it) =>
      new ArticleCategoryBloc(
        menuId,
        subMenus.keys().next().value,
        it.getRequired(IProspectRemoteService),
        it.getRequired(IStorage),
        it.getRequired(ICurrentUserService),
      ),
  )
  // The cleanup withdraws the bloc, so the caller doesn't keep one whose widget is gone. When the
  // key changes, the caller gets `undefined` and then the new bloc. `onFeed` should be the same
  // function in every render, or this pair of calls repeats each time.
  useEffect(() => {
    onFeed(bloc)
    return () => onFeed(undefined)
  }, [bloc, onFeed])
  const isUnblocked = useUnblockedArticles()
  // Reloading the rows also reloads the menu and the authors through `main`. The filter hides
  // articles that `isUnblocked` rejects, while promotions always pass, as they have no article
  // model to test.
  return (
    <PagingView
      bloc={bloc}
      onReload={() => main.load()}
      filter={(row) => isPromotion(row) || isUnblocked(row)}
      top={
        <>
          <Head bloc={main} state={bloc.pagingEmptyState} />
          <SubMenus bloc={bloc} subMenus={subMenus} />
        </>
      }
    >
      {(rows) => (
        <VirtualList items={rows} itemKey={feedRowKey} estimateHeight={likelyHeight} hasDividers>
          {(row) =>
            isPromotion(row) ? (
              <PromotionListItem promotion={row.promotion} />
            ) : (
              <ArticleListItemProWidget model={row} />
            )
          }
        </VirtualList>
      )}
    </PagingView>
  )
}

/**
 * Estimates for the list, by kind of row: ten articles and two promotions come to 10 × 142 + 2 ×
 * 48 = 1516.
 */
const likelyHeight = (row: FeedRow) => (isPromotion(row) ? 48 : 142)

/** The sub-menus of the feed. They stay at the top of the screen while the feed scrolls. */
function SubMenus({ bloc, subMenus }: { bloc: ArticleCategoryBloc } & Pick<CategoryProps, 'subMenus'>) {
  // The pressed button follows the choice and not the rows, so it changes on the click, before the
  // new feed arrives.
  const { subMenu } = useSubject(bloc.choice)
  return (
    <div className={styles.subMenus}>
      {[...subMenus].map(([key, title]) => (
        <button
          key={key}
          type="button"
          className={styles.subMenu}
          aria-pressed={key === subMenu}
          onClick={() => bloc.setSelectedSubMenu(key)}
        >
          {title}
        </button>
      ))}
    </div>
  )
}
