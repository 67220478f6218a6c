/*
 * Imitates both advert SDKs in a browser, with the same order of calls and events that callers
 * meet through the ports. Listeners carry the outcomes, and the pictures come from a module that
 * is imported when an advert is first shown. State lives in the closure of each function, so every
 * port object starts uninitialised and with its own listeners.
 */
import type {
  LingyeAdvertsPort,
  LingyeEvent,
  NativeAdvertEvent,
  SplashEvent,
  TakuAdvertsPort,
} from '#/platform/adverts.ts'
import { Listeners } from '#/platform/listeners.ts'

const advertViews = () => import('#/platform/browser/advert_views.ts')

/** Shows adverts for products that don't exist. They load at once. */
export function takuInBrowser(): TakuAdvertsPort {
  const splashEvents = new Listeners<SplashEvent>()
  const nativeEvents = new Listeners<NativeAdvertEvent>()
  let isInitialised = false
  const readySplashes = new Set<string>()

  // Called within async methods, so the caller sees a rejected promise, not a synchronous
  // exception.
  function requireInitialised() {
    if (!isInitialised) throw new Error('The advert SDK is not initialised')
  }

  return {
    async initialise() {
      isInitialised = true
    },
    async loadSplash(placementId) {
      requireInitialised()
      readySplashes.add(placementId)
      // The timeout lets loadSplash end before its listeners hear "loaded", as the port promises.
      setTimeout(() => splashEvents.tell('loaded'))
    },
    isSplashReady: async (placementId) => readySplashes.has(placementId),
    async showSplash(placementId) {
      // Deleting tells whether the splash was loaded and uses it up in the same step. One load
      // thus allows one show, and a second show without a new load gives "showFailed".
      if (!readySplashes.delete(placementId)) {
        splashEvents.tell('showFailed')
        return
      }
      const { showSplashAdvert } = await advertViews()
      showSplashAdvert((event) => splashEvents.tell(event))
    },
    onSplashEvent: (hear) => splashEvents.add(hear),

    async loadNative(placementId) {
      requireInitialised()
      setTimeout(() => nativeEvents.tell({ placementId, event: 'loaded' }))
    },
    removeNative: async () => {},
    showNative(placementId, _attributes, element) {
      // Stands in until the import has finished, so the returned function can be called at any
      // time.
      let stop = () => {}
      let isStopped = false
      void advertViews().then(({ showAdvertBox }) => {
        // The caller may have stopped while the views were loading. Then nothing is drawn, since
        // nobody would remove it later.
        if (!isStopped) stop = showAdvertBox(element, (event) => nativeEvents.tell({ placementId, event }))
      })
      return () => {
        isStopped = true
        stop()
      }
    },
    onNativeEvent: (hear) => nativeEvents.add(hear),
  }
}

export function lingyeInBrowser(): LingyeAdvertsPort {
  const events = new Listeners<LingyeEvent>()
  let isSetUp = false
  // Translates the view's events to this SDK's names. The literal types let the compiler check
  // them against LingyeEvent.
  const splashEvents = {
    shown: 'splashAdOnShow',
    clicked: 'splashAdOnClick',
    closed: 'splashAdOnClose',
  } as const

  return {
    async setUp() {
      isSetUp = true
      setTimeout(() => events.tell('setupSuccess'))
    },
    async loadAndShowSplash() {
      if (!isSetUp) {
        // A missing setup is told as an event here, whereas the other SDK's loading methods
        // reject.
        events.tell('splashAdLoadFailed')
        return
      }
      const { showSplashAdvert } = await advertViews()
      events.tell('splashAdLoadSuccess')
      showSplashAdvert((event) => events.tell(splashEvents[event]))
    },
    onEvent: (hear) => events.add(hear),
  }
}
