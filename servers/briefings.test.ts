/*
 * Tests the briefings on matches through running servers, over HTTP as an app would use them. The
 * list of cards is the common ground: the other replies are compared with it, and the ids taken
 * from it lead to single briefings. The servers are started once for the file, so a match played
 * by order in one test stays played for those after it.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { BriefingListSchema, BriefingSchema } from '#/cat/protos/briefings_pb.ts'
import { HotMatchListSchema } from '#/hub/protos/main_pb.ts'
import { appOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

const { payload, get } = appOf(base)
const list = async () => fromBinary(BriefingListSchema, await payload('/infocat?lang=0')).list
const briefing = async (id: number, lang = 0) =>
  fromBinary(BriefingSchema, await payload(`/infocat/${id}.htm?lang=${lang}`))

test('The list, the strip of the hub and the match page agree on who has a briefing', async () => {
  const cards = await list()
  const football = cards.filter(({ sportType }) => sportType === 1)
  // Exactly one card belongs to another sport than football.
  expect(cards.length - football.length).toBe(1)
  const { scheduleList } = fromBinary(HotMatchListSchema, await payload('/news/GetHotNewsSchedules'))
  for (const { scheduleId, sportType, infoCatNum } of scheduleList) {
    const card = cards.find((it) => it.scheduleId === scheduleId && it.sportType === sportType)
    // A match without a card must tell 0 briefings, not leave the number out.
    expect(infoCatNum).toBe(card?.num ?? 0)
    const menu = await get(`/InfoCat/AnaylyMenu?sportType=${sportType}&scheduleId=${scheduleId}`)
    // The match page offers a briefing only for football, even where a card of the other sport
    // exists.
    expect(menu).toEqual({ infoCat: sportType === 1 && card !== undefined })
  }
})

test('A card has the true score once its match has begun', async () => {
  const { scheduleId, hScore } = (await list()).find(({ matchState }) => matchState === 0)!
  expect(hScore).toBeUndefined()
  // The orders are awaited one by one, since a goal needs a started match. One goal gives the
  // final score of 1 to 0.
  for (const what of ['start', 'goal', 'end'])
    await fetch(`${base}/control/football/${scheduleId}?what=${what}`, { method: 'POST' })
  const card = (await list()).find((it) => it.scheduleId === scheduleId)
  expect(card).toMatchObject({ hScore: 1, gScore: 0, matchState: -1 })
})

test('The briefings have every block in both layouts, about every side', async () => {
  const football = (await list()).filter(({ sportType }) => sportType === 1)
  const blocks = (await Promise.all(football.map((it) => briefing(it.scheduleId)))).map(
    (it) => it.contentList,
  )
  // Each block becomes a text such as "2:1", block 2 in layout 1, with "-" where no layout is
  // told. The set keeps each pair once over all football briefings.
  const shown = new Set(blocks.flat().map(({ blockId, displayType }) => `${blockId}:${displayType ?? '-'}`))
  const both = [2, 3, 4, 5, 6, 7].flatMap((id) => [`${id}:1`, `${id}:2`])
  expect([...shown].sort()).toEqual(['1:-', ...both])
  const sides = new Set(blocks.flat().flatMap(({ subItemList }) => subItemList.map(({ cType }) => cType)))
  expect([...sides].sort()).toEqual([0, 1, 2, 3])
  // Just one football briefing has blocks with nothing in them, which covers the empty case.
  const empty = blocks.filter((all) => all.every((it) => it.subItemList.length + it.injuryList.length === 0))
  expect(empty).toHaveLength(1)
  // Allows only printable ASCII and the en dash, so a Chinese word left in the English text would
  // fail here.
  expect(JSON.stringify((await briefing(football[0]!.scheduleId, 4)).contentList[1]!.subItemList)).toMatch(
    /^[ -~–]+$/,
  )
})

test('A shared link opens the briefing', async () => {
  const { scheduleId, hTeam, blocks } = (await list())[0]!
  const { shareUrl } = await get(`/member/GetShareUrl?ShareView=infocat&id=${scheduleId}&sportType=1`)
  // The link is opened as it was given, without the app's helper, as somebody who receives it
  // would do.
  const page = await (await fetch(shareUrl)).text()
  for (const text of [hTeam, ...blocks.map(({ blockName }) => blockName)]) expect(page).toContain(text)
})
