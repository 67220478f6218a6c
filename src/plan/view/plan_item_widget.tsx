/*
 * Draws one issue as a link with a coloured bar, its title, the match or a notice, and then a
 * record or a result stamp. `matchStatus` steers most of this, together with `isOnSale` for the
 * bar.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { MatchLine } from '#/match/view/match_line.tsx'
import { rowTexts } from '#/plan/intl/row_texts.ts'
import type { PlanModel } from '#/plan/model/plan_models.ts'
import { PlanMatchStatus } from '#/plan/type/plan_match_status.ts'
import { PeriodTitle } from '#/plan/view/period_title.tsx'
import { PlanLink } from '#/plan/view/plan_links.tsx'
import { HeadlineRecord } from '#/plan/view/record_badges.tsx'
import { ResultStamp } from '#/plan/view/result_stamp.tsx'
import styles from './plan_item_widget.module.css'

const { haveMatch, notHaveMatch, matchEnd } = PlanMatchStatus

/** One issue of a plan in one line. A tap opens its page. */
export function PlanItemWidget({ plan }: { plan: PlanModel }) {
  const texts = useTexts(rowTexts)
  const { periodId, matchStatus, match, isOnSale, record, result } = plan
  // An ended match is still shown by its teams. The status alone isn't enough: without a `match`
  // the row falls back to the notice.
  const isKnown = matchStatus === haveMatch || matchStatus === matchEnd
  // Matters only for a plan that isn't on sale, since `isOnSale` wins when the bar is drawn. A
  // missing status counts as past.
  const state = matchStatus === notHaveMatch ? 'coming' : 'past'
  return (
    <PlanLink periodId={periodId} className={styles.plan}>
      <span className={styles.bar} data-state={isOnSale ? 'onSale' : state} />
      <span className={styles.about}>
        <PeriodTitle plan={plan} />
        {match && isKnown ? (
          <span className={styles.match}>
            <MatchLine match={match} home={match.homeName} away={match.awayName} />
          </span>
        ) : (
          texts.planMatchStatusNoMatch
        )}
      </span>
      {matchStatus !== matchEnd && record?.value && record.text && <HeadlineRecord record={record} />}
      {result && <ResultStamp result={result} />}
    </PlanLink>
  )
}
