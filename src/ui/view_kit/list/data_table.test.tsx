/*
 * Draws DataTable in a real browser and checks what needs real layout or taps: where columns
 * begin, what stays in place during scrolling, how text shrinks and which handler gets a tap.
 * Several tests share columns and players, and Table puts them into a box of a given width with
 * one fixed column. The mock drawn notes each call of the Points cell, which tells whose row was
 * rendered.
 */
import { useState } from 'react'
import { beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { installThemes } from '#/ui/theme/theme.ts'
import { type Column, DataTable } from '#/ui/view_kit/list/data_table.tsx'

beforeAll(() => installThemes())

interface Player {
  readonly name: string
  readonly points: number
}
const drawn = vi.fn()
const columns: Column<Player>[] = [
  { title: 'Home', width: 100, isName: true, cell: ({ name }) => name, foot: () => 'All' },
  {
    title: 'Points',
    width: 150,
    cell: ({ name, points }) => {
      drawn(name)
      return points
    },
    foot: (rows) => rows.reduce((all, { points }) => all + points, 0),
  },
  { title: 'Fouls', width: 50, share: 1, cell: () => 0 },
  { title: 'Rest', share: 3, cell: () => '-' },
]
const players: Player[] = [
  { name: 'Ann', points: 4 },
  { name: 'Bea with a name that needs two lines', points: 5 },
]
const Table = ({ rows = players, width }: { rows?: Player[]; width: number }) => (
  <div style={{ width }}>
    <DataTable columns={columns} rows={rows} rowKey={({ name }) => name} fixedColumns={1} />
  </div>
)
const lefts = (row: number) =>
  [...document.querySelectorAll('tr')[row]!.children].map((cell) => cell.getBoundingClientRect().left)

// The edge adds 8 to the first column, so Points begins at 108 and Fouls at 258. Of 500 pixels 242
// are left, which Fouls and Rest share 1 to 3: Fouls gets 60.5, so Rest begins at 318.5. In 200
// pixels the table keeps its narrowest width, 300 + 16 = 316. One share would be 14.5 there, so
// Fouls falls back to its 50.
test.each([
  [500, [0, 108, 258, 308 + 10.5]],
  [200, [0, 108, 258, 308]],
])('In %d pixels the columns of all lines begin at %j', async (width, expected) => {
  mount(<Table width={width} />)
  await expect.element(page.getByText('Ann')).toBeVisible()
  const [start] = lefts(0)
  // The four lines are the head, both players and the foot.
  for (const row of [0, 1, 2, 3]) expect(lefts(row).map((left) => left - start!)).toEqual(expected)
})

test('The column with the names stays in place while the figures scroll', async () => {
  mount(<Table width={200} />)
  await expect.element(page.getByText('Ann')).toBeVisible()
  const before = lefts(1)
  document.querySelector('table')!.parentElement!.scrollLeft = 60
  const after = lefts(1)
  expect([after[0], after[1]]).toEqual([before[0], before[1]! - 60])
  // Points now reaches from 48 to 198 pixels, so at 90 it overlaps the fixed column, which must be
  // the one on top.
  const [left, { top }] = [after[0]! + 90, page.getByText('4').element().getBoundingClientRect()]
  expect(document.elementFromPoint(left, top + 2)!.closest('td')!.textContent).toBe('Ann')
})

test('Only a row that is a new object is drawn again', async () => {
  const { show } = mount(<Table width={200} />)
  await expect.element(page.getByText('Ann')).toBeVisible()
  drawn.mockClear()
  // Ann is the same object, so memo skips her row. Bea is a copy with the same key, so her row is
  // updated in place.
  show(<Table width={200} rows={[players[0]!, { ...players[1]!, points: 7 }]} />)
  await expect.element(page.getByText('7')).toBeVisible()
  expect(new Set(drawn.mock.calls.flat())).toEqual(new Set([players[1]!.name]))
})

test('Rows with a known height are built when they come near, and nothing moves', async () => {
  const many = Array.from({ length: 100 }, (_, index) => ({ name: `Player ${index}`, points: index }))
  mount(
    <div style={{ height: 300, overflow: 'hidden auto' }}>
      <DataTable columns={columns} rows={many} rowKey={({ name }) => name} rowHeight={40} />
    </div>,
  )
  await expect.element(page.getByText('Player 0')).toBeVisible()
  const scroller = document.querySelector('table')!.parentElement!.parentElement!
  const rows = () => document.querySelectorAll('tbody tr').length
  // Ten rows of 40 pixels make a group of 400. The first group fills the 300 pixels in sight, and
  // the next one is near enough to be built as well.
  await expect.poll(rows).toBe(20)
  const height = scroller.scrollHeight
  // The browser stops at the largest possible value, which is the height less the 300 pixels in
  // sight.
  scroller.scrollTop = height
  await expect.element(page.getByText('Player 99')).toBeVisible()
  // The last two groups join the first two, which stay built.
  await expect.poll(rows).toBe(40)
  expect([scroller.scrollHeight, scroller.scrollTop]).toEqual([height, height - 300])
})

// Eight letters of 12 pixels need 96, more than either column has. One line must therefore shrink,
// while two lines of 48 fit at full size.
test('A long text shrinks to one line, or takes two lines if its column allows them', async () => {
  const name = '圣彼得堡泽尼特队'
  const cell = () => name
  const narrow: Column<Player>[] = [
    { width: 60, cell },
    { width: 60, cell, hasTwoLines: true },
  ]
  mount(<DataTable columns={narrow} rows={players.slice(0, 1)} rowKey={() => name} />)
  await expect.element(page.getByText(name).first()).toBeVisible()
  const looks = page
    .getByText(name)
    .elements()
    .map((text) => {
      const { fontSize, lineHeight } = getComputedStyle(text)
      return { size: fontSize, lines: text.clientHeight / Number.parseFloat(lineHeight) }
    })
  expect(looks.map(({ lines }) => Math.round(lines))).toEqual([1, 2])
  expect(looks.map(({ size }) => size === '12px')).toEqual([false, true])
})

test('A tap on a cell with its own action doesn’t reach the row, and a note belongs to its row', async () => {
  const taps: string[] = []
  const tapping: Column<Player>[] = [
    { cell: ({ name }) => name, onTap: ({ name }) => taps.push(name) },
    { cell: ({ points }) => points },
  ]
  mount(
    <DataTable
      columns={tapping}
      rows={players}
      rowKey={({ name }) => name}
      onRowTap={({ points }) => taps.push(`${points}`)}
      noteOf={({ points }) => points === 4 && 'Injured'}
    />,
  )
  // The name column has its own action and reports the name. Other taps reach the row and report
  // the points. The note is a cell of Ann's row, so it gives 4 again.
  for (const text of ['Ann', '4', 'Injured', '5']) await userEvent.click(page.getByText(text))
  expect(taps).toEqual(['Ann', '4', '4', '5'])
})

const sortable = ['Name', 'Points', 'Fouls'].map(
  (title, index): Column<Player> => ({ title, isSortable: index > 0, cell: () => '-' }),
)
function Ranking() {
  const [sorting, setSorting] = useState({ column: 1, isAscending: false })
  return (
    <DataTable
      columns={sortable}
      rows={players}
      rowKey={({ name }) => name}
      sorting={sorting}
      onSort={setSorting}
    />
  )
}

test('A second tap on a title reverses the order, and another column begins with the present order', async () => {
  mount(<Ranking />)
  const orders = () => [...document.querySelectorAll('th')].map((head) => head.ariaSort)
  await expect.element(page.getByText('Points')).toBeVisible()
  // A title that can't be sorted has no aria-sort, hence the null.
  expect(orders()).toEqual([null, 'descending', 'none'])
  // A tap on Name does nothing. Points turns from descending to ascending, Fouls takes over
  // ascending, and its second tap reverses that.
  const steps = [
    ['Name', 'descending', 'none'],
    ['Points', 'ascending', 'none'],
    ['Fouls', 'none', 'ascending'],
    ['Fouls', 'none', 'descending'],
  ] as const
  for (const [title, ...expected] of steps) {
    await userEvent.click(page.getByText(title))
    expect(orders().slice(1), title).toEqual(expected)
  }
})

test('In a wide table that keeps its head, the titles and the names stay while the rest scrolls both ways', async () => {
  const many = Array.from({ length: 30 }, (_, index) => ({ name: `Player ${index}`, points: index }))
  mount(
    <div style={{ width: 200, height: 300 }}>
      <DataTable columns={columns} rows={many} rowKey={({ name }) => name} fixedColumns={1} keepsHead />
    </div>,
  )
  await expect.element(page.getByText('Player 0')).toBeVisible()
  const scroller = document.querySelector('table')!.parentElement!
  const { left, top } = scroller.getBoundingClientRect()
  scroller.scrollTo(80, 400)
  const at = (x: number, y: number) => document.elementFromPoint(left + x, top + y)!.closest('th, td')!
  // After scrolling down by 400, a row would be at this point if the head had moved along.
  await expect.poll(() => at(10, 10).textContent).toBe('Home')
  expect(at(110, 10).textContent).toBe('Points')
  expect(at(10, 100).textContent).toBe('Player 15')
})
