import { useTexts } from '#/core/intl/texts.ts'
import { footballLiveTexts } from '#/match_detail_football/intl/football_live_texts.ts'
import type {
  MatchEventModel,
  MatchEventType,
} from '#/match_detail_football/live/events/match_event_model.ts'
import styles from './events_view.module.css'

type Label = Extract<keyof typeof footballLiveTexts.zh_CN, `maDeFoEvent${string}`>

/** The words for the kinds of events. Cards have no word, since their icon says enough. */
const labels = {
  goal: 'maDeFoEventGoal',
  penalty: 'maDeFoEventPenalty',
  penaltyMiss: 'maDeFoEventPenaltyMiss',
  ownGoal: 'maDeFoEventOwnGoal',
  doubleYellowToRed: 'maDeFoEventTwoYellowToRed',
  change: 'maDeFoEventChangePlayer',
  video: 'maDeFoEventVideo',
} as const satisfies Partial<Record<MatchEventType, Label>>

/** The text of an event: the players and what they did. */
export function EventText({ event: { type, name, secondName } }: { event: MatchEventModel }) {
  const texts = useTexts(footballLiveTexts)
  if (type === 'corner') return texts.maDeFoEventCornerTips(name)
  const label = type in labels && texts[labels[type as keyof typeof labels]]
  return (
    <>
      {secondName && <span className={styles.comesOn}>{secondName}</span>}
      <span className={type === 'change' ? styles.goesOff : styles.name}>{name}</span>
      {label && <small className={styles.label}>{label}</small>}
    </>
  )
}
