/*
 * Runs `AnalysisTab` in a real browser with an actual `AnalysisLoad`, and checks what the user
 * sees when the page, the odds or both are late, empty or failed. `open` mounts `Tab` with one
 * section for each request and returns the mocks, so a test can change an answer and count the
 * calls. Timers are real here, so the checks wait for the screen to change. The texts looked for
 * are the Mandarin ones, since `open` sets that language.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { NativeAdModel } from '#/core/contract/ad_platform_model.ts'
import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { OpenControlModel, OpenSwitches } from '#/core/contract/open_control_model.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { NativeAdPlace } from '#/core/type/native_ad_place.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { AnalysisLoad } from '#/match_detail/analysis/analysis_load.ts'
import { AnalysisTab } from '#/match_detail/analysis/analysis_tab.tsx'
import { addPersonalizationService } from '#/match_detail/sections/add_personalization_service.ts'
import { installThemes } from '#/ui/theme/theme.ts'
import { pull } from '#/ui/view_kit/refresh/test_pull.ts'

beforeAll(() => installThemes())

interface Message {
  readonly text?: string
}
const offline = async () => new Failure({ message: '没有网络' })
/**
 * Without a text this is a success that holds no data, which the tab must tell apart from a
 * failure.
 */
const says = (text?: string) => async () => new Success<Message>({ text })

/**
 * Stands in for the tab of a sport: it reads both contents and turns them into sections. A section
 * has no data while its text is undefined, be it not loaded yet or left out by the reply.
 */
function Tab({ load }: { load: AnalysisLoad<Message, Message> }) {
  const form = useSubject(load.page.content)?.text
  const odds = useSubject(load.odds.content)?.text
  return (
    <AnalysisTab<'odds' | 'form'>
      load={load}
      page="testPage"
      pageSections={{ form: { hasData: form !== undefined, body: form } }}
      oddsSections={{ odds: { hasData: odds !== undefined, body: odds, height: 120 } }}
      topAdvert="topAnalysisSoccer"
      advert={{ place: NativeAdPlace.footballMatchDetailAnalyze, after: 'odds' }}
    />
  )
}

/** Opens a tab with one section for each request. The requests get the answers given here. */
function open(
  answers: { page: () => Promise<Result<Message>>; odds: () => Promise<Result<Message>> },
  switches: { openControl?: SeededSubject<OpenControlModel>; needs?: keyof OpenSwitches } = {},
) {
  // In the default model the switches are undefined, which counts as off.
  const { openControl = new ValueSubject({} as OpenControlModel), needs } = switches
  const services = servicesOf(
    [IStorage, memoryStorage()],
    [ICurrentUserService, { user: new ValueSubject(undefined) }],
    [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin) }],
    [
      IAppConfigService,
      {
        openControl,
        advertList: new ValueSubject<AdvertListModel>(),
        nativeAdModel: new ValueSubject<NativeAdModel>(),
      },
    ],
  )
  // The page name and the values must match those that `Tab` passes, because sections are found by
  // them. `needs` is only set for the test about switches.
  addPersonalizationService(services, {
    page: 'testPage',
    typeName: 'TestType',
    collapseKey: 'Test.collapse',
    types: [
      { value: 'odds', text: () => 'Title of odds', ...(needs && { needs }) },
      { value: 'form', text: () => 'Title of form' },
    ],
  })
  // The mocks wrap the answers, so that `mockImplementation` can replace them after mounting.
  const asked = { page: vi.fn(answers.page), odds: vi.fn(answers.odds) }
  // The odds have no `needs` here, so they are asked for even while the section's switch is off.
  const load = new AnalysisLoad<Message, Message>(services, {
    page: { ask: asked.page },
    odds: { ask: asked.odds },
  })
  mount(
    <div style={{ display: 'grid', height: 500 }}>
      <Tab load={load} />
    </div>,
    { services },
  )
  return asked
}

/**
 * Reads the headings at this instant and does not wait. Call it after an awaited check, or through
 * `expect.poll`.
 */
const titles = () =>
  page
    .getByRole('heading')
    .elements()
    .map((title) => title.textContent)
/**
 * A locator searches anew at each use, so this one also finds a failure that is drawn later.
 */
const failure = page.getByText('没有网络')

