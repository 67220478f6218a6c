/*
 * Asks the remote service for the articles of one author and draws them as a list of rows. The
 * bloc runs the request, and `ContentView` hands the articles it yields to `AuthorArticles`, which
 * is told that they are shown from a chat room.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import type { ProspectShoppingCart } from '#/pages/prospect.ts'
import { listTexts } from '#/prospect/intl/list_texts.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { AuthorArticles } from '#/prospect/view/author_articles.tsx'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'
import styles from './shopping_cart_view.module.css'

/**
 * Used both as the page size asked for and as the limit on what is drawn, so the two can't drift
 * apart.
 */
const mostRows = 30

/** The articles that the host of a chat room sells, in a sheet over the room. */
export function ShoppingCartView({ authorTagId }: ArgumentsOf<typeof ProspectShoppingCart>) {
  const texts = useTexts(listTexts)
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  const bloc = useBloc(
    () =>
      new ContentBloc(async () => {
        const page = await service.fetchAuthorArticleList(authorTagId, undefined, { pageSize: mostRows })
        // The page size is only a wish, so the cut holds whatever comes back: 45 items become 30,
        // and 12 stay 12.
        return dataOrThrow(page).items.slice(0, mostRows)
      }),
  )
  return (
    <section className={styles.shop}>
      <h2 className={styles.title}>{texts.prShoppingCartTitle}</h2>
      <div className={styles.list}>
        <ContentView bloc={bloc} isFixed>
          {(articles) => <AuthorArticles articles={articles} isFromChatRoom />}
        </ContentView>
      </div>
    </section>
  )
}
