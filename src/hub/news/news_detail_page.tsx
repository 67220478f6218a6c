/*
 * Shows a news article together with its comment and like buttons. `NewsDetailBloc` loads the
 * article, and its content feeds three places: the text, the author in the bar and the buttons
 * below. `Article` reports whether its author's row is in sight, and that state decides if the bar
 * shows the author instead. The report button opens the `Report` page for this article, unless the
 * reader wrote it.
 */
import { TriangleAlert } from 'lucide-react'
import { useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { hubTexts } from '#/hub/intl/hub_texts.ts'
import { Article } from '#/hub/news/article.tsx'
import { NewsDetailBloc } from '#/hub/news/news_detail_bloc.ts'
import type { HubNewsDetail } from '#/hub/routes.ts'
import { IHubRemoteService } from '#/hub/service/hub_remote_service.ts'
import { Report } from '#/pages/member.ts'
import { PostCommentBloc } from '#/post/bloc/post_comment_bloc.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'
import { IPostService } from '#/post/service/post_service.ts'
import { IUnsentComments } from '#/post/service/unsent_comments.ts'
import { FollowAuthorButton } from '#/post/view/follow_author_button.tsx'
import { PersonalHomeLink } from '#/post/view/personal_home_link.tsx'
import { PostButtons } from '#/post/view/post_buttons.tsx'
import bars from '#/ui/theme/bar.module.css'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './news_detail_page.module.css'

/** The `kind` that stands for a post on the page `Report`. */
const postKind = 2

export function NewsDetailPage({ newsId }: ArgumentsOf<typeof HubNewsDetail>) {
  const bloc = useBloc(
    (it) =>
      new NewsDetailBloc(
        newsId,
        it.getRequired(IHubRemoteService),
        it.getRequired(ICurrentUserService),
        it.getRequired(IFollowUserService),
      ),
  )
  // Built from the id alone, so it does not have to wait for the article.
  const comments = useBloc(
    (it) => new PostCommentBloc(newsId, it.getRequired(IPostService), it.getRequired(IUnsentComments)),
  )
  // Undefined until the article has loaded. The bar's author, the report button and the post
  // buttons stay away until then.
  const article = useSubject(bloc.content)
  const { currentUser } = useUserLoginStatus()
  // For a signed-out reader `currentUser?.userId` is undefined and equals no author's id, so the
  // report button is offered. It is also false before the article is there, which is why `actions`
  // tests `article` as well.
  const isOwn = article !== undefined && article.author.userId === currentUser?.userId
  // Starts as true because the article opens at its top. Starting with false would show the author
  // twice until the observer's first report.
  const [isAuthorInSight, setIsAuthorInSight] = useState(true)

  // `ContentView` hands over the loaded article as `shown`, while the bar and the buttons read it
  // from `article`. A like loads the article again, so its count and pressed state come from the
  // server.
  return (
    <PageFrame
      className={styles.page}
      isTitleAtStart
      title={article && <Author author={article.author} isHidden={isAuthorInSight} />}
      actions={article && !isOwn && <ReportButton newsId={newsId} />}
    >
      <ContentView bloc={bloc}>
        {(shown) => <Article article={shown} onAuthorInSight={setIsAuthorInSight} />}
      </ContentView>
      {article && <PostButtons post={article} comments={comments} onLiked={() => void bloc.load()} />}
    </PageFrame>
  )
}

/** The author, shown in the page's bar while the name above the text is scrolled out of sight. */
function Author({ author, isHidden }: { author: AuthorModel; isHidden: boolean }) {
  // React writes a false `data-` attribute as the text "false", which a plain `[data-hidden]`
  // selector would still match. `|| undefined` removes the attribute instead.
  return (
    <span className={styles.author} data-hidden={isHidden || undefined}>
      <span className={styles.picture}>
        <PersonalHomeLink userId={author.userId} isRepeated>
          <UserPicture path={author.userPhoto} size={40} />
        </PersonalHomeLink>
        <span className={styles.smallFollow}>
          <FollowAuthorButton author={author} isFilled minWidth={40} />
        </span>
      </span>
      <PersonalHomeLink userId={author.userId} className={styles.name}>
        {author.userName}
      </PersonalHomeLink>
    </span>
  )
}

/**
 * The route's `id` is a bigint, so the number is converted. `BigInt` throws for a fraction, but
 * the route declares `newsId` as an int.
 */
function ReportButton({ newsId }: { newsId: number }) {
  const texts = useTexts(hubTexts)
  return (
    <PageLink
      className={bars.iconButton}
      aria-label={texts.report}
      page={new Report({ kind: postKind, id: BigInt(newsId) })}
    >
      <TriangleAlert size={20} />
    </PageLink>
  )
}
