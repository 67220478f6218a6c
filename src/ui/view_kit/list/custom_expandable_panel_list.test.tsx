/*
 * Mounts lists in a real browser, measures the gaps between their panels and taps them. A short
 * string describes each list, and itemsOf turns it into items whose key is also the number in
 * their text. Sections plays the caller that keeps the state: its callback records the arguments
 * in onExpansion, then sets a new string.
 */
import { useState } from 'react'
import { beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { installThemes } from '#/ui/theme/theme.ts'
import { CustomExpandablePanelList } from '#/ui/view_kit/list/custom_expandable_panel_list.tsx'

beforeAll(() => installThemes())

/**
 * Creates one item for each character: "+" is an open panel, "-" a folded one, "v" another view, and "h" a view that
 * has nothing to show yet.
 */
const itemsOf = (written: string) =>
  [...written].map((kind, key) =>
    kind === '+' || kind === '-'
      ? { key, header: `panel ${key}`, body: `body ${key}`, isExpanded: kind === '+' }
      : { key, view: <hr style={{ margin: 0, height: 0, border: 0 }} />, isVisible: kind === 'v' },
  )

// Neighbours are 1 pixel apart, and 16 more come between an open and a folded panel. In "+v-" the
// view separates the two, so only a pixel on each side of it remains. In "+h-" the hidden view
// doesn't count, so they are neighbours.
test.each([
  ['---', [1, 1]],
  ['-+-', [17, 17]],
  ['-++-', [17, 1, 17]],
  ['+v-', [2]],
  ['+h-', [17]],
])('%s keeps its panels %j pixels apart', async (written, distances) => {
  mount(<CustomExpandablePanelList items={itemsOf(written)} expansionCallback={() => {}} />)
  await expect.element(page.getByText('panel 0')).toBeVisible()
  const panels = [...document.querySelectorAll('section')].map((panel) => panel.getBoundingClientRect())
  const found = panels.slice(1).map((panel, index) => panel.top - panels[index]!.bottom)
  expect(found).toEqual(distances)
})

const onExpansion = vi.fn()

function Sections({ isHeaderTapped }: { isHeaderTapped?: boolean }) {
  const [written, setWritten] = useState('-v-')
  return (
    <CustomExpandablePanelList
      items={itemsOf(written)}
      isHeaderTapped={isHeaderTapped}
      expansionCallback={(...args) => {
        onExpansion(...args)
        // Panel 2 is open from here on, whatever is tapped next, so a later tap on it reports
        // false.
        setWritten('-v+')
      }}
    />
  )
}

test('only the arrow folds a panel, and its index counts only panels', async () => {
  mount(<Sections />)
  await userEvent.click(page.getByText('panel 2'))
  expect(onExpansion).not.toHaveBeenCalled()
  expect(page.getByText('body 2').elements()).toEqual([])
  await userEvent.click(page.getByRole('button', { name: 'panel 2' }))
  // Panel 2 is the third item of "-v-" but the second panel, so its index is 1.
  expect(onExpansion.mock.calls).toEqual([[1, true]])
  await expect.element(page.getByText('body 2')).toBeVisible()
})

test('when the whole header reacts to taps, a tap on the arrow still counts once', async () => {
  // The mock is shared and would still hold the call from the test above.
  onExpansion.mockClear()
  mount(<Sections isHeaderTapped />)
  await userEvent.click(page.getByText('panel 2'))
  await userEvent.click(page.getByRole('button', { name: 'panel 2' }))
  expect(onExpansion.mock.calls).toEqual([
    [1, true],
    [1, false],
  ])
})
