import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { webTexts } from '#/ui/intl/web_texts.ts'
import { FloatingWindowHelper } from '#/ui/view/floating_window/floating_window_helper.tsx'

/** Parks the web page in a floating window. The address of the picture may lack its host. */
export function floatWebPage(
  route: string,
  { title = '', image }: { title?: string; image?: string },
  showMessage: (message: string) => void,
): void {
  FloatingWindowHelper.add(
    { route, title, image: image ? UrlExt.fillWith(image, url(HttpRequestUrlType.pic)) : '' },
    (limit) => showMessage(currentTexts(webTexts).wpFloatingWindowLimitTips(limit)),
  )
}
