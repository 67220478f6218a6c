import { CirclePlus } from 'lucide-react'
import { useTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import type { MatchInfoModel } from '#/forum/model/match_info_model.ts'
import { selectPick } from '#/forum/pick/game_select_widget.tsx'
import { MatchInfoWidget } from '#/forum/pick/match_info_widget.tsx'
import { selectMatch } from '#/forum/pick/select_league_main_page.tsx'
import type { PublishTopicBloc } from '#/forum/publish/publish_topic_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { OpenLayer } from '#/framework/vq_router2/router_delegate.ts'
import styles from './publish_form.module.css'

/** The matches that the topic is about, each with the author's pick. */
export function PickedMatches({ bloc, mostMatches }: { bloc: PublishTopicBloc; mostMatches: number }) {
  const texts = useTexts(publishTexts)
  const matches = useSubject(bloc.matchList)

  async function take(choice: OpenLayer<MatchInfoModel>) {
    const pick = await choice
    if (pick) bloc.addPick(pick)
  }
  return (
    <section className={styles.matches}>
      {matches.map((pick) => (
        <MatchInfoWidget
          key={pick.match.scheduleId}
          pick={pick}
          onDelete={() => bloc.removePick(pick)}
          onEdit={() => void take(selectPick(pick))}
        />
      ))}
      {matches.length < mostMatches && (
        <button type="button" className={styles.row} onClick={() => void take(selectMatch(matches))}>
          <span className={styles.grow}>{texts.forumPublishTopicSelectMatchHint}</span>
          <CirclePlus size={18} />
        </button>
      )}
    </section>
  )
}
