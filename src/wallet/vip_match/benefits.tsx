/*
 * Draws two strips that advertise the membership, each a list of icons with translated names. One
 * stands at the end of the unlocked analysis and adds a heading and a link to the web page `/vip`.
 * The other stands in the offer and has just the list. Both hand pairs of icon and text to the
 * same small list component, so a new benefit is one more pair.
 */
import {
  ChartNoAxesColumn,
  ChartPie,
  CloudCheck,
  Crown,
  type LucideIcon,
  MegaphoneOff,
  Star,
  TicketPercent,
  TrendingUp,
  TriangleAlert,
} from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { wholeWebPage } from '#/pages/web.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { vipMatchTexts } from '#/wallet/intl/vip_match_texts.ts'
import styles from './benefits.module.css'

/** The benefits of the membership that aren't on this tab. */
export function MemberBenefits() {
  const texts = useTexts(vipMatchTexts)
  return (
    <section className={styles.strip}>
      <Crown className={styles.mark} />
      <h2>VIP</h2>
      <Benefits
        benefits={[
          [MegaphoneOff, texts.meMatchVipBenefitAd],
          [Star, texts.meMatchVipBenefitFollow],
          [TicketPercent, texts.meMatchVipBenefitCoupon],
          [CloudCheck, texts.meMatchVipBenefitNet],
        ]}
      />
      <PageLink className={styles.more} page={wholeWebPage('/vip')}>
        {texts.meMatchVipBenefitMore}
      </PageLink>
    </section>
  )
}

/** The benefits that this tab has for members. It is shown to users who aren't members. */
export function AnalysisBenefits() {
  const texts = useTexts(vipMatchTexts)
  return (
    <section className={styles.strip}>
      <Benefits
        benefits={[
          [ChartPie, texts.meMatchVipPredict],
          [ChartNoAxesColumn, texts.meMatchVipGmm],
          [TriangleAlert, texts.meMatchVipWarning],
          [TrendingUp, texts.meMatchVipDataAnomaly],
        ]}
      />
    </section>
  )
}

/**
 * The name is also the React key, so the texts within one list must differ. `Icon` needs its
 * capital letter, because JSX takes a lowercase tag for an HTML element.
 */
const Benefits = ({ benefits }: { benefits: readonly (readonly [LucideIcon, string])[] }) => (
  <ul className={styles.benefits}>
    {benefits.map(([Icon, name]) => (
      <li key={name}>
        <i>
          <Icon size={22} />
        </i>
        {name}
      </li>
    ))}
  </ul>
)
