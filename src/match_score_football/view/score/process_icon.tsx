/*
 * Picks the small picture for an event by its data type and, for cards, by its event type. The
 * flag and the cards are built once when the module loads, and the same elements are used for all
 * events; only the ball is created per call. Each picture is 12 by 12 and hidden from screen
 * readers.
 */
import type { ReactNode } from 'react'
import type { SimpeProcessEventModel } from '#/match_score_football/model/simple_process_model.ts'
import {
  FootballSimpleProcessDataType,
  FootballSimpleProcessEventType,
} from '#/match_score_football/type/football_simple_process_type.ts'
import { GoalIcon } from '#/match_score_football/view/score/goal_icon.tsx'

const { goal, corner, card } = FootballSimpleProcessDataType
const { ownGoal, redCard, yellowCard, yellowToRedCard } = FootballSimpleProcessEventType

/** The icon of an event. `undefined` for shots, and for events that this version doesn't know. */
export function processIcon({ dataType, eventType }: SimpeProcessEventModel): ReactNode {
  // An own goal is recognised by its event type as well, so it gets the ball whatever its data
  // type is. This test must come before the one that turns away everything but cards.
  if (dataType === goal || eventType === ownGoal) return <GoalIcon size={12} />
  if (dataType === corner) return cornerFlag
  if (dataType !== card) return undefined
  // A card without an event type, or with one that has no entry in `cards`, gets no icon.
  return eventType && cards[eventType]
}

const drawing = (content: ReactNode) => (
  <svg width="12" height="12" viewBox="0 0 12 12" aria-hidden="true">
    {content}
  </svg>
)

const cornerFlag = drawing(
  <>
    <path d="M3 1v10" stroke="var(--text3)" strokeLinecap="round" />
    <path d="M3.5 1.5 10 4 3.5 6.5z" fill="var(--design-blue)" />
  </>,
)

/**
 * A card is 6.5 wide, so x = 2.75 centres a single one in the 12 units: (12 - 6.5) / 2.
 */
const cardAt = (x: number, color: string) => <rect x={x} y="1.5" width="6.5" height="9" rx="1" fill={color} />

/**
 * For `yellowToRedCard` the cards cover 1 to 7.5 and 4.5 to 11. They overlap by 3 units, and the
 * second lies on top because it is drawn later.
 */
const cards: { readonly [Type in FootballSimpleProcessEventType]?: ReactNode } = {
  [redCard]: drawing(cardAt(2.75, 'var(--special2)')),
  [yellowCard]: drawing(cardAt(2.75, 'var(--special1)')),
  [yellowToRedCard]: drawing(
    <>
      {cardAt(1, 'var(--special1)')}
      {cardAt(4.5, 'var(--special2)')}
    </>,
  ),
}
