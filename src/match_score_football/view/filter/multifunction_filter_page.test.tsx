/*
 * Runs the filter page in a real browser, with a router and fake services around it. Each test
 * opens the page as a layer, works its buttons and then awaits the result with which the page
 * closes. The app is mounted anew before each test, while the switch for odds is one shared
 * subject that is set back each time.
 */
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import type { FootballScheduleModel } from '#/match/model/football_match_model.ts'
import { IFootballSelectedLeagueService } from '#/match/service/selected_league_service.ts'
import { FootballScheduleListType } from '#/match/type/football_schedule_list_type.ts'
import type {
  FootballFilterModel,
  FootballFilterResult,
} from '#/match_score_football/model/football_filter_model.ts'
import { IMatchScoreFootballRemoteService } from '#/match_score_football/service/match_score_football_remote_service.ts'
import { MultifunctionFilterPage } from '#/match_score_football/view/filter/multifunction_filter_page.tsx'
import '#/ui/theme/theme.ts'

const { all, hot, jc, custom } = FootballScheduleListType
/**
 * Has to equal OddsCompany.crown, or the page would offer no tabs for odds and conditions.
 */
const crown = 3
/**
 * Gives only the field that the page reads. The cast stands in for the rest of the model.
 */
const controlled = (isOpenScoreOddsFilter: boolean) => ({ isOpenScoreOddsFilter }) as OpenControlModel
/**
 * Shared by the tests, so beforeEach has to turn it on again after a case has turned it off.
 */
const openControl = new ValueSubject(controlled(true))

/**
 * The same data answers every request, whatever list type or language is asked for. League 67 is
 * the one that has a list type of its own.
 */
const remote = {
  getLiveScoreLeagueAndCountryList: async () =>
    new Success({
      allLeagueList: [
        { id: 36, shortName: '英超', isHot: true, count: 2 },
        { id: 67, shortName: '欧洲杯', isHot: true, count: 1 },
        { id: 140, shortName: '冰岛乙', count: 1 },
      ],
      zcLeagueList: [],
      jcLeagueList: [{ id: 36, shortName: '英超', count: 2 }],
      bdLeagueList: [],
      countryList: [{ id: 1, name: '英格兰', count: 2 }],
    }),
  // The entry without a value is shown as 未开盘 and is selected as null. Match 2 is the only one
  // with both a handicap and a goal line.
  getLiveScoreOddsFilterList: async () =>
    new Success({
      letGoalList: [{ value: 0.25, scheduleIds: [1, 2] }, { scheduleIds: [3] }],
      overUnderList: [{ value: 2.5, scheduleIds: [2, 3] }],
    }),
  // The second option has no matches, so its button has to be disabled.
  getLiveScoreConditionFilterList: async () =>
    new Success([
      {
        title: '主队排名',
        options: [
          { title: '前三名', scheduleIds: [1, 2] },
          { title: '后三名', scheduleIds: [] },
        ],
      },
    ]),
  dispose: () => {},
}

beforeEach(() => {
  openControl.next(controlled(true))
  const services = servicesOf(
    [IAppService, { languageType: new ValueSubject(LanguageType.mandarin) }],
    [IAppConfigService, { openControl }],
    [IMatchScoreFootballRemoteService, remote],
    [IFootballSelectedLeagueService, { leagueListController: new ValueSubject([]) }],
  )
  // A plain page for the layer to open over.
  PageRouter.register(route(declarePage()('Home'), () => 'home'))
  router.setNewRoutePath(new RoutePageStack('/'))
  // The fixed box spans the window, which gives the page a height to fill.
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <RouterHost isLoggedIn loginPage={() => null} homeLocation="/home" failure={() => 'failure'} />
    </div>,
    { services },
  )
})

/**
 * Returns the promise of the page's result, so a test can keep it, click and await it last. The
 * one match, in league 36 and country 1, decides what is selected at the start when there is no
 * filter.
 */
const open = (scheduleListType: FootballScheduleListType, filter?: FootballFilterModel, companyId = crown) =>
  router.showLayer<FootballFilterResult>(
    () => (
      <MultifunctionFilterPage
        scheduleListType={scheduleListType}
        companyId={companyId}
        filter={filter}
        schedules={[{ league: { id: 36 }, match: { countryId: 1 } } as FootballScheduleModel]}
      />
    ),
    { level: 'page' },
  )
