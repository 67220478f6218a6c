import { useState } from 'react'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { wait } from '#/framework/vq/wait.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { installThemes } from '#/ui/theme/theme.ts'
import { CustomPopupMenuButton } from '#/ui/view_kit/popup/custom_popup_menu_button.tsx'
import { DropdownMenuOutlineButton } from '#/ui/view_kit/popup/dropdown_menu_outline_button.tsx'
import { LongPressOverlay } from '#/ui/view_kit/popup/long_press_overlay.tsx'
import { MessageActionMenu } from '#/ui/view_kit/popup/message_action_menu.tsx'
import { showReactionBubble } from '#/ui/view_kit/popup/reaction_bubble_overlay.tsx'
import { finger, middleOf } from '#/ui/view_kit/test_finger.ts'

const Match = declarePage()('Match')

/** Collects the calls from the views of the page. */
const heard = vi.fn()

function MatchPage() {
  const [place, setPlace] = useState(0)
  return (
    <>
      <DropdownMenuOutlineButton
        text="season"
        items={Array.from({ length: 60 }, (_, index) => 2026 - index)}
        value={2025}
        itemTextBuilder={String}
        onChanged={(year) => heard(year)}
      />
      <CustomPopupMenuButton
        label="more"
        items={['share', 'hidden', 'reload']}
        itemBuilder={(item) => (item === 'hidden' ? undefined : item)}
        onSelected={heard}
      >
        ...
      </CustomPopupMenuButton>
      <div style={{ height: 200 }} />
      <LongPressOverlay
        positionKey={`${place}`}
        overlayBuilder={(hide) => (
          <button type="button" onClick={hide}>
            pin
          </button>
        )}
      >
        <button type="button" style={{ width: 300, height: 60 }} onClick={() => heard('open match')}>
          3 : 1
        </button>
      </LongPressOverlay>
      <button type="button" onClick={() => setPlace(place + 1)}>
        sort
      </button>
      <MessageActionMenu actions={['report', 'block', 'copy', 'quote']} onSelected={heard}>
        <p style={{ position: 'absolute', top: 0, right: 0, width: 40, height: 30, margin: 0 }}>hi</p>
      </MessageActionMenu>
    </>
  )
}

beforeAll(() => {
  installThemes()
  PageRouter.register(route(Match, () => <MatchPage />))
})

/** The app's frame is narrower than the screen, as in a wide window. */
const frame = { left: 20, right: 370 }

beforeEach(async () => {
  heard.mockClear()
  router.setNewRoutePath(new RoutePageStack('/match'))
  mount(
    <div style={{ position: 'fixed', inset: `0 auto 0 ${frame.left}px`, width: 350, background: 'white' }}>
      <RouterHost isLoggedIn loginPage={() => null} homeLocation="/" failure={() => 'failure'} />
    </div>,
  )
  await expect.element(page.getByText('season')).toBeVisible()
})

const boxOf = (text: string) => page.getByText(text, { exact: true }).element().getBoundingClientRect()

test('a dropdown fills the frame below its button, scrolls, and tells of the choice or of none', async () => {
  await userEvent.click(page.getByText('season'))
  await expect.element(page.getByRole('option', { name: '2025' })).toHaveAttribute('aria-selected', 'true')
  const window = page.getByRole('listbox').element().parentElement!
  const { left, right, top, bottom } = window.getBoundingClientRect()
  expect([left, right]).toEqual([frame.left, frame.right])
  expect(top).toBe(page.getByRole('button', { name: 'season' }).element().getBoundingClientRect().bottom)
  expect(bottom).toBe(innerHeight)

  await userEvent.click(page.getByRole('option', { name: '1970' }))
  await expect.poll(() => heard.mock.calls).toEqual([[1970]])
  await userEvent.click(page.getByText('season'))
  router.back()
  await expect.poll(() => heard.mock.calls).toEqual([[1970], [undefined]])
})

test('the keyboard goes through choices from the present one, and through the actions of a menu', async () => {
  await userEvent.click(page.getByText('season'))
  await expect.element(page.getByRole('option', { name: '2025' })).toHaveFocus()
  await userEvent.keyboard('{ArrowLeft}{ArrowDown}{Enter}')
  await expect.poll(() => heard.mock.calls).toEqual([[2024]])

  const more = page.getByRole('button', { name: 'more' })
  await userEvent.click(more)
  await expect.element(page.getByRole('menuitem', { name: 'share' })).toHaveFocus()
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}')
  await expect.poll(() => heard.mock.calls).toEqual([[2024], ['reload']])
  await userEvent.click(more)
  await expect.element(page.getByText('reload')).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('menu')).not.toBeInTheDocument()
})

