import { ChevronLeft } from 'lucide-react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { lifeCycle } from '#/platform/life_cycle.ts'
import { systemToast } from '#/platform/system_toast.ts'
import { webViews } from '#/platform/web_view.ts'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './main_privacy_widget.module.css'

const retryMs = 1000
/** After this time the user is told that the policy doesn't load. The app goes on trying. */
const patienceMs = 8000

/**
 * Asks for consent to the privacy policy before anything else of the app runs. It needs no service and no router, only
 * the themes. If the user declines, the app closes. `onAgree` runs once.
 */
export function MainPrivacyWidget({ onAgree }: { onAgree: () => void }) {
  const [isLoaded, setIsLoaded] = useState(false)
  const [isAgreed, setIsAgreed] = useState(false)
  /** How often the user has asked for the policy again. */
  const [attempt, setAttempt] = useState(0)
  const [link, setLink] = useState<string>()

  // "Back" closes a linked page, but never the question itself.
  useEffect(() => lifeCycle.onBack(() => setLink(undefined)), [])

  return (
    <div className={styles.page} data-theme="light">
      <section className={styles.sheet} role="dialog" aria-modal>
        <div className={styles.policy}>
          <PrivacyPolicy key={attempt} onLoaded={() => setIsLoaded(true)} onLink={setLink} />
          {!isLoaded && <Waiting key={`waiting ${attempt}`} onRetry={() => setAttempt(attempt + 1)} />}
        </div>
        <div className={styles.answers}>
          <button type="button" className={styles.answer} onClick={leave}>
            暂不使用
          </button>
          <button
            type="button"
            className={styles.agree}
            disabled={!isLoaded || isAgreed}
            onClick={() => {
              setIsAgreed(true)
              onAgree()
            }}
          >
            已阅读并同意
          </button>
        </div>
      </section>
      {link && <LinkedPage url={link} onBack={() => setLink(undefined)} />}
    </div>
  )
}

/** Ends the app. An iPhone leaves that to the user, who is told so. */
const leave = () => void lifeCycle.exit().catch(() => systemToast.show('如不同意，请直接退出应用'))

function Waiting({ onRetry }: { onRetry: () => void }) {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), patienceMs)
    return () => clearTimeout(timer)
  }, [])
  return (
    <div className={styles.loading} role="status">
      {isLate ? (
        <>
          <p>隐私政策暂时打不开，请检查网络后重试</p>
          <button type="button" className={buttons.outlined} onClick={onRetry}>
            重试
          </button>
        </>
      ) : (
        <Spinner size={36} />
      )}
    </div>
  )
}

function PrivacyPolicy({ onLoaded, onLink }: { onLoaded: () => void; onLink: (url: string) => void }) {
  const container = useRef<HTMLDivElement>(null)
  const tellLoaded = useEffectEvent(onLoaded)
  const openLink = useEffectEvent(onLink)

  useEffect(() => {
    const url = getMarkUri(HttpRequestUrlType.api, OpenUrl.privacyPolicyPath())
    let isFailed = false
    let isLoaded = false
    let retry: ReturnType<typeof setTimeout>
    const view = webViews.open({
      container: container.current!,
      // A navigation before the page has loaded is a redirect, not a tap on a link.
      onNavigationRequest(next) {
        if (isLoaded) openLink(next)
        return !isLoaded
      },
      // This is also called for a page that could not be loaded.
      onPageFinished() {
        if (isFailed) return
        isLoaded = true
        tellLoaded()
      },
      onError() {
        isFailed = true
        clearTimeout(retry)
        retry = setTimeout(load, retryMs)
      },
    })
    function load() {
      isFailed = false
      view.load(url)
    }
    load()
    return () => {
      clearTimeout(retry)
      view.dispose()
    }
  }, [])
  return <div ref={container} className={styles.view} />
}

function LinkedPage({ url, onBack }: { url: string; onBack: () => void }) {
  const container = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const view = webViews.open({ container: container.current!, isScriptEnabled: false })
    view.load(url)
    return () => view.dispose()
  }, [url])
  return (
    <div className={styles.linkedPage}>
      <header className={bars.appBar}>
        <button type="button" className={bars.iconButton} aria-label="返回" onClick={onBack}>
          <ChevronLeft />
        </button>
      </header>
      <div ref={container} className={styles.policy} />
    </div>
  )
}
