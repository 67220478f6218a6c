/*
 * Builds the icons for the events of a match from a few shared drawings and picks one by its name.
 * The elements are created once, when the module loads, and reused wherever an event is shown.
 * Colours that must follow the theme are CSS variables or currentcolor.
 */
import { MonitorPlay } from 'lucide-react'
import type { ReactNode } from 'react'
import { cornerFlag } from '#/match_detail_football/view/corner_flag.tsx'

/**
 * Shapes have to fit a field of 16 by 16. The icon is hidden from screen readers, so the event's
 * meaning has to come from text around it.
 */
const Icon = ({ children }: { children: ReactNode }) => (
  <svg width="16" height="16" viewBox="0 0 16 16" aria-hidden="true">
    {children}
  </svg>
)

/** A ball. The colour of its patches marks an own goal: those are red. */
const ball = (patches: string) => (
  <g stroke={patches}>
    {/* In the dark theme, the ball's rim needs a white edge to be visible. */}
    <circle cx="8" cy="8" r="7.5" fill="white" stroke="white" />
    <circle cx="8" cy="8" r="6.8" fill="none" />
    <path d="M8 5.2 10.7 7.1 9.7 10.3H6.3L5.3 7.1Z" fill={patches} />
    <path d="M8 5V1M10.7 7.1l3.8-1.3M9.7 10.3l2.4 3.3M6.3 10.3l-2.4 3.3M5.3 7.1 1.5 5.8" strokeWidth="1.4" />
  </g>
)

/**
 * The frame is open at the bottom, and the outcome is drawn inside it.
 */
const spotKick = (outcome: ReactNode) => (
  <>
    <path d="M1 14V2.5h14V14" fill="none" stroke="currentcolor" strokeWidth="1.5" />
    {outcome}
  </>
)

/**
 * The thin edge separates cards that overlap, as in doubleYellowToRed, where the red one is drawn
 * later and lies on top.
 */
const card = (color: string, x: number, y = 2) => (
  <rect x={x} y={y} width="8" height="11" rx="1.2" fill={color} stroke="var(--bg1)" strokeWidth=".6" />
)

const yellow = '#f5b800'
const red = 'var(--red4-color)'

/**
 * The group sets width, caps and joins, so an arrow brings only its path and colour.
 */
const arrows = (shapes: ReactNode) => (
  <Icon>
    <g fill="none" strokeWidth="1.8" strokeLinecap="round" strokeLinejoin="round">
      {shapes}
    </g>
  </Icon>
)
/**
 * This arrow is centred on x = 5 and the other on x = 11, so they stand side by side in change.
 * Alone, they are shifted by 3 and -3, which puts both at 8, the middle.
 */
const up = (
  <path d="M5 13.5v-11M2 5.5l3-3 3 3" stroke="light-dark(var(--green3-color), var(--green2-color))" />
)
const down = <path d="M11 2.5v11M8 10.5l3 3 3-3" stroke={red} />

/**
 * The corner flag of 9 by 10 is scaled by 1.4 to 12.6 by 14, and its offset keeps it inside the 16
 * units.
 */
const icons = {
  goal: <Icon>{ball('#222')}</Icon>,
  ownGoal: <Icon>{ball('#d32f2f')}</Icon>,
  penalty: <Icon>{spotKick(<g transform="translate(3.5 5) scale(.57)">{ball('#222')}</g>)}</Icon>,
  penaltyMiss: <Icon>{spotKick(<path d="m5 6 6 6m0-6-6 6" stroke={red} strokeWidth="1.8" />)}</Icon>,
  yellowCard: <Icon>{card(yellow, 4, 2.5)}</Icon>,
  redCard: <Icon>{card(red, 4, 2.5)}</Icon>,
  doubleYellowToRed: (
    <Icon>
      {card(yellow, 2, 1.5)}
      {card(red, 6, 3.5)}
    </Icon>
  ),
  /** A boot. */
  assist: (
    <Icon>
      <path
        d="M2 3h4.5l1.3 3.4 5 1.9c1.2.5 1.9 1.4 1.9 2.9H2ZM3 12.2h2v1.6H3Zm4 0h2v1.6H7Zm4 0h2v1.6h-2Z"
        fill="currentcolor"
      />
    </Icon>
  ),
  change: arrows(
    <>
      {up}
      {down}
    </>,
  ),
  comesOn: arrows(<g transform="translate(3)">{up}</g>),
  goesOff: arrows(<g transform="translate(-3)">{down}</g>),
  video: <MonitorPlay size={16} />,
  corner: (
    <Icon>
      <g transform="translate(2.5 1) scale(1.4)">{cornerFlag}</g>
    </Icon>
  ),
}

/** The icon for an event of a match. */
export const MatchEventIcon = ({ type }: { type: keyof typeof icons }) => icons[type]
