import { type ReactNode, useEffect, useState } from 'react'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { EmbeddedPage, PageScreen } from '#/framework/vq_router2/embedded_page.tsx'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import { page as declarePage, int } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { KqRouterDelegate } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { useBackHandler, useClose, useIsPageVisible } from '#/framework/vq_router2/use_router.ts'

const Home = declarePage()('Home')

/** A page whose result is the chosen colour. */
const Colours = declarePage<string>()('Colours', { count: int })
const Wallet = declarePage()('Wallet')

const Chart = declarePage()('Chart')
/** A page that contains other pages. */
const Panels = declarePage()('Panels')
const Scorers = declarePage()('Scorers')

function HomeScreen() {
  const [text, setText] = useState('')
  return (
    <div style={{ height: 3000 }}>
      <button type="button" onClick={() => void router.navigate(new Colours({ count: 3 }))}>
        choose a colour
      </button>
      <input aria-label="note" value={text} onChange={(event) => setText(event.target.value)} />
      <output>{useIsPageVisible() ? 'seen' : 'covered'}</output>
    </div>
  )
}

function ColourScreen({ count }: { count: number }) {
  const close = useClose<string>()
  const [isEdited, setIsEdited] = useState(false)
  useBackHandler(isEdited, () => setIsEdited(false))
  return (
    <>
      <button type="button" onClick={() => close('green')}>{`${count} colours`}</button>
      <button type="button" onClick={() => setIsEdited(true)}>
        {isEdited ? 'edited' : 'edit'}
      </button>
    </>
  )
}

const drawWallet = vi.fn(() => 'your coins')
const loadChart = vi.fn<() => Promise<() => string>>()
const ChartScreen = lazyScreen(loadChart)

const Ready = declarePage()('Ready')
const ReadyScreen = lazyScreen(async () => () => 'a table')

let areScorersBroken = false

function ScorersScreen() {
  if (areScorersBroken) throw new Error('Broken')
  return <p>Kane 23</p>
}

/** Loads an area, which registers its screen only then. */
const loadScorers = vi.fn(async () => {
  PageRouter.register(route(Scorers, () => <ScorersScreen />))
  return ({ children }: { children: ReactNode }) => children
})
const WithScorers = lazyScreen(loadScorers)
const PageArea = ({ path, children }: { path: string; children: ReactNode }) =>
  path === '/scorers' ? <WithScorers>{children}</WithScorers> : children

const PanelsScreen = () => (
  <>
    <h1>The season</h1>
    <EmbeddedPage page={new Scorers()} />
    <PageScreen page={new (declarePage()('Transfers'))()} absent="no transfers yet" />
  </>
)

PageRouter.register({
  ...route(Panels, () => <PanelsScreen />),
  ...route(Home, () => <HomeScreen />),
  ...route(Colours, (colours) => <ColourScreen count={colours.count} />),
  ...route(Wallet, drawWallet, { isLoggedRequired: true }),
  ...route(Chart, () => <ChartScreen />),
  ...route(Ready, () => <ReadyScreen />),
})

let router: KqRouterDelegate
let setIsLoggedIn: (isLoggedIn: boolean) => void

beforeEach(() => {
  router = new KqRouterDelegate()
  void router.navigatePath('/')
  const host = (isLoggedIn: boolean) => (
    <div data-testid="frame" style={{ position: 'fixed', inset: 0, background: 'white' }}>
      <RouterHost
        router={router}
        isLoggedIn={isLoggedIn}
        loginPage={(location) => `log in for ${location}`}
        homeLocation="/home"
        pageFrame={PageArea}
        failure={(retry) => (
          <button type="button" onClick={retry}>
            retry
          </button>
        )}
      />
    </div>
  )
  const view = mount(host(false))
  setIsLoggedIn = (isLoggedIn) => view.show(host(isLoggedIn))
})

test('a covered page rests and keeps its text and scroll position; the page above gives its result', async () => {
  const note = page.getByLabelText('note')
  await note.fill('2 : 1')
  const scroller = note.element().closest<HTMLElement>('[style*="z-index"]')!
  scroller.scrollTop = 700

  const choice: Promise<string | undefined> = router.navigate(new Colours({ count: 3 }))
  await expect.element(page.getByText('covered')).toBeInTheDocument()
  await userEvent.click(page.getByRole('button', { name: '3 colours' }))

  expect(await choice).toBe('green')
  await expect.element(page.getByText('seen')).toBeInTheDocument()
  await expect.element(page.getByText('3 colours')).not.toBeInTheDocument()
  expect(scroller.scrollTop).toBe(700)
  expect(note.element()).toHaveValue('2 : 1')
})

test('after a page or a dialog, the Tab key goes on where it was', async () => {
  const opener = page.getByRole('button', { name: 'choose a colour' })
  await userEvent.click(opener)
  await userEvent.click(page.getByRole('button', { name: '3 colours' }))
  await expect.element(opener).toHaveFocus()

  const dialog = router.showLayer(() => <button type="button">a choice</button>, {})
  await userEvent.click(page.getByRole('button', { name: 'a choice' }))
  dialog.close()
  await expect.element(opener).toHaveFocus()
})

