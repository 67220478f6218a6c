/*
 * Lays out the detail page of one topic from the model it is given. The bloc isn't read here: it
 * is asked to reload after the header reports an edit, and is handed on to the recommendation
 * section. Parts without data are left out, so a topic about no match has no empty list.
 */
import { useTexts } from '#/core/intl/texts.ts'
import { topicDetailTexts } from '#/forum/intl/topic_detail_texts.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import { MatchInfoWidget } from '#/forum/topic_detail/match_info_widget.tsx'
import { Recommendation } from '#/forum/topic_detail/recommendation.tsx'
import type { TopicDetailBloc } from '#/forum/topic_detail/topic_detail_bloc.ts'
import { TopicHeader } from '#/forum/topic_detail/topic_header.tsx'
import { Disclaimer } from '#/ui/view/disclaimer.tsx'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import styles from './topic_detail_widget.module.css'

interface Props {
  topic: TopicDetailModel
  bloc: TopicDetailBloc
}

export function TopicDetailWidget({ topic, bloc }: Props) {
  const texts = useTexts(topicDetailTexts)
  // Either a price or a free view type brings up the recommendation: yuanbao 0 with freeViewType
  // 'like' shows it, yuanbao 0 without a freeViewType doesn't.
  const { matches, publicContent, yuanbao, freeViewType } = topic
  return (
    <article className={styles.topic}>
      <TopicHeader topic={topic} onEdited={() => void bloc.reload()} />
      {matches.length > 0 && (
        <ul className={styles.matches}>
          {matches.map(({ match }) => (
            <li key={`${match.sportsType} ${match.scheduleId}`}>
              <MatchInfoWidget match={match} />
            </li>
          ))}
        </ul>
      )}
      {publicContent && <HtmlView html={publicContent} writtenBy="user" className={styles.text} />}
      {(yuanbao > 0 || freeViewType) && <Recommendation topic={topic} bloc={bloc} />}
      <Disclaimer>{texts.forumTopicDetailAgreement}</Disclaimer>
    </article>
  )
}
