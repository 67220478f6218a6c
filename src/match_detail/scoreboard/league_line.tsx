import { ChevronRight } from 'lucide-react'
import type { RouterPage } from '#/framework/vq_router2/router_page.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './league_line.module.css'

interface Props {
  name: string
  round?: string
  page?: RouterPage
}

/** The league and the round of a match, for the page's bar above the unfolded header. */
export const LeagueLine = ({ name, round = '', page }: Props) => (
  <PageLink page={page} className={styles.league}>
    <span className={styles.name}>
      {name}
      {'\u2002'}
      {round}
    </span>
    {page && <ChevronRight size={16} />}
  </PageLink>
)
