/*
 * Shows a match as one link to the page that `matchPage` finds from the sport and the schedule id.
 * `MatchLine` lays out the teams, and gets the number, the state and the league as one block to
 * put before the time.
 */
import type { ForumTopicMatchModel } from '#/forum/model/feed_models.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import { MatchLine, StateWord } from '#/match/view/match_line.tsx'
import { matchPage } from '#/pages/match_page.ts'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import styles from './topic_match.module.css'

/** A match in the row of a topic that is about it. */
export function TopicMatch({ match }: { match: ForumTopicMatchModel }) {
  // `jcNo` may be an empty string. React renders that as nothing, so no empty span is left in the
  // row.
  const { sportsType, scheduleId, jcNo } = match
  return (
    <PageLink className={styles.match} page={matchPage(sportsType, scheduleId)}>
      <MatchLine
        match={match}
        home={match.homeTeam}
        away={match.awayTeam}
        beforeTime={
          <>
            {jcNo && <span className={styles.number}>{jcNo}</span>}
            <StateWord
              match={match}
              text={match.matchStateText}
              color={leagueColorOf(match.matchStateColor)}
            />
            <bdi>{match.leagueName}</bdi>
          </>
        }
      />
    </PageLink>
  )
}