/**
 * Gives the tab texts in the order of the document, or an empty array when there is no tab bar.
 */
const tabs = () =>
  page
    .getByRole('tab')
    .elements()
    .map(({ textContent }) => textContent)
const button = (name: string) => page.getByRole('button', { name, exact: true })

const oddsFilter = { letGoalValues: [0.25], overUnderValues: [], scheduleIds: [1, 2] }
/**
 * Holds match 1 only, while the remote gives 1 and 2 for the same titles. This lets the last test
 * tell fresh ids from stored ones.
 */
const conditionFilter = { rowTitle: '主队排名', optionTitle: '前三名', scheduleIds: [1] }

// A case without a company uses crown, and one without the switch has it on. A filter opens its
// own tab if that tab is offered: the country filter on jc falls back to the leagues, as jc has no
// country tab. The custom list has a single tab, for which no bar is drawn, so it expects none.
test.each([
  { list: hot, offered: ['赛事', '国家', '指数', '条件'], title: '赛事筛选' },
  { list: hot, isOpenScoreOddsFilter: false, offered: ['赛事', '国家'], title: '赛事筛选' },
  { list: all, companyId: 8, offered: ['赛事', '国家'], title: '赛事筛选' },
  { list: jc, offered: ['赛事', '条件'], title: '赛事筛选' },
  { list: custom, offered: [], title: '赛事筛选' },
  { list: all, filter: { oddsFilter }, offered: ['赛事', '国家', '指数', '条件'], title: '指数筛选' },
  { list: jc, filter: { conditionFilter }, offered: ['赛事', '条件'], title: '条件筛选' },
  { list: jc, filter: { countryFilter: { ids: [1] } }, offered: ['赛事', '条件'], title: '赛事筛选' },
])('list $list of company $companyId offers $offered and opens $title', async (given) => {
  openControl.next(controlled(given.isOpenScoreOddsFilter ?? true))
  // Not awaited, since nothing in the case closes the page and the promise would stay open.
  void open(given.list, given.filter, given.companyId)
  // Waiting for the heading comes first, as the tabs are then read at once, without a retry.
  await expect.element(page.getByRole('heading', { name: given.title })).toBeVisible()
  expect(tabs()).toEqual(given.offered)
})

test('only the tab that is confirmed counts; what was tried in the others is forgotten', async () => {
  const chosen = open(hot)
  await expect.element(button('英超')).toHaveAttribute('aria-pressed', 'true')
  await userEvent.click(button('冰岛乙'))
  await userEvent.click(page.getByRole('tab', { name: '指数' }))
  await userEvent.click(button('0/0.5(2)'))
  await userEvent.click(button('2.5(2)'))
  // The handicap has matches 1 and 2 and the goal line has 2 and 3. Only match 2 is in both, so
  // the count is 1.
  await expect.element(page.getByText('符合条件')).toHaveTextContent('符合条件 1 场')

  await userEvent.click(page.getByRole('tab', { name: '赛事' }))
  await expect.element(button('冰岛乙')).toHaveAttribute('aria-pressed', 'false')
  // The change of tab has put 英超 back, so this tap takes out 36 and the next one adds 67. That
  // leaves [67], which names euroCup.
  await userEvent.click(button('英超'))
  await userEvent.click(button('欧洲杯'))
  await userEvent.click(button('确定'))
  expect(await chosen).toEqual({
    scheduleListType: FootballScheduleListType.euroCup,
    filter: { leagueFilter: { ids: [67] } },
  })
})

test('lines give the matches that have them, and a condition those that meet it now', async () => {
  const byLines = open(all, { oddsFilter })
  // Adds null to the stored 0.25. Lines of the same kind add up, so matches 1 and 2 are joined by
  // 3.
  await userEvent.click(button('未开盘(1)'))
  await userEvent.click(button('确定'))
  expect(await byLines).toEqual({
    scheduleListType: all,
    filter: {
      oddsFilter: { letGoalValues: [0.25, null], overUnderValues: [], scheduleIds: [1, 2, 3] },
    },
  })

  const byCondition = open(hot, { conditionFilter })
  await expect.element(button('后三名')).toBeDisabled()
  // Confirmed without a tap: the stored titles still find their option, whose ids are now [1, 2].
  await userEvent.click(button('确定'))
  expect(await byCondition).toEqual({
    scheduleListType: all,
    filter: { conditionFilter: { ...conditionFilter, scheduleIds: [1, 2] } },
  })
})
