import type { ForumTopicMatchModel } from '#/forum/model/feed_models.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import { MatchLine, StateWord } from '#/match/view/match_line.tsx'
import { matchPage } from '#/pages/match_page.ts'
import styles from './topic_match.module.css'

/** A match in the row of a topic that is about it. */
export function TopicMatch({ match }: { match: ForumTopicMatchModel }) {
  const router = useRouter()
  const { sportsType, scheduleId, jcNo } = match
  return (
    <button
      type="button"
      className={styles.match}
      onClick={() => void router.navigate(matchPage(sportsType, scheduleId))}
    >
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
    </button>
  )
}
