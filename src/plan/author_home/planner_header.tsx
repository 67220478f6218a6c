/*
 * Draws the top of an author's page: the person, the introduction, and up to two panels that
 * appear only if there is something to put in them. The author model supplies the content, except
 * for the button, which the caller hands over ready-made. `RecentPeriods` turns the result codes
 * into words between two captions.
 */
import type { ReactNode } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { authorHomeTexts } from '#/plan/intl/author_home_texts.ts'
import { rowTexts } from '#/plan/intl/row_texts.ts'
import type { AuthorModel } from '#/plan/model/planner_models.ts'
import { PeriodResultType } from '#/plan/type/period_result_type.ts'
import { Introduction } from '#/ui/view/author/introduction.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './planner_header.module.css'

interface Props {
  author: AuthorModel
  /**
   * The page passes its follow button, or nothing while it has no author.
   */
  button: ReactNode
}

/**
 * `bdi` isolates the name, so a right-to-left name doesn't reorder the text around it. The lengths
 * are compared with 0 because React would print a bare 0 if the length itself were the condition.
 * `recentResults` may be missing as well as empty.
 */
export const PlannerHeader = ({ author, button }: Props) => (
  <div className={styles.header}>
    <div className={styles.person}>
      <UserPicture path={author.photo} size={54} />
      <h1 className={styles.name}>
        <bdi>{author.name}</bdi>
      </h1>
      {button}
    </div>
    <Introduction text={author.intro} />
    {author.records.length > 0 && (
      <div className={`${styles.panel} ${styles.records}`}>
        {drawInPlace(author.records, ({ value, text }) => (
          <span className={styles.record}>
            <b>{value}</b>
            <span>{text}</span>
          </span>
        ))}
      </div>
    )}
    {author.recentResults && author.recentResults.length > 0 && (
      <RecentPeriods results={author.recentResults} />
    )}
  </div>
)

/** The results of the author's last plans, the newest first. */
function RecentPeriods({ results }: { results: readonly PeriodResultType[] }) {
  const texts = useTexts(authorHomeTexts)
  const words = useTexts(rowTexts)
  // The type demands a word for each result, so a new member of the enumeration doesn't compile
  // until it has one here.
  const wordOf: Readonly<Record<PeriodResultType, string>> = {
    [PeriodResultType.win]: words.planAuthorHomePlanResultRed,
    [PeriodResultType.lose]: words.planAuthorHomePlanResultBlack,
    [PeriodResultType.draw]: words.planAuthorHomePlanResultDraw,
  }
  // Keeps the order of the array, so the first result stands next to the opening caption. Indexing
  // the enumeration with a result gives the member's name for `data-result`, which unlike the word
  // doesn't depend on the language.
  return (
    <div className={`${styles.panel} ${styles.results}`}>
      {texts.planAuthorHomePlanResultNear}
      {results.map((result, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a result is its place.
        <i key={index} data-result={PeriodResultType[result]}>
          {wordOf[result]}
        </i>
      ))}
      {texts.planAuthorHomePlanResultFar}
    </div>
  )
}
