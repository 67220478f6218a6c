import { useState } from 'react'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { useIsPageVisible } from '#/framework/vq_router2/use_router.ts'
import '#/ui/theme/theme.ts'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { TabPages } from '#/ui/view_kit/list/tab_pages.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { finger } from '#/ui/view_kit/test_finger.ts'

const names = ['chat', 'live', 'line-up', 'odds', 'vip']
const onChanged = vi.fn()

function Page({ name }: { name: string }) {
  const [note, setNote] = useState('')
  return (
    <>
      <input aria-label={name} value={note} onChange={(event) => setNote(event.target.value)} />
      {useIsPageVisible() ? `${name} runs` : `${name} rests`}
    </>
  )
}

function Match({ keys = names }: { keys?: string[] }) {
  const [name, setName] = useState('chat')
  const tabs = useTabs(keys, name, (name) => {
    onChanged(name)
    setName(name)
  })
  return (
    <div style={{ position: 'fixed', inset: 0, display: 'flex', flexDirection: 'column' }}>
      <TabBar tabs={tabs} titleBuilder={(name) => name} />
      <TabPages tabs={tabs}>
        {(name) =>
          name === 'chat' ? (
            <KeepAliveWidget>
              <Page name={name} />
            </KeepAliveWidget>
          ) : (
            <Page name={name} />
          )
        }
      </TabPages>
    </div>
  )
}

const pages = () =>
  page
    .getByRole('textbox', { includeHidden: true })
    .elements()
    .map((input) => input.ariaLabel)
const line = () => document.querySelector('[aria-selected="true"] span span')!.getBoundingClientRect()
const input = (name: string) => page.getByRole('textbox', { name, exact: true, includeHidden: true })
const place = (name: string) => input(name).element().getBoundingClientRect().x

beforeEach(() => void onChanged.mockClear())

test('a swipe moves the next page and the line; a page that was never in sight isn’t built', async () => {
  mount(<Match />)
  await expect.element(page.getByText('chat runs')).toBeVisible()
  const start = line().x
  expect(pages()).toEqual(['chat'])

  await finger.down({ x: 350, y: 400 })
  await finger.move({ x: 350, y: 400 }, { x: 90, y: 400 })
  await expect.poll(pages).toEqual(['chat', 'live'])
  await expect.poll(() => line().x).toBeGreaterThan(start + 20)
  expect(onChanged).not.toHaveBeenCalled()

  await finger.up()
  await expect.element(page.getByText('live runs')).toBeVisible()
  await expect.element(page.getByText('chat rests')).toBeInTheDocument()
  expect(onChanged.mock.calls).toEqual([['live']])
  await expect.poll(() => place('live')).toBe(0)
})

test('a distant tab opens at once; distant pages are removed, unless they want to stay', async () => {
  mount(<Match />)
  await input('chat').fill('hello')
  await userEvent.click(page.getByRole('tab', { name: 'live' }))
  await expect.poll(() => place('live')).toBe(0)
  await userEvent.click(page.getByRole('tab', { name: 'vip' }))
  await expect.poll(() => place('vip')).toBe(0)
  expect(pages()).toEqual(['chat', 'vip'])
  expect(onChanged.mock.calls).toEqual([['live'], ['vip']])

  await userEvent.click(page.getByRole('tab', { name: 'chat' }))
  await expect.poll(() => place('chat')).toBe(0)
  await expect.element(input('chat')).toHaveValue('hello')
})

test('a title that is tapped after a flick brings its page, even if the pages still move', async () => {
  mount(<Match />)
  await finger.down({ x: 350, y: 400 })
  await finger.move({ x: 350, y: 400 }, { x: 90, y: 400 })
  await finger.up()
  page
    .getByRole('tab', { name: 'odds' })
    .element()
    .dispatchEvent(new MouseEvent('click', { bubbles: true }))
  await expect.element(page.getByText('odds runs')).toBeVisible()
  // By this time the pages are at rest.
  await new Promise((resolve) => setTimeout(resolve, 1000))
  await expect.poll(() => place('odds')).toBe(0)
  expect(onChanged).toHaveBeenLastCalledWith('odds')
})

test('if the pages stop between two tabs, the chosen page comes back and its title is marked again', async () => {
  mount(<Match />)
  await expect.element(page.getByText('chat runs')).toBeVisible()
  const start = line().x
  const scroller = document.querySelector('[role=tabpanel]')!.parentElement!
  // Chromium itself would move them on to the nearest page.
  scroller.style.scrollSnapType = 'none'
  scroller.scrollLeft = 250
  await expect.poll(() => place('chat')).toBe(0)
  await expect.poll(() => line().x).toBe(start)
  expect(document.querySelector('[data-near]')!.textContent).toBe('chat')
  expect(onChanged).not.toHaveBeenCalled()
})

test('the chosen page stays in place when tabs come in before it and when the screen turns', async () => {
  const view = mount(<Match keys={['chat', 'odds']} />)
  await input('chat').fill('hello')
  view.show(<Match keys={['live', 'vip', 'chat', 'odds']} />)
  await expect.poll(() => place('chat')).toBe(0)
  await page.viewport(844, 390)
  await expect.poll(() => place('chat')).toBe(0)
  await page.viewport(390, 844)
  await expect.poll(() => place('chat')).toBe(0)
  expect(pages()).toEqual(['chat'])
  expect(onChanged).not.toHaveBeenCalled()
  await expect.element(input('chat')).toHaveValue('hello')
})

test('the bar stays in place while a second tap may follow', async () => {
  await page.viewport(150, 844)
  onTestFinished(() => page.viewport(390, 844))
  mount(<Match />)
  const title = page.getByRole('tab', { name: 'odds' })
  await expect.element(title).toBeVisible()
  const place = () => title.element().getBoundingClientRect().left
  const before = place()
  // Playwright's own click would first scroll the bar.
  ;(title.element() as HTMLElement).click()
  await expect.poll(() => title.element().ariaSelected).toBe('true')
  expect(place()).toBe(before)
  await expect.poll(place).not.toBe(before)
})
