/*
 * Draws a predictor's picture, name, rank, record and recent form inside one `PredictorLink`, so
 * the whole head is a single tap target. `hasLetters` chooses between two arrangements: the
 * winning streak beside the name with a row of letters below, or the recent record as text with
 * the streak after it.
 */
import { ChevronRight } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import type { SportsType } from '#/core/type/sports_type.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import type { GuessUserModel } from '#/guess/model/predictor_models.ts'
import { PredictorLink } from '#/guess/view/predictor_link.tsx'
import { RecentRecordLabel, RecentResults, SeriesWinLabel, UserRecord } from '#/guess/view/record_badges.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './predictor_head.module.css'

interface Props {
  user: GuessUserModel
  /**
   * This goes to the link alone and changes nothing in the head itself.
   */
  sportsType?: SportsType
  /** Set it in the list of a single match, where the recent results are letters. */
  hasLetters?: boolean
}

/** The predictor who has made a prediction, with their recent results. A tap opens the predictor's page. */
export function PredictorHead({ user, sportsType, hasLetters }: Props) {
  const texts = useTexts(rowTexts)
  // One of the two rank values is enough to show the rank. `recentRecord` is read in two ways:
  // with `hasLetters` each character is one result, so "WWDL" gives four marks; otherwise the
  // string is shown as it is.
  const { showRankName, showRank, recentRecord } = user
  return (
    <PredictorLink userId={user.userId} sportsType={sportsType} className={styles.head}>
      <span className={styles.picture}>
        <UserPicture path={user.headerPic} size={36} />
        {user.isIntroduce && <span className={styles.recommended}>{texts.gusRecommendFlag}</span>}
      </span>
      <span className={styles.about}>
        <span className={styles.line}>
          <bdi className={styles.name}>{user.userName}</bdi>
          {hasLetters && <SeriesWinLabel count={user.straightWinNum} />}
          {(showRankName || showRank) && (
            <span className={styles.rank}>
              {showRankName} <b>{showRank}</b>
            </span>
          )}
          <UserRecord win={user.win} loss={user.lose} />
        </span>
        <span className={styles.line}>
          {hasLetters ? (
            recentRecord && <RecentResults letters={recentRecord} />
          ) : (
            <>
              <RecentRecordLabel text={recentRecord} />
              <SeriesWinLabel count={user.straightWinNum} />
            </>
          )}
        </span>
      </span>
      <ChevronRight size={14} className={styles.arrow} />
    </PredictorLink>
  )
}
