/*
 * Opens the match information page through the router and checks which tab it shows as switches,
 * titles and blocked authors change. The services are built once for the whole module, and their
 * subjects let a test push new values into a page that is already open. State shared this way is
 * put back before each test. The pages of other areas are replaced by tiny ones, so only the
 * choice of tabs and the list of articles are under test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { type BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import type { OpenControlModel } from '#/core/contract/open_control_model.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { IUmengService } from '#/core/contract/umeng_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { EmbeddedPage } from '#/framework/vq_router2/embedded_page.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { MatchDetailsTopic } from '#/pages/forum.ts'
import { GuessMatchDetail } from '#/pages/guess.ts'
import { ProspectMatchInformation } from '#/pages/prospect.ts'
import { MatchInformationTabType } from '#/pages/type/match_information_tab_type.ts'
import { MatchInformationView } from '#/prospect/match_information/match_information_view.tsx'
import type { ArticleSimpleDetailModel, MatchInformationModel } from '#/prospect/model/article_models.ts'
import { IProspectRemoteService } from '#/prospect/service/prospect_remote_service.ts'
import '#/ui/theme/theme.ts'

const { prospect, guess, forum } = MatchInformationTabType

PageRouter.register({
  ...route(ProspectMatchInformation, (match) => <MatchInformationView {...match} />),
  ...route(MatchDetailsTopic, ({ scheduleId }) => <input aria-label={`topics on ${scheduleId}`} />),
  ...route(GuessMatchDetail, ({ scheduleId }) => `guesses on ${scheduleId}`),
})

/**
 * The author gets the same id as the article, so blocking id 2 hides the second article.
 */
const article = (id: number, title: string): ArticleSimpleDetailModel => ({
  author: { id, name: `${title}的作者`, isPush: false, isFocus: false },
  content: { id, title, brief: '', queryNum: 0, yuanbao: 0 },
})
/**
 * A Map keeps the order of insertion, and this is the order the tabs must appear in: forum,
 * prospect, guess.
 */
const information: MatchInformationModel = {
  tabs: new Map([
    [forum, '话题'],
    [prospect, '前瞻'],
    [guess, '竞猜'],
  ]),
  articles: [article(1, '首发'), article(2, '伤停')],
}

const getMatchInformation = vi.fn<IProspectRemoteService['getMatchInformation']>()
const openControl = new ValueSubject({} as OpenControlModel)
const show = vi.fn()
const blocked = new ValueSubject<readonly BlacklistModel[]>([])
const services = servicesOf(
  [IProspectRemoteService, { getMatchInformation, dispose() {} }],
  [IAppConfigService, { openControl }],
  [IBlacklistService, { blacklists: () => blocked }],
  [IUmengService, { addEvent() {} }],
  [IToastService, { show }],
)
beforeEach(() => {
  // The reset also clears the recorded calls and leftover one-time replies, so
  // toHaveBeenCalledOnce counts within one test.
  getMatchInformation.mockReset().mockResolvedValue(new Success(information))
  // The switch for guesses is left out, so that tab starts closed although the reply has a title
  // for it.
  openControl.next({ isOpenProspectChannel: true, isOpenForumChannel: true } as OpenControlModel)
  blocked.next([])
})

const match = { sportsType: SportsType.football, scheduleId: 7 }
const open = (defaultTab?: MatchInformationTabType) =>
  mount(
    <div style={{ position: 'fixed', inset: 0, display: 'grid' }}>
      <EmbeddedPage page={new ProspectMatchInformation({ ...match, defaultTab })} />
    </div>,
    { services },
  )
const tab = (name: string) => page.getByRole('radio', { name })
/**
 * Reads the text from the parent of each radio, in document order. Without a tab bar the result is
 * an empty list.
 */
const titles = () =>
  page
    .getByRole('radio')
    .elements()
    .map((radio) => radio.parentElement!.textContent)

