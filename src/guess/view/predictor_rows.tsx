/*
 * Draws a predictor as a row, either in a plain list or in a ranking. Both rows share `Predictor`,
 * a link with the picture, the name and whatever figures the row passes as children. The follow
 * button stays outside that link, so following someone doesn't open their page. In a ranking,
 * `Figures` goes by the ranking type, because the same `rankValue` is a streak in one ranking, a
 * plain count in another and a win rate in the rest.
 */
import type { ReactNode } from 'react'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { percentText } from '#/core/text/number_text.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { rowTexts } from '#/guess/intl/row_texts.ts'
import type { DataUserModel } from '#/guess/model/predictor_models.ts'
import { RankingType } from '#/guess/type/ranking_type.ts'
import { FollowPredictorButton } from '#/guess/view/follow_predictor_button.tsx'
import { PredictorLink } from '#/guess/view/predictor_link.tsx'
import { RecentRecordLabel, SeriesWinLabel, UserRecord } from '#/guess/view/record_badges.tsx'
import { RedDotNumWidget } from '#/ui/view/red_dot_num_widget.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './predictor_rows.module.css'

interface Props {
  user: DataUserModel
}

/** A predictor in a list of followed or recommended ones. `valueName` is the name of the win rate. */
export function PredictorRow({ user, valueName }: Props & { valueName?: string }) {
  const texts = useTexts(rowTexts)
  // A missing streak counts as 0, and the framed label needs more than 0, so it is left out in
  // both cases.
  const { rankValue, straightWinNum = 0 } = user
  // The rate is compared with undefined, so a rate of 0 still appears. Its name comes and goes
  // with it.
  return (
    <div className={styles.row}>
      <Predictor user={user} count={user.todayJoin}>
        {user.desc && <span className={styles.name}>{user.desc}</span>}
        {user.recentRecord}
        {straightWinNum > 0 && (
          <span className={styles.framed}>
            {straightWinNum}
            {texts.gusListSeriesWinText}
          </span>
        )}
      </Predictor>
      {rankValue !== undefined && (
        <span className={styles.value}>
          {valueName}
          <b>{percentText(rankValue)}</b>
        </span>
      )}
      <FollowPredictorButton user={user} />
    </div>
  )
}

/** A predictor in a ranking. `valueName` is the name of the win rate. */
export function RankedPredictorRow({
  user,
  type,
  valueName,
}: Props & { type: RankingType; valueName?: string }) {
  const texts = useTexts(rowTexts)
  // The row follows the current user as a subject, so it is drawn again when that user changes.
  const reader = useSubject(useService(ICurrentUserService).user)
  // Without a current user the left side is undefined and equals no id, so the row counts as
  // someone else's and keeps its follow button.
  const isOwn = reader?.userId === user.userId
  // Today's count stands in the side column here, so `Predictor` gets no `count`; passing it as
  // well would show the number twice.
  return (
    <div className={styles.row} data-own={isOwn}>
      <Predictor
        user={user}
        badges={
          <>
            <SeriesWinLabel count={user.straightWinNum} />
            <RecentRecordLabel text={user.recentRecord} />
          </>
        }
      >
        <Figures user={user} type={type} valueName={valueName} />
      </Predictor>
      <span className={styles.side}>
        <RedDotNumWidget count={user.todayJoin} />
        {isOwn ? <span>{texts.gusYourRanking}</span> : <FollowPredictorButton user={user} />}
      </span>
    </div>
  )
}

interface PredictorProps extends Props {
  count?: number
  /**
   * Stands on the line of the name, while the children form the line below it.
   */
  badges?: ReactNode
  children: ReactNode
}

function Predictor({ user, count, badges, children }: PredictorProps) {
  // Ranks 1 to 3 are marked with `data-first`, and rank 4 is the first without it. Lists that set
  // no rank show no number.
  const { rank } = user
  return (
    <PredictorLink userId={user.userId} sportsType={user.sportsType} className={styles.predictor}>
      {rank !== undefined && (
        <span className={styles.rank} data-first={rank < 4}>
          {rank}
        </span>
      )}
      <UserPicture path={user.headerPic} size={36} />
      <span className={styles.about}>
        <span className={styles.line}>
          <span className={styles.counted}>
            <bdi className={styles.name}>{user.userName}</bdi>
            <RedDotNumWidget count={count} />
          </span>
          {badges}
        </span>
        <span className={styles.figures}>{children}</span>
      </span>
    </PredictorLink>
  )
}

/** The figures that the ranking is sorted by. If a figure is missing, its name is left out too. */
function Figures({ user, type, valueName }: Props & { type: RankingType; valueName?: string }) {
  const texts = useTexts(rowTexts)
  const { rankValue, countNum } = user
  // In this ranking `rankValue` is a number of wins in a row, so it gets the streak unit and no
  // percent sign.
  if (type === RankingType.seriesWin)
    return (
      <Figure name={texts.gusUserDataNameHistorySeriesWin} unit={texts.gusListSeriesWinText} isRed>
        {rankValue}
      </Figure>
    )
  // Here `rankValue` is a count again, and `countNum` stands before it as a second figure.
  if (type === RankingType.popularity)
    return (
      <>
        <Figure name={texts.gusUserDataNameRecentlyGuessCount} unit={texts.gusUserRankingDataUnitCount}>
          {countNum}
        </Figure>
        <Figure name={texts.gusUserDataNameRecentlyPayCount} isRed>
          {rankValue}
        </Figure>
      </>
    )
  // All other ranking types end here, with `rankValue` as a win rate. A missing rate is passed on
  // as undefined and not turned into text, because `Figure` hides itself only for undefined.
  return (
    <>
      <Figure name={texts.gusUserDataNameTotal} unit={texts.gusUserRankingDataUnitCount}>
        {countNum}
      </Figure>
      <UserRecord win={user.win} loss={user.loss} />
      <Figure name={valueName} isRed>
        {rankValue === undefined ? undefined : percentText(rankValue, 1)}
      </Figure>
    </>
  )
}

interface FigureProps {
  name?: string
  unit?: string
  isRed?: boolean
  children: string | number | undefined
}

/**
 * Tests for undefined and not for truth, so a figure of 0 is still shown with its name and unit.
 */
const Figure = ({ name, unit, isRed, children }: FigureProps) =>
  children !== undefined && (
    <span className={styles.figure}>
      {name}{' '}
      <b data-red={isRed}>
        {children}
        {unit}
      </b>
    </span>
  )
