import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'
import { flag, member, optional, page, text } from '#/framework/vq_router2/page.ts'

export enum LoadingStyle {
  /** A spinner over the page. */
  chrysanthemum = 1,
  /** A thin bar that grows. */
  progress = 2,
}

export namespace LoadingStyle {
  export const of = strictEnumLookup<LoadingStyle>('loading style', LoadingStyle)
}

/** A web page within the app. The address may be relative to the app's own server. */
export const Web = page()('Web', {
  url: text,
  /** Until the page sets its own. */
  title: optional(text),
  isNoAppBar: optional(flag),
  /** The bar has nothing but its back button. */
  isAppBarClean: optional(flag),
  /** Keeps the strip of the status bar where there is no app bar. */
  isHasStatusBar: optional(flag),
  /** The back button closes the page, however many addresses it has shown. */
  isImmediateClose: optional(flag),
  /** The page never learns who is logged in. */
  isDisableToken: optional(flag),
  isDisableGesturePop: optional(flag),
  loadingStyle: optional(member(LoadingStyle)),
})

/** A web page that brings its own bar. */
export const wholeWebPage = (url: string) => new Web({ url, isNoAppBar: true, isHasStatusBar: true })