test.each(['newest', 'older'])(
  'after typing, "back" marks no button that was tapped, in the %s browsers',
  async (age) => {
    const opener = page.getByRole('button', { name: 'choose a colour' })
    await userEvent.click(opener)
    await expect.element(page.getByText('3 colours')).toBeVisible()
    if (age === 'older') {
      const { focus } = HTMLElement.prototype
      onTestFinished(() => void Object.assign(HTMLElement.prototype, { focus }))
      HTMLElement.prototype.focus = function (options) {
        focus.call(this, { ...options, focusVisible: undefined })
      }
    }
    await userEvent.keyboard('a')
    router.back()
    await expect.element(page.getByText('3 colours')).not.toBeInTheDocument()
    expect(opener.element().matches(':focus-visible')).toBe(false)
    await userEvent.tab()
    await expect.element(page.getByLabelText('note')).toHaveFocus()
  },
)

test('a text field doesn’t get the focus back, because the phone’s keyboard would open again', async () => {
  const note = page.getByLabelText('note')
  await userEvent.click(note)
  const dialog = router.showLayer(() => <button type="button">a choice</button>, {})
  const choice = page.getByRole('button', { name: 'a choice' })
  await userEvent.click(choice)
  dialog.close()
  await expect.element(choice).not.toBeInTheDocument()
  await expect.element(note).not.toHaveFocus()
})

test('"back" first closes what lies on the page, then undoes what the page began, then closes the page', async () => {
  void router.navigate(new Colours({ count: 3 }))
  await userEvent.click(page.getByText('edit'))
  const sheet = router.showLayer<string>(() => 'sure?', { place: 'bottom' })
  await expect.element(page.getByText('sure?')).toBeVisible()

  router.back()
  expect(await sheet).toBeUndefined()
  await expect.element(page.getByText('sure?')).not.toBeInTheDocument()
  await expect.element(page.getByText('edited')).toBeVisible()
  router.back()
  await expect.element(page.getByText('edit', { exact: true })).toBeVisible()
  router.back()
  await expect.element(page.getByText('3 colours')).not.toBeInTheDocument()
  await expect.element(page.getByText('seen')).toBeVisible()
})

test('a double tap opens a page and hits nothing on it', async () => {
  await userEvent.dblClick(page.getByText('choose a colour'))
  await expect.element(page.getByText('3 colours')).toBeVisible()
  expect(router.stack).toHaveLength(2)
})

test('a double tap that closes a page or a dialog hits nothing under it', async () => {
  void router.navigate(new Colours({ count: 3 }))
  await userEvent.dblClick(page.getByText('3 colours'))
  await expect.element(page.getByText('seen')).toBeVisible()
  expect(router.stack).toHaveLength(1)

  router.showLayer((close) => (
    <button type="button" style={{ position: 'fixed', top: 0, left: 0 }} onClick={() => close()}>
      sure?
    </button>
  ))
  await userEvent.dblClick(page.getByText('sure?'))
  await expect.element(page.getByText('sure?')).not.toBeInTheDocument()
  expect(router.stack).toHaveLength(1)
})

test('a tap beside a dialog closes it, unless it waits for an answer', async () => {
  const tapBeside = async (text: string) => {
    // The layer takes no taps while it moves in. `hover` waits for that.
    await userEvent.hover(page.getByText(text))
    await userEvent.click(page.getByTestId('frame'), { position: { x: 20, y: 20 } })
  }
  const menu = router.showLayer(() => <p>menu</p>)
  await tapBeside('menu')
  expect(await menu).toBeUndefined()

  const ask = (close: (answer: string) => void) => (
    <button type="button" onClick={() => close('yes')}>
      sure?
    </button>
  )
  const dialog = router.showLayer(ask, { closedBy: 'back' })
  await tapBeside('sure?')
  await userEvent.click(page.getByText('sure?'))
  expect(await dialog).toBe('yes')
})

test('Escape closes what lies over a page, except what has to end by itself, and no page', async () => {
  void router.navigate(new Colours({ count: 3 }))
  const waiting = router.showLayer(() => 'loading', { closedBy: 'none' })
  const sheet = router.showLayer(() => 'sure?', { place: 'bottom' })
  await expect.element(page.getByText('sure?')).toBeVisible()
  await userEvent.keyboard('{Escape}{Escape}')
  expect(await sheet).toBeUndefined()
  await expect.element(page.getByText('sure?')).not.toBeInTheDocument()
  await expect.element(page.getByText('loading')).toBeVisible()
  waiting.close()
  await userEvent.keyboard('{Escape}')
  expect(router.stack).toHaveLength(2)
})

