/*
 * Draws one match of the list: league, kick-off, teams and outcome, then the title and text of the
 * briefing and the names of its blocks. The whole card is one tap target that leads to the match's
 * page, chosen by the sport; a match without a sport goes to the football page. The share button
 * keeps its click from the card and hands the briefing to the caller.
 */
import { ScrollText, Share2 } from 'lucide-react'
import { catTexts } from '#/cat/intl/cat_texts.ts'
import { BlockIcon } from '#/cat/match/block_icon.tsx'
import { TeamLogo } from '#/cat/match/team_logo.tsx'
import type { CatModel, MatchModel } from '#/cat/model/cat_models.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import { KickOff, MatchOutcome } from '#/match/view/match_line.tsx'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './cat_match_card.module.css'

/** The page of the match. Only the page of a football match has a tab with the briefing. */
const matchPage = ({ sportType, scheduleId: matchId }: MatchModel) =>
  sportType === SportsType.basketball
    ? new BasketballMatchDetail({ matchId })
    : new FootballMatchDetail({ matchId, defaultTab: MatchDetailTabType.cat })

interface Props {
  briefing: CatModel
  /**
   * Gets the whole briefing, so the caller has the match, title and content together.
   */
  onShare: (briefing: CatModel) => void
}

/** A match and the beginning of its briefing. A tap opens the briefing on the match's page. */
export function CatMatchCard({ briefing, onShare }: Props) {
  const texts = useTexts(catTexts)
  const router = useRouter()
  // The number of entries is taken from num and not counted from blocks. Without blocks the list
  // at the bottom is left out altogether. The outcome gets a copy of match that carries the sport
  // under the name sportsType as well.
  const { match, title, content, num, blocks } = briefing
  // If this is undefined, React leaves out both the data-filled attribute and the background of
  // the league's name; with a colour both are set.
  const color = leagueColorOf(match.color)
  // This handler also serves the title button, which has none of its own: a click on it, or Enter
  // while it has the focus, bubbles up to the article. Moving the handler to another element would
  // leave that button without effect. The result of navigate is deliberately not awaited.
  return (
    <article className={styles.card} onClick={() => void router.navigate(matchPage(match))}>
      <header className={styles.header}>
        <span className={styles.league} data-filled={color && true} style={{ background: color }}>
          {match.leagueName}
        </span>
        {match.matchTime && <KickOff matchTime={match.matchTime} />}
        <span className={styles.count}>
          <ScrollText size={12} />
          {texts.catInternalReference(num)}
        </span>
      </header>
      <div className={styles.match}>
        <div className={styles.team}>
          <FittingText hasTwoLines>{match.homeTeam}</FittingText>
          <TeamLogo flag={match.homeTeamFlag} size={24} />
        </div>
        <b className={styles.score}>
          <MatchOutcome match={{ ...match, sportsType: match.sportType }} />
        </b>
        <div className={styles.team}>
          <TeamLogo flag={match.awayTeamFlag} size={24} />
          <FittingText hasTwoLines>{match.awayTeam}</FittingText>
        </div>
      </div>
      <div className={styles.briefing}>
        <div className={styles.headline}>
          {/* A tap anywhere on the card opens the briefing. The button is for keyboards and screen readers. */}
          <button type="button" className={styles.title}>
            {title}
          </button>
          <button
            type="button"
            className={styles.share}
            aria-label={texts.catShare}
            onClick={(event) => {
              // Without this the click would bubble up to the article and open the match's page on
              // top of sharing.
              event.stopPropagation()
              onShare(briefing)
            }}
          >
            <Share2 size={16} />
          </button>
        </div>
        <p className={styles.content}>{content}</p>
      </div>
      {blocks.length > 0 && (
        <ul className={styles.blocks}>
          {blocks.map(({ blockId, blockName, blockPic }) => (
            <li key={`${blockId} ${blockName}`}>
              <BlockIcon path={blockPic} size={16} />
              {blockName}
            </li>
          ))}
        </ul>
      )}
    </article>
  )
}
