/*
 * Mounts virtual lists in a real browser and checks that rows keep their place, that reused
 * elements carry no state over, and that focus and screen readers follow the order on the screen.
 * Tests with long lists jump down with `scrollTo` and then look at the rows that are built there.
 * The drawn rows of `list` average 80 pixels against an estimate of 50, so their positions shift
 * unless the list corrects for what it measures.
 */
import { useState } from 'react'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { wait } from '#/framework/vq/wait.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { pull } from '#/ui/view_kit/refresh/test_pull.ts'
import { VirtualList } from '#/ui/view_kit/refresh/virtual_list.tsx'

// Undoes the spy on `CSS.supports`, which would otherwise stay in force for later tests.
afterEach(() => void vi.restoreAllMocks())

/**
 * Leaves out `to`: `range(-7, 1000)` gives 1,007 numbers, from -7 to 999.
 */
const range = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => from + index)

/** A list with rows of 40 to 120 pixels. Their estimated height is 50. */
const list = (items: number[], isHidden = false) => (
  <div hidden={isHidden}>
    <div data-testid="scroller" style={{ height: 600, overflowY: 'auto' }}>
      <header style={{ height: 200 }}>Matches</header>
      <VirtualList items={items} itemKey={(item) => item} estimateHeight={() => 50}>
        {(item) => <p style={{ height: 40 + (Math.abs(item) % 5) * 20, margin: 0 }}>{`row ${item}`}</p>}
      </VirtualList>
    </div>
  </div>
)
/**
 * Measured from the top of the window, not of the content, so an unchanged number means that the
 * row hasn't moved for the user.
 */
const place = (row: number) =>
  Math.round(page.getByText(`row ${row}`, { exact: true }).element().getBoundingClientRect().top)

/**
 * `row` must be one that is built at `top`, or the wait for it fails. With estimated heights, row
 * 398 starts near 200 + 398 × 50 = 20,100, just below a `top` of 20,000. Measured rows above push
 * it a little further down.
 */
async function scrollTo(top: number, row: number) {
  const scroller = page.getByTestId('scroller')
  await expect.element(scroller).toBeVisible()
  scroller.element().scrollTop = top
  await expect.element(page.getByText(`row ${row}`, { exact: true })).toBeInTheDocument()
  // New rows are only measured after the scroll has ended.
  await wait(200)
}

test.each([
  ['at once', false],
  ['a moment later', true],
])(
  'a list of 1,000 rows keeps its place when rows come in above and its tab is left %s',
  async (_, isLater) => {
    const view = mount(list(range(0, 1000)))
    await scrollTo(20_000, 398)
    const before = place(398)
    // About a dozen rows of the estimated height fill 600 pixels, and ten more are built outside
    // the screen.
    expect(document.querySelectorAll('p').length).toBeLessThan(30)

    // Seven rows come in above. At the estimate they take 350 pixels, by which row 398 would move
    // if the list didn't scroll along.
    view.show(list(range(-7, 1000)))
    await expect.poll(() => place(398)).toBe(before)
    if (isLater) await wait(50)
    // Hidden elements have no layout and measure 0 pixels. If such heights were kept for the rows,
    // row 398 would be elsewhere afterwards.
    view.show(list(range(-7, 1000), true))
    await expect.element(page.getByTestId('scroller')).not.toBeVisible()
    // Only after this time does the list consider the scroll as ended.
    await wait(200)
    view.show(list(range(-7, 1000)))
    await expect.poll(() => place(398)).toBe(before)
  },
)

test('at the top new rows come into view', async () => {
  const view = mount(list(range(0, 50)))
  await expect.element(page.getByText('row 0', { exact: true })).toBeVisible()
  view.show(list(range(-3, 50)))
  // The header takes the first 200 pixels, so row -3 directly below it means that the list is
  // still scrolled to its top.
  await expect.poll(() => place(-3)).toBe(200)
})

/** A list with rows 0 to 20. Each pull loads the 20 rows before them. */
function History() {
  const [first, setFirst] = useState(0)
  return (
    <div style={{ height: 600 }}>
      <EasyRefresh onRefresh={() => setFirst(first - 20)}>
        <header style={{ height: 200 }}>Matches</header>
        <VirtualList items={range(first, 20)} itemKey={(item) => item} estimateHeight={() => 50} keepsPlace>
          {(item) => <p style={{ height: 40 + (Math.abs(item) % 5) * 20, margin: 0 }}>{`row ${item}`}</p>}
        </VirtualList>
      </EasyRefresh>
    </div>
  )
}

