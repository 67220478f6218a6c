/*
 * Serves small web pages about a user's account: closing it, applying to add to articles late, and
 * reading earlier feedback. The two pages with an order work in pairs: the GET route draws a text
 * with one button, and the POST route on the same path carries the order out. Guests can open the
 * pages, with a login button in place of the order, while the POST routes call requireUser before
 * they change anything.
 */
import { endpoints, get, post } from '../http/endpoint.ts'
import { refusal, result } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { barScript, escapeHtml, languageOf, loginButton, orderScript, webPage } from '../http/web_page.ts'
import { inLanguage, type Names } from '../season/names.ts'

/**
 * Shared by both pages with an order. The text and the button are resolved to one language here,
 * but the title goes to webPage with all its languages, so callers pass the full set for each.
 */
function pageWithOrder(request: ServerRequest, title: Names, text: Names, order: Names, told: string[]) {
  const language = languageOf(request)
  const button = `<button onclick="send(this)">${inLanguage(order, language)}</button>`
  return webPage(
    request,
    title,
    `<section><p>${inLanguage(text, language)}</p>
    ${request.user ? button : loginButton}<p id="answer" role="status"></p></section>`,
    barScript + orderScript(told),
  )
}

/** Web pages on which users change something about their account. */
export default endpoints(({ accounts }) => [
  get('api', '/member/mycancell', (request) =>
    pageWithOrder(
      request,
      ['注销账号', '註銷賬號', 'Close the account'],
      [
        '注销后无法恢复。请先用完球币和优惠券。',
        '註銷後無法恢復。請先用完球幣和優惠券。',
        'There is no way back. Use your coins and coupons first.',
      ],
      ['确认注销', '確認註銷', 'Close it'],
      ['logout', 'navigator.pop'],
    ),
  ),
  post('api', '/member/mycancell', ({ requireUser }) => {
    accounts.remove(requireUser())
    return result(undefined, '账号已注销')
  }),

  get('api', '/member/ApplyOnSpot', (request) =>
    pageWithOrder(
      request,
      ['开通临场', '開通臨場', 'Apply for the hour before kick-off'],
      [
        '开通后，您可以在开赛前一小时补充文章。',
        '開通後，您可以在開賽前一小時補充文章。',
        'You may then add to your articles in the hour before kick-off.',
      ],
      ['申请', '申請', 'Apply'],
      ['refreshUser'],
    ),
  ),
  post('api', '/member/ApplyOnSpot', ({ requireUser }) => {
    const user = requireUser()
    // Status 1 is the only one from which an application goes through. The next line moves it to
    // 2, so a second application ends in this refusal.
    if (user.onSpotStatus !== 1) return refusal('已申请，请等待审核')
    user.onSpotStatus = 2
    return result(undefined, '已提交申请')
  }),

  get('api', '/member/OnSpotManage', (request) => {
    const texts: Names = [
      '今天没有可补充的文章。开赛前一小时内，您的文章会出现在这里。',
      '今天沒有可補充的文章。開賽前一小時內，您的文章會出現在這裡。',
      'Nothing to add to today. In the hour before kick-off your articles stand here.',
    ]
    const body = `<section><p>${inLanguage(texts, languageOf(request))}</p></section>`
    return webPage(request, ['临场管理', '臨場管理', 'Before kick-off'], body, barScript)
  }),

  /** The user's feedback with the answers. Opening the page marks all answers as read. */
  get('api', '/account/feedbacklist', (request) => {
    const { user } = request
    if (user) {
      // Has to run before the list is built, because the rows read isAnswered afterwards.
      accounts.answerFeedback(user)
      user.FeedbackNum = 0
    }
    // toReversed returns a copy, so the stored feedback keeps its order. For a guest the list is
    // undefined.
    const list = user?.feedback.toReversed().map(({ content, picture, at, isAnswered }) => {
      const day = new Date(at).toLocaleString('zh-CN', { timeZone: 'Asia/Shanghai' })
      return `<section><small>${day}</small><p>${escapeHtml(content)}</p>
        ${picture ? `<p><img src="/pic${picture}" alt=""></p>` : ''}
        <small>${isAnswered ? '客服回复：感谢您的反馈，我们已转交相关同事。' : '等待回复'}</small></section>`
    })
    // A guest gives undefined and a user without feedback an empty string. Both fall through to
    // the second part, which tells them apart again.
    const body = list?.join('') || `<section>${user ? '暂无反馈' : loginButton}</section>`
    return webPage(request, ['历史反馈', '歷史反饋', 'Earlier feedback'], body)
  }),
])