test.each([
  ['/nowhere?id=1', 'No route defined for /nowhere?id=1'],
  [
    '/colours?count=many',
    '  arguments error \n  route : /colours?count=many\n  arguments : {count: many}\n  ',
  ],
  ['/colours', '  arguments error \n  route : /colours\n  arguments : {}\n  '],
  ['/colours?count=%E4', '  arguments error \n  route : /colours?count=%E4\n  arguments : count=%E4\n  '],
])('%s says what is wrong with it', async (location, tips) => {
  void router.navigatePath(location)
  await vi.waitFor(() => expect(document.body.textContent).toContain(tips))
  expect(router.back()).toBe(true)
})

test('the login page stands in for a screen that needs a login; the screen leaves with the user', async () => {
  void router.navigatePath('/Wallet?from=menu')
  await expect.element(page.getByText('log in for /Wallet?from=menu')).toBeVisible()
  setIsLoggedIn(true)
  await expect.element(page.getByText('your coins')).toBeVisible()

  const draws = drawWallet.mock.calls.length
  void router.navigate(new Colours({ count: 3 }))
  await expect.element(page.getByText('3 colours')).toBeVisible()
  expect(drawWallet, 'a navigation draws no covered page again').toHaveBeenCalledTimes(draws)

  setIsLoggedIn(false)
  await vi.waitFor(() => expect(router.stack.map((page) => page.location)).toEqual(['/', '/colours?count=3']))
})

test('a screen that could not be loaded is asked for again: by a retry, when its page is opened anew or the network is back', async () => {
  const offline = new TypeError('offline')
  loadChart.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline).mockRejectedValueOnce(offline)
  loadChart.mockResolvedValueOnce(() => 'a curve')
  const retry = page.getByText('retry')
  void router.navigate(new Chart())
  await userEvent.click(retry)
  await vi.waitFor(() => expect(loadChart).toHaveBeenCalledTimes(2))
  await expect.element(retry).toBeVisible()

  router.back()
  await expect.element(retry).not.toBeInTheDocument()
  void router.navigate(new Chart())
  await expect.element(retry).toBeVisible()
  window.dispatchEvent(new Event('online'))
  await expect.element(page.getByText('a curve')).toBeVisible()
})

test('a screen that could not be loaded comes by itself later; one that breaks is left alone', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  const draw = vi.fn(() => {
    throw new Error('Broken')
  })
  const load = vi.fn<() => Promise<() => never>>().mockResolvedValue(draw)
  load.mockRejectedValueOnce(new TypeError('offline')).mockRejectedValueOnce(new TypeError('offline'))
  const Screen = lazyScreen(load)
  void router.showLayer(() => <Screen />)
  await expect.element(page.getByText('retry')).toBeVisible()
  await vi.advanceTimersByTimeAsync(10_000)
  expect([load.mock.calls.length, draw.mock.calls.length]).toEqual([2, 0])
  await vi.advanceTimersByTimeAsync(20_000)
  await vi.waitFor(() => expect(draw).toHaveBeenCalled())
  await expect.element(page.getByText('retry')).toBeVisible()

  const draws = draw.mock.calls.length
  await vi.advanceTimersByTimeAsync(600_000)
  window.dispatchEvent(new Event('online'))
  await vi.advanceTimersByTimeAsync(1000)
  expect([load.mock.calls.length, draw.mock.calls.length]).toEqual([3, draws])
})

test('a screen shows as soon as its code is there', async () => {
  void router.navigate(new Ready())
  await new Promise((resolve) => setTimeout(resolve, 150))
  expect(document.body.textContent).toContain('a table')
})

test('a page within another comes with its area; when it fails, the page around it stays; a missing page says so', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  loadScorers.mockRejectedValueOnce(new TypeError('offline'))
  areScorersBroken = true
  void router.navigate(new Panels())
  await expect.element(page.getByText('no transfers yet')).toBeVisible()

  const retry = page.getByText('retry')
  await userEvent.click(retry)
  await vi.waitFor(() => expect(loadScorers).toHaveBeenCalledTimes(2))
  await expect.element(page.getByText('The season')).toBeVisible()

  areScorersBroken = false
  await userEvent.click(retry)
  await expect.element(page.getByText('Kane 23')).toBeVisible()
})

const fail = (): ReactNode => {
  throw new Error('Broken')
}
let isClosing = false
function BreaksInTheEnd() {
  // React's StrictMode runs each effect and its clean-up once as a trial. That must not fail.
  useEffect(() => () => void (isClosing && fail()), [])
  return 'a picture'
}

test('what breaks while it is drawn or closed takes nothing else with it, and "back" gets past it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const retry = page.getByText('retry')
  void router.showLayer(fail, { level: 'toast' })
  const dialog = router.showLayer(fail, { closedBy: 'none' })
  await expect.element(retry).toBeVisible()
  router.back()
  await dialog
  await expect.element(retry).not.toBeInTheDocument()

  await page.getByLabelText('note').fill('2 : 1')
  const viewer = router.showLayer(() => <BreaksInTheEnd />)
  await expect.element(page.getByText('a picture')).toBeVisible()
  isClosing = true
  viewer.close()
  await expect.element(page.getByText('a picture')).not.toBeInTheDocument()
  await expect.element(page.getByLabelText('note')).toHaveValue('2 : 1')
})
