/*
 * Loads the membership's benefits into a bloc and shows them with a pitch and a button to buy. The
 * card passes from an empty placeholder to the content, or to nothing. The user doesn't affect the
 * loading, just the wording and the target of the link: a guest is led to the login, a user to the
 * membership page.
 */
import { format, fromUnixTime } from 'date-fns'
import { Crown } from 'lucide-react'
import { useEffect } from 'react'
import type { User } from '#/account/model/user.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { IMembershipService } from '#/core/contract/membership_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { EmptyLoading, HasContent } from '#/framework/vq/empty_state.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { vipTexts } from '#/member/intl/vip_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { Login } from '#/pages/member.ts'
import { wholeWebPage } from '#/pages/web.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { MarkedText } from '#/ui/view_kit/text/marked_text.tsx'
import styles from './membership_card.module.css'

/** How many coins a member saves each day. */
const dailySaving = 2640

/** The card with the benefits of the membership. It keeps its room while they load, and is hidden if there are none. */
export function MembershipCard({ user }: { user?: User }) {
  const texts = useTexts(vipTexts)
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const membershipService = useService(IMembershipService)
  // The bloc is created without loading. The effect below starts the first load as well as later
  // ones.
  const bloc = useBloc((it) => new ContentBloc(() => it.getRequired(IMemberService).getVipBenefits()))
  const benefits = useSubject(bloc.contentEmptyState)
  const isVisible = useIsPageVisible()
  // After a failure, the benefits are loaded again whenever the tab is opened.
  useEffect(() => {
    // Content that is already there is kept, so returning to the tab sends no further request. The
    // effect runs again when the visibility changes, not when a load fails, so a failure isn't
    // retried in a loop.
    if (isVisible && !bloc.content.value) void bloc.load()
  }, [bloc, isVisible])

  // These returns have to stay below the hooks, which React needs in the same order on each
  // render.
  if (benefits instanceof EmptyLoading) return <div className={styles.loading} />
  // Covers a failure as well as an empty list, since both leave the state without content.
  if (!(benefits instanceof HasContent)) return null
  const count = benefits.value.length
  // A member reads about the benefits they have, everybody else about what they would save. With 8
  // benefits, the second text gets 2640, the unit and 8.
  const pitch = user?.isVip ? texts.meVipBenefitIntro(count) : texts.meVipNoBenefi(dailySaving, unit, count)
  // The end date appears for members only, and a missing or zero time is left out, as zero would
  // be formatted as a day around the start of 1970. vipEndTime is in seconds, the unit that
  // fromUnixTime takes. The purchase button stands outside the link, so a tap on it buys without
  // opening the page as well.
  return (
    <div className={styles.card}>
      <PageLink className={styles.page} page={user ? wholeWebPage('/vip') : new Login()}>
        <span className={styles.pitch} data-theme="light">
          <Crown size={18} />
          <span>
            <MarkedText>{pitch}</MarkedText>
            {user?.isVip && Boolean(user.vipEndTime) && (
              <small>{texts.meVipExpiredTime(format(fromUnixTime(user.vipEndTime!), 'yyyy.MM.dd'))}</small>
            )}
          </span>
        </span>
        <span className={styles.benefits}>
          {benefits.value.map(({ id, img, name }) => (
            <span key={id ?? name}>
              <i>{img && <img src={UrlExt.fillWith(img, url(HttpRequestUrlType.pic))} alt="" />}</i>
              <span>{name}</span>
            </span>
          ))}
        </span>
      </PageLink>
      <button type="button" className={styles.purchase} onClick={() => void membershipService.buyVip()}>
        {user?.isVip ? texts.meVipPurchaseMore : texts.meVipPurchase}
      </button>
    </div>
  )
}
