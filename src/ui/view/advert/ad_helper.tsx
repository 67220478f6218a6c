import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Web } from '#/pages/web.ts'
import { openExternal } from '#/platform/external_links.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { WebPage } from '#/ui/web/router.tsx'

/** The adverts of the app itself, which its configuration lists. */
export const AdHelper = {
  onAdTap({ route, url, isOutside }: AdvertModel): void {
    if (route) void PageRouterHelper.navigatePath(route)
    else if (url && isOutside) void openExternal(url)
    else if (url) void router.navigate(new Web({ url }))
  },

  /** Lays the advert's web page over the app and waits until it is closed. */
  async showPopupAd({ id, url }: AdvertModel): Promise<void> {
    if (id === undefined || !url) return
    Ioc.getRequired(IAppConfigService).setAdvertDisplayedNow(id)
    await router.showLayer(
      (close) => <WebPage url={url} isNoAppBar isTransparent onCloseFlash={() => close()} />,
      { place: 'fill' },
    )
  },
}
