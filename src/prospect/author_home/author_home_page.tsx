/*
 * Builds the page of an expert around one bloc. The author's data fills the title, header, buttons
 * and share action, and the bloc's own paging bloc feeds the article list. Until the author has
 * arrived, those parts are left out and the body shows the state of the author's request instead.
 * The list therefore appears only after the author, although both are requested together.
 */
import { Share2 } from 'lucide-react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IShare } from '#/core/contract/share.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import type { ProspectAuthorHome } from '#/pages/prospect.ts'
import { AuthorHomeBloc } from '#/prospect/author_home/author_home_bloc.ts'
import { ExpertHeader } from '#/prospect/author_home/expert_header.tsx'
import { authorHomeTexts } from '#/prospect/intl/author_home_texts.ts'
import type { AuthorModel } from '#/prospect/model/author_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { IPushAuthorService } from '#/prospect/service/push_author_service.ts'
import { showSubscribeAuthorPopup } from '#/prospect/subscribe/subscribe_author_widget.tsx'
import { AuthorArticles } from '#/prospect/view/author_articles.tsx'
import { FollowExpertButton, PushExpertButton } from '#/prospect/view/expert_buttons.tsx'
import bars from '#/ui/theme/bar.module.css'
import { AuthorPage } from '#/ui/view/author/author_page.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import styles from './author_home_page.module.css'

/**
 * The page of an expert who writes articles. It introduces the expert and lists their articles: first those on sale,
 * then the earlier ones with their results.
 */
export function AuthorHomePage({ authorTagId, isFromChatRoom }: ArgumentsOf<typeof ProspectAuthorHome>) {
  // The services go in as one object, so the bloc doesn't depend on the container and a test can
  // pass subjects and mocks in their place.
  const bloc = useBloc(
    (it) =>
      new AuthorHomeBloc(authorTagId, {
        remoteService: it.getRequired(IProspectRemoteService),
        currentUser: it.getRequired(ICurrentUserService),
        followUserService: it.getRequired(IFollowUserService),
        pushAuthorService: it.getRequired(IPushAuthorService),
      }),
  )
  // Undefined until the first successful load, and the parts below depend on that. It changes
  // again when news about a follow or a push arrives, which redraws both pairs of buttons.
  const home = useSubject(bloc.content)
  // There is a single tab, so the handler for a change has nothing to do.
  const tabs = useTabs(['articles'], 'articles', () => {})
  const { isOpenLinChange } = useOpenControl()
  // The same pair is used twice, in the header and as the buttons of the page frame. Both read
  // `home.author`, so they can't show different states.
  const buttons = home && (
    <>
      <PushExpertButton author={home.author} isFilled />
      <FollowExpertButton author={home.author} isFilled />
    </>
  )
  // The body is a function that chooses by `home`. With an author it shows the list, and a reload
  // there asks for the author again through `bloc.load`. Without one, `ContentView` stands for the
  // pending or failed request; its child draws nothing, because the list takes over as soon as
  // content exists. The offer above the list needs both the author's `isShowLinChang` and the
  // general `isOpenLinChange`.
  return (
    <AuthorPage
      name={home?.author.name}
      picture={home?.author.avatar}
      header={home && <ExpertHeader home={home} buttons={buttons} />}
      buttons={buttons}
      actions={home && <ShareButton author={home.author} />}
      tabs={tabs}
    >
      {() =>
        home ? (
          <PagingView
            bloc={bloc.articles}
            onReload={() => bloc.load()}
            top={home.isShowLinChang && isOpenLinChange && <Offer authorId={authorTagId} />}
          >
            {(articles) => <AuthorArticles articles={articles} isFromChatRoom={isFromChatRoom} />}
          </PagingView>
        ) : (
          <ContentView bloc={bloc} isFixed>
            {() => null}
          </ContentView>
        )
      }
    </AuthorPage>
  )
}

/**
 * Shares a link to this page together with a text that names the author. It is drawn only once the
 * author is loaded, since both the address and the text are made from the author's data.
 */
function ShareButton({ author: { id, name } }: { author: AuthorModel }) {
  const texts = useTexts(authorHomeTexts)
  const share = useService(IShare)
  // The path depends on the author's id alone, so a changed name alters the text but not the
  // address.
  const address = getMarkUri(HttpRequestUrlType.api, OpenUrl.prospectAuthorPath(id))
  return (
    <button
      type="button"
      className={bars.iconButton}
      aria-label={texts.share}
      onClick={() => void share.shareLink(address, texts.prAuthorShareText(name))}
    >
      <Share2 size={20} />
    </button>
  )
}

/**
 * Opens the popup for subscribing to the author. The page decides whether the offer is shown; this
 * button checks nothing itself.
 */
const Offer = ({ authorId }: { authorId: number }) => (
  <button type="button" className={styles.offer} onClick={() => void showSubscribeAuthorPopup(authorId)}>
    {useTexts(authorHomeTexts).subscribe}
  </button>
)
