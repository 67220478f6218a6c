import { type ComponentProps, type ReactNode, useState } from 'react'
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { HostSettingsContext } from '#/framework/vq_router2/entry_content.tsx'
import { lazyScreen } from '#/framework/vq_router2/lazy_screen.tsx'
import '#/ui/theme/theme.ts'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { TabPane } from '#/ui/view_kit/folding_page/tab_pane.tsx'
import { LazyIndexedStack } from '#/ui/view_kit/list/lazy_indexed_stack.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import { scrollerOf } from '#/ui/view_kit/refresh/scroller_of.ts'
import { finger, middleOf } from '#/ui/view_kit/test_finger.ts'

const barHeight = 56
const headerHeight = 108
const tabBarHeight = 48
const pageHeight = 844

const rows = Array.from({ length: 200 }, (_, row) => row)
const [onDraw, onRefresh, onTeam, onFolded] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()]
beforeEach(() => vi.clearAllMocks())
afterEach(() => vi.restoreAllMocks())

function Match({
  first = 'live',
  vip = <p>vip 0</p>,
  ...props
}: { first?: string; vip?: ReactNode } & Partial<ComponentProps<typeof FoldingPage<string>>>) {
  const [tab, setTab] = useState(first)
  const tabs = useTabs(['live', 'odds', 'vip', 'chat'], tab, setTab)
  onDraw()
  return (
    <div style={{ position: 'fixed', inset: 0 }}>
      <FoldingPage
        tabs={tabs}
        bar={<div style={{ height: barHeight }}>league</div>}
        header={
          <div style={{ height: headerHeight }}>
            <button type="button" onClick={onTeam}>
              team
            </button>
          </div>
        }
        tabBar={<TabBar tabs={tabs} titleBuilder={(tab) => tab} />}
        isFilling={(tab) => tab === 'chat'}
        onFolded={onFolded}
        {...props}
      >
        {(tab) => {
          if (tab === 'vip') return vip
          if (tab === 'chat') return <div style={{ flex: 1 }}>chat 0</div>
          return (
            <EasyRefresh onRefresh={onRefresh}>
              <div style={{ position: 'sticky', top: 0 }}>{`${tab} title`}</div>
              {rows.map((row) => (
                <p key={row} style={{ height: 30 }}>{`${tab} ${row}`}</p>
              ))}
            </EasyRefresh>
          )
        }}
      </FoldingPage>
    </div>
  )
}

const find = (text: string) => page.getByText(text, { exact: true })
const rectOf = (text: string) => find(text).element().getBoundingClientRect()
const tabBar = () => page.getByRole('tablist').element().getBoundingClientRect()
const scrollTo = (text: string, top: number) => {
  scrollerOf(find(text).element()).scrollTop = top
}
const open = async (tab: string) => {
  await userEvent.click(page.getByRole('tab', { name: tab }))
  await expect.poll(() => rectOf(`${tab} 0`).x).toBe(0)
}
const unfolded = barHeight + headerHeight

async function show(match = <Match />) {
  const view = mount(match)
  await expect.poll(() => tabBar().top).toBe(unfolded)
  return view
}

test.each([
  ['with scroll timelines', true],
  ['without them', false],
])('the header follows the finger in every frame and draws nothing for it, %s', async (_, hasTimelines) => {
  if (!hasTimelines) vi.spyOn(CSS, 'supports').mockReturnValue(false)
  await show()
  await expect.poll(() => onFolded.mock.calls).toEqual([[false]])
  onDraw.mockClear()

  const gaps: number[] = []
  let isWatching = true
  onTestFinished(() => {
    isWatching = false
  })
  const watch = () => {
    if (!isWatching) return
    if (tabBar().top > barHeight) gaps.push(Math.abs(rectOf('live title').top - tabBar().bottom))
    requestAnimationFrame(watch)
  }
  watch()
  // The finger begins on the header itself.
  await finger.down({ x: 200, y: 130 })
  await finger.move({ x: 200, y: 130 }, { x: 200, y: 90 })
  await expect.poll(() => tabBar().top).toBeLessThan(unfolded - 20)
  expect(onDraw).not.toHaveBeenCalled()
  await finger.move({ x: 200, y: 90 }, { x: 200, y: 20 })
  await finger.up()
  await expect.poll(() => onFolded.mock.calls).toEqual([[false], [true]])
  scrollTo('live 0', 3000)
  await expect.poll(() => tabBar().top).toBe(barHeight)
  isWatching = false
  expect(gaps.length).toBeGreaterThan(10)
  expect(Math.max(...gaps)).toBeLessThanOrEqual(1)
  expect(rectOf('live title').top, 'a sticky row stops below the tabs').toBe(barHeight + tabBarHeight)
  expect(onDraw).not.toHaveBeenCalled()
})

