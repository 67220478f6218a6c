/*
 * Describes two advert SDKs as ports and gives definePort a phone and a browser implementation of
 * each, plus a substitute for a missing plugin. On the phone, thin adapters turn positional
 * arguments into the single options object that a Capacitor plugin method takes. Outcomes come
 * back separately, as plugin events that listenToPlugin hands to the caller's function. A caller
 * should therefore subscribe before it loads or shows an advert, or it can miss the outcome.
 */
import { registerPlugin } from '@capacitor/core'
import { lingyeInBrowser, takuInBrowser } from '#/platform/browser/adverts.ts'
import type { Stop } from '#/platform/listeners.ts'
import { type Box, followBox } from '#/platform/phone/follow_box.ts'
import { doNothing, fail, hearNothing } from '#/platform/phone/missing_plugin.ts'
import { type EventPlugin, listenToPlugin } from '#/platform/phone/plugin_event.ts'
import { definePort } from '#/platform/port.ts'

export type SplashEvent =
  'loaded' | 'loadFailed' | 'loadTimedOut' | 'shown' | 'showFailed' | 'clicked' | 'closed'

/**
 * Names its placement, since one listener hears about every native advert. A splash event reaches
 * its listener without one.
 */
export interface NativeAdvertEvent {
  readonly placementId: string
  readonly event: 'loaded' | 'loadFailed' | 'shown' | 'clicked' | 'closed'
}

/** Tells the SDK how a native advert should look. */
export type NativeAdvertAttributes = Readonly<Record<string, unknown>>

/**
 * The SDK of the advertising platform "taku": splash adverts over the whole screen, and native adverts within a page.
 */
export interface TakuAdvertsPort {
  initialise(appId: string, appKey: string): Promise<void>
  /** Ends before the advert has loaded. An event tells the outcome, as for all operations below. */
  loadSplash(placementId: string, options: { readonly tolerateTimeout: number }): Promise<void>
  isSplashReady(placementId: string): Promise<boolean>
  showSplash(placementId: string): Promise<void>
  onSplashEvent(hear: (event: SplashEvent) => void): Stop
  loadNative(placementId: string, attributes: NativeAdvertAttributes): Promise<void>
  removeNative(placementId: string): Promise<void>
  /** Draws the loaded advert into the element, until the caller stops it. */
  showNative(placementId: string, attributes: NativeAdvertAttributes, element: HTMLElement): Stop
  onNativeEvent(hear: (event: NativeAdvertEvent) => void): Stop
}

export type LingyeEvent =
  | 'setupSuccess'
  | 'setupFailed'
  | 'splashAdLoadSuccess'
  | 'splashAdLoadFailed'
  | 'splashAdOnShow'
  | 'splashAdOnClick'
  | 'splashAdOnClose'

/** The SDK of the advertising platform "lingye", which only has splash adverts. */
export interface LingyeAdvertsPort {
  setUp(options: { readonly appId: string; readonly isShaking: number }): Promise<void>
  loadAndShowSplash(adId: string): Promise<void>
  /** The SDK may add details to an event. */
  onEvent(hear: (event: LingyeEvent, details?: unknown) => void): Stop
}

interface TakuAdvertsPlugin extends EventPlugin {
  initialise(options: { appId: string; appKey: string }): Promise<void>
  loadSplash(options: { placementId: string; tolerateTimeout: number }): Promise<void>
  isSplashReady(options: { placementId: string }): Promise<{ isReady: boolean }>
  showSplash(options: { placementId: string }): Promise<void>
  loadNative(options: { placementId: string; attributes: NativeAdvertAttributes }): Promise<void>
  removeNative(options: { placementId: string }): Promise<void>
  showNative(options: { placementId: string; attributes: NativeAdvertAttributes } & Box): Promise<void>
  hideNative(options: { placementId: string; attributes: NativeAdvertAttributes }): Promise<void>
}
interface LingyeAdvertsPlugin extends EventPlugin {
  setUp(options: { appId: string; isShaking: number }): Promise<void>
  loadAndShowSplash(options: { adId: string }): Promise<void>
}

function takuOnPhone(): TakuAdvertsPort {
  const plugin = registerPlugin<TakuAdvertsPlugin>('TakuAdverts')
  return {
    initialise: (appId, appKey) => plugin.initialise({ appId, appKey }),
    loadSplash: (placementId, options) => plugin.loadSplash({ placementId, ...options }),
    // The plugin answers with an object, while the port promises a plain boolean, so the flag is
    // taken out here.
    isSplashReady: async (placementId) => (await plugin.isSplashReady({ placementId })).isReady,
    showSplash: (placementId) => plugin.showSplash({ placementId }),
    // Passes on just the event's name. The native listener below gets the whole object instead,
    // because it needs the placement too.
    onSplashEvent: (hear) =>
      listenToPlugin(plugin, 'splash', ({ event }: { event: SplashEvent }) => hear(event)),
    loadNative: (placementId, attributes) => plugin.loadNative({ placementId, attributes }),
    removeNative: (placementId) => plugin.removeNative({ placementId }),
    showNative(placementId, attributes, element) {
      // Every box that followBox reports leads to another showNative call with the same placement
      // and attributes. That is how an advert drawn by the plugin keeps to the place of an element
      // in the page.
      const stopFollowing = followBox(
        element,
        (box) => void plugin.showNative({ placementId, attributes, ...box }),
      )
      return () => {
        // Following has to end before the advert is hidden. A box reported afterwards would call
        // showNative again and bring the advert back.
        stopFollowing()
        // Hiding doesn't remove the loaded advert. That is a separate call, removeNative, which is
        // left to the caller.
        void plugin.hideNative({ placementId, attributes })
      }
    },
    onNativeEvent: (hear) => listenToPlugin(plugin, 'native', hear),
  }
}

function lingyeOnPhone(): LingyeAdvertsPort {
  const plugin = registerPlugin<LingyeAdvertsPlugin>('LingyeAdverts')
  return {
    setUp: (options) => plugin.setUp(options),
    loadAndShowSplash: (adId) => plugin.loadAndShowSplash({ adId }),
    // Splits the plugin's single object into two arguments. The details are undefined when the
    // event has none.
    onEvent: (hear) =>
      listenToPlugin(plugin, 'event', (it: { event: LingyeEvent; details?: unknown }) =>
        hear(it.event, it.details),
      ),
  }
}

export const takuAdverts = definePort<TakuAdvertsPort>({
  name: 'takuAdverts',
  phone: takuOnPhone,
  browser: takuInBrowser,
  plugin: 'TakuAdverts',
  // Loading and showing a splash use fail here, whereas subscriptions use hearNothing. showNative
  // also uses hearNothing, because it must return a Stop rather than a promise.
  withoutPlugin: () => ({
    initialise: fail,
    loadSplash: fail,
    // Answers instead of failing: without the plugin no splash can be ready, so a caller that asks
    // first simply has nothing to show.
    isSplashReady: async () => false,
    showSplash: fail,
    onSplashEvent: hearNothing,
    loadNative: fail,
    removeNative: doNothing,
    showNative: hearNothing,
    onNativeEvent: hearNothing,
  }),
})

export const lingyeAdverts = definePort<LingyeAdvertsPort>({
  name: 'lingyeAdverts',
  phone: lingyeOnPhone,
  browser: lingyeInBrowser,
  plugin: 'LingyeAdverts',
  withoutPlugin: () => ({ setUp: fail, loadAndShowSplash: fail, onEvent: hearNothing }),
})
