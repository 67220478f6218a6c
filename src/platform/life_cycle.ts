import { Capacitor } from '@capacitor/core'
import { keepSwipes } from '#/platform/browser/keep_swipes.ts'
import { Listeners, type Stop } from '#/platform/listeners.ts'
import { App } from '#/platform/phone/plugins.ts'
import { offerControl } from '#/platform/platform_control.ts'
import { definePort } from '#/platform/port.ts'

export type LifeCycleState = 'resumed' | 'inactive' | 'paused'

export interface LifeCyclePort {
  /** Tells of changes only: nothing comes at the start. */
  onStateChange(hear: (state: LifeCycleState) => void): Stop
  /**
   * The phone's back button or gesture, the browser's in a browser. A press goes to the listener that was added
   * last, and without any it sends the app to the background. The browser needs one entry of the page's history for
   * this: show an address with `history.replaceState`, never with `pushState`.
   */
  onBack(hear: () => void): Stop
  /** Sends the app to the background, as the home button does. Fails on iPhones, which let no app do so. */
  minimise(): Promise<void>
  /** Ends the app. Fails on iPhones, which leave that to the user. */
  exit(): Promise<void>
}

class BackListeners {
  private readonly all: { readonly hear: () => void }[] = []
  private readonly onNobody: () => void

  constructor(onNobody: () => void) {
    this.onNobody = onNobody
  }

  add(hear: () => void): Stop {
    const listener = { hear }
    this.all.push(listener)
    return () => {
      const index = this.all.indexOf(listener)
      if (index >= 0) this.all.splice(index, 1)
    }
  }

  press(): void {
    const newest = this.all.at(-1)
    if (newest) newest.hear()
    else this.onNobody()
  }
}

function onPhone(): LifeCyclePort {
  const states = new Listeners<LifeCycleState>()
  let state: LifeCycleState = 'resumed'
  const change = (next: LifeCycleState) => {
    // Android reports a return also when the phone has only asked something.
    if (next !== state) states.tell(next)
    state = next
  }
  // On each system, the events of the other one also come when the phone only asks something.
  if (Capacitor.getPlatform() === 'ios') {
    void App.addListener('pause', () => change('paused'))
    void App.addListener('resume', () => change('resumed'))
  } else {
    void App.addListener('appStateChange', ({ isActive }) => change(isActive ? 'resumed' : 'paused'))
  }
  const back = new BackListeners(() => void App.minimizeApp())
  void App.addListener('backButton', () => back.press())
  return {
    onStateChange: (hear) => states.add(hear),
    onBack: (hear) => back.add(hear),
    minimise: () => App.minimizeApp(),
    exit: () => App.exitApp(),
  }
}

/**
 * Keeps an entry of the history below the page's own. A step back lands there; the page returns to its own entry at
 * once and only then hears of the press, so that whatever address it shows next is written to the right entry.
 */
function catchBack(press: () => void): void {
  const mark = (history.state as { phone?: string } | null)?.phone
  if (mark !== 'page') {
    history.replaceState({ phone: 'below' }, '')
    history.pushState({ phone: 'page' }, '')
  }
  let isReturning = false
  addEventListener('popstate', ({ state }) => {
    if (state?.phone === 'below') {
      isReturning = true
      history.forward()
    } else if (isReturning) {
      isReturning = false
      press()
    }
  })
}

function inBrowser(): LifeCyclePort {
  const states = new Listeners<LifeCycleState>()
  let isAtHome = false
  let leaveHome = () => {}
  let isPaused = false
  let isCatchingBack = false

  function checkState() {
    const isPausedNow = document.hidden || isAtHome
    if (isPausedNow === isPaused) return
    isPaused = isPausedNow
    states.tell(isPaused ? 'paused' : 'resumed')
  }
  document.addEventListener('visibilitychange', checkState)

  function comeBack() {
    isAtHome = false
    checkState()
  }
  async function minimise() {
    if (isAtHome) return
    isAtHome = true
    try {
      const { openHomeScreen } = await import('#/platform/browser/home_screen.ts')
      const home = await openHomeScreen()
      leaveHome = home.close
      void home.closed.then(comeBack)
      checkState()
    } catch (error) {
      comeBack()
      throw error
    }
  }
  const back = new BackListeners(() => void minimise())

  if (import.meta.env.VITE_HOST_OVERRIDE) {
    offerControl({ goToBackground: minimise, returnToForeground: () => leaveHome() })
  }
  return {
    onStateChange: (hear) => states.add(hear),
    onBack(hear) {
      if (!isCatchingBack) {
        isCatchingBack = true
        catchBack(() => back.press())
        keepSwipes()
      }
      return back.add(hear)
    },
    minimise,
    exit: async () => (await import('#/platform/browser/home_screen.ts')).openClosedScreen(),
  }
}

export const lifeCycle = definePort<LifeCyclePort>({
  name: 'lifeCycle',
  phone: onPhone,
  browser: inBrowser,
})
