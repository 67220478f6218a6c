/*
 * Draws the card of a match inside a topic that is being written. The match and the pick come from
 * the parent, which also handles deleting and editing. The number of related topics is the one
 * thing that the card loads itself, and the card is complete without it.
 */
import { ChevronDown, ChevronRight, X } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { pickTexts } from '#/forum/intl/pick_texts.ts'
import { playTypeName } from '#/forum/intl/play_type_name.ts'
import { chosenLineOf, type MatchInfoModel } from '#/forum/model/match_info_model.ts'
import { PlayTypeOptions } from '#/forum/pick/play_type_options.tsx'
import { IForumRemoteService } from '#/forum/service/forum_remote_service.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { ContentBloc } from '#/framework/vq_rx_bloc/content_bloc.ts'
import { KickOff, Teams } from '#/match/view/match_line.tsx'
import { matchPage } from '#/pages/match_page.ts'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { useFirstLoad } from '#/ui/view_kit/refresh/use_first_load.ts'
import styles from './match_info_widget.module.css'

interface Props {
  /** Use the `scheduleId` of its match as the `key` of this view. */
  pick: MatchInfoModel
  /**
   * The card doesn't remove itself; the parent has to drop the pick.
   */
  onDelete: () => void
  /**
   * Called from the button with the pick, which exists only if a line is chosen.
   */
  onEdit: () => void
}

/** A match of the topic that the user is writing, with the user's pick. */
export function MatchInfoWidget({ pick, onDelete, onEdit }: Props) {
  const texts = useTexts(pickTexts)
  const { viewClose } = useTexts(viewTexts)
  const { match } = pick
  const { sportsType, scheduleId, matchTime } = match
  // Held separately, because `ContentBloc` gets just a function and can't dispose of the service
  // behind it.
  const service = useBloc((it) => it.getRequired(IForumRemoteService))
  // The function keeps the ids with which the bloc was made. That is why the view needs its `key`:
  // another match then gets a new bloc, not the count of the one before.
  const bloc = useBloc(() => new ContentBloc(() => service.getTopicCount(sportsType, scheduleId)))
  // Starts the request; making the bloc doesn't.
  useFirstLoad(bloc.contentProgress, () => bloc.load())
  // Undefined until the number has arrived. `Boolean` hides both undefined and 0, while a bare
  // `count &&` would draw the 0.
  const count = useSubject(bloc.content)
  // Here `PlayTypeOptions` gets no `onOptionTap`, unlike in the sheet: the whole button is one
  // target, and it leads to editing.
  const line = chosenLineOf(pick)
  return (
    <div className={styles.card}>
      <div className={styles.head}>
        <span className={styles.league}>
          <bdi>{match.leagueName}</bdi> {matchTime && <KickOff matchTime={matchTime} />}
        </span>
        {Boolean(count) && <span className={styles.count}>{texts.forumNumberOfRelatedTopics(count!)}</span>}
        <button type="button" className={bars.iconButton} aria-label={viewClose} onClick={onDelete}>
          <X size={16} />
        </button>
      </div>
      <PageLink className={styles.match} page={matchPage(sportsType, scheduleId)}>
        <Teams match={match} home={match.homeTeam} away={match.awayTeam} />
        <ChevronRight size={16} />
      </PageLink>
      {line && (
        <button type="button" className={styles.pick} onClick={onEdit}>
          <span className={styles.play}>
            {playTypeName(texts, sportsType, line.playType)}
            <ChevronDown size={12} />
          </span>
          <PlayTypeOptions sportsType={sportsType} line={line} />
        </button>
      )}
    </div>
  )
}
