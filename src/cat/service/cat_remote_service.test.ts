/*
 * Runs the real service against a test server that records the addresses asked for and plays back
 * prepared replies. The tests cover the addresses, the handling of values that the app doesn't
 * know, and a reply that lacks the link.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { CatContentDisplayType, CatTeamType } from '#/cat/model/cat_models.ts'
import { BriefingListSchema, BriefingSchema } from '#/cat/protos/briefings_pb.ts'
import { CatRemoteService } from '#/cat/service/cat_remote_service.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { dataOrThrow, Failure } from '#/framework/vq/result.ts'

let server: TestServer
let service: CatRemoteService

beforeEach(() => {
  // Replaced by a function that does nothing, so warnings don't fill the test output.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // A new server for each test, because the recorded addresses would otherwise add up and break
  // the exact comparison below.
  server = new TestServer()
  service = new CatRemoteService(server.client)
})

// Each row pairs the expected address with the call that asks for it, and the address is also the
// name of the test. The last two rows differ only in the sport: without one the parameter is
// missing from the address.
test.each<[string, () => Promise<unknown>]>([
  ['api/infocat?lang=4', () => service.getCatList(LanguageType.english)],
  ['api/infocat/7.htm?lang=4', () => service.getCatDetail(7, LanguageType.english)],
  ['api/member/GetShareUrl?ShareView=infocat&id=7', () => service.getCatShareLink(7)],
  [
    'api/member/GetShareUrl?ShareView=infocat&id=7&sportType=1',
    () => service.getCatShareLink(7, SportsType.football),
  ],
])('%s', async (address, ask) => {
  // The server has no prepared answer here. What counts is that exactly one request went out, not
  // what came back.
  await ask()
  expect(server.asked).toEqual([address])
})

test('a briefing of a sport that this version does not know hides no other, and a missing score is no 0', async () => {
  // Sport 9 makes toCatModel throw, which may drop only that item. The second item names no sport,
  // which is allowed, and has an away score of 0 but no home score.
  const list = [
    { scheduleId: 1, sportType: 9 },
    { scheduleId: 2, gScore: 0 },
  ]
  server.answerWith(BriefingListSchema, { list })
  const briefings = dataOrThrow(await service.getCatList(LanguageType.english))
  expect(briefings.map(({ match }) => match)).toEqual([
    expect.objectContaining({
      scheduleId: 2,
      sportType: undefined,
      matchTime: undefined,
      homeScore: undefined,
      awayScore: 0,
    }),
  ])
})

test('an entry about an unknown side and a block of an unknown look are marked as unknown', async () => {
  // Side 1 is the home team and 9 is no known side. Of the three blocks only the first has a known
  // display type; the second has 3 and the third has none.
  const subItemList = [{ cType: 1 }, { cType: 9 }]
  const contentList = [{ displayType: 1, subItemList }, { displayType: 3 }, {}]
  server.answerWith(BriefingSchema, { sportType: 9, contentList })
  const { match, blocks } = dataOrThrow(await service.getCatDetail(7, LanguageType.english))
  // The same sport 9 that drops an item from the list leaves a whole briefing intact.
  expect(match.sportType).toBeUndefined()
  expect(blocks.map(({ displayType }) => displayType)).toEqual([
    CatContentDisplayType.horizontal,
    undefined,
    undefined,
  ])
  expect(blocks[0]!.contents.map(({ teamType }) => teamType)).toEqual([CatTeamType.home, CatTeamType.unknow])
})

test('a reply without a link is a failure', async () => {
  // The reply is valid JSON but has no shareUrl. The caller gets a Failure as the result and no
  // exception.
  server.answer = {}
  expect(await service.getCatShareLink(7)).toBeInstanceOf(Failure)
})
