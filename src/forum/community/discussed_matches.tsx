/*
 * Draws a card for each hot match, with the league, the kick-off, the teams and the number of
 * topics. A tap leads to the match page of the right sport, opened at its forum topics. The list
 * is memoized, so it renders again only when it gets another array; a changed array must therefore
 * be a new object. The key joins sport and id, so that a football match and a basketball match
 * with the same id stay apart.
 */
import { memo } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { communityTexts } from '#/forum/intl/community_texts.ts'
import type { ForumHomepageHotMatch } from '#/forum/model/feed_models.ts'
import { KickOff } from '#/match/view/match_line.tsx'
import { SportBall } from '#/match/view/sport_ball.tsx'
import { BasketballMatchDetail } from '#/pages/match_detail_basketball.ts'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { BasketballMatchDetailTabType } from '#/pages/type/basketball_match_detail_tab_type.ts'
import { MatchDetailTabType } from '#/pages/type/match_detail_tab_type.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { FittingText } from '#/ui/view_kit/text/fitting_text.tsx'
import styles from './discussed_matches.module.css'

/** The matches that have the most topics, side by side. */
export const DiscussedMatches = memo(({ matches }: { matches: readonly ForumHomepageHotMatch[] }) => (
  <div className={styles.cards}>
    {matches.map((match) => (
      <HotMatchCard key={`${match.sportsType} ${match.scheduleId}`} match={match} />
    ))}
  </div>
))

/**
 * Both match pages take this same inner tab. They differ in the name of the outer one: defaultTab
 * for football, initialType for basketball. A sport other than football gets the basketball page.
 */
const informationTab = MatchInformationTabType.forum
/** The page of the match, at the tab with its topics. */
const topicsPage = ({ sportsType, scheduleId: matchId }: ForumHomepageHotMatch) =>
  sportsType === SportsType.football
    ? new FootballMatchDetail({ matchId, defaultTab: MatchDetailTabType.information, informationTab })
    : new BasketballMatchDetail({
        matchId,
        initialType: BasketballMatchDetailTabType.information,
        informationTab,
      })

/**
 * The card leaves out the kick-off if the match has no time. The league name is trimmed, so spaces
 * around it take no room from the text that has to fit.
 */
function HotMatchCard({ match }: { match: ForumHomepageHotMatch }) {
  const texts = useTexts(communityTexts)
  return (
    <PageLink className={styles.card} page={topicsPage(match)}>
      <span className={styles.about}>
        <FittingText className={styles.league} isYielding>
          {match.leagueName.trim()}
        </FittingText>
        {match.matchTime && <KickOff matchTime={match.matchTime} />}
        <span className={styles.flag}>{texts.forumHotMatchFlag}</span>
      </span>
      <span className={styles.match}>
        <span className={styles.teams}>
          <FittingText isYielding>{match.homeTeam}</FittingText>
          <FittingText isYielding>{match.awayTeam}</FittingText>
        </span>
        <span className={styles.topics}>
          <SportBall sportsType={match.sportsType} />
          <span>
            <b>{match.topicNum}</b> {texts.forumHotMatchTopicUnit}
          </span>
        </span>
      </span>
    </PageLink>
  )
}
