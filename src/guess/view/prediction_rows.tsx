/*
 * Draws a prediction in three layouts: with predictor and match, with the predictor alone, or with
 * the match alone. A missing `user` or `match` just leaves its part out. Each play shown is a
 * `Line` followed by a `Pick`, which shows the choice or, while `pickText` is undefined, a button
 * that hands the play to `onPay`. Taps on a match go to `openMatch`, while the predictor's head is
 * a link of its own.
 */
import { useLanguage } from '#/core/contract/use_language.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { marketTexts } from '#/guess/intl/market_texts.ts'
import { lineOfPlay, marketName } from '#/guess/model/line_text.ts'
import type { GuessInfoModel, GuessMatchModel, GuessPlayModel } from '#/guess/model/prediction_models.ts'
import { openMatch } from '#/guess/view/open_match.ts'
import { Pick } from '#/guess/view/pick.tsx'
import { PredictorHead } from '#/guess/view/predictor_head.tsx'
import { leagueTextColorOf } from '#/match/helper/league_color.ts'
import { MatchLine } from '#/match/view/match_line.tsx'
import { emsOf } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './prediction_rows.module.css'

interface Props {
  info: GuessInfoModel
  /** Called when the user wants to see a hidden prediction. */
  onPay?: (play: GuessPlayModel) => void
}

/** A prediction in a list with many matches and predictors. */
export function PredictionCard({ info: { user, match, plays }, onPay }: Props) {
  const texts = useTexts(marketTexts)
  // The head takes its sport from the match, so without a match the predictor's page gets no
  // default sport.
  return (
    <article className={styles.card}>
      {user && <PredictorHead user={user} sportsType={match?.sportsType} />}
      <div className={styles.body}>
        {match && <Match match={match} />}
        <div className={styles.plays}>
          {plays.map((play) => (
            <div key={play.id} className={styles.play}>
              <span className={styles.market}>{marketName(texts, play.sportsType, play.kind)}</span>
              <Line play={play} />
              <Pick play={play} onPay={onPay} />
            </div>
          ))}
        </div>
      </div>
    </article>
  )
}

/**
 * This button ends before the plays begin, because a `Pick` can be a button too and HTML doesn't
 * allow one button inside another.
 */
const Match = ({ match }: { match: GuessMatchModel }) => (
  <button
    type="button"
    className={styles.match}
    style={{ '--names': emsOf(`${match.homeName} VS ${match.awayName}`) }}
    onClick={() => openMatch(match)}
  >
    <MatchLine
      match={match}
      home={match.homeName}
      away={match.awayName}
      hasTwoLines
      beforeTime={
        match.leagueName && (
          <bdi style={{ color: leagueTextColorOf(match.leagueColor) }}>{match.leagueName}</bdi>
        )
      }
    />
  </button>
)

/** A prediction in the list of a single match. */
export function PredictionOfMatchCard({ info: { user, plays }, onPay }: Props) {
  const texts = useTexts(marketTexts)
  // No match is drawn here, so the sport comes from the first play. With no plays it is undefined
  // and at most the head remains.
  return (
    <article className={styles.card}>
      {user && <PredictorHead user={user} sportsType={plays[0]?.sportsType} hasLetters />}
      {plays.map((play) => (
        <div key={play.id} className={styles.line}>
          <span className={styles.market}>{marketName(texts, play.sportsType, play.kind)}</span>
          <Line play={play} />
          <Pick play={play} onPay={onPay} />
        </div>
      ))}
    </article>
  )
}

/** A prediction in the list of a single predictor. */
export function PredictionRow({ info: { match, plays }, onPay }: Props) {
  // A row has room for one prediction, so plays after the first are ignored.
  const [play] = plays
  // This is also true when `plays` is empty, which is why the large button below checks `play` as
  // well.
  const isHidden = play?.pickText === undefined
  // An open pick stands next to its line and needs no `onPay`. A hidden one becomes a large button
  // outside the left part.
  return (
    <article className={styles.row}>
      <div className={styles.about}>
        {match && (
          <button type="button" className={styles.wholeRow} onClick={() => openMatch(match)}>
            <MatchLine match={match} home={match.homeName} away={match.awayName} />
          </button>
        )}
        {play && (
          <div className={styles.second}>
            <Line play={play} />
            {!isHidden && <Pick play={play} />}
          </div>
        )}
      </div>
      {play && isHidden && <Pick play={play} onPay={onPay} size="large" />}
    </article>
  )
}

/** The line of a prediction: the handicap of the home team, or the limit between over and under. */
function Line({ play }: { play: GuessPlayModel }) {
  const line = lineOfPlay(useLanguage(), play)
  // A leading star is set in bold apart from the rest: "*平手/半球" becomes "*" and "平手/半球", while
  // "-0/0.5" stays whole. The text as read is the same either way.
  const isGiven = line.startsWith('*')
  return (
    <span className={styles.goal}>
      {isGiven && <b>*</b>}
      {isGiven ? line.slice(1) : line}
    </span>
  )
}
