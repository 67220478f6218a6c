/*
 * Lets the user edit a draft of the chosen ids and hands it to the bloc only on confirmation. The
 * draft has a list for leagues and one for authors, and the tabs pick which of them is shown.
 * Switching tabs keeps both, while closing without confirming drops them and leaves the feed as it
 * is.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { ArticleCategoryBloc } from '#/prospect/feed/article_category_bloc.ts'
import { optionFilterTexts } from '#/prospect/intl/option_filter_texts.ts'
import { OptionFilterWidget } from '#/ui/view/option_filter/option_filter_widget.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './article_option_filter.module.css'

export type ArticleOptionFilterType = 'league' | 'author'

interface Props {
  /** The `filterMenu` of the bloc must have loaded. */
  bloc: ArticleCategoryBloc
  /** The list that is shown first. */
  filterType: ArticleOptionFilterType
  close: () => void
}

/** Lets the user choose among leagues or authors. The button only applies the list that is shown. */
export function ArticleOptionFilter({ bloc, filterType, close }: Props) {
  const texts = useTexts(optionFilterTexts)
  const { show } = usePrompt()
  // Keeps the menu of the first render, so that the names on screen and the ids in the draft stay
  // in step even if the menu is loaded again.
  const [menu] = useState(() => bloc.filterMenu.content.value!)
  const [shown, setShown] = useState(filterType)
  // Names, titles and draft have the same two keys, so `shown` selects the matching part of each.
  const names = { league: menu.sclassDic, author: menu.authorDic }
  const titles = {
    league: texts.prArticleOptionFilterTabLeague,
    author: texts.prArticleOptionFilterTabAuthor,
  }
  // A missing filter starts with everything ticked, because it leaves nothing out. The function
  // runs only in the first render, so later changes in the bloc don't overwrite the draft.
  const [chosen, setChosen] = useState(() => {
    const { leagueIds, authorIds } = bloc.choice.value
    return {
      league: leagueIds ?? [...menu.sclassDic.keys()],
      author: authorIds ?? [...menu.authorDic.keys()],
    }
  })
  const ids = chosen[shown]

  function confirm() {
    // An empty selection isn't applied. The user gets a message for the list that is shown, and
    // the filter stays open.
    if (ids.length === 0) {
      const { prArticleOptionFilterEmptySelectAuthorTips, prArticleOptionFilterEmptySelectLeagueTips } = texts
      show(
        shown === 'author'
          ? prArticleOptionFilterEmptySelectAuthorTips
          : prArticleOptionFilterEmptySelectLeagueTips,
      )
      return
    }
    // The menu doesn't list everything that the feed has. So all ids together would still leave articles out.
    const wanted = ids.length === names[shown].size ? undefined : ids
    // With the leagues 36 and 31 in the menu, choosing both gives `undefined` and lifts the
    // filter, while choosing only 31 gives `[31]`.
    if (shown === 'author') bloc.setSelectedAuthorIds(wanted)
    else bloc.setSelectedLeagueIds(wanted)
    close()
  }
  return (
    <>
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
      <OptionFilterWidget
        key={shown}
        titles={names[shown]}
        value={ids}
        onChanged={(next) => setChosen({ ...chosen, [shown]: next })}
        onConfirm={confirm}
        onClose={close}
      />
    </>
  )
}