const longPressMs = 600

async function longPress(text: string, way = 0) {
  const { x, y } = middleOf(page.getByText(text, { exact: true }).element())
  await finger.down({ x, y })
  if (way) await finger.move({ x, y }, { x: x + way, y })
  await wait(longPressMs)
  await finger.up()
}

test.each([
  ['a short press', 'pointerup', 0],
  ['a moving one', 'pointermove', 30],
])('%s on a row shows no actions', async (_, next, way) => {
  const row = page.getByText('3 : 1', { exact: true }).element()
  const { x, y } = middleOf(row)
  // Sent without a pause. A real finger is slow on a busy machine, and a slow press would count as a long one.
  for (const [type, clientX] of [['pointerdown', x] as const, [next, x + way] as const])
    row.dispatchEvent(new PointerEvent(type, { bubbles: true, isPrimary: true, clientX, clientY: y }))
  await wait(longPressMs)
  expect(page.getByText('pin').elements()).toEqual([])
})

test('a long press on a row covers it with its actions', async () => {
  await longPress('3 : 1', 5)
  await expect.element(page.getByText('pin')).toBeVisible()
  expect(heard).not.toHaveBeenCalled()
  const { x, y, width, height } = boxOf('pin')
  expect({ x, y, width, height }).toEqual(expect.objectContaining({ x: frame.left, width: 350, height: 60 }))

  await userEvent.click(page.getByText('pin'))
  await expect.element(page.getByText('pin')).not.toBeInTheDocument()
})

test('the actions of a row close when the row gets another place in its list', async () => {
  await longPress('3 : 1')
  await expect.element(page.getByText('pin')).toBeVisible()
  page
    .getByText('sort')
    .element()
    .dispatchEvent(new MouseEvent('click', { bubbles: true }))
  await expect.element(page.getByText('pin')).not.toBeInTheDocument()
})

test('the actions for a message at the very corner stay within the frame', async () => {
  await longPress('hi')
  await expect.element(page.getByText('report')).toBeVisible()
  expect(boxOf('report').top).toBe(8)
  expect(boxOf('quote').right).toBeCloseTo(frame.right - 8, 0)
  await userEvent.click(page.getByText('copy'))
  expect(heard.mock.calls).toEqual([[2]])
})

test('a tap beside the popup menu closes it and reaches the page', async () => {
  const more = page.getByRole('button', { name: 'more' })
  await userEvent.click(more)
  await expect.poll(() => page.getByRole('menuitem').elements()).toHaveLength(2)
  await userEvent.click(more)
  await expect.element(page.getByRole('menu')).not.toBeInTheDocument()

  await userEvent.click(more)
  await expect.element(page.getByText('reload')).toBeVisible()
  await userEvent.click(page.getByText('3 : 1'))
  expect(heard.mock.calls).toEqual([['open match']])
  await expect.element(page.getByRole('menu')).not.toBeInTheDocument()

  await userEvent.click(more)
  await expect.element(page.getByText('reload')).toBeVisible()
  router.back()
  await expect.element(page.getByRole('menu')).not.toBeInTheDocument()
  expect(router.stack).toHaveLength(1)
})

test('a menu that is still leaving doesn’t close the next one', async () => {
  const more = page.getByRole('button', { name: 'more' })
  await userEvent.click(more)
  await wait(250)
  await userEvent.click(page.getByText('share'))
  for (const move of document.getAnimations()) move.pause()
  await userEvent.click(more)
  await userEvent.click(page.getByText('reload').last())
  expect(heard.mock.calls).toEqual([['share'], ['reload']])
})

test('reaction bubbles fly by themselves and leave nothing behind', async () => {
  const anchor = page.getByText('3 : 1').element()
  showReactionBubble('clap', anchor)
  showReactionBubble('clap', anchor)
  await expect.poll(() => page.getByText('clap').elements()).toHaveLength(2)
  const tops = () =>
    page
      .getByText('clap')
      .elements()
      .map((bubble) => bubble.getBoundingClientRect().top)
  await expect.poll(() => Math.max(...tops())).toBeLessThan(anchor.getBoundingClientRect().top - 60)
  await expect.poll(() => page.getByText('clap').elements(), { timeout: 3000 }).toEqual([])
})
