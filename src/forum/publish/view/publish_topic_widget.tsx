import { useEffect, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { publishTexts } from '#/forum/intl/publish_texts.ts'
import type { PublishTopicBloc } from '#/forum/publish/publish_topic_bloc.ts'
import { AgreeRule, contentRuleUrl } from '#/forum/publish/view/agree_rule.tsx'
import { BoardRow } from '#/forum/publish/view/board_row.tsx'
import { PickedMatches } from '#/forum/publish/view/picked_matches.tsx'
import { PriceRow } from '#/forum/publish/view/price_row.tsx'
import { FeeContentInput, TopicTextFields } from '#/forum/publish/view/topic_text_fields.tsx'
import { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import { Failure } from '#/framework/vq/result.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { Web } from '#/pages/web.ts'
import { TitleRadio } from '#/ui/view_kit/control/title_radio.tsx'
import { ConfirmDialog, ConfirmDialogResult } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import styles from './publish_form.module.css'

/** The form of a new topic. */
export function PublishTopicWidget({ bloc }: { bloc: PublishTopicBloc }) {
  const texts = useTexts(publishTexts)
  const config = useSubject(bloc.forumConfig)
  const price = useSubject(bloc.price)
  const viewType = useSubject(bloc.freeTopicViewType)
  const hasMatch = useSubject(bloc.matchList).length > 0
  const leftCount = useSubject(bloc.leftTopicCount)

  useEffect(() => {
    void bloc.loadBallPubList()
    void bloc.loadLeftTopicCount()
  }, [bloc])

  return (
    <>
      {config && <PickedMatches bloc={bloc} mostMatches={config.themeMatchNum} />}
      <TopicTextFields
        written={bloc.texts}
        uploadImage={(picture) => bloc.uploadImage(picture)}
        formats={onlyPictures}
      />
      {bloc.hasHiddenPart && <FeeContentInput content={bloc.texts.content} />}
      <section className={styles.rows}>
        {config ? <PriceRow bloc={bloc} config={config} /> : <MissingSettings bloc={bloc} />}
        {price < 1 && hasMatch && (
          <div className={styles.row}>
            {viewTypes.map(([value, name]) => (
              <TitleRadio
                key={value}
                title={texts[name]}
                value={value}
                groupValue={viewType}
                onChanged={(chosen) => bloc.freeTopicViewType.next(chosen)}
              />
            ))}
          </div>
        )}
        <BoardRow bloc={bloc} />
      </section>
      {leftCount !== undefined && (
        <p className={styles.left}>{texts.forumPublishTopicUserLeftPublishTopicCount(leftCount)}</p>
      )}
      <RuleLine bloc={bloc} />
    </>
  )
}

const onlyPictures = ['image']

const viewTypes = [
  [FreeTopicViewType.like, 'forumPublishTopicViewTypeLike'],
  [FreeTopicViewType.follow, 'forumPublishTopicViewTypeFollow'],
  [FreeTopicViewType.unlimit, 'forumPublishTopicViewTypeUnlimit'],
] as const

/** Stands in for the form while the settings are missing. Without them there are neither prices nor matches. */
function MissingSettings({ bloc }: { bloc: PublishTopicBloc }) {
  const texts = useTexts(publishTexts)
  const [hasFailed, setHasFailed] = useState(false)
  useEffect(() => {
    if (!hasFailed) void bloc.loadConfig().then((result) => setHasFailed(result instanceof Failure))
  }, [bloc, hasFailed])
  if (!hasFailed) {
    return (
      <div className={styles.row}>
        <Spinner size={16} />
      </div>
    )
  }
  return (
    <button type="button" className={styles.row} onClick={() => setHasFailed(false)}>
      {texts.settingsFailed}
    </button>
  )
}

/** The author's consent to the rules. It is only possible after the author has opened them. */
function RuleLine({ bloc }: { bloc: PublishTopicBloc }) {
  const texts = useTexts(publishTexts)
  const router = useRouter()
  const { isAgreeRule } = bloc.texts

  async function agree() {
    if (isAgreeRule.value || bloc.isReadedRule) return isAgreeRule.next(!isAgreeRule.value)
    const answer = await ConfirmDialog.simple(texts.forumPublishContentViewRuleFirstTips)
    if (answer !== ConfirmDialogResult.confirm) return
    void router.navigate(new Web({ url: contentRuleUrl() }))
    bloc.setIsReadedRule()
  }
  return (
    <div className={styles.rule}>
      <AgreeRule
        isAgreed={isAgreeRule}
        onTap={() => void agree()}
        onContentRuleOpened={() => bloc.setIsReadedRule()}
      />
    </div>
  )
}
