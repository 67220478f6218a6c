import { beforeEach, describe, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IToastService, ToastGravity } from '#/core/contract/toast_service.ts'
import { HttpResponseException } from '#/core/http/http_errors.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { wait } from '#/framework/vq/wait.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { ConfirmDialog } from '#/ui/view_kit/dialog/confirm_dialog.tsx'
import { showLoadingUnlessLeft } from '#/ui/view_kit/prompt/show_loading_until.tsx'
import { type PromptState, usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { pull } from '#/ui/view_kit/refresh/test_pull.ts'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

const Match = declarePage()('Match')

let prompt: PromptState
function MatchPage() {
  prompt = usePrompt()
  return <button type="button">follow</button>
}
PageRouter.register(route(Match, () => <MatchPage />))

const showToast = vi.fn()

let view: ReturnType<typeof mount>
beforeEach(async () => {
  showToast.mockClear()
  router.setNewRoutePath(new RoutePageStack('/match'))
  view = mount(
    <div data-testid="frame" style={{ position: 'fixed', inset: 0 }}>
      <RouterHost isLoggedIn loginPage={() => null} homeLocation="/match" failure={() => null} />
    </div>,
    { services: servicesOf([IToastService, { show: showToast }]) },
  )
  await expect.element(page.getByText('follow')).toBeVisible()
})

describe('prompts', () => {
  const refused = new Failure({ error: new HttpResponseException() })
  test.each<[string, () => void, string | undefined]>([
    ['a text', () => prompt.show('copied'), 'copied'],
    ['no text', () => prompt.show(), undefined],
    ['an error', () => prompt.showMessage(new RangeError('too many')), '操作失败，请稍后重试'],
    ['a failure', () => prompt.showMessage(new Failure({ message: 'offline' })), 'offline'],
    ['an unnamed failure', () => prompt.showMessage(refused), '操作失败，请稍后重试'],
    ['a failure with an empty text', () => prompt.showMessage(new Failure({ message: '' })), undefined],
    ['a success', () => prompt.showResultMessage(new Success(), { successMessage: 'done' }), 'done'],
    ['a success of few words', () => prompt.showResultMessage(new Success()), undefined],
  ])('%s', (_name, tell, toast) => {
    tell()
    const calls = toast === undefined ? [] : [[toast, { gravity: ToastGravity.CENTER }]]
    expect(showToast.mock.calls).toEqual(calls)
  })

  test('an alert has to be confirmed', async () => {
    prompt.show('unseen', { alert: 'limit reached' })
    await expect.element(page.getByText('limit reached')).toBeVisible()
    expect(page.getByText('取消').elements()).toHaveLength(0)
    await userEvent.click(page.getByText('确认'))
    await expect.element(page.getByText('limit reached')).not.toBeInTheDocument()
    expect(showToast).not.toHaveBeenCalled()
  })

  test('a closed page shows nothing', () => {
    view.unmount()
    prompt.show('late answer')
    expect(showToast).not.toHaveBeenCalled()
  })
})

describe('a dialog', () => {
  test('stays until its check passes, and keeps the focus meanwhile', async () => {
    const follow = page.getByText('follow')
    await userEvent.click(follow)
    let isAllowed = false
    const answer = ConfirmDialog.simple('sure?', { checkIsCanConfirm: () => isAllowed })
    await expect.element(page.getByText('sure?')).toBeVisible()
    for (const name of ['取消', '确认']) {
      await userEvent.tab()
      await expect.element(page.getByText(name)).toHaveFocus()
    }
    await userEvent.click(page.getByText('确认'))
    await userEvent.click(page.getByTestId('frame'), { position: { x: 10, y: 10 } })
    await expect.element(page.getByText('sure?')).toBeVisible()

    isAllowed = true
    await userEvent.click(page.getByText('确认'))
    expect(await answer).toBe('confirm')
    await expect.element(follow).toHaveFocus()
  })

  test('has no result when "back" closes it', async () => {
    const answer = ConfirmDialog.simple('sure?')
    router.back()
    expect(await answer).toBeUndefined()
  })

  test('doesn’t scroll the page back when it closes', async () => {
    const follow = page.getByText('follow')
    await userEvent.click(follow)
    const button = follow.element() as HTMLElement
    button.style.marginBottom = '3000px'
    const scroller = scrollerOf(button)
    scroller.scrollTop = 500
    void ConfirmDialog.simple('limit reached')
    await expect.element(page.getByText('limit reached')).toBeVisible()
    router.back()
    await expect.element(follow).toHaveFocus()
    expect(scroller.scrollTop).toBe(500)
  })
})

test('"back" ends the wait for something that is only read', async () => {
  const waiting = showLoadingUnlessLeft(new Promise(() => {}))
  await expect.element(page.getByRole('status')).toBeVisible()
  router.back()
  expect(await waiting).toBeUndefined()
  await expect.element(page.getByRole('status')).not.toBeInTheDocument()
  expect(await showLoadingUnlessLeft(Promise.resolve('offer'))).toBe('offer')
})

describe('a sheet of choices', () => {
  const choose = () =>
    showGenerallyBottomModalPopup([1, 2].map((value) => ({ title: `round ${value}`, value })))

  test('gives the chosen value', async () => {
    const choice = choose()
    await userEvent.click(page.getByText('round 2'))
    expect(await choice).toBe(2)
  })

  test.each<[string, () => unknown]>([
    ['a pull down', async () => pull(await page.getByText('round 1').findElement(), 150)],
    ['a tap beside it', () => userEvent.click(page.getByTestId('frame'), { position: { x: 10, y: 10 } })],
  ])('%s closes it without a value', async (_name, leave) => {
    const choice = choose()
    await expect.element(page.getByText('round 1')).toBeVisible()
    // The sheet takes no taps until it has slid in.
    await wait(350)
    await leave()
    expect(await choice).toBeUndefined()
  })
})

test('in a sheet with a list a pull scrolls or refreshes the list, and leaves the sheet open', async () => {
  const refresh = vi.fn()
  const sheet = showModalPopup(() => (
    <div style={{ height: 500 }}>
      <EasyRefresh onRefresh={refresh}>
        <p style={{ height: 2000 }}>comments</p>
      </EasyRefresh>
    </div>
  ))
  const comments = await page.getByText('comments').findElement()
  const scroller = scrollerOf(comments)
  scroller.scrollTop = 100
  await pull(comments, 300)
  expect(refresh).not.toHaveBeenCalled()
  scroller.scrollTop = 0
  await pull(comments, 300)
  expect(refresh).toHaveBeenCalledOnce()
  await expect.element(page.getByText('comments')).toBeVisible()
  sheet.close()
})