test('each tab keeps its place, and the header changes only where it has to', async () => {
  await show()
  await open('odds')
  scrollTo('odds 0', 1000)
  await open('live')
  await expect
    .poll(() => tabBar().top, { message: 'the other tab took over the folded header' })
    .toBe(barHeight)
  expect(rectOf('live title').top).toBe(barHeight + tabBarHeight)

  scrollTo('live 0', 40)
  await expect.poll(() => tabBar().top).toBe(unfolded - 40)
  await open('odds')
  await expect.poll(() => tabBar().top, { message: 'the tab stands further down' }).toBe(barHeight)
  expect(scrollerOf(find('odds 0').element()).scrollTop).toBe(1000)
})

test.each([
  ['one that scrolls', 'live', 'odds title', 40, unfolded - 40],
  ['one that fills the rest, and then moves down with the header', 'vip', 'chat 0', headerHeight, unfolded],
])('a tab that a finger draws in begins where the header ends: %s', async (_, from, next, folded, after) => {
  await show(<Match first={from} />)
  scrollTo(`${from} 0`, folded)
  await expect.poll(() => tabBar().top).toBe(unfolded - folded)
  await finger.down({ x: 350, y: 600 })
  // The finger moves well beyond the middle. On a busy machine it is too slow for a flick.
  await finger.move({ x: 350, y: 600 }, { x: 90, y: 600 })
  await expect.poll(() => rectOf(next).top).toBe(tabBar().bottom)
  expect(tabBar().top).toBe(unfolded - folded)
  expect(rectOf(next).x, 'it is still on its way').toBeGreaterThan(100)
  await finger.up()
  await expect.poll(() => rectOf(next).x).toBe(0)
  await expect.poll(() => [tabBar().top, rectOf(next).top]).toEqual([after, after + tabBarHeight])
})

test('a short tab folds the header; a tab that fills the rest unfolds it', async () => {
  await show(<Match first="vip" />)
  await finger.down({ x: 200, y: 700 })
  await finger.move({ x: 200, y: 700 }, { x: 200, y: 400 })
  await finger.up()
  await expect.poll(() => tabBar().top).toBe(barHeight)
  expect(rectOf('vip 0').top).toBe(barHeight + tabBarHeight)

  await open('chat')
  await expect.poll(() => tabBar().top).toBe(unfolded)
  const { top, bottom } = rectOf('chat 0')
  expect([top, bottom]).toEqual([unfolded + tabBarHeight, pageHeight])
})

test('a finger on a button of the header scrolls, flings and refreshes the tab; a tap is the button’s', async () => {
  await show()
  const team = middleOf(page.getByRole('button', { name: 'team' }).element())
  const below = (distance: number) => ({ x: team.x, y: team.y + distance })
  await finger.flick(team, below(-60))
  await expect.poll(() => tabBar().top, { message: 'it flies on' }).toBe(barHeight)
  scrollTo('live 0', 0)
  await expect.poll(() => tabBar().top).toBe(unfolded)
  await finger.down(team)
  await finger.move(team, below(300))
  await finger.up()
  await expect.poll(() => onRefresh.mock.calls.length).toBe(1)
  expect(onTeam).not.toHaveBeenCalled()
  await finger.down(team)
  await finger.up()
  await expect.poll(() => onTeam.mock.calls.length).toBe(1)
})

test('a media box leaves with the header, stays when it is pinned, and never loads again', async () => {
  const onLoad = vi.fn()
  const media = (
    <iframe title="video" srcDoc="<p>goal" onLoad={onLoad} style={{ display: 'block', height: 200 }} />
  )
  const match = { header: null, media }
  const video = () => page.getByTitle('video').element().getBoundingClientRect()
  const view = mount(<Match {...match} />)
  await expect.poll(() => tabBar().top).toBe(barHeight + 200)
  scrollTo('live 0', 150)
  await expect.poll(() => video().top).toBe(barHeight - 150)
  expect(rectOf('live title').top).toBe(tabBar().bottom)

  view.show(<Match {...match} mediaPlace="pinned" />)
  await expect.poll(() => video().top).toBe(barHeight)
  scrollTo('live 0', 1000)
  const { top } = scrollerOf(find('live 0').element()).getBoundingClientRect()
  expect(top, 'no row gets behind it').toBe(video().bottom)
  expect(rectOf('live title').top).toBe(tabBar().bottom)

  view.show(<Match {...match} mediaPlace="fullScreen" />)
  await expect.poll(() => video().top).toBe(0)
  await expect.element(page.getByRole('tablist')).not.toBeInTheDocument()
  view.show(<Match {...match} mediaPlace="pinned" />)
  await expect.poll(() => video().top).toBe(barHeight)
  expect(scrollerOf(find('live 0').element()).scrollTop).toBe(1000)

  const distance = () => rectOf('live 40').top - tabBar().bottom
  const before = distance()
  view.show(<Match {...match} />)
  expect(video().top, 'it leaves in sight').toBeGreaterThan(barHeight - 200)
  await expect.poll(() => [video().top, tabBar().top]).toEqual([barHeight - 200, barHeight])
  expect(distance(), 'a row further down keeps its place').toBe(before)
  expect(onLoad).toHaveBeenCalledOnce()
})

