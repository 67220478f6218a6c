import { Capacitor } from '@capacitor/core'
import { keepSwipes } from '#/platform/browser/keep_swipes.ts'
import { Listeners, type Stop } from '#/platform/listeners.ts'
import { App } from '#/platform/phone/plugins.ts'
import { offerControl } from '#/platform/platform_control.ts'
import { definePort } from '#/platform/port.ts'

export type LifeCycleState = 'resumed' | 'inactive' | 'paused'

export interface LifeCyclePort {
  /** Reports changes of the state, but not the state at the start. */
  onStateChange(hear: (state: LifeCycleState) => void): Stop
  /**
   * Reports a press of the phone's or the browser's back button, or the gesture for it. Only the listener that was
   * added last hears of it. Without a listener, the app goes to the background. In a browser this takes entries of the
   * page's history. So change the address with `history.replaceState`, never with `pushState`.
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
    // Android also reports a return when the phone has only shown a dialog.
    if (next !== state) states.tell(next)
    state = next
  }
  // Each system has its own events for this. Those of the other system also come when the phone only shows a dialog.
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

/** On a slow phone, the user may press "back" this often before the page answers the first press. */
const quickPresses = 3

/**
 * Notices the browser's "back" by additional entries of the history below that of the page. A step back leads to one of
 * them. The page returns to its own entry at once, and calls `press` only then. So a new address that the app shows in
 * answer is written to the right entry.
 */
function catchBack(press: () => void): void {
  /** How many steps an entry lies below that of the page. Entries of other pages have no such number. */
  const depthOf = (state: { phone?: number } | null) => state?.phone
  if (depthOf(history.state) !== 0) {
    history.replaceState({ phone: quickPresses }, '')
    for (let depth = quickPresses - 1; depth >= 0; depth--) history.pushState({ phone: depth }, '')
  }
  let lastDepth = 0
  let presses = 0
  addEventListener('popstate', ({ state }) => {
    const depth = depthOf(state)
    if (depth === undefined) return
    if (depth > lastDepth) presses++
    lastDepth = depth
    if (depth > 0) return history.go(depth)
    for (; presses > 0; presses--) press()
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
