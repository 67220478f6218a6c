/*
 * Lays out an author's details with an optional rank in front and the introduction below, which is
 * left out when it is empty.
 */
import type { AuthorModel } from '#/plan/model/planner_models.ts'
import { AuthorInfoWidget } from '#/plan/view/author_info_widget.tsx'
import styles from './author_card.module.css'

interface Props {
  author: AuthorModel
  /**
   * Counts from 1. Without it no rank is shown, but 0 would appear as a bare "0", because React
   * renders that number.
   */
  rank?: number
}

/** An author with their introduction. A tap anywhere opens the author's page. */
export const AuthorCard = ({ author, rank }: Props) => (
  <article className={styles.card}>
    {rank && (
      <span className={styles.rank} data-rank={rank}>
        {rank}
      </span>
    )}
    <div className={styles.about}>
      <AuthorInfoWidget author={author} />
      {author.intro && <p className={styles.intro}>{author.intro}</p>}
    </div>
  </article>
)
