/*
 * Draws one match as a button that opens it, with its two markets below. The row combines the game
 * as the list loaded it with the state from `useLatestState`, which may differ from it. Whether
 * the match has begun and whether the user has predicted it decide together if the market buttons
 * appear and if they are closed. A tap on one goes to `onGuess` with the match, the market and the
 * side; the row itself keeps no prediction.
 */
import { useLanguage } from '#/core/contract/use_language.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { gameTexts } from '#/guess/intl/game_texts.ts'
import { marketTexts } from '#/guess/intl/market_texts.ts'
import { type GameModel, isHasOrder, type MarketModel } from '#/guess/model/game_models.ts'
import { lineOfMarket } from '#/guess/model/line_text.ts'
import type { Side } from '#/guess/type/market_type.ts'
import { MarketButtons } from '#/guess/view/market_buttons.tsx'
import { openMatch } from '#/guess/view/open_match.ts'
import type { MatchToGuess } from '#/guess/view/use_guess.tsx'
import { leagueTextColorOf } from '#/match/helper/league_color.ts'
import { MatchPastimeHelper } from '#/match/helper/match_pastime_helper.ts'
import { teamPictureAddress } from '#/match/helper/team_picture_address.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { KickOff, MatchOutcome } from '#/match/view/match_line.tsx'
import { PassingMinute } from '#/match/view/passing_minute.tsx'
import { TeamPicture } from '#/match/view/team_picture.tsx'
import { useLatestState } from '#/match/view/use_latest_state.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './game_row.module.css'

interface Props {
  game: GameModel
  sportsType: SportsType
  onGuess: (match: MatchToGuess, market: MarketModel, side: Side) => void
}

/** A match with the buttons to predict it. */
export function GameRow({ game, sportsType, onGuess }: Props) {
  const texts = useTexts(gameTexts)
  // A missing `injuryTime` counts as 0, which hides its label; 3 is shown as the label followed by
  // 3'.
  const { scheduleId, matchState, asian, overUnder, injuryTime = 0 } = game
  const match = { sportsType, ...game }
  // The minute is worked out from the times of the list, so it is shown only while the state of
  // the list equals the latest one. If the list still says first half and the latest state is the
  // second, the status text takes its place. It does so too when `minuteOf` returns undefined.
  // Without a score neither is shown.
  const latest = useLatestState(match)
  const { hasBegun } = latest
  // The list may have been loaded before kick-off, so the latest state can close the markets
  // without a new load.
  const isClosed = game.isEnd || hasBegun
  const isPredicted = isHasOrder(game)
  // Before kick-off the buttons are there for everyone. Afterwards they remain only where the user
  // has predicted, closed but still showing the pick. A match that has begun without a prediction
  // shows just the two lines.
  const hasButtons = !hasBegun || isPredicted
  return (
    <article className={styles.row}>
      <button type="button" className={styles.match} onClick={() => openMatch({ sportsType, scheduleId })}>
        <span className={styles.header}>
          <span className={styles.when}>
            <bdi className={styles.league} style={{ color: leagueTextColorOf(game.leagueColor) }}>
              {game.leagueName}
            </bdi>
            <KickOff matchTime={game.matchTime} />
            {injuryTime > 0 && (
              <span className={styles.injuryTime}>{`${texts.gusListInjuryTimeLabel}${injuryTime}'`}</span>
            )}
          </span>
          <span style={{ color: latest.status?.color }}>
            {latest.score &&
              ((latest.matchState === matchState && minuteOf(game, sportsType)) || latest.status?.text)}
          </span>
          <span className={styles.note}>
            {isPredicted && <span className={styles.tag}>{texts.gusGameHasGuessText}</span>}
          </span>
        </span>
        <span className={styles.teams}>
          <Team
            name={game.homeName}
            order={game.homeOrder}
            picture={teamPictureAddress(sportsType, game.homeFlag)}
          />
          <span className={styles.score}>
            <MatchOutcome match={match} />
          </span>
          <Team
            name={game.awayName}
            order={game.awayOrder}
            picture={teamPictureAddress(sportsType, game.awayFlag)}
          />
        </span>
      </button>
      <div className={styles.markets} data-open={hasButtons || undefined}>
        {[asian, overUnder].map((market) => (
          <div key={market.type} className={styles.market}>
            <Line market={market} sportsType={sportsType} />
            {hasButtons && (
              <MarketButtons
                market={market}
                isClosed={isClosed}
                onTap={(side) => onGuess({ ...match, isClosed }, market, side)}
              />
            )}
          </div>
        ))}
      </div>
    </article>
  )
}

/** The minute of a football match while one of its halves is being played. */
function minuteOf({ matchState, matchTime2 }: GameModel, sportsType: SportsType) {
  const { firstHalf, secondHalf } = FootballMatchStatus
  // Undefined makes the row fall back on the status text, here for other sports and for a football
  // match without `matchTime2`.
  if (sportsType !== SportsType.football || !matchTime2) return undefined
  // Between the halves, and before or after them, no minute is running.
  if (matchState !== firstHalf && matchState !== secondHalf) return undefined
  // Both functions are called without their object, so they must not rely on `this`.
  const { firstHalfPasTimeText, secondHalfPasTimeText } = MatchPastimeHelper
  const textOf = matchState === firstHalf ? firstHalfPasTimeText : secondHalfPasTimeText
  // The current time is a parameter, so the minute can be worked out again from the same
  // `matchTime2` as time passes.
  return <PassingMinute read={(now) => textOf(now, matchTime2)} />
}

interface TeamProps {
  name: string
  /** The rank of the team in its league. */
  order?: string
  /**
   * The complete address. It depends on the sport, so the row works it out and `Team` needn't know
   * the sport.
   */
  picture: string
}

/**
 * A missing or empty `order` leaves out the rank; '3' is shown as [3] before the name.
 */
const Team = ({ name, order, picture }: TeamProps) => (
  <span className={styles.team}>
    <TeamPicture address={picture} size={32} />
    <span className={styles.names}>
      {order && <small>{`[${order}]`}</small>}
      <FittingText hasTwoLines>{name}</FittingText>
    </span>
  </span>
)

function Line({ market, sportsType }: { market: MarketModel; sportsType: SportsType }) {
  // A component of its own, so that each market calls these hooks in its own render and not inside
  // the loop of the row.
  const line = lineOfMarket(useTexts(marketTexts), useLanguage(), sportsType, market)
  return <span className={styles.line}>{line}</span>
}
