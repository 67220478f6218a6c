/*
 * Draws the square: a banner, entrances and filters above a paged list of articles, with the
 * recommended authors between the second article and the third. One `PiazzaMainBloc` feeds the
 * entrances, the filters, the list and the authors, so a choice in the filter bar reaches the list
 * through it. A reload of the list also triggers a `RefreshEventBus`, which the context offers to
 * everything inside. The scrolling element is shared with the periodic refresh through a ref.
 */
import { useRef } from 'react'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { NoticeType } from '#/core/contract/notice_service.ts'
import { RefreshEventBus, RefreshEventBusContext } from '#/core/service/refresh_event_bus.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { EntranceBar } from '#/prospect/piazza/entrance_bar.tsx'
import { FilterBar } from '#/prospect/piazza/filter_bar.tsx'
import { PiazzaMainBloc } from '#/prospect/piazza/piazza_main_bloc.ts'
import { RecommendedAuthors } from '#/prospect/piazza/recommended_authors.tsx'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { ArticleFilterType } from '#/prospect/type/article_filter_type.ts'
import { ArticleList, ArticleRow, articleId, useUnblockedArticles } from '#/prospect/view/article_list.tsx'
import { PublishButton } from '#/prospect/view/publish_button.tsx'
import { BannerAdWidget } from '#/ui/view/banner/banner_ad_widget.tsx'
import { useNotices } from '#/ui/view/notice/use_notices.ts'
import { useCleanRedDot } from '#/ui/view/use_clean_red_dot.ts'
import { AboveRows } from '#/ui/view_kit/refresh/above_rows.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { usePeriodicRefresh } from '#/ui/view_kit/refresh/use_periodic_refresh.ts'
import styles from './piazza_main_widget.module.css'

/**
 * Ten minutes between periodic refreshes.
 */
const refreshSeconds = 600
const articlesBeforeAuthors = 2

/** Links to other features above a list of articles. Everything scrolls together. */
export function PiazzaMainWidget() {
  const bloc = useBloc(
    (it) =>
      new PiazzaMainBloc(
        it.getRequired(IProspectRemoteService),
        it.getRequired(ICurrentUserService),
        it.getRequired(IFollowUserService),
      ),
  )
  const isUnblocked = useUnblockedArticles()
  const refreshEventBus = useBloc(() => new RefreshEventBus())
  const scroller = useRef<HTMLDivElement>(null)
  usePeriodicRefresh(scroller, refreshSeconds, bloc, () => bloc.reload())
  // The condition is a function, so it reads the filter at the moment of the check. A value taken
  // while drawing could be out of date, since this widget doesn't subscribe to the filter.
  useCleanRedDot(
    RedDotType.prospectFollow,
    bloc,
    () => bloc.selectedFilterType.value === ArticleFilterType.following,
  )

  // A notice without a picture doesn't count as a banner. `AboveRows` gets this as `isReady`, and
  // a banner that arrives late must not push down the articles being read.
  const hasBanner = useNotices(NoticeType.prospectBanner).some(({ picUrl }) => picUrl)
  // Created outside of the list, so that a new page of articles doesn't draw it again.
  const authors = <RecommendedAuthors bloc={bloc} />
  // Five articles become two rows, the authors, then a list of three. With one or two articles the
  // authors come last and no `ArticleList` is made, because the length has to exceed
  // `articlesBeforeAuthors`. An article has to pass both parts of `filter`: `isFollowed` and the
  // check for blocked authors.
  return (
    <RefreshEventBusContext value={refreshEventBus}>
      <div className={styles.body}>
        <PagingView
          ref={scroller}
          bloc={bloc}
          filter={(article) => article.isFollowed && isUnblocked(article)}
          onReload={() => refreshEventBus.trigger()}
          top={
            <>
              <AboveRows state={bloc.pagingEmptyState} isReady={hasBanner}>
                <BannerAdWidget
                  noticeType={NoticeType.prospectBanner}
                  className={styles.banner!}
                  umengEventType={UmengEventType.piazzaTopBanner}
                />
              </AboveRows>
              <EntranceBar bloc={bloc} />
              <FilterBar bloc={bloc} />
            </>
          }
        >
          {(articles) => (
            <>
              <div className={styles.firstArticles}>
                {articles.slice(0, articlesBeforeAuthors).map((article) => (
                  <ArticleRow key={articleId(article)} model={article} />
                ))}
              </div>
              {authors}
              {articles.length > articlesBeforeAuthors && (
                <ArticleList articles={articles.slice(articlesBeforeAuthors)} />
              )}
            </>
          )}
        </PagingView>
        <div className={styles.publish}>
          <PublishButton />
        </div>
      </div>
    </RefreshEventBusContext>
  )
}
