import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { IFollowUserService } from '#/core/contract/follow_user_service.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsEmbedded } from '#/framework/vq_router2/embedded_page.tsx'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { useBackHandler, useClose } from '#/framework/vq_router2/use_router.ts'
import type { Web } from '#/pages/web.ts'
import { isSupported } from '#/platform/port.ts'
import { type WebView, webViews } from '#/platform/web_view.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { WebBloc } from '#/ui/web/bloc/web_bloc.ts'
import { isTrusted } from '#/ui/web/bridge/js_bridge.ts'
import { WebAppBar } from '#/ui/web/view/web_app_bar.tsx'
import { WebWidget } from '#/ui/web/view/web_widget.tsx'
import styles from './web_page.module.css'

interface Props extends ArgumentsOf<typeof Web> {
  /** Lets the page reach the lower edge of the screen. */
  isNoBottomPadding?: boolean
  isTransparent?: boolean
  /** The web page stands inside a view that the user can close in another way, so it may always hide the app's bar. */
  isPart?: boolean
  onLoaded?: () => void
  /** Called when the page calls "closeFlash". */
  onCloseFlash?: (value: string | undefined) => void
}

const wayOutAfterMs = 3000

/**
 * Whether the page has failed, or hasn't made progress for a while. Once it is true, it stays true until the page has
 * loaded.
 */
function useIsStuck(progress: number, isFailed: boolean): boolean {
  const [isStuck, setIsStuck] = useState(false)
  const isLoaded = progress >= 100 && !isFailed
  // biome-ignore lint/correctness/useExhaustiveDependencies: each progress starts the wait again.
  useEffect(() => {
    if (isLoaded || isFailed) {
      setIsStuck(isFailed)
      return
    }
    const timer = setTimeout(() => setIsStuck(true), wayOutAfterMs)
    return () => clearTimeout(timer)
  }, [isLoaded, isFailed, progress])
  return isFailed || (isStuck && !isLoaded)
}

/**
 * A web page with the app's own bar. It fills its parent, and can also be a part of another page. To show another
 * address, use the address as the `key`.
 */
export function WebPage({
  url,
  isNoBottomPadding,
  isTransparent,
  isPart,
  onLoaded,
  onCloseFlash,
  ...options
}: Props) {
  const bloc = useBloc(
    (it) =>
      new WebBloc({
        url,
        isDisableToken: options.isDisableToken ?? false,
        currentUser: it.getRequired(ICurrentUserService),
        tokenManager: it.getRequired(IHttpAuthenticationTokenManager),
        followUserService: it.getRequired(IFollowUserService),
        appService: it.getRequired(IAppService),
      }),
  )
  const controller = useRef<WebView>(undefined)
  const close = useClose()
  const { show: showMessage } = usePrompt()
  const wishes = {
    isNoAppBar: useSubject(bloc.noAppBarSubject) ?? options.isNoAppBar,
    isHasStatusBar: useSubject(bloc.statusBarSubject) ?? options.isHasStatusBar,
    isDisableGesturePop: useSubject(bloc.disableGesturePopSubject) ?? options.isDisableGesturePop,
  }
  // Only one of our own pages that has loaded may hide the bar with the back button. Any other page could lock the user
  // in, and so could each page on a phone where it can't ask the app to close it.
  const isOwn = isTrusted(useSubject(bloc.historySubject).at(-1)!) && isSupported(webViews)
  const isFailed = useSubject(bloc.failedSubject)
  const progress = useSubject(bloc.progressSubject) ?? 0
  const isLoaded = progress >= 100 && !isFailed
  const isStuck = useIsStuck(progress, isFailed)
  const tellLoaded = useEffectEvent(() => onLoaded?.())
  useEffect(() => {
    if (isLoaded) tellLoaded()
  }, [isLoaded])
  const isEmbedded = useIsEmbedded()
  const isNoAppBar = wishes.isNoAppBar && (isPart || isEmbedded || (isOwn && !isStuck))
  useBackHandler(Boolean(wishes.isDisableGesturePop && isOwn && isLoaded), () => {})

  return (
    <div
      className={styles.page}
      data-transparent={isTransparent || undefined}
      data-no-bottom-padding={isNoBottomPadding || undefined}
    >
      {!isNoAppBar && (
        <WebAppBar {...options} bloc={bloc} controller={controller} showMessage={showMessage} onPop={close} />
      )}
      {isNoAppBar && wishes.isHasStatusBar && <div className={styles.statusBar} />}
      <WebWidget
        bloc={bloc}
        controller={controller}
        isTransparent={isTransparent}
        loadingStyle={options.loadingStyle}
        showMessage={showMessage}
        onPop={close}
        onCloseFlash={onCloseFlash}
      />
    </div>
  )
}
