/*
 * Runs the list of commentary lines in a real browser, because its scrolling and the positions of
 * its lines depend on actual layout. `show` mounts it with stubbed subjects, and the tests then
 * publish new values and look at what is drawn, and where.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { EmptyFailure, type EmptyState, HasContent } from '#/framework/vq/empty_state.ts'
import { mount } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { BasketballMatchDetailHeaderModel } from '#/match_detail_basketball/header/basketball_match_detail_header_model.ts'
import type { BasketballTextLiveBloc } from '#/match_detail_basketball/text_live/basketball_text_live_bloc.ts'
import { BasketballTextLiveLines } from '#/match_detail_basketball/text_live/basketball_text_live_lines.tsx'
import {
  type BasketballTextLiveModel,
  BasketballTextLiveType,
} from '#/match_detail_basketball/text_live/basketball_text_live_model.ts'
import { installThemes } from '#/ui/theme/theme.ts'

beforeAll(() => installThemes())
afterEach(() => vi.restoreAllMocks())

const lines = (count: number, section = 5): BasketballTextLiveModel[] =>
  Array.from({ length: count }, (_, index) => ({
    timeText: '1:00',
    type: BasketballTextLiveType.home,
    homeScore: index,
    awayScore: 0,
    content: `Line ${index}.`,
    id: index,
    section,
  }))
const topOf = (text: string) => page.getByText(text).element().getBoundingClientRect().top

/**
 * The list reads only `textLive` and `whole` from its bloc, so these two suffice behind the cast.
 * `whole` is returned to let a test change its state and count the calls of `renew`.
 */
function show(
  textLive: ValueSubject<BasketballTextLiveModel[]>,
  state: EmptyState = new HasContent(undefined),
  quarterCount = 4,
) {
  const whole = { state: new ValueSubject(state), renew: vi.fn() }
  const header = new ValueSubject({
    homeTeam: { name: 'Bears' },
    awayTeam: { name: 'Owls' },
    quarterCount,
  } as BasketballMatchDetailHeaderModel)
  // The fixed height leaves the list less room than hundreds of lines need, so there is something
  // to scroll.
  mount(
    <div style={{ display: 'flex', flexDirection: 'column', height: 600 }}>
      <BasketballTextLiveLines
        bloc={{ textLive, whole } as unknown as BasketballTextLiveBloc}
        header={header}
      />
    </div>,
  )
  return whole
}

test.each([true, false])(
  'Who reads further up is not moved by new lines, where the browser helps: %s',
  async (isHelped) => {
    // Must come before mounting, so that the list finds no support from its first drawing on.
    if (!isHelped) vi.spyOn(CSS, 'supports').mockReturnValue(false)
    const textLive = new ValueSubject(lines(300))
    show(textLive)
    await expect.element(page.getByText('Line 299.')).toBeInViewport()
    expect(page.getByRole('article').first().element().textContent).toBe('OT1   1:00Bears299-0Line 299.')
    textLive.next(lines(301))
    await expect.element(page.getByText('Line 300.')).toBeInViewport()

    page.getByText('Line 200.').element().scrollIntoView()
    await expect.element(page.getByText('Line 200.')).toBeInViewport()
    textLive.next(lines(302))
    await expect.element(page.getByText('Line 301.')).toBeInTheDocument()
    // Measured after one update has been drawn further up, so the comparison covers just the eight
    // lines from 302 to 310. Less than a pixel is allowed for rounding.
    const before = topOf('Line 200.')
    textLive.next(lines(310))
    await expect.element(page.getByText('Line 309.')).toBeInTheDocument()
    expect(Math.abs(topOf('Line 200.') - before)).toBeLessThan(1)

    await userEvent.click(page.getByRole('button', { name: '到最早一条' }))
    await expect.element(page.getByText('Line 0.')).toBeInViewport()
    await userEvent.click(page.getByRole('button', { name: '到最新一条' }))
    await expect.element(page.getByText('Line 309.')).toBeInViewport()
  },
)

test('Where the lines before the latest ones have failed to come, their place says so, and a tap asks again', async () => {
  const whole = show(new ValueSubject(lines(3)), new EmptyFailure('Offline'))
  await userEvent.click(page.getByText('Offline'))
  expect(whole.renew).toHaveBeenCalledOnce()
  // The notice is last in the document, which in the reversed list puts it above the oldest line.
  expect(page.getByText('Offline').element().getBoundingClientRect().bottom).toBeLessThan(topOf('Line 0.'))
  whole.state.next(new HasContent(undefined))
  await expect.element(page.getByText('Offline')).not.toBeInTheDocument()
})

test('A match in halves has a second half, whichever number the servers give it', async () => {
  const all = [1, 2, 3, 5].flatMap((section) => lines(1, section))
  show(new ValueSubject(all), undefined, 2)
  // The heading separates period and time by spaces, so the first word is the period's name. The
  // newest comes first: 5, 3, 2, 1, where both 3 and 2 are the second half.
  const periods = () =>
    [...document.querySelectorAll('article')].map((line) => line.textContent.split(' ')[0])
  await expect.poll(periods).toEqual(['OT1', '下半场', '下半场', '上半场'])
})
