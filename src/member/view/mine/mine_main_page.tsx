/*
 * Puts the tab together from three sources: the current user, the switches and the adverts of the
 * app's configuration. The user decides most of it: coins, entrances and the market advert need
 * one, while the membership card needs only its switch and so also greets visitors. The banner is
 * for visitors alone and the market advert for users alone, so the two never appear together.
 */
import { useRef } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { UmengEventType } from '#/core/type/umeng_event_type.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { EntranceGrid } from '#/member/view/mine/entrance_grid.tsx'
import { GeneralList } from '#/member/view/mine/general_list.tsx'
import { MembershipCard } from '#/member/view/mine/membership_card.tsx'
import { MineHeader } from '#/member/view/mine/mine_header.tsx'
import { MoneyCard } from '#/member/view/mine/money_card.tsx'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import { ImageAd } from '#/ui/view/advert/image_ad.tsx'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { useWhenUnseen } from '#/ui/view_kit/visibility/use_when_unseen.ts'
import styles from './mine_main_page.module.css'

/** The tab 我的, with all that belongs to the user. */
export function MineMainPage() {
  const { currentUser: user } = useUserLoginStatus()
  const tab = useRef<HTMLDivElement>(null)
  // The ref must stay on the outer div, since the hook is given the element of the whole tab.
  // Everything below uses the switches this hook returns, not the direct answer of useOpenControl.
  const switches = useWhenUnseen(tab, useOpenControl(), user?.userId)
  // Without a list of adverts this is undefined, and the banner is left out.
  const advert = useSubject(useService(IAppConfigService).advertList)?.homePage
  return (
    <div ref={tab} className={styles.tab}>
      <MineHeader user={user} />
      <div className={styles.cards}>
        {user && <MoneyCard user={user} />}
        {switches.isOpenVip && <MembershipCard user={user} />}
        {switches.isOpenAdBanner && !user && advert && (
          <ImageAd advert={advert} eventType={UmengEventType.mineBanner} />
        )}
        {user && <EntranceGrid user={user} switches={switches} />}
        {user?.marketImg && user.marketLink && !user.closeAd && (
          <MarketAdvert picture={user.marketImg} link={user.marketLink} />
        )}
        <GeneralList user={user} />
      </div>
    </div>
  )
}

/**
 * The caller makes sure that both picture and link are there. The button carries the spoken name,
 * so the picture inside has an empty alt and isn't read out a second time.
 */
function MarketAdvert({ picture, link }: { picture: string; link: string }) {
  return (
    <button
      type="button"
      className={styles.market}
      aria-label={useTexts(viewTexts).viewAdvert}
      onClick={() => void PageRouterHelper.navigatePath(link)}
    >
      <img src={UrlExt.fillWith(picture, url(HttpRequestUrlType.pic))} alt="" />
    </button>
  )
}
