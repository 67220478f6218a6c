import type { AdvertModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { Web } from '#/pages/web.ts'
import { openExternal } from '#/platform/external_links.ts'
import { PopupAd } from '#/ui/view/advert/popup_ad.tsx'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'

/** A popup that takes longer to load is dropped, and doesn't count as shown. */
const popupLoadMs = 8000

/** The operators' own adverts, which come with the servers' settings. */
export const AdHelper = {
  onAdTap({ route, url, isOutside }: AdvertModel): void {
    if (route) void PageRouterHelper.navigatePath(route)
    else if (url && isOutside) void openExternal(url)
    else if (url) void router.navigate(new Web({ url }))
  },

  /** Loads the advert's web page and then shows it over the app. Ends when the advert is closed. */
  async showPopupAd({ id, url }: AdvertModel): Promise<void> {
    const isAdFree = Ioc.getRequired(ICurrentUserService).user.value?.closeAd
    if (id === undefined || !url || isAdFree) return
    async function show() {
      clearTimeout(giveUp)
      if (await layer.reveal()) Ioc.getRequired(IAppConfigService).setAdvertDisplayedNow(id!)
    }
    const layer = router.showLayer(
      (close) => <PopupAd url={url} onLoaded={() => void show()} onClose={() => close()} />,
      { place: 'fill', closedBy: 'back', isUnseen: true },
    )
    const giveUp = setTimeout(() => layer.close(), popupLoadMs)
    await layer
    clearTimeout(giveUp)
  },
}
