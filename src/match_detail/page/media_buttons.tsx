/*
 * Offers the match's animation and live video as buttons and passes the taps to the bloc's
 * `video`. Which buttons appear depends on the match's summary, and for the video also on a switch
 * of the app.
 */
import { SquarePlay, Tv } from 'lucide-react'
import type { ReactNode } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { MatchDetailHeaderBloc } from '#/match_detail/header/match_detail_header_bloc.ts'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import styles from './media_buttons.module.css'

interface Props {
  titles: { readonly animation: string; readonly video: string }
  bloc: MatchDetailHeaderBloc
}

/** The buttons for the animation and the live video, which open below the bar in place of the unfolded header. */
export function MediaButtons({ titles, bloc: { summary, video } }: Props) {
  const { checkAndLogin } = useUserLoginStatus()
  const { show } = usePrompt()
  const { isOpenVideoLive } = useOpenControl()
  // Without a summary both flags are undefined, and neither button is drawn.
  const { hasAnimation, hasVideo } = useSubject(summary) ?? {}
  const isOpeningLive = useSubject(video.isOpeningLive)
  // A plain function, not a component: a component defined in here would be a new type on each
  // draw, and React would mount its button anew.
  const button = (kind: string, icon: ReactNode, title: string, onClick: () => void) => (
    <button type="button" className={styles.button} data-kind={kind} onClick={onClick}>
      {icon}
      {title}
    </button>
  )
  // `toggleLive` is given the login check, and whatever it resolves to is passed to the prompt.
  // Meanwhile `isOpeningLive` swaps the icon for a spinner.
  return (
    <div className={styles.buttons}>
      {hasAnimation &&
        button('animation', <SquarePlay size={14} />, titles.animation, () => video.toggleAnimation())}
      {hasVideo &&
        isOpenVideoLive &&
        button('video', isOpeningLive ? <Spinner size={14} /> : <Tv size={14} />, titles.video, async () =>
          show(await video.toggleLive(checkAndLogin)),
        )}
    </div>
  )
}
