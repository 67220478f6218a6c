/*
 * Runs the feedback form and the report page in a browser, with the app's router and mocked
 * services. The routes are registered once for the whole module; open then mounts a location, and
 * the tests fill in fields, press buttons and go back as a user would. The mocks and the user
 * subject are shared, so they are reset before each test, and a test has to queue a result before
 * it triggers the call.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { FeedbackType } from '#/member/type/feedback_type.ts'
import { FeedbackForm } from '#/member/view/feedback/feedback_form.tsx'
import { ReportPage } from '#/member/view/feedback/report_page.tsx'
import { Login, Report } from '#/pages/member.ts'

const Opinion = declarePage()('Opinion')
/**
 * FeedbackForm leaves its content to its parent, so this page holds it, as FeedbackPage does.
 */
function OpinionPage() {
  const [content, setContent] = useState('')
  return <FeedbackForm content={content} onContentChanged={setContent} />
}
// The login page is plain text without an input. The tests recognise it by “log in” or by the
// missing textbox.
PageRouter.register({
  ...route(Opinion, () => <OpinionPage />),
  ...route(Login, () => 'log in'),
  ...route(Report, (page) => <ReportPage kind={page.kind} id={page.id} />),
})

const memberService = {
  feedback: vi.fn<IMemberService['feedback']>(),
  report: vi.fn<IMemberService['report']>(),
  getReportData: vi.fn<IMemberService['getReportData']>(),
}
const show = vi.fn()
const openProfessionalToggleButton = vi.fn()
const user = new ValueSubject<User | undefined>(undefined)

/**
 * Locators look up their element at each use, so these can be declared before anything is mounted.
 * The report page has a single textbox, which is then both the first and the last.
 */
const submit = page.getByRole('button', { name: '提交' })
const contact = page.getByRole('textbox').first()
const content = page.getByRole('textbox').last()

function open(location: string) {
  mountAt(location, {
    services: servicesOf(
      [IMemberService, memberService],
      [IToastService, { show }],
      [IUserLoginManager, { user }],
      [IAppConfigService, { openProfessionalToggleButton }],
    ),
  })
}

beforeEach(() => {
  vi.resetAllMocks()
  user.next(undefined)
})

test('feedback needs a contact, five characters, a type and a user; the type stays for the next feedback', async () => {
  open('/opinion')
  // The form keeps only the digits, so this becomes 12345, as the recorded call shows at the end.
  await contact.fill('QQ 12345')
  // Four characters are one too few. With the contact and the type given, only the length can keep
  // the button disabled.
  await content.fill('slow')
  await page.getByRole('button', { name: '请选择反馈问题类型' }).click()
  await page.getByRole('option', { name: '其他' }).click()
  await expect.element(submit).toBeDisabled()
  await content.fill('slow!')
  await submit.click()
  await expect.element(page.getByText('log in')).toBeVisible()
  // The input has to survive the detour to the login page, or the button would be disabled again.
  router.back()
  await expect.element(submit).toBeEnabled()
  expect(memberService.feedback).not.toHaveBeenCalled()

  user.next(User.fromJson(userJson))
  // The data, true, makes the form call openProfessionalToggleButton. The message ends up in the
  // toast.
  memberService.feedback.mockResolvedValueOnce(new Success(true, '感谢您的反馈'))
  await submit.click()
  await expect.element(content).toHaveValue('')
  await expect.element(contact).toHaveValue('')
  await expect.element(page.getByText('其他')).toBeVisible()
  // The value of this type is 0, so the test also fails for a form that takes a falsy type for a
  // missing one.
  const { other: type } = FeedbackType
  // The form passes a picture too, but it is undefined here, and toEqual ignores undefined
  // properties.
  expect(memberService.feedback.mock.calls).toEqual([[{ contact: '12345', content: 'slow!', type }]])
  expect(openProfessionalToggleButton).toHaveBeenCalledOnce()
  expect(show).toHaveBeenCalledWith('感谢您的反馈', expect.anything())
})

test.each(['/opinion', '/report?kind=7&id=1'])(
  'what was typed at %s isn’t lost by one “back”',
  async (location) => {
    memberService.getReportData.mockResolvedValue(new Failure())
    // Starts on another page, so that “back” has somewhere to go.
    open('/login')
    void router.navigatePath(location)
    await content.fill('slow')
    router.back()
    // This button declines to leave, so the page and its text stay.
    await page.getByRole('button', { name: '取消' }).click()
    await expect.element(content).toHaveValue('slow')
    // Without input there is nothing to lose, so the next “back” leaves without a question.
    await content.fill('')
    router.back()
    await expect.element(content).not.toBeInTheDocument()
  },
)

test('a report names what it is about, takes ready-made reasons and keeps them until it is accepted', async () => {
  memberService.getReportData.mockResolvedValue(new Success({ title: undefined, writerName: 'Lin' }))
  // The id is 2^53 + 1. A number would round it to 9007199254740992, so it has to arrive as the
  // bigint expected below.
  open('/report?kind=7&id=9007199254740993')
  await expect.element(page.getByText('举报对象:Lin')).toBeVisible()
  await expect.element(page.getByText('举报内容:--')).toBeVisible()
  await content.fill('  ')
  await expect.element(submit).toBeDisabled()
  await content.fill('')
  // Each reason is added after a blank, even to an empty text. Hence the leading blank in the
  // expected content.
  await page.getByRole('button', { name: '违规广告' }).click()
  await page.getByRole('button', { name: '内容虚假' }).click()
  await expect.element(content).toHaveValue(' 违规广告 内容虚假')

  memberService.report.mockResolvedValueOnce(new Failure({ message: '请勿重复举报' }))
  await submit.click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('请勿重复举报')
  await expect.element(content).toHaveValue(' 违规广告 内容虚假')
  // A success without data or message is enough to clear the form.
  memberService.report.mockResolvedValueOnce(new Success())
  await submit.click()
  await expect.element(content).toHaveValue('')
  const report = { kind: 7, id: 9007199254740993n, content: ' 违规广告 内容虚假' }
  expect(memberService.report.mock.calls).toEqual([[report], [report]])
})