test('the tabs follow the switches, in the server’s order; each keeps its state, and the first stands in for a closed one', async () => {
  // With no tab left, the view shows the empty content in place of the tabs.
  openControl.next({} as OpenControlModel)
  open()
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  openControl.next({ isOpenProspectChannel: true } as OpenControlModel)
  // The match is exact because the author's name, 首发的作者, contains the title as well.
  await expect.element(page.getByText('首发', { exact: true })).toBeVisible()
  expect(titles(), 'a single tab needs no buttons to choose it').toEqual([])

  // The forum now comes first in the list, so the fallback to the first tab would pick it. The
  // articles stay because the view has stored the prospect tab as chosen.
  openControl.next({ isOpenProspectChannel: true, isOpenForumChannel: true } as OpenControlModel)
  await expect.poll(titles).toEqual(['话题', '前瞻'])
  // The tab that the user is reading stays chosen.
  await expect.element(tab('前瞻')).toBeChecked()
  await userEvent.click(tab('话题'))
  await page.getByLabelText('topics on 7').fill('kept')
  await userEvent.click(tab('前瞻'))
  await expect.element(page.getByText('首发', { exact: true })).toBeVisible()
  await userEvent.click(tab('话题'))
  await expect.element(page.getByLabelText('topics on 7')).toHaveValue('kept')

  // Closes the forum while it is being read. The remaining tabs are prospect and guess, so the
  // view falls back to prospect.
  openControl.next({ isOpenProspectChannel: true, isOpenMatchDetailGuess: true } as OpenControlModel)
  await expect.element(page.getByText('首发', { exact: true })).toBeVisible()
  await userEvent.click(tab('竞猜'))
  await expect.element(page.getByText('guesses on 7')).toBeVisible()
  // Switches and tab changes only filter titles that are already loaded; none of them may cause
  // another request.
  expect(getMatchInformation).toHaveBeenCalledOnce()
})

test.each([
  { wish: forum, shown: '话题' },
  { wish: guess, shown: '前瞻' },
])('asked for tab $wish it shows $shown; a tab that is switched off can’t open', async ({ wish, shown }) => {
  getMatchInformation.mockResolvedValue(
    new Success({ ...information, tabs: new Map([...information.tabs].reverse()) }),
  )
  open(wish)
  await expect.element(tab(shown)).toBeChecked()
})

test('a wished page of another area doesn’t wait for the titles, and doesn’t move when they come', async () => {
  let answer = (_: Success<MatchInformationModel>) => {}
  // The reply stays pending until answer() is called, so the page has no titles yet.
  getMatchInformation.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  open(forum)
  const topics = page.getByLabelText('topics on 7')
  // Filling the input succeeds only if the wished page is already there before the reply.
  await topics.fill('kept')
  const { top } = topics.element().getBoundingClientRect()
  answer(new Success(information))
  // The checked radio shows that the bar has arrived. Only then does comparing the position say
  // anything about the page being moved.
  await expect.element(tab('话题')).toBeChecked()
  await expect.element(topics).toHaveValue('kept')
  expect(topics.element().getBoundingClientRect().top).toBe(top)
  expect(getMatchInformation).toHaveBeenCalledOnce()
})

test('a tap loads again after a failure; articles of blocked authors disappear, and the other tabs stay', async () => {
  // Only the first load fails. The tap on the message then gets the successful reply that
  // beforeEach has set.
  getMatchInformation.mockResolvedValueOnce(new Failure({ message: '网络异常' }))
  open()
  await userEvent.click(page.getByRole('button', { name: '网络异常' }))
  // No tab was asked for, so the forum, being first, is shown after the load. The articles must be
  // opened by hand.
  await userEvent.click(tab('前瞻'))
  await expect.element(page.getByText('伤停', { exact: true })).toBeVisible()
  blocked.next([{ id: 2 } as BlacklistModel])
  await expect.element(page.getByText('伤停', { exact: true })).not.toBeInTheDocument()
  await expect.element(page.getByText('首发', { exact: true })).toBeVisible()
  // With both authors blocked the article tab shows its empty text. The tabs come from the titles
  // and not from the articles, so the bar stays and the forum can still be opened.
  blocked.next([{ id: 1 } as BlacklistModel, { id: 2 } as BlacklistModel])
  await expect.element(page.getByText('暂无数据')).toBeVisible()
  await userEvent.click(tab('话题'))
  await expect.element(page.getByLabelText('topics on 7')).toBeVisible()
})
