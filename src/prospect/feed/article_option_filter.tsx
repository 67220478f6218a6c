import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { ArticleCategoryBloc } from '#/prospect/feed/article_category_bloc.ts'
import { optionFilterTexts } from '#/prospect/intl/option_filter_texts.ts'
import { OptionButtonGridWidget } from '#/ui/view_kit/control/option_button_grid_widget.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './article_option_filter.module.css'

export type ArticleOptionFilterType = 'league' | 'author'

interface Props {
  /** Its menu is there. */
  bloc: ArticleCategoryBloc
  /** Shown first. */
  filterType: ArticleOptionFilterType
  close: () => void
}

/** Chooses leagues or authors. Only what is on show is confirmed. */
export function ArticleOptionFilter({ bloc, filterType, close }: Props) {
  const texts = useTexts(optionFilterTexts)
  const { show } = usePrompt()
  const [menu] = useState(() => bloc.filterMenu.content.value!)
  const [shown, setShown] = useState(filterType)
  const names = { league: menu.sclassDic, author: menu.authorDic }
  const titles = {
    league: texts.prArticleOptionFilterTabLeague,
    author: texts.prArticleOptionFilterTabAuthor,
  }
  const [chosen, setChosen] = useState(() => {
    const { leagueIds, authorIds } = bloc.choice.value
    return {
      league: leagueIds ?? [...menu.sclassDic.keys()],
      author: authorIds ?? [...menu.authorDic.keys()],
    }
  })
  const all = [...names[shown].keys()]
  const ids = chosen[shown]
  const choose = (next: readonly number[]) => setChosen({ ...chosen, [shown]: next })
  const toggle = (id: number) => choose(ids.includes(id) ? ids.filter((it) => it !== id) : [...ids, id])

  function confirm() {
    if (ids.length === 0) {
      const { prArticleOptionFilterEmptySelectAuthorTips, prArticleOptionFilterEmptySelectLeagueTips } = texts
      show(
        shown === 'author'
          ? prArticleOptionFilterEmptySelectAuthorTips
          : prArticleOptionFilterEmptySelectLeagueTips,
      )
      return
    }
    if (shown === 'author') bloc.setSelectedAuthorIds(ids)
    else bloc.setSelectedLeagueIds(ids)
    close()
  }
  return (
    <div className={styles.panel}>
      <div role="tablist" className={styles.tabs}>
        {(['league', 'author'] as const)
          .filter((type) => names[type].size > 0)
          .map((type) => (
            <button
              key={type}
              type="button"
              role="tab"
              aria-selected={type === shown}
              onClick={() => setShown(type)}
            >
              {titles[type]}
            </button>
          ))}
      </div>
      <div key={shown} className={styles.options}>
        <OptionButtonGridWidget
          titles={[...names[shown].values()]}
          selectedIndexes={ids.map((id) => all.indexOf(id))}
          onTap={(index) => toggle(all[index]!)}
        />
      </div>
      <div className={styles.actions}>
        <button type="button" onClick={close}>
          {texts.prArticleOptionFilterCloseButton}
        </button>
        <button type="button" onClick={() => choose(all)}>
          {texts.prArticleOptionFilterSelectAllButton}
        </button>
        <button type="button" onClick={() => choose(all.filter((id) => !ids.includes(id)))}>
          {texts.prArticleOptionFilterInvertButton}
        </button>
        <button type="button" className={styles.confirm} onClick={confirm}>
          {texts.prArticleOptionFilterConfirmButton}
        </button>
      </div>
    </div>
  )
}
