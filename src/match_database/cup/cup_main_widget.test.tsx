import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { CupMainWidget } from '#/match_database/cup/cup_main_widget.tsx'
import type { TableProps } from '#/match_database/league/table_props.ts'
import { installThemes } from '#/ui/theme/theme.ts'

const table: TableProps<string> = {
  columns: [{ title: 'Name', cell: (name) => name }],
  rowKey: (name) => name,
  rowHeight: 30,
}
const season = new ValueSubject<string | undefined>('2027')

/** A cup with three stages. "Groups" has tables and matches, "Final" only a match, and "Open" isn't drawn yet. */
const getCupContent = vi.fn(async (_client: unknown, { season }: { season: string }, groupId = 1) => ({
  cupGroups: ['Groups', 'Final', 'Open'].map((name, index) => ({
    id: index + 1,
    name,
    isSelected: index + 1 === groupId,
  })),
  rankGroups:
    groupId === 1
      ? [
          { name: 'A', teamPoints: [`Ann ${season}`] },
          { name: 'B', teamPoints: ['Bea'] },
          { teamPoints: ['Cid'] },
        ]
      : [],
  scheduleGroups:
    groupId === 1 ? [{ name: 'A', matches: ['Ann-Ada'] }] : groupId === 2 ? [{ matches: ['Ann-Bea'] }] : [],
  rule: 'The best two go on',
}))

const Cup = declarePage()('Cup')
beforeAll(() => {
  installThemes()
  PageRouter.register(
    route(Cup, () => (
      <CupMainWidget
        leagueId={8}
        season={season}
        getCupContent={getCupContent}
        pointsTable={table}
        scheduleTable={table}
        pointsTitle={(name) => `Group ${name}`}
        ruleBuilder={(rule) => <p>{rule}</p>}
      />
    )),
  )
})
afterEach(() => vi.restoreAllMocks())

const button = (name: string) => page.getByRole('button', { name, exact: true })
const tabs = () =>
  page
    .getByRole('radio')
    .elements()
    .map((radio) => [radio.parentElement!.textContent, (radio as HTMLInputElement).checked])
const isShown = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible()
const isGone = (text: string) => expect.element(page.getByText(text, { exact: true })).not.toBeInTheDocument()
async function chooseStage(from: string, to: string) {
  await userEvent.click(button(from))
  await userEvent.click(page.getByRole('option', { name: to }))
}

test('Each stage of a cup begins with its tables, or with its matches when it has no others', async () => {
  vi.spyOn(HttpService, 'createHttpClient').mockReturnValue({ close() {} } as never)
  router.setNewRoutePath(new RoutePageStack('/cup'))
  mount(<RouterHost isLoggedIn loginPage={() => null} homeLocation="/" failure={() => null} />, {
    services: servicesOf(
      [IAppService, { languageType: new ValueSubject(undefined) }],
      [IToastService, { show: () => () => {} }],
    ),
  })
  await isShown('Ann 2027')
  await isShown('The best two go on')
  expect(tabs()).toEqual([
    ['小组积分', true],
    ['赛程赛果', false],
  ])

  await userEvent.click(button('Group A'))
  await isGone('Ann 2027')
  await isShown('Bea')
  await isShown('Cid')
  await userEvent.click(page.getByRole('radio', { name: '赛程赛果' }))
  await isShown('Ann-Ada')
  await userEvent.click(page.getByRole('radio', { name: '小组积分' }))
  await isShown('Bea')
  await isGone('Ann 2027')

  await userEvent.click(page.getByRole('radio', { name: '赛程赛果' }))
  await chooseStage('Groups', 'Final')
  await isShown('Ann-Bea')
  expect(tabs()).toEqual([['赛程赛果', true]])
  await chooseStage('Final', 'Open')
  await isShown('暂无数据')
  expect(tabs()).toEqual([])

  season.next('2026')
  await isShown('Ann 2026')
  expect(getCupContent.mock.lastCall![2], 'left to the servers').toBeUndefined()
  expect(tabs()[0]).toEqual(['小组积分', true])
})
