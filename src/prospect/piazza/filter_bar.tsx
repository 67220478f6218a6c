/*
 * Shows the chips for the kind of articles and a menu for the sport, and passes each choice to the
 * bloc, which loads the list anew. The bloc holds both choices, and this bar only reads them.
 * Since the list below shares its scroller with the bar, the scroll position is set right before a
 * choice changes the list. A red dot marks followed authors' new articles and makes a second tap
 * on that chip useful.
 */
import { ChevronDown } from 'lucide-react'
import { useRef } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { IRedDotService } from '#/core/contract/red_dot_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { piazzaTexts } from '#/prospect/intl/piazza_texts.ts'
import type { PiazzaMainBloc } from '#/prospect/piazza/piazza_main_bloc.ts'
import { ArticleFilterType } from '#/prospect/type/article_filter_type.ts'
import { CustomPopupMenuButton } from '#/ui/view_kit/popup/custom_popup_menu_button.tsx'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { useOnReturn } from '#/ui/view_kit/visibility/use_on_return.ts'
import styles from './filter_bar.module.css'

/** Lets the user choose which articles the home tab 广场 shows. */
export function FilterBar({ bloc }: { bloc: PiazzaMainBloc }) {
  const texts = useTexts(piazzaTexts)
  const { isLogged } = useUserLoginStatus()
  const showMessage = useLoadPrompt()
  const redDots = useSubject(useService(IRedDotService).redDotListController)
  const isNew = redDots.some(({ type, num }) => type === RedDotType.prospectFollow && num > 0)
  const selected = useSubject(bloc.selectedFilterType)
  const sport = useSubject(bloc.selectedSportsType)

  const bar = useRef<HTMLDivElement>(null)
  /** `start` is the scroll position at which the list begins right below this bar. */
  function measureScroll() {
    // The bar must be a direct child of the scroller, with the list as its next sibling. Another
    // element between them would be measured in place of the list.
    const { parentElement: scroller, nextElementSibling: list, offsetHeight } = bar.current!
    // With a list at 300 and a bar 44 high, `start` is 256. Any position up to 257 counts as the
    // start, because scroll positions can be fractions of a pixel.
    const start = (list as HTMLElement).offsetTop - offsetHeight
    return { scroller: scroller!, start, isAtStart: scroller!.scrollTop <= start + 1 }
  }
  // The list is renewed only while its beginning is in view, so a user who has scrolled further
  // down keeps their place.
  useOnReturn(() => {
    if (measureScroll().isAtStart) bloc.renew()
  })
  /**
   * After another choice the list begins with its first article. Without this, the browser would return to the old
   * scroll position.
   */
  function scrollToStart() {
    // This only ever scrolls up. A user who is still above the start, where the content over the
    // bar is visible, stays there.
    const { scroller, start, isAtStart } = measureScroll()
    if (!isAtStart) scroller.scrollTop = start
  }
  // A tap on the selected chip does nothing, except on the followed authors while their red dot is
  // on. The bloc ignores a filter that is already selected, so that case needs `reload`.
  function chooseFilter(type: ArticleFilterType) {
    const hasNewer = isNew && type === ArticleFilterType.following
    if (type === selected && !hasNewer) return
    scrollToStart()
    if (type === selected) void bloc.reload(showMessage)
    else bloc.setSelectedFilterType(type)
  }
  // The bloc ignores an unchanged sport by itself. The comparison here keeps the list from jumping
  // up when the user picks the same sport again.
  function chooseSport(type?: SportsType) {
    if (type !== sport) scrollToStart()
    bloc.setSelectedSportsType(type)
  }

  // The chips appear in this order.
  const filters: readonly (readonly [ArticleFilterType, string])[] = [
    [ArticleFilterType.following, texts.prArticleListFilterTypeFollowing],
    [ArticleFilterType.recommended, texts.prArticleListFilterTypeRecommended],
    [ArticleFilterType.winningStreak, texts.prArticleListFilterTypeWinningStreak],
    [ArticleFilterType.hitRate, texts.prArticleListFilterTypeHitRate],
    [ArticleFilterType.jingcai, texts.prArticleListFilterTypeJingcai],
    [ArticleFilterType.free, texts.prArticleListFilterTypeFree],
  ]
  const sportNames = {
    [SportsType.football]: texts.prArticleListSportsTypeFootball,
    [SportsType.basketball]: texts.prArticleListSportsTypeBasketball,
  }
  const nameOf = (type?: SportsType) => (type ? sportNames[type] : texts.prArticleListSportsTypeAll)

  // Without a login the chip for followed authors is left out. The bloc goes back to the
  // recommended articles at logout, so the selected chip is still among those shown. In the menu,
  // `undefined` is the entry for all sports.
  return (
    <div ref={bar} className={styles.bar}>
      <div className={styles.chips}>
        {filters.map(
          ([type, name]) =>
            (isLogged || type !== ArticleFilterType.following) && (
              <button
                key={type}
                type="button"
                className={styles.chip}
                aria-pressed={type === selected}
                data-new={(isNew && type === ArticleFilterType.following) || undefined}
                onClick={() => chooseFilter(type)}
              >
                {name}
              </button>
            ),
        )}
      </div>
      <div className={styles.sport}>
        <CustomPopupMenuButton
          items={[undefined, SportsType.football, SportsType.basketball]}
          itemBuilder={nameOf}
          onSelected={chooseSport}
        >
          {nameOf(sport)}
          <ChevronDown size={14} />
        </CustomPopupMenuButton>
      </div>
    </div>
  )
}
