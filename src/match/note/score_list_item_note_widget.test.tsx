/*
 * Drives the note widget in a real browser through `Row`, which holds the text in state as a list
 * page would and passes each change to a mock. The three tests cover taps and the hint, the length
 * limit, and input-method composition. `services`, `user` and both mocks are shared by the whole
 * file, so a test that depends on who is logged in has to set `user` itself.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { ScoreListItemNoteWidget } from '#/match/note/score_list_item_note_widget.tsx'

const onChanged = vi.fn()
const onRowTap = vi.fn()
const user = new ValueSubject<CurrentUser | undefined>(undefined)
const services = servicesOf([ICurrentUserService, { user }])

/**
 * The outer `div` stands for a match row that opens on a tap, so a click that bubbles out of the
 * field shows up in `onRowTap`.
 */
function Row({ note = '' }: { note?: string }) {
  const [text, setText] = useState(note)
  return (
    <div onClick={onRowTap}>
      <ScoreListItemNoteWidget
        text={text}
        onChanged={(text) => {
          onChanged(text)
          setText(text)
        }}
      />
    </div>
  )
}

beforeEach(() => void vi.clearAllMocks())

const field = () => page.getByRole('textbox', { name: '赛事笔记' })

test('A tap on the note lets the user write there, and doesn’t open the match', async () => {
  user.next(undefined)
  mount(<Row />, { services })
  await field().click()
  await expect.element(page.getByPlaceholder(/显示，仅在本机保存$/)).toBeVisible()
  await userEvent.keyboard('ab')
  await userEvent.tab()
  expect(onChanged.mock.calls).toEqual([['a'], ['ab']])
  expect(onRowTap).not.toHaveBeenCalled()
  await expect.element(page.getByText('ab', { exact: true }).first()).toBeVisible()

  // The hint reads `user.value` during render. Clearing the field causes that render and also
  // empties the field, so that the placeholder shows.
  user.next({ userId: 7 } as CurrentUser)
  await field().clear()
  await expect.element(page.getByPlaceholder(/显示$/)).toBeVisible()
})

test('A note ends after a hundred characters, however they are stored', async () => {
  mount(<Row />, { services })
  // The first emoji takes one UTF-16 code unit and the second two. Sixty and forty make 100
  // characters but 140 code units, so a limit on `length` would fail here.
  await field().fill('⚽'.repeat(60) + '👍'.repeat(60))
  expect(onChanged).toHaveBeenLastCalledWith('⚽'.repeat(60) + '👍'.repeat(40))
})

test('What an input method has half written is not a note yet', async () => {
  mount(<Row note="主队" />, { services })
  await field().click()
  const element = field().element() as HTMLTextAreaElement
  const type = (text: string) => {
    // React puts its own `value` property on the element to track what it last saw. Assigning
    // through that would make React ignore the event as no change, so the prototype's setter is
    // used.
    const { set } = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value')!
    set!.call(element, text)
    element.dispatchEvent(new InputEvent('input', { bubbles: true, isComposing: true }))
  }
  element.dispatchEvent(new CompositionEvent('compositionstart', { bubbles: true }))
  type('主队sh')
  type('主队胜')
  await expect.element(field()).toHaveValue('主队胜')
  expect(onChanged).not.toHaveBeenCalled()
  // Only now does the text count: `onCompositionEnd` reads it from the field and reports it once.
  element.dispatchEvent(new CompositionEvent('compositionend', { bubbles: true }))
  expect(onChanged.mock.calls).toEqual([['主队胜']])
})
