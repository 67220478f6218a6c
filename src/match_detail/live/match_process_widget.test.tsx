/*
 * Checks when the chart's frame is in the document and which address it loads. `Section` puts the
 * widget into an expandable panel, and `shown` reads the addresses of all frames on the page. The
 * tests change the theme, the panel, the visibility or the life cycle, and poll until the frames
 * match.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { mount } from '#/framework/vq/mount.tsx'
import { VisibleContext } from '#/framework/vq_router2/use_router.ts'
import { MatchProcessWidget } from '#/match_detail/live/match_process_widget.tsx'
import { replaceLifeCycle } from '#/platform/test_life_cycle.ts'
import { installThemes } from '#/ui/theme/theme.ts'
import { isDarkMode } from '#/ui/theme/theme_mode.ts'
import { CustomExpandablePanel } from '#/ui/view_kit/list/custom_expandable_panel.tsx'

beforeAll(() => installThemes())
// The theme is shared by the whole app, so a test that leaves it dark would change the address in
// the next one.
afterEach(() => isDarkMode.next(false))

/**
 * The address is absolute because `frame.src` gives the resolved form. It already has a query, so
 * the theme must be joined with `&`.
 */
const chart = `${location.origin}/chart?id=7`
const shown = () => [...document.querySelectorAll('iframe')].map((frame) => frame.src)
const Section = ({ isExpanded = true, address = chart }) => (
  <CustomExpandablePanel header="Course" isExpanded={isExpanded} expansionCallback={() => {}}>
    <MatchProcessWidget title="Course" address={address} height={110} />
  </CustomExpandablePanel>
)

test('The chart is there only while its section is open and in sight, in the colours of the app', async () => {
  const { show } = mount(<Section />)
  await expect.poll(shown).toEqual([chart])
  isDarkMode.next(true)
  await expect.poll(shown).toEqual([`${chart}&isDark=1`])
  show(<Section isExpanded={false} />)
  await expect.poll(shown).toEqual([])
  // The section is expanded again here, so the context alone has to keep the chart away.
  show(
    <VisibleContext value={false}>
      <Section />
    </VisibleContext>,
  )
  await expect.poll(shown).toEqual([])
})

test('In the background the chart asks for nothing', async () => {
  const states = replaceLifeCycle()
  mount(<Section />)
  await expect.poll(shown).toEqual([chart])
  states.tell('paused')
  await expect.poll(shown).toEqual([])
  states.tell('resumed')
  await expect.poll(shown).toEqual([chart])
})

test('An address that is no web page shows nothing', async () => {
  mount(<Section address="javascript:parent.attack()" />)
  // The list of frames is also empty before anything is drawn, so the test first waits for the
  // section.
  await expect.poll(() => document.querySelector('section')).toBeTruthy()
  expect(shown()).toEqual([])
})
