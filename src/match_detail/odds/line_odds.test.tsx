import { beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { EntryContext } from '#/framework/vq_router2/use_router.ts'
import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'
import { LineOdds } from '#/match_detail/odds/line_odds.tsx'
import { LineOddsBloc } from '#/match_detail/odds/line_odds_bloc.ts'
import type { OddsChangeModel } from '#/match_detail/odds/odds_change_model.ts'
import { OddsChangeTable } from '#/match_detail/odds/odds_change_table.tsx'
import { allPlaces, type OddsLook, summaries } from '#/match_detail/odds/odds_look.ts'
import { installThemes } from '#/ui/theme/theme.ts'

beforeAll(() => installThemes())

const look: OddsLook = { places: allPlaces, writeLine: String }
const columns = { look, after: [], closed: '封' }

const line = (oddsId: number, num: number, homeOdds: number) => ({
  ...{ oddsId, num, firstHomeOdds: 0.9, firstDrawOdds: 0.5, firstAwayOdds: 0.9 },
  ...{ homeOdds, drawOdds: 0.5, awayOdds: 0.9 },
})
const companies: readonly LetGoalOverUnderOddsModel[] = [
  { companyId: 1, companyName: 'Ann', details: [line(11, 1, 0.95), line(12, 2, 1.2)] },
  { companyId: 2, companyName: 'Without lines', details: [] },
  { companyId: 3, companyName: 'Bea', details: [line(31, 1, 0.8)] },
]
const change = (home: number, isClosed = false): OddsChangeModel => ({
  ...{ home, middle: 0.5, away: 0.9, isClosed },
  time: new Date(0),
})

const rows = () =>
  [...document.querySelectorAll('tbody tr')].map((row) =>
    [...row.querySelectorAll('td')].map(({ textContent }) => textContent).join(' '),
  )

test('A tap on a line shows its history in place of the odds, or why there is none, and back closes it', async () => {
  const history = vi.fn<(oddsId: number) => Promise<Result<readonly OddsChangeModel[]>>>()
  history.mockResolvedValue(new Failure({ message: 'Offline' }))
  const bloc = new LineOddsBloc({ companies: async () => companies, history }, 'full')
  const presses: (() => void)[] = []
  const entry = {
    onBack(press: () => void) {
      presses.push(press)
      return () => presses.splice(presses.indexOf(press), 1)
    },
  }
  mount(
    <EntryContext value={entry as never}>
      <div style={{ height: 400, overflow: 'auto' }}>
        <LineOdds bloc={bloc} look={look} summaries={[['Most', summaries.highest]]}>
          {(changes) => <OddsChangeTable columns={columns} changes={changes} rowHeight={30} />}
        </LineOdds>
      </div>
    </EntryContext>,
  )
  const list = ['Most 0.900.50.90 0.950.50.90', 'Ann 0.900.50.90 0.950.50.90', 'Bea 0.900.50.90 0.800.50.90']
  await expect.poll(rows).toEqual(list)
  await userEvent.click(page.getByText('Most'))
  await userEvent.click(page.getByRole('button', { name: 'Ann' }).first())
  await expect.poll(rows).toEqual([...list.slice(0, 2), '盘2 0.900.50.90 1.200.50.90', list[2]])
  expect(history).not.toHaveBeenCalled()

  await userEvent.click(page.getByText('盘2'))
  await expect.element(page.getByRole('region', { name: 'Ann盘2 详细变化数据' })).toBeVisible()
  await expect.element(page.getByText('Offline')).toBeVisible()
  history.mockResolvedValue(new Success([change(1.1), change(1, true), change(0.9), change(1)]))
  await userEvent.click(page.getByText('Offline'))
  await expect
    .poll(rows)
    .toEqual(['Most', 'Ann', '盘2', 'Bea', '1.100.50.90', '封', '0.900.50.90', '1.000.50.90'])
  expect(history.mock.calls.map(([oddsId]) => oddsId)).toEqual([12, 12])
  const moved = [...document.querySelectorAll('[data-moved]')]
  expect(moved.map(({ textContent }) => textContent)).toEqual(['0.90'])

  presses.at(-1)!()
  await expect.poll(() => rows().length).toBe(4)
  expect(presses).toEqual([])
})

test('A history closes with its line: when the further lines are folded away, and when its bookmaker is hidden', async () => {
  const history = async () => new Success([change(1.1)])
  const bloc = new LineOddsBloc({ companies: async () => companies, history }, 'full')
  const list = (hidden?: string) => (
    <EntryContext value={{ onBack: () => () => {} } as never}>
      <LineOdds
        bloc={bloc}
        look={look}
        arrange={(companies) => companies.filter(({ companyName }) => companyName !== hidden)}
      >
        {(changes) => <OddsChangeTable columns={columns} changes={changes} rowHeight={30} />}
      </LineOdds>
    </EntryContext>
  )
  const { show } = mount(list())
  const panel = page.getByRole('region')
  const fold = page.getByRole('button', { name: 'Ann' }).first()
  await userEvent.click(fold)
  await userEvent.click(page.getByText('盘2'))
  await expect.element(panel).toBeVisible()
  await userEvent.click(fold)
  await expect.element(panel).not.toBeInTheDocument()
  await userEvent.click(fold)
  await expect.element(page.getByText('盘2')).toBeVisible()
  await expect.element(panel).not.toBeInTheDocument()

  await userEvent.click(page.getByText('Bea'))
  await expect.element(panel).toBeVisible()
  show(list('Bea'))
  await expect.element(panel).not.toBeInTheDocument()
})

test('A user who has scrolled on to another bookmaker beside an open history stays there when it closes', async () => {
  const many = Array.from({ length: 40 }, (_, index) => ({
    ...{ companyId: index, companyName: `Bookmaker ${index}` },
    details: [line(index + 1, 1, 0.95)],
  }))
  const history = async () => new Success([change(1.1)])
  const bloc = new LineOddsBloc({ companies: async () => new Success(many), history }, 'full')
  mount(
    <EntryContext value={{ onBack: () => () => {} } as never}>
      <div data-testid="scroller" style={{ height: 400, overflow: 'auto' }}>
        <LineOdds bloc={bloc} look={look}>
          {(changes) => <OddsChangeTable columns={columns} changes={changes} rowHeight={30} />}
        </LineOdds>
      </div>
    </EntryContext>,
  )
  await userEvent.click(page.getByText('Bookmaker 1', { exact: true }))
  const panel = page.getByRole('region')
  await expect.element(panel).toBeVisible()
  const scroller = page.getByTestId('scroller').element()
  scroller.scrollTop = 600
  await userEvent.click(page.getByText('Bookmaker 25'))
  const { scrollTop } = scroller
  expect(scrollTop).toBeGreaterThan(300)
  await userEvent.click(panel.getByRole('button'))
  await expect.element(panel).not.toBeInTheDocument()
  expect(scroller.scrollTop).toBeCloseTo(scrollTop, -1)
})
