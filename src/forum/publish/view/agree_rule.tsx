import { Agreement, AgreementLink } from '#/account/view/agreement.tsx'
import { OpenUrl } from '#/core/config/open_url.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { splitMarks } from '#/core/text/split_marks.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'

export const contentRuleUrl = () =>
  getMarkUri(HttpRequestUrlType.api, OpenUrl.forumTopicPublishContentRulePath())
const forumRuleUrl = () => getMarkUri(HttpRequestUrlType.api, OpenUrl.forumTopicPublishForumRulePath())

interface Props {
  isAgreed: SeededSubject<boolean>
  /** Called by a tap instead of changing the consent. */
  onTap?: () => void
  onContentRuleOpened?: () => void
}

/** The author's consent to the rules, with links to the rules. */
export function AgreeRule({
  isAgreed,
  onTap = () => isAgreed.next(!isAgreed.value),
  onContentRuleOpened,
}: Props) {
  const texts = useTexts(publishTexts)
  return (
    <Agreement isAgreed={useSubject(isAgreed)} onChanged={onTap}>
      {splitMarks(texts.forumPublishRuleTips, '~#').map(({ text, mark }) => {
        if (!mark) return text
        const isContentRule = mark === '#'
        return (
          <AgreementLink
            key={text}
            url={isContentRule ? contentRuleUrl() : forumRuleUrl()}
            onOpened={isContentRule ? onContentRuleOpened : undefined}
          >
            {text}
          </AgreementLink>
        )
      })}
    </Agreement>
  )
}
