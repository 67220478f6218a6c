/*
 * Mounts the controls in a browser and works them by mouse and keyboard, to check what they report
 * to their owner and what they keep to themselves. Two shared mocks, cleared before each test,
 * record the reported changes and the clicks that reach a surrounding row. Small wrapper
 * components hold the state for controls that only show the value they are given.
 */
import { useState } from 'react'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import '#/ui/theme/theme.ts'
import { ProgressButton } from '#/ui/view_kit/button/progress_button.tsx'
import { SearchField } from '#/ui/view_kit/control/search_field.tsx'
import { SegmentedControl } from '#/ui/view_kit/control/segmented_control.tsx'
import { StatusButton } from '#/ui/view_kit/control/status_button.tsx'
import { TitleCheckbox } from '#/ui/view_kit/control/title_checkbox.tsx'
import { TitleRadio } from '#/ui/view_kit/control/title_radio.tsx'

const onRowTap = vi.fn()
const onChanged = vi.fn()

beforeEach(() => {
  onRowTap.mockClear()
  onChanged.mockClear()
})

// The list holds what all calls of the listener received. A checkbox without a value counts as off
// and reports true, one that is on reports false, and a radio button that is already selected
// reports nothing.
test.each([
  ['agree', [true]],
  ['remember', [false]],
  ['home', []],
  ['away', ['away']],
  ['follow', ['follow']],
])('in a row that reacts to taps, "%s" alone changes', async (name, changes) => {
  mount(
    <div onClick={onRowTap} style={{ padding: 20 }}>
      <TitleCheckbox title="agree" onChanged={onChanged} />
      <TitleCheckbox title="remember" value onChanged={onChanged} isCompact />
      <TitleRadio title="home" value="home" groupValue="home" onChanged={onChanged} />
      <TitleRadio title="away" value="away" groupValue="home" onChanged={onChanged} />
      <StatusButton title="follow" onTap={() => onChanged('follow')} />
    </div>,
  )
  await userEvent.click(page.getByText(name))
  expect(onChanged.mock.calls.flat()).toEqual(changes)
  expect(onRowTap).not.toHaveBeenCalled()
})

function Period() {
  // This value isn't among the segments, so none is selected and the first click on "half" is a
  // change.
  const [period, setPeriod] = useState('none of them')
  return (
    <SegmentedControl
      segments={['full', 'half']}
      value={period}
      onChanged={(period) => {
        onChanged(period)
        setPeriod(period)
      }}
      titleBuilder={(period) => period}
    />
  )
}

// The second click on "half" is silent because that radio button is checked by then. The left
// arrow moves on from there to "full", so three inputs give two reports.
test('segments work by finger and by keyboard, and only report changes', async () => {
  mount(<Period />)
  await userEvent.click(page.getByRole('radio', { name: 'half' }))
  await userEvent.click(page.getByRole('radio', { name: 'half' }))
  await userEvent.keyboard('{ArrowLeft}')
  await expect.element(page.getByRole('radio', { name: 'full' })).toBeChecked()
  expect(onChanged.mock.calls).toEqual([['half'], ['full']])
})

test('a progress button runs its action once at a time, and then the function that the action returns', async () => {
  // Set when the action runs, so it can't be called before the click.
  let finish!: (followUp: () => void) => void
  const login = vi.fn(
    () =>
      new Promise<() => void>((resolve) => {
        finish = resolve
      }),
  )
  mount(<ProgressButton onPressed={login}>log in</ProgressButton>)
  const button = page.getByRole('button')
  await userEvent.dblClick(button)
  await expect.element(button).toHaveAttribute('aria-busy', 'true')
  expect(login).toHaveBeenCalledOnce()

  const followUp = vi.fn()
  finish(followUp)
  await expect.element(button).toHaveAttribute('aria-busy', 'false')
  expect(followUp).toHaveBeenCalledOnce()
})

test('an action that fails is reported, and can be tried again', async () => {
  // The button passes the failure on and nothing awaits its click handler, so the error arrives
  // here as an unhandled rejection.
  const onUnhandled = vi.fn((event: PromiseRejectionEvent) => event.preventDefault())
  addEventListener('unhandledrejection', onUnhandled)
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  onTestFinished(() => {
    removeEventListener('unhandledrejection', onUnhandled)
    log.mockRestore()
  })
  const login = vi.fn(() => Promise.reject(new Error('offline')))
  mount(<ProgressButton onPressed={login}>log in</ProgressButton>)

  await userEvent.click(page.getByRole('button'))
  await expect.poll(() => onUnhandled.mock.lastCall?.[0].reason).toEqual(new Error('offline'))
  await userEvent.click(page.getByRole('button'))
  // The second call shows that the button left its busy state although the action failed. While
  // busy it would have ignored the click.
  expect(login).toHaveBeenCalledTimes(2)
})

function Search() {
  // The field has to start with text, since the button that clears it is only there while there is
  // some.
  const [text, setText] = useState('狼队')
  return <SearchField hint="球队" value={text} onChanged={setText} />
}

test('after the text of a search was cleared, the cursor is still in the field', async () => {
  mount(<Search />)
  await userEvent.click(page.getByRole('searchbox'))
  await userEvent.click(page.getByRole('button', { name: '清空' }))
  await userEvent.keyboard('伯')
  // This single character shows that the old text is gone and that the field has the focus,
  // although the clicked button vanished with the text.
  await expect.element(page.getByRole('searchbox')).toHaveValue('伯')
})
