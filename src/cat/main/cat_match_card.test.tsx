/*
 * Mounts a card that is too narrow for its texts and measures where its parts end. It runs in a
 * browser, because the check depends on real layout.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { CatMatchCard } from '#/cat/main/cat_match_card.tsx'
import { ITimeService } from '#/core/contract/time_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'

test('a league with a long name pushes neither the number of entries nor the share button off a narrow card', async () => {
  const match = { scheduleId: 7, leagueName: '尼日利亚星耀足球超级联赛', matchTime: new Date() }
  const teams = { homeTeam: 'Bexkodalle-Pavdaisle Athletic', awayTeam: '诺西城法鲁溪联合竞技' }
  const briefing = {
    title: `${teams.homeTeam} VS`,
    content: '',
    num: 19,
    match: { ...match, ...teams },
    blocks: [],
  }
  // The card is squeezed to 250 pixels. The time service is the only one registered, with a clock
  // that returns the current time.
  mount(
    <div style={{ width: 250 }}>
      <CatMatchCard briefing={briefing} onShare={() => {}} />
    </div>,
    { services: servicesOf([ITimeService, { now: () => new Date() }]) },
  )
  const right = (element: Element) => element.getBoundingClientRect().right
  // findElement waits until the card is on the page, so the element calls below, which don't wait,
  // find their parts.
  const card = right(await page.getByRole('article').findElement())
  for (const part of [page.getByText('内参19'), page.getByRole('button', { name: '分享' })])
    expect(right(part.element())).toBeLessThan(card)
})
