import type { SportsType } from '#/core/type/sports_type.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { ProspectRandomArticleList } from '#/pages/prospect.ts'
import styles from './articles_below.module.css'

interface Props {
  sportsType: SportsType
  /** Of what the empty list says above them, with its button, in pixels: they must not cover it. */
  wordsHeight: number
}

/** Something to read at the lower end of an empty list, in all the room that it leaves. */
export const ArticlesBelow = ({ sportsType, wordsHeight }: Props) => (
  <div className={styles.articles} style={{ maxHeight: `calc(100% - ${wordsHeight}px)` }} data-articles>
    <EmbeddedPage page={new ProspectRandomArticleList({ sportsType, height: window.innerHeight })} />
  </div>
)
