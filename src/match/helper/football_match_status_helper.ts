/*
 * Turns the status of a football match into its label and colour. The label goes through a table
 * from status to text key, so the language is decided by the texts that the caller passes. The
 * colour rules are shared with basketball.
 */
import { matchStatusColor } from '#/match/helper/match_status_helper.ts'
import type { FootballTexts } from '#/match/intl/football_texts.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'

/**
 * The literal types kept by `as const` let `description` index the texts with these values.
 */
const textKeys = {
  [FootballMatchStatus.postpone]: 'foMatchStatusPostpone',
  [FootballMatchStatus.interrupt]: 'foMatchStatusInterrupt',
  [FootballMatchStatus.cut]: 'foMatchStatusCut',
  [FootballMatchStatus.pending]: 'foMatchStatusPending',
  [FootballMatchStatus.cancel]: 'foMatchStatusCancel',
  [FootballMatchStatus.end]: 'foMatchStatusEnd',
  [FootballMatchStatus.notStarted]: 'foMatchStatusNotStarted',
  [FootballMatchStatus.firstHalf]: 'foMatchStatusFirstHalf',
  [FootballMatchStatus.half]: 'foMatchStatusHalf',
  [FootballMatchStatus.secondHalf]: 'foMatchStatusSecondHalf',
  [FootballMatchStatus.overTime]: 'foMatchStatusOverTime',
  [FootballMatchStatus.penalty]: 'foMatchStatusPenalty',
} as const

export const FootballMatchStatusHelper = {
  /** A view passes `useTexts(footballTexts)`. */
  description: (texts: FootballTexts, status: FootballMatchStatus): string => texts[textKeys[status]],
  // Names `half` as the break. `playingColor` replaces the default green of a match in play.
  color: (status: FootballMatchStatus, playingColor?: string): string | undefined =>
    matchStatusColor(status, FootballMatchStatus.half, playingColor),
}
