/*
 * Draws the first step of the filter. Leagues and authors each have a row that leads to their
 * list, while a type of cost is applied as soon as it is tapped. The filters themselves live in
 * the bloc, and the only local state is which second step is open. Both steps get the same
 * `close`, so either of them ends the whole filter.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { ArticleCategoryBloc } from '#/prospect/feed/article_category_bloc.ts'
import { ArticleOptionFilter, type ArticleOptionFilterType } from '#/prospect/feed/article_option_filter.tsx'
import { optionFilterTexts } from '#/prospect/intl/option_filter_texts.ts'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import styles from './article_filter_widget.module.css'

interface Props {
  /** The `filterMenu` of the bloc must have loaded. */
  bloc: ArticleCategoryBloc
  close: () => void
}

/** The filters of a feed. Leagues and authors are chosen in a second step. */
export function ArticleFilterWidget({ bloc, close }: Props) {
  const texts = useTexts(optionFilterTexts)
  // The `!` relies on the loaded menu. Without content, taking the maps out of it would throw.
  const { sclassDic, authorDic, articleCatagory } = useSubject(bloc.filterMenu.content)!
  const { costType } = useSubject(bloc.choice)
  const [filterType, setFilterType] = useState<ArticleOptionFilterType>()
  // Has to stay below the hooks, which must run in every render. Nothing sets `filterType` back,
  // so the second step is left only through `close`.
  if (filterType) return <ArticleOptionFilter bloc={bloc} filterType={filterType} close={close} />

  // The boxes act as a single choice, since only the one equal to `costType` is ticked. Tapping
  // that one loads nothing, because the bloc ignores an unchanged type, but it still closes the
  // filter.
  function choose(type: number) {
    bloc.setCostType(type)
    close()
  }
  return (
    <div className={styles.rows}>
      {sclassDic.size > 0 && (
        <SettingRow title={texts.prArticleFilterByLeagueTitle} onTap={() => setFilterType('league')} />
      )}
      {authorDic.size > 0 && (
        <SettingRow title={texts.prArticleFilterByAuthorTitle} onTap={() => setFilterType('author')} />
      )}
      {articleCatagory.size > 0 && (
        <div className={styles.costTypes}>
          <span>{texts.prArticleCostFilterTitle}</span>
          {[...articleCatagory].map(([type, title]) => (
            <TitleCheckbox
              key={type}
              title={title}
              value={type === costType}
              onChanged={() => choose(type)}
            />
          ))}
        </div>
      )}
    </div>
  )
}
