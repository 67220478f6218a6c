/*
 * Hands an article's schedule to the shared MatchLine, with the match number in brackets before
 * the time and the league's name in brackets after it.
 */
import { MatchLine } from '#/match/view/match_line.tsx'
import type { ScheduleSimpleModel } from '#/prospect/model/article_models.ts'
import styles from './article_match.module.css'

/** The match that an article is on, if it is on one. */
export function ArticleMatch({ schedule: { match, league } = {} }: { schedule?: ScheduleSimpleModel }) {
  // The default {} stands in only for an undefined schedule, so an article without a schedule ends
  // here too.
  if (!match) return null
  return (
    <p className={styles.match}>
      <MatchLine
        match={{ ...match, leagueId: league?.id }}
        home={match.homeName}
        away={match.awayName}
        beforeTime={match.jcNo && `[${match.jcNo}]`}
        afterTime={league && <bdi>{`[${league.name}]`}</bdi>}
      />
    </p>
  )
}
