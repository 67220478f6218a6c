/*
 * Shows football events as cards in a layer above the page and keeps a module-wide reference to
 * the latest layer. Opening a popup closes the one before it and starts a timer for the new one.
 * Inside the layer, React state holds the events not yet tapped: a tap opens the match and takes
 * its card away, and a tap on the last card closes the layer.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { type OpenLayer, router } from '#/framework/vq_router2/router_delegate.ts'
import { FootballMatchStatusHelper } from '#/match/helper/football_match_status_helper.ts'
import { MatchPastimeHelper } from '#/match/helper/match_pastime_helper.ts'
import { footballTexts } from '#/match/intl/football_texts.ts'
import type { FootballMatchModel, FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { ScoreEvent } from '#/match_score/alert/live_event_handle_service.ts'
import { FootballLiveChangeType } from '#/match_score_football/type/football_live_change_type.ts'
import { GoalIcon } from '#/match_score_football/view/score/goal_icon.tsx'
import { FootballMatchDetail } from '#/pages/match_detail_football.ts'
import { useClock } from '#/ui/view_kit/text/use_clock.ts'
import styles from './live_event_toast.module.css'

const shownForMs = 5000
/**
 * Further events wait until a tap makes room. Those still waiting when the time is up are not
 * shown.
 */
const mostCards = 3

type FootballEvent = ScoreEvent<FootballScheduleModel, FootballLiveChangeType>

/**
 * This stays set after a timer or a tap has closed the layer, so `close` may be called more than
 * once on the same layer.
 */
let shown: OpenLayer<void> | undefined

/** Shows goals and red cards in a popup over the current page. New ones replace those that are still shown. */
export const LiveEventToast = {
  show(events: readonly FootballEvent[]): void {
    LiveEventToast.dismiss()
    const layer = router.showLayer((close) => <EventCards events={events} onLastTap={close} />, {
      level: 'alert',
    })
    shown = layer
    // The timer holds its own `layer` and does not read `shown`. If a second popup opens after 3
    // seconds, the first timer fires at 5 seconds on the old layer, and the new one stays until 8.
    setTimeout(() => layer.close(), shownForMs)
  },
  dismiss: (): void => shown?.close(),
}

function EventCards({ events, onLastTap }: { events: readonly FootballEvent[]; onLastTap: () => void }) {
  const [left, setLeft] = useState(events)
  // The match id is the key of a card, so a batch should hold no more than one event for a match.
  return (
    <div className={styles.cards} role="status">
      {left.slice(0, mostCards).map((event) => (
        <EventCard
          key={event.schedule.match.id}
          event={event}
          onTap={() => {
            // Events are compared by identity. From events 1 to 4, a tap on 2 leaves 1, 3 and 4,
            // and 4 becomes visible.
            if (left.length > 1) setLeft(left.filter((other) => other !== event))
            else onLastTap()
            void router.navigate(new FootballMatchDetail({ matchId: event.schedule.match.id }))
          }}
        />
      ))}
    </div>
  )
}

function EventCard({ event, onTap }: { event: FootballEvent; onTap: () => void }) {
  const { schedule, changeTypes } = event
  const { match, league } = schedule
  const { homeScore, awayScore, homeRedCard, awayRedCard } = FootballLiveChangeType
  const isHomeGoal = changeTypes.has(homeScore)
  const isAwayGoal = changeTypes.has(awayScore)
  // A goal decides the look of the card: with it come the scores and the goal icon, even if there
  // was a red card too. An event without a goal is drawn as a red card.
  const isGoal = isHomeGoal || isAwayGoal
  // `|| undefined` leaves the attribute out. With `false`, React would write
  // `data-changed="false"`, and a style that tests for the attribute would still match.
  return (
    <button type="button" className={styles.card} onClick={onTap}>
      <span className={styles.match}>
        <span className={styles.name}>{league.shortName}</span>
        <MatchState match={match} />
      </span>
      <span className={styles.sides}>
        <span className={styles.name} data-changed={isHomeGoal || changeTypes.has(homeRedCard) || undefined}>
          {match.homeTeam}
        </span>
        {isGoal && <b data-changed={isHomeGoal || undefined}>{match.homeScore ?? 0}</b>}
        <span className={styles.name} data-changed={isAwayGoal || changeTypes.has(awayRedCard) || undefined}>
          {match.awayTeam}
        </span>
        {isGoal && <b data-changed={isAwayGoal || undefined}>{match.awayScore ?? 0}</b>}
      </span>
      {isGoal ? <GoalIcon size={22} /> : <span className={styles.redCard} />}
    </button>
  )
}

function MatchState({ match }: { match: FootballMatchModel }) {
  const texts = useTexts(footballTexts)
  const state = useClock((now) => {
    const { status, actualStartTime } = match
    if (actualStartTime && status === FootballMatchStatus.firstHalf) {
      return `${MatchPastimeHelper.firstHalfPasTimeText(now, actualStartTime)}'`
    }
    if (actualStartTime && status === FootballMatchStatus.secondHalf) {
      return `${MatchPastimeHelper.secondHalfPasTimeText(now, actualStartTime)}'`
    }
    // This also serves a half in play whose actual start is unknown, as no minute can be worked
    // out then.
    return FootballMatchStatusHelper.description(texts, status)
  })
  return <span>{state}</span>
}
