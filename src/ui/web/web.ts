import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import { type RouteArguments, RouterPage } from '#/framework/vq_router2/router_page.ts'

export enum LoadingStyle {
  /** A spinner over the page. */
  chrysanthemum = 1,
  /** A thin bar that grows. */
  progress = 2,
}

export namespace LoadingStyle {
  export const of = strictEnumLookup<LoadingStyle>('loading style', LoadingStyle)
}

export interface WebOptions {
  /** Until the page sets its own. */
  readonly title?: string
  readonly isNoAppBar?: boolean
  /** The bar has nothing but its back button. */
  readonly isAppBarClean?: boolean
  /** Keeps the strip of the status bar where there is no app bar. */
  readonly isHasStatusBar?: boolean
  /** The back button closes the page, however many addresses it has shown. */
  readonly isImmediateClose?: boolean
  /** The page never learns who is logged in. */
  readonly isDisableToken?: boolean
  readonly isDisableGesturePop?: boolean
  readonly loadingStyle?: LoadingStyle
}

const toFlag = (text: string | undefined) => (text === undefined ? undefined : text === 'true')

/** A web page within the app. The address may be relative to the app's own server. */
export class Web extends RouterPage {
  static override readonly routeName = 'Web'

  readonly url: string
  readonly options: WebOptions

  constructor(url: string, options: WebOptions = {}) {
    super()
    this.url = url
    this.options = options
  }

  static fromJson({ url, title, loadingStyle, ...flags }: RouteArguments): Web {
    if (url === undefined) throw new TypeError('A web page needs an address')
    return new Web(url, {
      title,
      isNoAppBar: toFlag(flags.isNoAppBar),
      isAppBarClean: toFlag(flags.isAppBarClean),
      isHasStatusBar: toFlag(flags.isHasStatusBar),
      isImmediateClose: toFlag(flags.isImmediateClose),
      isDisableToken: toFlag(flags.isDisableToken),
      isDisableGesturePop: toFlag(flags.isDisableGesturePop),
      loadingStyle: loadingStyle === undefined ? undefined : LoadingStyle.of(toInt(loadingStyle)),
    })
  }

  override toJson() {
    return { url: this.url, ...this.options }
  }
}
