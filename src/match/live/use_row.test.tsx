import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { RowStore } from '#/match/live/row_store.ts'
import { useRow } from '#/match/live/use_row.ts'

interface Row {
  goals: number | undefined
  isFollowed: boolean
}

const drawn = vi.fn()
/** A set, because React's strict mode draws everything twice. */
const drawnIds = () => new Set(drawn.mock.calls.flat())

function MatchRow({ store, id }: { store: RowStore<Row>; id: number }) {
  const { goals, isFollowed } = useRow(store, id)
  drawn(id)
  return <li>{`${id}: ${goals ?? '-'}${isFollowed ? ' ★' : ''}`}</li>
}

function MatchList({ store, ids }: { store: RowStore<Row>; ids: number[] }) {
  return (
    <ul>
      {ids.map((id) => (
        <MatchRow key={id} store={store} id={id} />
      ))}
    </ul>
  )
}

test('a change draws only the rows that it touches, and only those on screen', async () => {
  const store = new RowStore<Row>({ goals: (id) => (id === 1 ? 0 : undefined), isFollowed: () => false })
  const view = mount(<MatchList store={store} ids={[1, 2, 3]} />)
  const list = page.getByRole('list')
  await expect.element(list).toHaveTextContent('1: 02: -3: -')

  const goals = new Map([
    [1, 0],
    [2, 1],
    [7, 4],
  ])
  drawn.mockClear()
  store.set({ goals: (id) => goals.get(id) })
  store.set({ isFollowed: (id) => id === 2 || id === 7 })
  await expect.element(list).toHaveTextContent('1: 02: 1 ★3: -')
  expect(drawnIds()).toEqual(new Set([2]))

  view.show(<MatchList store={store} ids={[3, 7]} />)
  await expect.element(list).toHaveTextContent('3: -7: 4 ★')
  drawn.mockClear()
  store.set({ goals: () => 9 })
  await expect.element(list).toHaveTextContent('3: 97: 9 ★')
  expect(drawnIds()).toEqual(new Set([3, 7]))
})
