/*
 * Frames one part of the members' content: a header with a crown, a title to tap and a hint, and
 * the given children below. The tap leads to the route that the caller passes, or else to the page
 * `/vip`.
 */
import { Crown } from 'lucide-react'
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { wholeWebPage } from '#/pages/web.ts'
import { PageRouterHelper } from '#/ui/view/page_router_helper.ts'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import { vipMatchTexts } from '#/wallet/intl/vip_match_texts.ts'
import styles from './vip_card.module.css'

interface Props {
  title: string
  /** Hints as HTML. */
  tips?: string
  /** The page that a tap on the card opens. Without a route it is the page about the membership. */
  route?: string
  children: ReactNode
}

export function VipCard({ title, tips, route, children }: Props) {
  const texts = useTexts(vipMatchTexts)
  const router = useRouter()
  // An empty route counts as none, because it is falsy.
  const open = () =>
    void (route ? PageRouterHelper.navigatePath(route) : router.navigate(wholeWebPage('/vip')))
  // Only undefined tips give way to the general text. Empty tips still count as hints and leave
  // that place blank.
  return (
    <section className={styles.card}>
      <header className={styles.header}>
        <Crown size={16} />
        <button type="button" className={styles.open} onClick={open}>
          {title}
        </button>
        <div className={styles.tips}>
          {tips === undefined ? texts.meMatchVipMore : <HtmlView html={tips} writtenBy="server" />}
        </div>
      </header>
      {children}
    </section>
  )
}