test('rows that a pull fetches come in above those on screen, which stay where they are', async () => {
  mount(<History />)
  // Each round pulls at the row that is first at that time, and the pull puts 20 more above it:
  // row 0 gets -20 to -1, then row -20 gets -40 to -21.
  for (const first of [0, -20, -40]) {
    const row = await page.getByText(`row ${first}`, { exact: true }).findElement()
    await pull(row, 200)
    await expect.element(page.getByText(`row ${first - 1}`, { exact: true })).toBeInTheDocument()
    // The header of the pull disappears a second later.
    await expect.poll(() => place(first), { timeout: 3000 }).toBe(200)
    // Checks once more after the new rows had time to be measured, since a late correction could
    // still move the row.
    await wait(200)
    expect(place(first)).toBe(200)
    // Back to the top, where the next round finds the new first row and can pull again.
    scrollerOf(row).scrollTop = 0
  }
})

describe('Rows with a text field', () => {
  const note = (row: number) => page.getByLabelText(`note ${row}`, { exact: true })
  const mountNotes = () =>
    mount(
      <div data-testid="scroller" style={{ height: 600, overflowY: 'auto' }}>
        <VirtualList items={range(0, 1000)} itemKey={(item) => item} estimateHeight={() => 50}>
          {(item) => (
            <div style={{ height: 50 }}>
              <span>{`row ${item}`}</span>
              <input key={item} aria-label={`note ${item}`} />
            </div>
          )}
        </VirtualList>
      </div>,
    )

  test('while the list scrolls, the row with the keyboard stays, and no other row gets its text', async () => {
    mountNotes()
    // Row 3 loses the focus to row 2, so its element is free for reuse. Its text would then turn
    // up in another row if the field had no key.
    await note(3).fill('left')
    await note(2).fill('typing')
    await scrollTo(20_000, 405)
    expect(note(3).elements()).toHaveLength(0)
    await expect.element(note(2)).toHaveFocus()
    // The fields are uncontrolled, so a reused one would still hold its old text. The label is
    // passed as the message to name the row that fails.
    for (const { value, ariaLabel } of document.querySelectorAll('input')) {
      expect(value, ariaLabel!).toBe(ariaLabel === 'note 2' ? 'typing' : '')
    }
  })

  test('the Tab key follows the order of the rows, wherever their elements stand', async () => {
    mountNotes()
    await scrollTo(20_000, 405)
    // The second scroll reuses elements again, which mixes their order in the document. Rows are
    // exactly 50 pixels high here, so 408 to 419 are now on the screen.
    await scrollTo(20_400, 413)
    ;(note(412).element() as HTMLElement).focus()
    for (const row of range(413, 418)) {
      await userEvent.tab()
      await expect.element(note(row)).toHaveFocus()
    }
  })
})

test('where the browser knows no `reading-flow`, the list names its rows in the order on the screen', async () => {
  // Makes the list take its fallback, `aria-owns`, whatever the browser supports.
  vi.spyOn(CSS, 'supports').mockReturnValue(false)
  mount(list(range(0, 1000)))
  await scrollTo(20_000, 398)
  await scrollTo(20_400, 406)
  const named = () =>
    document
      .querySelector('[aria-owns]')!
      .getAttribute('aria-owns')!
      .split(' ')
      .map((id) => document.getElementById(id)!)
  const rows = Array.from(document.querySelectorAll('p'), (row) => row.textContent)
  // Sorting as text is enough, because all row numbers here have three digits.
  expect(rows, 'the elements are reused in any order').not.toEqual(rows.toSorted())
  // Polls because the list only writes the order once it no longer scrolls.
  await expect.poll(() => named().map((row) => row.textContent)).toEqual(rows.toSorted())
})

test('a row that is on two pages is shown twice', async () => {
  // The second 2 and 3 get the keys `2#1` and `3#1`. With equal keys the list couldn't tell the
  // two rows apart.
  mount(list([1, 2, 3, 2, 3, 4]))
  await expect.element(page.getByText('row 4')).toBeVisible()
  expect(page.getByText('row 2').elements()).toHaveLength(2)
})
