/*
 * Builds the page that sells the membership: banners, packages with prices, samples of what
 * members get, and a button to buy. The detail comes from the parent, while the prices have a bloc
 * of their own, so they can load, fail and be retried without the rest of the page. The chosen
 * package is kept here and handed to the parent through `onBuy`, which does the paying. A payment
 * or login that brings a new detail makes the prices load again.
 */
import { Newspaper } from 'lucide-react'
import { useEffect } from 'react'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { UrlExt, url } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ProspectRank } from '#/pages/prospect.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { useLoadPrompt } from '#/ui/view_kit/refresh/use_load_prompt.ts'
import { useRecovery } from '#/ui/view_kit/refresh/use_recovery.ts'
import { HighlightedText } from '#/ui/view_kit/text/highlighted_text.tsx'
import { vipMatchTexts } from '#/wallet/intl/vip_match_texts.ts'
import type { VipBlockModel } from '#/wallet/membership/package_models.ts'
import { PurchaseVipGrid, useChosenPackage } from '#/wallet/membership/purchase_vip_grid.tsx'
import { IWalletService } from '#/wallet/service/wallet_service.ts'
import { AiPrediction } from '#/wallet/vip_match/ai_prediction.tsx'
import { AnalysisBenefits } from '#/wallet/vip_match/benefits.tsx'
import { FeeExperts } from '#/wallet/vip_match/fee_experts.tsx'
import { VipPackagesBloc } from '#/wallet/vip_match/vip_match_bloc.ts'
import type { VipMatchDetailModel } from '#/wallet/vip_match/vip_match_models.ts'
import styles from './vip_offer.module.css'

/** Two rows of packages. What stands below them must not move when they have loaded. */
const likelyHeight = 276

interface Props {
  detail: VipMatchDetailModel
  sportsType: SportsType
  /**
   * Gets the chosen package when the button is tapped. It isn't called while nothing is chosen.
   */
  onBuy: (block: VipBlockModel) => void
}

/** Sells the membership to users who aren't members. The prices load again with each new `detail`. */
export function VipOffer({ detail, sportsType, onBuy }: Props) {
  const texts = useTexts(vipMatchTexts)
  const showMessage = useLoadPrompt()
  const { isOpenAiPredict } = useOpenControl()
  const packages = useBloc(
    (it) => new VipPackagesBloc(it.getRequired(IWalletService), it.getRequired(IUserLoginManager)),
  )
  // The content is undefined before the first load and after a failed renewal. The empty list then
  // puts the placeholder in place of the grid.
  const blocks = useSubject(packages.content) ?? []
  // The choice is held in this component, so it is lost if the offer is unmounted. That is why the
  // parent's bloc keeps its content during a login that brings no membership.
  const [chosen, choose] = useChosenPackage(blocks)
  // The recovery loads without a prompt. A tap on the placeholder passes `showMessage` along, so
  // that the load the user asked for can report to them.
  const { shown, retry } = useRecovery(useSubject(packages.contentEmptyState), () => packages.load())
  // biome-ignore lint/correctness/useExhaustiveDependencies: the prices may have changed since the last `detail`.
  useEffect(() => packages.renew(), [packages, detail])

  // Missing counts are read as 0 and missing banners as undefined, so the sentences always have a
  // number and a banner is left out if it has no path.
  const { vipActivateCount, totalUnLockCount, topLogoUrl, midLogoUrl } = detail
  // The prediction is an object even if the server sends none, and its list is then empty. So the
  // length can be read without a check, and the card needs both a filled list and the open switch.
  const { aiPredict } = detail.data
  // The count goes into the sentence and, as text, into `highlighted`, which names the part to
  // stress. Both must come from the same number.
  return (
    <div className={styles.offer}>
      {topLogoUrl && <Banner path={topLogoUrl} />}
      <section className={styles.packages}>
        <h2>
          <HighlightedText highlighted={`${vipActivateCount}`}>
            {texts.meMatchVipUnlockNumber(vipActivateCount)}
          </HighlightedText>
        </h2>
        {blocks.length > 0 ? (
          <PurchaseVipGrid blocks={blocks} chosen={chosen} onChoose={choose} />
        ) : (
          <EmptyLayout
            state={shown}
            layoutHeight={likelyHeight}
            onRetry={() => retry(() => packages.load(showMessage))}
          />
        )}
      </section>
      {midLogoUrl && <Banner path={midLogoUrl} />}
      <ProspectCard count={totalUnLockCount} />
      <FeeExperts detail={detail} sportsType={sportsType} />
      {isOpenAiPredict && aiPredict.predictContent.length > 0 && <AiPrediction prediction={aiPredict} />}
      <AnalysisBenefits />
      <div className={styles.purchase}>
        <button type="button" disabled={!chosen} onClick={() => chosen && onBuy(chosen)}>
          {texts.meMatchVipPurchase}
        </button>
      </div>
    </div>
  )
}

/**
 * The empty `alt` marks the picture as decoration, so screen readers pass over it.
 */
const Banner = ({ path }: { path: string }) => (
  <img className={styles.banner} src={UrlExt.fillWith(path, url(HttpRequestUrlType.pic))} alt="" />
)

/** Says that members can read some articles at half the price each day. */
function ProspectCard({ count }: { count: number }) {
  // The card is drawn for a count of 0 too, which is also what a missing count becomes.
  const texts = useTexts(vipMatchTexts)
  return (
    <section className={styles.prospect}>
      <Newspaper size={20} />
      <h3>
        {texts.meMatchVipProspectTitle}
        <small>
          （{texts.meMatchVipProspectUnlock}
          <b>{texts.meMatchVipProspectUnlockUnit(count)}</b>）
        </small>
      </h3>
      <p>{texts.meMatchVipProspectTip}</p>
      <PageLink page={new ProspectRank()}>{texts.meMatchVipProspectRank}</PageLink>
    </section>
  )
}
