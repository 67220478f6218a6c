import type { SportsType } from '#/core/type/sports_type.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { ProspectRandomArticleList } from '#/pages/prospect.ts'
import styles from './articles_below.module.css'

interface Props {
  sportsType: SportsType
  /** The height of the empty list's text and button, in pixels. The articles must not cover them. */
  wordsHeight: number
}

/** Articles at the bottom of an empty list. They fill the space below its text. */
export const ArticlesBelow = ({ sportsType, wordsHeight }: Props) => (
  <div className={styles.articles} style={{ maxHeight: `calc(100% - ${wordsHeight}px)` }} data-articles>
    <EmbeddedPage page={new ProspectRandomArticleList({ sportsType, height: window.innerHeight })} />
  </div>
)
