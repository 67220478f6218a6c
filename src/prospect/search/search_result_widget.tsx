/*
 * Shows what one search has found: a strip of authors above a virtual list of articles. A
 * `SearchBloc` does the loading, and the widget reads its articles through `PagingView` and its
 * authors through a subject. Articles by blocked authors are filtered here, since the service
 * delivers them too. Prospect articles and forum topics come mixed, so `from` decides which
 * blacklist applies to a row and which page a tap opens.
 */
import { useUnblocked } from '#/account/hook/use_unblocked.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { CommunityTopicDetail, PersonalHomePage } from '#/pages/forum.ts'
import { ProspectAuthorHome } from '#/pages/prospect.ts'
import { searchTexts } from '#/prospect/intl/search_texts.ts'
import type { SearchArticleModel, SearchAuthorModel } from '#/prospect/model/search_models.ts'
import { foundKey, SearchBloc } from '#/prospect/search/search_bloc.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { AuthorFromType } from '#/prospect/type/author_from_type.ts'
import { openArticle } from '#/prospect/view/open_article.ts'
import { AuthorCell } from '#/ui/view/author/author_strip.tsx'
import { PagingView } from '#/ui/view_kit/refresh/paging_view.tsx'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'
import { HighlightedText } from '#/ui/view_kit/text/highlighted_text.tsx'
import styles from './search_result_widget.module.css'

interface Props {
  keyword: string
  /** Called by a pull instead of repeating the search. For a page where the user has typed another word since. */
  onPulled?: () => void
}

/**
 * Defined outside the component, so the hooks below get the same function on every render.
 */
const authorIdOf = ({ authorId }: SearchArticleModel) => authorId

/** The results of one search. Give each search a `key` of its own, or old results would appear under a new word. */
export function SearchResultWidget({ keyword, onPulled }: Props) {
  // The bloc takes over the service requested here and disposes it together with itself.
  const bloc = useBloc((it) => new SearchBloc(it.getRequired(IProspectRemoteService), keyword))
  // Empty until the first page has arrived. The strip then appears above the articles.
  const authors = useSubject(bloc.authors)
  // Two blacklists are needed because the two kinds of author have separate ids. Blocking expert 9
  // must not hide the topics of forum user 9.
  const isUnblockedExpert = useUnblocked(BlacklistTargetType.prospectUser, authorIdOf)
  const isUnblockedUser = useUnblocked(BlacklistTargetType.ballPubUser, authorIdOf)
  return (
    <PagingView
      bloc={bloc}
      onPull={onPulled}
      filter={(article) =>
        article.from === AuthorFromType.form ? isUnblockedUser(article) : isUnblockedExpert(article)
      }
      top={authors.length > 0 && <Authors authors={authors} keyword={keyword} />}
      // If authors were found, the list must not say that there is nothing.
      empty={authors.length > 0 ? <span /> : undefined}
    >
      {(articles) => (
        <VirtualList items={articles} itemKey={foundKey} estimateHeight={() => 112} gap={6}>
          {(article) => <FoundArticle article={article} keyword={keyword} />}
        </VirtualList>
      )}
    </PagingView>
  )
}

/**
 * Forum users and experts may share an id, so the `key` combines it with `from`. The same field
 * picks the target: a personal page for a forum user, the author's own page for an expert. The
 * `keyword` is needed only to mark where it occurs in a name.
 */
function Authors({ authors, keyword }: { authors: readonly SearchAuthorModel[]; keyword: string }) {
  const texts = useTexts(searchTexts)
  return (
    <section className={styles.authors}>
      <h2 className={styles.title}>{texts.prSearchAuthor}</h2>
      <div className={styles.strip}>
        {authors.map(({ from, author: { id, name, avatar, articleNum } }) => (
          <AuthorCell
            key={`${from}-${id}`}
            name={
              <HighlightedText highlighted={keyword} className={styles.hit}>
                {name}
              </HighlightedText>
            }
            picture={avatar}
            count={articleNum}
            page={
              from === AuthorFromType.form
                ? new PersonalHomePage({ userId: id })
                : new ProspectAuthorHome({ authorTagId: id, isFromChatRoom: false })
            }
          />
        ))}
      </div>
    </section>
  )
}

/**
 * One row, which is a single button as a whole. A topic goes through the router and an article
 * through `openArticle`; `void` marks that nobody waits for either. The brief is left out when it
 * is empty, so that it takes no space. Each `bdi` keeps a text written from right to left from
 * disturbing the order of what stands around it.
 */
function FoundArticle({ article, keyword }: { article: SearchArticleModel; keyword: string }) {
  const { from, articleId: id, articleTitle, articleBrief, publishTime, projectName, authorName } = article
  return (
    <button
      type="button"
      className={styles.article}
      onClick={() =>
        void (from === AuthorFromType.form
          ? router.navigate(new CommunityTopicDetail({ id }))
          : openArticle({ id }))
      }
    >
      <bdi className={styles.articleTitle}>
        <HighlightedText highlighted={keyword} className={styles.hit}>
          {articleTitle}
        </HighlightedText>
      </bdi>
      {articleBrief && (
        <bdi className={styles.brief}>
          <HighlightedText highlighted={keyword} className={styles.hit}>
            {articleBrief}
          </HighlightedText>
        </bdi>
      )}
      <span className={styles.foot}>
        <span>{publishTime}</span>
        <span>{projectName}</span>
        <bdi>{authorName}</bdi>
      </span>
    </button>
  )
}
