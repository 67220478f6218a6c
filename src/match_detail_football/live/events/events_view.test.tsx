import { create } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { mount } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { type MatchPage, MatchPageContext } from '#/match_detail/match_page.ts'
import { EventsView } from '#/match_detail_football/live/events/events_view.tsx'
import { MatchEvents } from '#/match_detail_football/live/events/match_events.ts'
import {
  VqMatchEvents_VqEvent_VqKind as Side,
  VqMatchEvents_VqEventSchema,
} from '#/match_detail_football/protos/live_pb.ts'

test('each event stands on the side of its team, and its card is read aloud with the team', async () => {
  const header = new ValueSubject({ homeName: '白熊', awayName: '海鸥' })
  const events = new MatchEvents(memoryStorage())
  events.take([
    create(VqMatchEvents_VqEventSchema, {
      time: "12'",
      kind: Side.HOME,
      event: { case: 'yellowCard', value: {} },
    }),
    create(VqMatchEvents_VqEventSchema, {
      time: "12'",
      kind: Side.AWAY,
      event: { case: 'redCard', value: {} },
    }),
  ])
  mount(
    <MatchPageContext value={{ matchId: 7, header } as never as MatchPage<unknown>}>
      <EventsView events={events} hasCorners />
    </MatchPageContext>,
  )
  const leftOf = async (name: string) => {
    const card = page.getByRole('img', { name, exact: true })
    await expect.element(card).toBeVisible()
    return card.element().getBoundingClientRect().left
  }
  const time = page.getByText("12'").first()
  await expect.element(time).toBeVisible()
  const { left, right } = time.element().getBoundingClientRect()
  expect(await leftOf('白熊 黄牌')).toBeLessThan(left)
  expect(await leftOf('海鸥 红牌')).toBeGreaterThan(right)
})
