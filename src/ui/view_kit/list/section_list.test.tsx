import { useRef } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import '#/ui/theme/theme.ts'
import { KeepAliveWidget } from '#/ui/view_kit/list/keep_alive_widget.tsx'
import { SectionList, type SectionListHandle } from '#/ui/view_kit/list/section_list.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'

const main = page.getByRole('main')
/** The distance of a row from the lower edge of the page's bar. */
const topOf = (text: string) => {
  const row = page.getByText(text, { exact: true }).element()
  return Math.round(row.getBoundingClientRect().top - main.element().getBoundingClientRect().top)
}

/** 100 sections with 20 rows each, below something else of 130 pixels. Every 10th section has no header. */
function Standings() {
  const list = useRef<SectionListHandle>(null)
  const sections = Array.from({ length: 100 }, (_, section) => ({
    header: section % 10 !== 9 && <div style={{ height: 30, background: 'white' }}>{`group ${section}`}</div>,
    rows: Array.from({ length: 20 }, (_, row) => `${section}-${row}`),
  }))
  return (
    <div style={{ position: 'fixed', inset: 0 }}>
      <PageFrame title="standings">
        <div style={{ height: 130 }}>
          {[59, 60, 61].map((section) => (
            <button key={section} type="button" onClick={() => list.current!.jumpTo(section)}>
              {`to ${section}`}
            </button>
          ))}
        </div>
        <SectionList
          ref={list}
          sections={sections}
          rowBuilder={(row, index) => {
            const view = <div style={{ height: 40 + (index % 3) * 15 }}>{row}</div>
            return row === '0-2' ? <KeepAliveWidget>{view}</KeepAliveWidget> : view
          }}
        />
      </PageFrame>
    </div>
  )
}

test('of 2,000 rows only those near the screen are built, and a jump lands exactly on its section', async () => {
  mount(<Standings />)
  await expect.element(page.getByText('0-0', { exact: true })).toBeVisible()
  expect(topOf('group 0')).toBe(130)
  expect(page.getByText(/^\d+-\d+$/).elements().length).toBeLessThan(40)

  const jump = async (section: number) => {
    main.element().scrollTop = 0
    await userEvent.click(page.getByText(`to ${section}`))
  }
  await jump(60)
  await expect.poll(() => topOf('group 60')).toBe(0)
  expect(topOf('60-0')).toBe(30)
  await jump(59)
  await expect.poll(() => topOf('59-0')).toBe(0)
  await expect.element(page.getByText('0-1', { exact: true })).not.toBeInTheDocument()
  await expect.element(page.getByText('0-2', { exact: true })).toBeInTheDocument()
})

test('a header stays on top until the next one pushes it away', async () => {
  mount(<Standings />)
  await userEvent.click(page.getByText('to 60'))
  await expect.poll(() => topOf('group 60')).toBe(0)
  const scroller = main.element()
  scroller.scrollTop += 500
  await expect.poll(() => topOf('60-10')).toBeLessThan(100)
  expect(topOf('group 60')).toBe(0)
  await expect.element(page.getByText('group 61', { exact: true })).toBeInTheDocument()
  scroller.scrollTop += topOf('group 61') - 10
  await expect.poll(() => topOf('group 61')).toBe(10)
  expect(topOf('group 60')).toBe(-20)
})

test('in a column that scrolls, the list is as high as all its lines, and other content follows below them', async () => {
  mount(
    <div
      data-testid="column"
      style={{ display: 'flex', flexDirection: 'column', height: 300, overflow: 'auto' }}
    >
      <SectionList
        sections={[{ header: 'all', rows: Array.from({ length: 100 }, (_, row) => row) }]}
        rowHeight={40}
        rowBuilder={(row) => <div style={{ height: 40 }}>{row}</div>}
      />
      <div style={{ flex: 'none', height: 50 }} />
    </div>,
  )
  await expect.element(page.getByText('all')).toBeVisible()
  expect(page.getByTestId('column').element().scrollHeight).toBeGreaterThan(4050)
})
