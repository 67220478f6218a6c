/*
 * Drives an `AccountForm` inside a real router: a page with the form lies above a file page, and
 * the form's hook, the code field and the count-down are wired together in it. The mocks `bind`
 * and `sendCode` take the place of the requests. A test queues their answers or holds one back
 * with `pending`, then looks at the buttons, the alert, the toast and the router's stack. The code
 * is filled in beforehand, as the form can't be submitted without it.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { CountDown } from '#/account/bloc/count_down.ts'
import { useFormSubmission } from '#/account/hook/use_form_submission.ts'
import { MessageCodeField } from '#/account/view/field/message_code_field.tsx'
import { AccountForm } from '#/account/view/form/account_form.tsx'
import { IToastService } from '#/core/contract/toast_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { wait } from '#/framework/vq/wait.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { KqRouterDelegate } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

const File = declarePage()('File')
const Phone = declarePage()('Phone')

const bind = vi.fn<() => Promise<Result>>()
const sendCode = vi.fn<() => Promise<Result>>()
const show = vi.fn()
let router: KqRouterDelegate

function PhonePage() {
  const close = useClose()
  const prompt = usePrompt()
  const form = useFormSubmission()
  const countDown = useBloc(() => new CountDown())
  const [code, setCode] = useState('')
  const submit = async () => {
    // Guards the two lines below: after a failure the page must stay open, and after "back" a late
    // success must not close the page beneath.
    if (!(await form.submit(bind))) return
    prompt.show('bound')
    close()
  }
  return (
    <AccountForm form={form} isComplete={code !== ''} onSubmit={submit}>
      <MessageCodeField onChanged={setCode} maySend countDown={countDown} send={sendCode} form={form} />
    </AccountForm>
  )
}

PageRouter.register({ ...route(File, () => 'my file'), ...route(Phone, () => <PhonePage />) })

const field = page.getByRole('textbox')
const submitButton = page.getByRole('button', { name: '提交' })
const error = page.getByRole('alert')
const locations = () => router.stack.map(({ location }) => location)

/** Makes the next request wait. The returned function answers it. */
function pending(request: typeof bind) {
  let answer: (result: Result) => void = () => {}
  request.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  // `new Promise` runs its function at once, so `answer` is already the real `resolve` and no
  // longer the empty function.
  return answer
}

beforeEach(async () => {
  vi.resetAllMocks()
  router = new KqRouterDelegate()
  void router.navigate(new File())
  void router.navigate(new Phone())
  mount(
    <RouterHost
      router={router}
      isLoggedIn
      loginPage={() => null}
      homeLocation="/file"
      failure={() => 'broken'}
    />,
    { services: servicesOf([IToastService, { show }]) },
  )
  // The field drops what is no digit, so it holds `1234`. Filling it also waits until the page is
  // on the screen.
  await field.fill('12a34')
})

test('a double tap sends the form once; then it stays open and shows what is wrong, until something is typed', async () => {
  const answer = pending(bind)
  const button = submitButton.element() as HTMLButtonElement
  // Clicks the element itself, twice without a pause, because a locator's click may wait until the
  // button is enabled.
  button.click()
  button.click()
  await expect.element(submitButton).toHaveAttribute('aria-busy', 'true')
  expect(bind).toHaveBeenCalledOnce()
  answer(new Failure({ message: '验证码错误' }))
  await expect.element(error).toHaveTextContent('验证码错误')
  await expect.element(submitButton).toBeEnabled()
  await expect.element(field).toHaveValue('1234')
  await userEvent.type(field, '5')
  await expect.element(error).toBeEmptyDOMElement()

  // A request that throws is shown with a general text; its own message stays hidden from the
  // user.
  bind.mockRejectedValueOnce(new RangeError('message too long'))
  await submitButton.click()
  await expect.element(error).toHaveTextContent('操作失败，请稍后重试')
  bind.mockResolvedValueOnce(new Success())
  await submitButton.click()
  await expect.element(submitButton).not.toBeInTheDocument()
  expect(show.mock.calls).toEqual([['bound', expect.anything()]])
  expect(locations()).toEqual(['/file'])
})

test('an answer that comes after "back" closes nothing and says nothing', async () => {
  const answer = pending(bind)
  await submitButton.click()
  router.back()
  await vi.waitFor(() => expect(document.querySelector('form')).toBeNull())
  // React runs the clean-up of the page's hooks a moment after the page has left the screen.
  await wait(50)
  answer(new Success())
  // Nothing should happen, so there is no change to wait for. The pause gives a wrong message or a
  // wrong `close` time to show.
  await wait(50)
  expect(locations()).toEqual(['/file'])
  expect(show).not.toHaveBeenCalled()
})

test('the wait for the next code begins only when one has been sent', async () => {
  const send = page.getByRole('button', { name: '发送验证码' })
  sendCode.mockResolvedValueOnce(new Failure({ message: '号码有误' }))
  await send.click()
  await expect.element(error).toHaveTextContent('号码有误')
  await expect.element(send).toBeEnabled()
  // In a browser without a network, even the code that encrypts the number fails to load.
  sendCode.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  await send.click()
  await expect.element(error).toHaveTextContent('操作失败，请稍后重试')

  const answer = pending(sendCode)
  // `force` skips the wait for an enabled button, so the second click really falls on the busy
  // one.
  await userEvent.dblClick(send, { force: true })
  await expect.element(send).toBeDisabled()
  await expect.element(send).toHaveAttribute('aria-busy', 'true')
  await expect.element(error).toBeEmptyDOMElement()
  answer(new Success(undefined, '已发送'))
  // A second may pass before the check, hence 60 or 59.
  await expect.element(page.getByRole('button', { name: /^(60|59)秒/ })).toBeDisabled()
  await expect.element(field).toHaveFocus()
  // One call for the refusal, one for the failed fetch and one for the double click. The failures
  // went to the alert, so the toast below has a single entry.
  expect(sendCode).toHaveBeenCalledTimes(3)
  expect(show.mock.calls).toEqual([['已发送', expect.anything()]])
})