test('Without network the tab says so, and a tap loads it', async () => {
  const asked = open({ page: offline, odds: offline })
  await expect.element(failure).toBeVisible()
  // A failed request says nothing about whether data exists, so the text for no data would be
  // wrong here.
  await expect.element(page.getByText('暂无数据')).not.toBeInTheDocument()
  // The new answers must be in place before the tap, which sends the requests again.
  asked.page.mockImplementation(says('six wins'))
  asked.odds.mockImplementation(says('1.85'))
  await failure.click()
  await expect.element(page.getByText('six wins')).toBeVisible()
  expect(titles()).toEqual(['Title of odds', 'Title of form'])
  await expect.element(failure).not.toBeInTheDocument()
})

test.each([
  { missing: 'page', there: 'odds', text: 'Title of odds' },
  { missing: 'odds', there: 'page', text: 'Title of form' },
] as const)(
  'When only the $missing fails, the rest is there, and a tap asks for the $missing alone',
  async (they) => {
    // The computed key comes last and so replaces one of the two good answers.
    const asked = open({ page: says('here'), odds: says('here'), [they.missing]: offline })
    await expect.element(failure).toBeVisible()
    expect(titles()).toEqual([they.text])
    // Counted before the tap, so that the check at the end shows that the request that worked was
    // not sent again.
    const before = asked[they.there].mock.calls.length
    asked[they.missing].mockImplementation(says('later'))
    await failure.click()
    await expect.element(page.getByText('later')).toBeVisible()
    expect(titles()).toHaveLength(2)
    expect(asked[they.there]).toHaveBeenCalledTimes(before)
  },
)

test('A match of which nothing is known has no data only when both have said so', async () => {
  // The odds have answered that they have nothing, but the page has not answered, so the failure
  // must stay on top of that.
  const asked = open({ page: offline, odds: says() })
  await expect.element(failure).toBeVisible()
  await expect.element(page.getByText('暂无数据')).not.toBeInTheDocument()
  asked.page.mockImplementation(says())
  await failure.click()
  await expect.element(page.getByText('暂无数据')).toBeVisible()
})

// The odds stay pending until the page has waited long enough and opened without them. Their
// section then has its place of 120 pixels, in which content, no data or a failure appears.
test.each([
  { what: 'come', answer: says('1.85'), text: '1.85' },
  { what: 'are none', answer: says(), text: '暂无数据' },
  { what: 'fail', answer: offline, text: '没有网络' },
])('Late odds move nothing when they $what', async ({ answer, text }) => {
  let tell = () => {}
  // The executor runs at once, so `tell` is already the resolver when `open` is called.
  const told = new Promise<void>((resolve) => (tell = resolve))
  open({ page: says('six wins'), odds: () => told.then(answer) })
  await expect.element(page.getByText('加载中...')).toBeVisible()
  await expect.element(page.getByText('six wins')).toBeVisible()
  /** The top of the section in the next frame. */
  const top = async () => {
    // The timeout set inside the frame callback runs after that frame, so the position is measured
    // with the layout up to date.
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
    return page.getByText('six wins').element().getBoundingClientRect().top
  }
  // Measured while the odds are still loading. Any shift caused by their answer shows as a
  // difference from this number.
  const before = await top()
  tell()
  await expect.element(page.getByText(text)).toBeVisible()
  expect(await top()).toBe(before)
  // The title of the odds stays even if there are none, because a late section counts as having
  // data.
  expect(titles()).toEqual(['Title of odds', 'Title of form'])
})

// The odds are loaded from the start, but their section is hidden by its switch. Showing it at
// once would push down what the user is reading.
test('A section that the servers have opened while the user reads waits for a pull', async () => {
  const openControl = new ValueSubject({} as OpenControlModel)
  open({ page: says('six wins'), odds: says('1.85') }, { openControl, needs: 'isOpenPreMatchOdds' })
  const form = page.getByText('six wins')
  await expect.element(form).toBeVisible()
  openControl.next({ isOpenPreMatchOdds: true } as OpenControlModel)
  // Nothing is expected to change, so there is nothing to wait for. The pause gives a wrong change
  // time to appear.
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(titles()).toEqual(['Title of form'])
  await pull(form.element(), 200)
  // The refresh ends some time after the pull, so the titles are read until they match.
  await expect.poll(titles).toEqual(['Title of odds', 'Title of form'])
})
