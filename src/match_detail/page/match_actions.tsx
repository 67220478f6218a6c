/*
 * Provides the three buttons on a match page's bar: share, follow and float. None keeps its own on
 * or off state: follow and float read it from a shared subject and send the tap to the service or
 * helper behind it. The look of a button therefore changes only when that subject does, also if
 * the change was made elsewhere.
 */
import { PictureInPicture2, Share2, Star } from 'lucide-react'
import { IAppService } from '#/core/contract/app_service.ts'
import { IShare } from '#/core/contract/share.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventHelper } from '#/core/service/umeng_event_helper.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { type RouterPage, RouterPageExt } from '#/framework/vq_router2/router_page.ts'
import { matchPageTexts } from '#/match_detail/intl/match_page_texts.ts'
import type { MatchSport, MatchSummary } from '#/match_detail/match_sport.ts'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'
import { isFloating } from '#/ui/view/floating_window/floating_window_model.ts'
import { useSingleTap } from '#/ui/view_kit/button/use_single_tap.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './match_actions.module.css'

/** The button to share the match through another app. It is absent where sharing isn't offered. */
export function ShareButton({ shared }: { shared: { title: string; url: string } | undefined }) {
  const { shareMatch } = useTexts(matchPageTexts)
  const { isOpenMatchDetailShare } = useOpenControl()
  const appService = useService(IAppService)
  const share = useService(IShare)
  // One of these reasons is enough to leave the button out. The check has to come after the hooks,
  // which must run in the same order on every draw.
  if (!shared || !isOpenMatchDetailShare || appService.isOppoMarketChannel()) return null
  return (
    <button
      type="button"
      className={styles.action}
      aria-label={shareMatch}
      onClick={() => {
        // The sharing isn't awaited, so the event counts taps on the button and not completed
        // shares.
        void share.shareLink(shared.url, shared.title)
        UmengEventHelper.addEvent(UmengEventType.scoreDetailShare)
      }}
    >
      <Share2 size={20} />
    </button>
  )
}

export function FollowMatchButton({ matchId, matches }: { matchId: number; matches: MatchSport['matches'] }) {
  const { followMatch } = useTexts(matchPageTexts)
  const follow = useService(matches.follow)
  // Derived from the list of followed ids on each draw: if it includes 7, the button for match 7
  // is pressed, and a tap calls `unfollowMatch(7)`.
  const isFollowed = useSubject(follow.wantedScheduleIdsController).includes(matchId)
  const isSingleTap = useSingleTap()
  return (
    <button
      type="button"
      className={styles.action}
      aria-label={followMatch}
      aria-pressed={isFollowed}
      onClick={(event) => {
        // Without this guard, two quick taps could follow the match and at once unfollow it.
        if (!isSingleTap(event)) return
        void (isFollowed ? follow.unfollowMatch(matchId) : follow.followMatch(matchId))
      }}
    >
      <Star size={22} />
    </button>
  )
}

interface FloatButtonProps {
  /** The page of the match, which identifies its floating window. */
  route: RouterPage
  summary: MatchSummary
}

/** The button that puts the match into a floating window, or takes it out again. */
export function FloatButton({ route: page, summary: { match, homePicture } }: FloatButtonProps) {
  const texts = useTexts(matchPageTexts)
  const { show } = usePrompt()
  // The window is looked up, added and removed by this same route. If one of them used another,
  // the button would no longer find its own window.
  const route = RouterPageExt.route(page)
  const isOn = isFloating(useSubject(FloatingWindowHelper.floatingWindowList), route)
  const isSingleTap = useSingleTap()
  // The helper adds the window or calls back with its limit, and that number goes into the hint
  // for the user.
  const add = () =>
    FloatingWindowHelper.add(
      { route, title: `${match.homeName} VS ${match.awayName}`, image: homePicture, match },
      (limit) => show(texts.maDeFloatLimitedTips(limit)),
    )
  return (
    <button
      type="button"
      className={styles.action}
      aria-label={texts.floatMatch}
      aria-pressed={isOn}
      onClick={(event) => {
        if (!isSingleTap(event)) return
        // The list of windows decides what a tap does, so a window closed elsewhere can be added
        // again from here.
        if (isOn) FloatingWindowHelper.remove(route)
        else add()
      }}
    >
      <PictureInPicture2 size={20} />
    </button>
  )
}
