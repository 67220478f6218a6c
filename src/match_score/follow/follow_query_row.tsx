/*
 * Draws one followed match with the `Row` of its sport, mixing the user's live settings with
 * choices that are fixed for this kind of list. The settings are observed, so a change redraws the
 * row. What a tap on the star or a change of the note does is left to the caller.
 */
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import type { SportSchedule } from '#/match/sport_matches.ts'
import type { MatchRowActions } from '#/match_score/row/match_row.ts'
import type { SportList } from '#/match_score/sport_list.ts'

interface Props<S extends SportSchedule> extends Pick<MatchRowActions<S>, 'onSelectTap' | 'onNoteChanged'> {
  sport: SportList<S>
  schedule: S
  /**
   * An existing note is shown even if the setting `isIfFollowedShowNote` is off; without a note,
   * that setting decides.
   */
  note?: NoteModel
  /** Whether the star is filled. */
  isSelected?: boolean
  /** Shows the teams side by side, even if the user has chosen another layout for the lists. */
  isAlwaysHorizontal?: boolean
}

/** The row of a followed match that is over. */
export function FollowQueryRow<S extends SportSchedule>(props: Props<S>) {
  const { sport, schedule, note, isSelected = false, isAlwaysHorizontal, onSelectTap, onNoteChanged } = props
  const setting = useSubject(useService(sport.liveSetting).settingController)
  const { isOpenScoreOdds } = useOpenControl()
  // The caller's wish wins: the row is vertical only if the setting says so and
  // `isAlwaysHorizontal` isn't set.
  const isVerticalMode = setting.isVerticalMode && !isAlwaysHorizontal
  const { Row } = sport
  return (
    <Row
      schedule={schedule}
      row={{
        setting: { ...setting, isVerticalMode, isProfessional: false },
        isShowOdds: isOpenScoreOdds,
        isFollowed: isSelected,
        note,
      }}
      actions={{
        onItemTap: ({ match }) => void router.navigate(sport.routes.matchDetail(match.id)),
        onSelectTap,
        onNoteChanged,
      }}
      isShowNote={note !== undefined || setting.isIfFollowedShowNote}
      isShowDate
      isShowExplain
      isStill
    />
  )
}
