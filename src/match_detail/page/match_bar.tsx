/*
 * Draws the bar with the back button and, once the header has loaded, two looks on top of each
 * other. Both looks stay mounted, and `inert` shuts off the one not in use. Two subjects from the
 * page drive the change while the header folds, so that folding redraws this bar and not the page.
 * Open media overrules both of them.
 */
import { X } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import type { MatchDetailHeaderBloc } from '#/match_detail/header/match_detail_header_bloc.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import type { MatchPage } from '#/match_detail/match_page.ts'
import type { MatchSport } from '#/match_detail/match_sport.ts'
import { FloatButton, FollowMatchButton, ShareButton } from '#/match_detail/page/match_actions.tsx'
import bars from '#/ui/theme/bar.module.css'
import { useDarkStatusBar } from '#/ui/theme/theme_mode.ts'
import { BackButton } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './match_bar.module.css'

interface Props<Header> {
  sport: MatchSport<Header>
  page: MatchPage<Header>
  bloc: MatchDetailHeaderBloc<Header>
  /** Whether more than half of the header is folded. */
  isScrolledAway: SeededSubject<boolean>
  /** Whether all of it is. */
  isHeaderGone: SeededSubject<boolean>
  /**
   * Media takes the place of the unfolded header, so the bar then looks as if everything were
   * folded away.
   */
  hasMedia: boolean
  /**
   * Affects only the status bar here; the bar itself is drawn all the same.
   */
  isHidden: boolean
}

/**
 * The bar of a match page. It fades between two looks: above the unfolded header it names the league, then it shows the
 * score. The header's picture lies behind it until the header is gone.
 */
export function MatchBar<Header>({ sport, page, bloc, hasMedia, isHidden, ...props }: Props<Header>) {
  const texts = useTexts(matchPageTexts)
  const header = useSubject(page.header)
  // The hook must stand to the left of `||`. On the right it would be skipped while media is open,
  // and the order of the hooks would change between draws.
  const isFolded = useSubject(props.isScrolledAway) || hasMedia
  // Turns true later than `isFolded`: with the header folded by 60%, the score already shows, but
  // the picture still lies behind the bar.
  const isPlain = useSubject(props.isHeaderGone) || hasMedia
  // Dark only while this page is in view and the picture is behind the bar. The hook comes first
  // in the condition so that it runs on every draw.
  useDarkStatusBar(useIsPageVisible() && !isPlain && !isHidden)
  const { LeagueTitle, FoldedScore } = sport
  return (
    <header className={styles.bar} data-plain={isPlain}>
      <BackButton />
      {header !== undefined && (
        <div className={styles.looks}>
          <div inert={isFolded}>
            <h1 className={styles.league}>
              <LeagueTitle header={header} />
            </h1>
            <ShareButton shared={sport.shared?.(header, page.matchId)} />
            <FollowMatchButton matchId={page.matchId} matches={sport.matches} />
            <FloatButton route={sport.route(page.matchId)} summary={sport.summary(header, page.matchId)} />
          </div>
          <div inert={!isFolded}>
            <div className={styles.score}>
              <FoldedScore header={header} />
            </div>
            {hasMedia ? (
              <button
                type="button"
                className={bars.iconButton}
                aria-label={texts.closeMedia}
                onClick={() => bloc.video.setVideoType(undefined)}
              >
                <X />
              </button>
            ) : (
              <span className={styles.balance} />
            )}
          </div>
        </div>
      )}
    </header>
  )
}
