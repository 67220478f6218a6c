import { TriangleAlert } from 'lucide-react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { splitMarks } from '#/core/text/split_marks.ts'
import { topicDetailTexts } from '#/forum/intl/topic_detail_texts.ts'
import type { TopicDetailModel } from '#/forum/model/topic_detail_model.ts'
import { MatchInfoWidget } from '#/forum/topic_detail/match_info_widget.tsx'
import { Recommendation } from '#/forum/topic_detail/recommendation.tsx'
import type { TopicDetailBloc } from '#/forum/topic_detail/topic_detail_bloc.ts'
import { TopicHeader } from '#/forum/topic_detail/topic_header.tsx'
import { PageLink } from '#/match/view/page_link.tsx'
import { Web } from '#/pages/web.ts'
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import styles from './topic_detail_widget.module.css'

interface Props {
  topic: TopicDetailModel
  bloc: TopicDetailBloc
}

export function TopicDetailWidget({ topic, bloc }: Props) {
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
      <Disclaimer />
    </article>
  )
}

const linkedPaths: Partial<Record<string, () => string>> = {
  '@': OpenUrl.risksAndDisclaimersPath,
  '#': OpenUrl.valueAddedServiceAgreementPath,
}

function Disclaimer() {
  const { forumTopicDetailAgreement } = useTexts(topicDetailTexts)
  return (
    <p className={styles.disclaimer}>
      <TriangleAlert size={14} />
      <span>
        {splitMarks(forumTopicDetailAgreement, '@#').map(({ text, mark = '' }) => {
          const path = linkedPaths[mark]
          const page = path && new Web({ url: getMarkUri(HttpRequestUrlType.api, path()) })
          return (
            <PageLink key={text} page={page}>
              {text}
            </PageLink>
          )
        })}
      </span>
    </p>
  )
}
