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

/** A web page inside the app. The address may be relative to the app's own server. */
export const Web = page()('Web', {
  url: text,
  /** The title until the page sets its own. */
  title: optional(text),
  isNoAppBar: optional(flag),
  /** Whether the app bar shows only the back button. */
  isAppBarClean: optional(flag),
  /** Whether the strip of the status bar stays free if there is no app bar. */
  isHasStatusBar: optional(flag),
  /** Whether the back button closes the page, even if other addresses were opened in it. */
  isImmediateClose: optional(flag),
  /** Whether the page is kept from learning who is logged in. */
  isDisableToken: optional(flag),
  isDisableGesturePop: optional(flag),
  loadingStyle: optional(member(LoadingStyle)),
})

/** A web page that has its own title bar. */
export const wholeWebPage = (url: string) => new Web({ url, isNoAppBar: true, isHasStatusBar: true })
