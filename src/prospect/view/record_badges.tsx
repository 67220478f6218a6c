/*
 * Draws the short records that praise an author, in four styles from a coloured badge with an icon
 * to a plain text. The coloured badge takes its look from the two tables, where a sport takes
 * precedence over the type of record. The other styles use no table: they show the texts they are
 * given, and the tag also brings its own colours.
 */
import { Crown, Flame, type LucideIcon, Medal, TrendingUp, Trophy, Users } from 'lucide-react'
import { SportsType } from '#/core/type/sports_type.ts'
import { SportBall } from '#/match/view/sport_ball.tsx'
import type { AuthorTagModel } from '#/prospect/model/author_models.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'
import styles from './record_badges.module.css'

/**
 * The Record type makes the compiler demand an entry for each record type, and AuthorRecordWidget
 * relies on finding one. The longest streak and the profit rate share a colour, so only their
 * icons tell them apart.
 */
const looks: Readonly<Record<AuthorRecordType, readonly [color: string, Icon: LucideIcon]>> = {
  [AuthorRecordType.leagueWinRate]: ['#0fad46', Trophy],
  [AuthorRecordType.winningStreak]: ['#fe3b18', Flame],
  [AuthorRecordType.recentRecord]: ['#f0a349', Medal],
  [AuthorRecordType.popularityRank]: ['#53a6f3', Users],
  [AuthorRecordType.maxWinningStreak]: ['#d03418', Crown],
  [AuthorRecordType.profitRate]: ['#d03418', TrendingUp],
}

/**
 * These are theme variables, unlike the fixed colours above, so they follow whatever the theme
 * defines.
 */
const sportColors: Readonly<Record<SportsType, string>> = {
  [SportsType.football]: 'var(--design-orange)',
  [SportsType.basketball]: 'var(--design-red)',
}

interface AuthorRecordProps {
  text: string
  /**
   * Without a type and a sport, the badge has neither icon nor background, just its text.
   */
  type?: AuthorRecordType
  /** If set, the icon and the colour show the sport instead of the type. */
  sportsType?: SportsType
}

/** A record in words, with an icon. */
export function AuthorRecordWidget({ text, type, sportsType }: AuthorRecordProps) {
  // A text of nothing but spaces counts as empty, so no coloured shape without words is left
  // behind.
  if (!text.trim()) return null
  // The empty array leaves both the colour and the icon undefined. Comparing with undefined keeps
  // a type whose value is 0 from being taken for a missing one.
  const [typeColor, Icon] = type === undefined ? [] : looks[type]
  const background = sportsType ? sportColors[sportsType] : typeColor
  // React writes this data attribute as "true" or "false", so a style has to match its value and
  // not merely its presence.
  return (
    <span className={styles.record} data-coloured={background !== undefined} style={{ background }}>
      {sportsType ? <SportBall sportsType={sportsType} /> : Icon && <Icon />}
      <span className={styles.text}>{text}</span>
    </span>
  )
}

/**
 * Has no check for blank text, unlike AuthorRecordWidget: the outer element is drawn even then.
 */
export const SimpleRecordWidget = ({ text }: { text: string }) => (
  <span className={styles.simple}>
    <span className={styles.text}>{text}</span>
  </span>
)

/** A record in a frame. The label in front says what it is. */
export const HalfFullRecordWidget = ({ text, label }: { text: string; label?: string }) => (
  <span className={styles.framed}>
    {label && <span className={styles.label}>{label}</span>}
    <span className={styles.text}>{text}</span>
  </span>
)

/** A record above its description, in colours from the server. */
export const AuthorTagWidget = ({ tag }: { tag: AuthorTagModel }) => (
  <span
    className={styles.tag}
    data-theme="light"
    style={{ '--tag-color': tag.backgroundColor, '--tag-ground': tag.backgroundColorLight }}
  >
    <b>{tag.descValue}</b>
    {tag.descText && <span>{tag.descText}</span>}
  </span>
)
