import { SportsType } from '#/core/type/sports_type.ts'

const seams: Readonly<Record<SportsType, string>> = {
  [SportsType.football]:
    'M12 8l4 3-1.5 4.6h-5L8 11zM12 8V2M16 11l5.6-2M14.5 15.6l3.5 4.7M9.5 15.6L6 20.3M8 11L2.4 9',
  [SportsType.basketball]: 'M2 12h20M12 2v20M5 5c4 4 4 10 0 14M19 5c-4 4-4 10 0 14',
}

/** The ball of a sport. The page sets its size. */
export const SportBall = ({ sportsType }: { sportsType: SportsType }) => (
  <svg viewBox="0 0 24 24" fill="none" stroke="currentcolor" strokeWidth={1.2} aria-hidden>
    <circle cx={12} cy={12} r={10} />
    <path d={seams[sportsType]} />
  </svg>
)
