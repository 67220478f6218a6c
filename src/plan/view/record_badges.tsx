import { Crown, Flame, type LucideIcon, Medal, Target, TrendingUp } from 'lucide-react'
import type { AuthorRecordModel } from '#/plan/model/planner_models.ts'
import { AuthorRecordType } from '#/plan/type/author_record_type.ts'
import styles from './record_badges.module.css'

const icons: Readonly<Record<AuthorRecordType, LucideIcon>> = {
  [AuthorRecordType.winRateW1]: Target,
  [AuthorRecordType.winningStreak]: Flame,
  [AuthorRecordType.recentRecord]: Medal,
  [AuthorRecordType.profitRate]: TrendingUp,
  [AuthorRecordType.historyWinningStreak]: Crown,
}

export const AuthorRecordWidget = ({ record }: { record: AuthorRecordModel }) => (
  <RecordFlagWidget record={record} isWithoutIcon />
)

/** The same with the icon of its kind. */
export function RecordFlagWidget({
  record: { value, type },
  isWithoutIcon,
}: {
  record: AuthorRecordModel
  isWithoutIcon?: boolean
}) {
  const Icon = isWithoutIcon || type === undefined ? undefined : icons[type]
  return (
    <span className={styles.record}>
      {Icon && <Icon size={10} />}
      <span className={styles.text}>{value}</span>
    </span>
  )
}

/** A record in a thin frame, such as how an author's stages end. */
export const LabelFlag = ({ children }: { children: string }) => (
  <span className={styles.label}>{children}</span>
)

/** What stands out of an author's records. */
export const HeadlineRecord = ({ record: { value, text } }: { record: AuthorRecordModel }) => (
  <span className={styles.headline}>
    <b>{value}</b>
    {text}
  </span>
)
