/*
 * Puts FeedbackForm above a web page with questions and adds a button that opens the history of
 * earlier feedback. The page itself holds the text of the form, because the click on the title has
 * to read it too. The current user supplies the number that decides whether the history button has
 * a mark, and a visit to the history is followed by a refresh of that number.
 */
import { useState } from 'react'
import { useUserLoginStatus } from '#/account/hook/use_user_login_status.ts'
import { refreshUntilKnown } from '#/account/service/refresh_until_known.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { buildSettings } from '#/core/config/build_settings.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { feedbackTexts } from '#/member/intl/feedback_texts.ts'
import { FeedbackForm } from '#/member/view/feedback/feedback_form.tsx'
import { HttpProxySetting } from '#/pages/setting.ts'
import { Web } from '#/pages/web.ts'
import buttons from '#/ui/theme/button.module.css'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { WebPage } from '#/ui/web/router.tsx'
import styles from './feedback_page.module.css'

/** A form for feedback to the operators, with the answers to frequent questions below. */
export function FeedbackPage() {
  const texts = useTexts(feedbackTexts)
  const router = useRouter()
  // May be undefined. A missing user or feedbackNum counts as 0, which shows no mark; the mark
  // appears from 1 on.
  const { currentUser } = useUserLoginStatus()
  const loginManager = useService(IUserLoginManager)
  const [content, setContent] = useState('')

  // The refresh has to wait for the navigation: started earlier, it could still fetch the old
  // number. Nothing here depends on its result, so it isn't awaited in turn.
  async function openHistory() {
    const url = getMarkUri(HttpRequestUrlType.api, '/account/feedbacklist')
    await router.navigate(new Web({ url, title: texts.meFeedbackHistory }))
    // The user has seen the answers to their feedback. So the number of unread answers has changed.
    void refreshUntilKnown(loginManager)
  }
  function openProxySetting() {
    // The whole text has to match exactly, blanks included. With any other text, a click on the
    // title does nothing.
    if (content === buildSettings.debugCode) void router.navigate(new HttpProxySetting())
  }
  return (
    <PageFrame
      className={styles.page}
      title={<span onClick={openProxySetting}>{texts.meFeedbackTitle}</span>}
      actions={
        <button type="button" className={`${buttons.text} ${styles.history}`} onClick={openHistory}>
          {texts.meFeedbackHistory}
          {(currentUser?.feedbackNum ?? 0) > 0 && <i className={styles.news} />}
        </button>
      }
    >
      <div className={styles.form}>
        <FeedbackForm content={content} onContentChanged={setContent} />
      </div>
      <div className={styles.questions}>
        <WebPage url={getMarkUri(HttpRequestUrlType.api, '/account/questions')} isNoAppBar isPart />
      </div>
    </PageFrame>
  )
}
