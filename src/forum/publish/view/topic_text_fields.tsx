import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import { OpenContentField } from '#/forum/publish/editor/open_content_field.tsx'
import type { TopicTexts } from '#/forum/publish/topic_texts.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useGrowingField } from '#/ui/view_kit/text/use_growing_field.ts'
import styles from './publish_form.module.css'

interface Props extends Omit<Parameters<typeof OpenContentField>[0], 'written'> {
  written: TopicTexts
}

/** The fields for the title and for the public part. */
export function TopicTextFields({ written, ...editor }: Props) {
  const texts = useTexts(publishTexts)
  const [length, setLength] = useState(written.title.value.length)
  return (
    <section className={styles.box}>
      <div className={styles.heading}>
        <h2>{texts.forumPublishTopicTitle}</h2>
        <span className={styles.count}>{texts.forumPublishTopicWordCountTips(length)}</span>
      </div>
      <input
        className={styles.input}
        // The field is uncontrolled, because React would reset a controlled one while the keyboard is still composing a
        // word.
        defaultValue={written.title.value}
        placeholder={texts.forumPublishTopicTitleHint}
        aria-label={texts.forumPublishTopicTitle}
        onChange={({ target }) => {
          written.title.next(target.value)
          setLength(target.value.length)
        }}
      />
      <hr className={styles.divider} />
      <h2 className={styles.heading}>{texts.forumPublishTopicOpenContent}</h2>
      <OpenContentField written={written} {...editor} />
    </section>
  )
}
/** The field for the hidden part. */
export function FeeContentInput({ content }: { content: SeededSubject<string> }) {
  const texts = useTexts(publishTexts)
  const { length } = useSubject(content)
  const field = useGrowingField()
  return (
    <section className={styles.box}>
      <h2 className={styles.heading}>{texts.forumPublishTopicFeeContent}</h2>
      <textarea
        ref={field}
        className={styles.input}
        rows={6}
        defaultValue={content.value}
        placeholder={texts.forumPublishTopicContentHint}
        aria-label={texts.forumPublishTopicFeeContent}
        onChange={({ target }) => content.next(target.value)}
      />
      <span className={styles.count}>{texts.forumPublishTopicWordCountTips(length)}</span>
    </section>
  )
}