test('a header that grows doesn’t move the rows while the user reads further down', async () => {
  const view = await show()
  scrollTo('live 0', 1000)
  await expect.poll(() => tabBar().top).toBe(barHeight)
  const { top } = rectOf('live 40')
  view.show(<Match header={<div style={{ height: 150 }}>weather</div>} />)
  await expect.element(find('weather')).toBeInTheDocument()
  await expect.poll(() => scrollerOf(find('live 0').element()).scrollTop).toBe(1000 + 150 - headerHeight)
  expect(rectOf('live 40').top).toBe(top)
  expect(tabBar().top).toBe(barHeight)
})

test('when the keyboard needs room, only the tab and the media box stay', async () => {
  const media = <div style={{ height: 200 }}>video</div>
  const view = mount(<Match first="chat" media={media} />)
  await expect.poll(() => rectOf('chat 0').top).toBe(unfolded + 200 + tabBarHeight)
  view.show(<Match first="chat" media={media} isTabAlone />)
  await expect.poll(() => rectOf('chat 0').top).toBe(200)
  expect(rectOf('video').top).toBe(0)
  expect(rectOf('chat 0').bottom).toBe(pageHeight)
})

test('a tab whose code can’t be loaded says so in its own place, and comes after a tap', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const Vip = lazyScreen(
    vi
      .fn<() => Promise<() => string>>()
      .mockRejectedValueOnce(new TypeError('offline'))
      .mockResolvedValue(() => 'vip 0'),
  )
  const failure = (retry: () => void) => (
    <button type="button" onClick={retry}>
      retry
    </button>
  )
  await show(
    <HostSettingsContext value={{ failure } as never}>
      <Match vip={<Vip />} />
    </HostSettingsContext>,
  )
  await userEvent.click(page.getByRole('tab', { name: 'vip' }))
  await userEvent.click(page.getByText('retry'))
  await expect.element(find('vip 0')).toBeVisible()
  await open('live')
})

function Choices() {
  const [shown, choose] = useState('list')
  const bar = (
    <button type="button" onClick={() => choose(shown === 'list' ? 'text' : 'list')}>
      other
    </button>
  )
  return (
    <LazyIndexedStack pages={['list', 'text']} value={shown}>
      {(view) => (
        <TabPane bar={bar} isShown={view === shown}>
          {view === 'text' ? (
            <p>text 0</p>
          ) : (
            <EasyRefresh onRefresh={onRefresh}>
              {rows.map((row) => (
                <p key={row} style={{ height: 30 }}>{`list ${row}`}</p>
              ))}
            </EasyRefresh>
          )}
        </TabPane>
      )}
    </LazyIndexedStack>
  )
}

test('views that take turns in a tab leave the page folded, and their bar stays below the tabs', async () => {
  await show(<Match first="vip" vip={<Choices />} />)
  const other = page.getByRole('button', { name: 'other' })
  const barTop = () =>
    Math.round(other.element().closest('div')!.getBoundingClientRect().top - tabBar().bottom)
  await expect.poll(barTop).toBe(0)
  expect(tabBar().top).toBe(unfolded)
  scrollTo('list 0', 1000)
  await expect.poll(() => tabBar().top).toBe(barHeight)
  expect(barTop()).toBe(0)
  await userEvent.click(other)
  await expect.element(find('text 0')).toBeVisible()
  expect([tabBar().top, barTop()]).toEqual([barHeight, 0])
  scrollTo('text 0', 0)
  await expect.poll(() => tabBar().top).toBe(unfolded)
  await userEvent.click(other)
  await expect.element(find('list 40')).toBeVisible()
  expect([tabBar().top, barTop()], 'a row further down keeps its place').toEqual([barHeight, 0])
})

test('each open page has a timeline of its own', async () => {
  mount(
    <>
      <Match />
      <Match />
    </>,
  )
  await expect.poll(() => page.getByRole('tablist').elements()).toHaveLength(2)
  const names = Array.from(document.querySelectorAll('*'), (element) =>
    getComputedStyle(element).getPropertyValue('timeline-scope'),
  ).filter((name) => name.startsWith('--'))
  expect(names).toHaveLength(2)
  expect(names[0]).not.toBe(names[1])
})
