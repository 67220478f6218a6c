import { useState } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import '#/ui/theme/theme.ts'
import { finger } from '#/ui/view_kit/finger.ts'
import { FoldingPage } from '#/ui/view_kit/folding_page/folding_page.tsx'
import { TabBar } from '#/ui/view_kit/list/tab_bar.tsx'
import { useTabs } from '#/ui/view_kit/list/use_tabs.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'

const rows = Array.from({ length: 200 }, (_, row) => row)

function Match() {
  const [tab, setTab] = useState('live')
  const tabs = useTabs(['live', 'odds', 'chat'], tab, setTab)
  return (
    <div style={{ position: 'fixed', inset: 0 }}>
      <FoldingPage
        tabs={tabs}
        bar={<div style={{ height: 56 }}>bar</div>}
        header={<div style={{ height: 108 }}>score</div>}
        tabBar={<TabBar tabs={tabs} titleBuilder={(tab) => tab} />}
      >
        {(tab) => (
          <EasyRefresh onRefresh={() => {}}>
            {(tab === 'live' ? rows : rows.slice(0, 3)).map((row) => (
              <p key={row} style={{ height: 30 }}>{`${tab} ${row}`}</p>
            ))}
          </EasyRefresh>
        )}
      </FoldingPage>
    </div>
  )
}

const rectOf = (text: string) => page.getByText(text, { exact: true }).element().getBoundingClientRect()
const tabBar = () => page.getByRole('tablist').element().getBoundingClientRect()

test('the header follows the finger that scrolls the tab, in every frame', async () => {
  mount(<Match />)
  await expect.element(page.getByText('live 0', { exact: true })).toBeVisible()
  expect(tabBar().top).toBe(56 + 108)
  const gaps: number[] = []
  let isWatching = true
  const watch = () => {
    gaps.push(Math.abs(rectOf('live 0').top - tabBar().bottom))
    if (isWatching) requestAnimationFrame(watch)
  }
  watch()
  await finger.down({ x: 200, y: 120 })
  await finger.move({ x: 200, y: 120 }, { x: 200, y: 50 })
  isWatching = false
  expect(Math.max(...gaps)).toBeLessThanOrEqual(1)
  expect(tabBar().top).toBeLessThan(56 + 60)
  await finger.up()
})
