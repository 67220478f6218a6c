import { OpenUrl } from '#/core/config/open_url.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Web, wholeWebPage } from '#/pages/web.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'

interface Article {
  readonly id: number
  /** If present, this address is opened instead of the article. */
  readonly route?: string
}

interface Origin {
  readonly isFromChatRoom?: boolean
}

/** Resolves when the article is closed. */
export const openArticle = async ({ id, route }: Article, { isFromChatRoom }: Origin = {}): Promise<void> => {
  const url = OpenUrl.prospectArticlePath(id, isFromChatRoom)
  await (route ? PageRouterHelper.navigatePath(route) : router.navigate(wholeWebPage(url)))
}

/** Opens the web page where an expert writes an article. Resolves when the page is closed. */
export const openPublishing = async (): Promise<void> => {
  const url = OpenUrl.prospectPublishPath()
  await router.navigate(new Web({ url, isNoAppBar: true, isHasStatusBar: true, isDisableGesturePop: true }))
}
