import { expect, test } from 'vitest'
import { ITimeService } from '#/core/contract/time_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ChatRoomCard } from '#/hub/chat_room/chat_room_card.tsx'
import { type ChatRoomModel, ChatRoomStatus } from '#/hub/chat_room/chat_room_model.ts'

// A dash means that the match may have begun.
test.each([
  ['live', 'A – B', ChatRoomStatus.living],
  ['announced', 'A VS B', ChatRoomStatus.appointment],
])('the card of a room that is %s shows %s', async (_, teams, status) => {
  const room: Partial<ChatRoomModel> = {
    sportsType: SportsType.football,
    scheduleId: 1,
    homeTeam: 'A',
    awayTeam: 'B',
    records: [],
    status,
  }
  const services = servicesOf([ITimeService, { now: () => new Date() }])
  mount(<ChatRoomCard room={room as ChatRoomModel} />, { services })
  await expect.poll(() => document.body.textContent).toContain(teams)
})
