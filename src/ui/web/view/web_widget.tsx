/*
 * Ties the platform's web view to the bloc of its page. What the web view reports goes into the
 * bloc's subjects, from which the cover is drawn; reloads and screenshots asked of the bloc are
 * carried out on the web view. A single effect opens the view, starts the first load and takes
 * everything down again. A page fails through an error, through silence or because its address
 * belongs to the app.
 */
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react'
import { distinctUntilChanged, EMPTY, filter, switchMap, timer } from 'rxjs'
import { IAppService } from '#/core/contract/app_service.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { locationInApp } from '#/core/http/server_url.ts'
import { EmptyFailure, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { LoadingStyle } from '#/pages/web.ts'
import { type MessageSender, type WebView, webViews } from '#/platform/web_view.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import type { WebBloc } from '#/ui/web/bloc/web_bloc.ts'
import { executeMethodWithJsBridge } from '#/ui/web/bridge/js_bridge.ts'
import { openAuthorPage } from '#/ui/web/open_author_page.ts'
import { saveScreenshot } from '#/ui/web/save_screenshot.ts'
import { UserAgentHelper } from '#/ui/web/user_agent_helper.ts'
import styles from './web_widget.module.css'

/** If there has been no progress for this long, the page counts as failed. */
const longestSilenceMs = 15_000

interface Props {
  bloc: WebBloc
  /** Has the web view while it is open. */
  controller: RefObject<WebView | undefined>
  /**
   * Changing this disposes of the web view and opens a new one.
   */
  isTransparent?: boolean
  loadingStyle?: LoadingStyle
  showMessage: (message: string) => void
  onPop: () => void
  onCloseFlash?: (value: string | undefined) => void
}

/**
 * Language and theme are read once, when the view opens; later changes don't reach the server
 * through it.
 */
function userAgent(appService: IAppService, { themeMode }: IAppearanceService): string {
  const { versionName, channel, languageType } = appService
  const app = UserAgentHelper.appInfo({
    versionName,
    channel,
    languageType: languageType.value,
    themeMode: themeMode.value,
  })
  return `${navigator.userAgent} ${app}`
}

/** The web view of a page, with a cover over it while the page loads or when it has failed. */
export function WebWidget({ bloc, controller, isTransparent = false, loadingStyle, ...page }: Props) {
  const container = useRef<HTMLDivElement>(null)
  const isFailed = useSubject(bloc.failedSubject)
  const appService = useService(IAppService)
  const appearance = useService(IAppearanceService)

  const load = () => {
    bloc.failedSubject.next(false)
    bloc.setProgress(0)
    // The app itself is no web page.
    if (locationInApp(bloc.currentUrl) === undefined) controller.current?.load(bloc.currentUrl)
    else bloc.failedSubject.next(true)
  }
  // As an effect event it sees the newest props without the web view being opened again. Scripts
  // go through the controller, so after closing they yield undefined.
  const hear = useEffectEvent((message: string, sender: MessageSender) => {
    const runJavaScript = async (script: string) => controller.current?.runScript(script)
    void executeMethodWithJsBridge({ ...page, bloc, runJavaScript }, message, sender)
  })
  // The reset at the end lets the next request through `distinctUntilChanged`.
  const takeScreenshot = useEffectEvent(async (view: WebView) => {
    page.showMessage(await saveScreenshot(view))
    bloc.setIsOnScreenshot()
  })
  const reload = useEffectEvent(load)

  useEffect(() => {
    // True if the page counts as failed because nothing has come. It may still come later.
    let isSilent = false
    const view = webViews.open({
      container: container.current!,
      isTransparent,
      channels: { JsBridge: (message, sender) => hear(message, sender) },
      // Returning false stops the web view from following the address itself.
      onNavigationRequest(url) {
        if (openAuthorPage(url)) return false
        if (locationInApp(url) !== undefined) {
          PageRouterHelper.openUserLink(url)
          return false
        }
        // A failed page may still go on to another address by itself.
        bloc.failedSubject.next(false)
        const urlWithToken = bloc.canAddTokenUrl(url)
        bloc.tryAddToHistory(urlWithToken ?? url)
        // The request is stopped and made again with the token.
        if (urlWithToken) view.load(urlWithToken)
        return !urlWithToken
      },
      onProgress(progress) {
        // Lifts only a failure caused by silence. After `onError`, late progress must not uncover
        // the broken page.
        if (isSilent) bloc.failedSubject.next(false)
        isSilent = false
        bloc.setProgress(progress)
      },
      onError() {
        isSilent = false
        bloc.failedSubject.next(true)
      },
    })
    // Must come before `reload()`, which loads through the controller. The user agent too has to
    // be set before the first request.
    controller.current = view
    view.setUserAgent(userAgent(appService, appearance))
    reload()

    // Each progress value cancels the timer before it: 10 at second 14 moves the failure to second
    // 29. From 100 on no timer runs.
    const silence = bloc.progressSubject
      .pipe(switchMap((progress) => (progress < 100 ? timer(longestSilenceMs) : EMPTY)))
      .subscribe(() => {
        isSilent = true
        bloc.failedSubject.next(true)
      })
    const reloads = bloc.reloadSubject.subscribe(() => reload())
    // Repeated requests are dropped until the bloc's value has changed in between.
    const screenshots = bloc.screenshotSubject
      .pipe(distinctUntilChanged(), filter(Boolean))
      .subscribe(() => void takeScreenshot(view))
    return () => {
      silence.unsubscribe()
      reloads.unsubscribe()
      screenshots.unsubscribe()
      controller.current = undefined
      view.dispose()
    }
  }, [bloc, controller, isTransparent, appService, appearance])

  // The container stays mounted under either cover, so a late page can still appear in it.
  return (
    <div className={styles.widget} data-transparent={isTransparent || undefined}>
      <div ref={container} className={styles.view} />
      {isFailed ? (
        <div className={styles.cover}>
          <EmptyLayout state={new EmptyFailure()} onRetry={load} />
        </div>
      ) : (
        <Progress bloc={bloc} loadingStyle={loadingStyle} />
      )}
    </div>
  )
}

function Progress({ bloc, loadingStyle }: Pick<Props, 'bloc' | 'loadingStyle'>) {
  const progress = useSubject(bloc.progressSubject)
  // At 40 the bar is 40% wide; any other style covers the page until 100.
  if (progress === undefined || progress >= 100) return null
  if (loadingStyle === LoadingStyle.progress) {
    return <div className={styles.progress} style={{ width: `${progress}%` }} />
  }
  return (
    <div className={styles.cover}>
      <EmptyLayout state={new EmptyLoading()} />
    </div>
  )
}
