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

interface RecordProps {
  record: AuthorRecordModel
  hasIcon?: boolean
}

/** A record of an author as a small badge. The icon shows what kind of record it is. */
export function RecordFlagWidget({ record: { value, type }, hasIcon }: RecordProps) {
  const Icon = hasIcon && type !== undefined ? icons[type] : undefined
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

/** The author's most remarkable record, in large type. */
export const HeadlineRecord = ({ record: { value, text } }: { record: AuthorRecordModel }) => (
  <span className={styles.headline}>
    <b>{value}</b>
    {text}
  </span>
)
