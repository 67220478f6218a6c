/*
 * Draws a panel of random articles that can be folded, and replaced by others at the press of a
 * button. Articles flow from a `ContentBloc` through the filter for blocked authors into the rows,
 * and the panel vanishes when none are left. Loads that the widget starts by itself stay silent,
 * while those the user asks for can show a message.
 */
import { ChevronsDown, ChevronsUp, RefreshCw } from 'lucide-react'
import { useState } from 'react'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { InProgress } from '#/framework/vq/progress.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { listTexts } from '#/prospect/intl/list_texts.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import { articleId, useUnblockedArticles } from '#/prospect/view/article_list.tsx'
import { ArticleListItemWidget } from '#/prospect/view/article_list_item_widget.tsx'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import styles from './random_article_list_widget.module.css'

interface Props {
  sportsType: SportsType
  /** In pixels, including the header. */
  height: number
}

/**
 * Both set on the header and subtracted from the height of the panel, so the two stay in step.
 */
const headerHeight = 44
/**
 * The height of the folded list, and also the least height of the open one.
 */
const foldedHeight = 147

/** Offers some articles below an empty list. Shows nothing until they have loaded. */
export function RandomArticleListWidget({ sportsType, height }: Props) {
  const texts = useTexts(listTexts)
  const service = useBloc((it) => it.getRequired(IProspectRemoteService))
  const bloc = useBloc(() => new ContentBloc(() => service.getRandomArticleList(sportsType)))
  const showMessage = useLoadPrompt()
  const [isFolded, setIsFolded] = useState(false)
  const { isOpenMatchProspect } = useOpenControl()
  const isLoading = useSubject(bloc.contentProgress) instanceof InProgress
  const isUnblocked = useUnblockedArticles()
  // Undefined before the first success, which becomes an empty list. Blocking is applied while
  // drawing, so a newly blocked author disappears without another request.
  const articles = useSubject(bloc.content)?.filter(isUnblocked) ?? []
  useFirstLoad(bloc.contentProgress, () => bloc.load())
  // Tries again after a failed load, for example once the network is back. No message function is
  // passed here or to the first load.
  useRecovery(useSubject(bloc.contentEmptyState), () => bloc.load())
  // Has to come after all the hooks, which must run on every render. The first load is therefore
  // set up even while the feature is closed.
  if (!isOpenMatchProspect || articles.length === 0) return null

  // A `height` of 500 leaves 456 for the open list. At 150 only 106 would remain, so it gets 147
  // and the panel becomes taller than asked. Up to a `height` of 191, folding changes just the
  // arrow.
  const listHeight = isFolded ? foldedHeight : Math.max(height - headerHeight, foldedHeight)
  const Arrows = isFolded ? ChevronsUp : ChevronsDown
  return (
    <section className={styles.panel}>
      <header className={styles.header} style={{ height: headerHeight }}>
        <button
          type="button"
          className={styles.fold}
          aria-label={texts.allArticles}
          aria-expanded={!isFolded}
          onClick={() => setIsFolded(!isFolded)}
        >
          <Arrows size={16} />
        </button>
        <button
          type="button"
          className={styles.change}
          disabled={isLoading}
          aria-busy={isLoading}
          onClick={() => void bloc.load(showMessage)}
        >
          {isLoading ? <Spinner size={16} /> : <RefreshCw size={16} />}
          {texts.prChangeIt}
        </button>
      </header>
      <div className={styles.articles} style={{ height: listHeight }}>
        {articles.map((article) => (
          <ArticleListItemWidget key={articleId(article)} model={article} />
        ))}
      </div>
    </section>
  )
}
