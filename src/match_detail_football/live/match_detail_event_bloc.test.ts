import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import type { MatchBaseModel } from '#/match_detail_football/header/match_base_model.ts'
import { MatchDetailEventBloc } from '#/match_detail_football/live/match_detail_event_bloc.ts'
import {
  VqAirLiveFullSchema,
  VqCornerEventsSchema,
  VqTxtLiveSchema,
} from '#/match_detail_football/protos/live_pb.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const seconds = (count: number) => vi.advanceTimersByTimeAsync(1000 * count)
const { secondHalf, end } = FootballMatchStatus

const goal = { time: "90+5'", event: { case: 'goalIn' as const, value: {} } }

function open() {
  const reply = (init: MessageInitShape<typeof VqAirLiveFullSchema>) =>
    new Success(create(VqAirLiveFullSchema, init))
  const remote = {
    fetchEvent: vi.fn(async () => reply({ info: { stateCode: secondHalf } })),
    fetchCornerEvent: vi.fn(async () => new Success(create(VqCornerEventsSchema))),
    fetchTextLive: vi.fn(async () => new Success(create(VqTxtLiveSchema))),
    dispose() {},
  }
  const header = new ValueSubject({ matchStatus: secondHalf } as MatchBaseModel)
  const storage = { getBool: () => undefined, getInt: () => undefined }
  const services = servicesOf(
    [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin) }],
    [ILogger, { e: vi.fn() }],
    [IStorage, storage as never],
  )
  const bloc = new MatchDetailEventBloc(services, remote as never, 7, header)
  bloc.live.watch()
  return { reply, remote, header, bloc }
}

test('The last goal is told, though the header knows of the end before the events do', async () => {
  const { reply, remote, header, bloc } = open()
  await seconds(1)
  header.next({ matchStatus: end } as MatchBaseModel)
  await seconds(4)
  expect(bloc.events.matchEvents.value).toEqual([])
  remote.fetchEvent.mockResolvedValue(reply({ info: { stateCode: end }, events: { eventList: [goal] } }))
  await seconds(4)
  expect(bloc.events.matchEvents.value).toHaveLength(1)
  remote.fetchEvent.mockClear()
  await seconds(60)
  expect(remote.fetchEvent).not.toHaveBeenCalled()
})

test('A file that is empty for a moment takes nothing away, nor does it pass for the end', async () => {
  const { reply, remote, header, bloc } = open()
  remote.fetchEvent.mockResolvedValue(
    reply({ info: { stateCode: secondHalf }, events: { eventList: [goal] } }),
  )
  await seconds(4)
  remote.fetchEvent.mockResolvedValue(reply({}))
  header.next({ matchStatus: end } as MatchBaseModel)
  await seconds(4)
  expect(bloc.events.matchEvents.value).toHaveLength(1)
  // The goal was taken back, so the final reply has no events.
  remote.fetchEvent.mockResolvedValue(reply({ info: { stateCode: end } }))
  await seconds(4)
  expect(bloc.events.matchEvents.value).toEqual([])
})

test('Corners come without the other events, and commentary is looked for until there is some', async () => {
  const { remote, bloc } = open()
  remote.fetchEvent.mockResolvedValue(new Failure({ message: 'offline' }) as never)
  remote.fetchCornerEvent.mockResolvedValue(
    new Success(create(VqCornerEventsSchema, { timeCorners: [{ minutes: '12' }] })),
  )
  await seconds(59)
  expect(bloc.events.corners.value).toHaveLength(1)
  expect(remote.fetchTextLive).toHaveBeenCalledTimes(1)
  remote.fetchTextLive.mockResolvedValue(new Success(create(VqTxtLiveSchema, { txtLives: [{ liveId: 1 }] })))
  await seconds(120)
  expect(bloc.events.hasTextLive.value).toBe(true)
  expect(remote.fetchTextLive).toHaveBeenCalledTimes(2)
})
