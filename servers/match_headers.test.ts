/*
 * Compares the header of a match with the line for the same match in the list, both made from one
 * world. The football test changes a match and checks that the two texts agree field by field. The
 * basketball test reads a binary header before and after the start, and then the text list.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { VqAnalysisHeaderSchema } from '#/match_detail_basketball/protos/header_pb.ts'
import basketballLists from './endpoints/basketball_lists.ts'
import footballLists from './endpoints/football_lists.ts'
import matchHeaders from './endpoints/match_headers.ts'
import { ask } from './test_ask.ts'
import { createWorld } from './world.ts'

const evening = Date.parse('2026-12-31T12:30:00Z')

/**
 * The folders are the first digit of the id and the next two: 1234567 lies in 1/23. A path with
 * other folders is answered with a 404, as the football test checks.
 */
const folderOf = (id: number) => `${String(id)[0]}/${String(id).slice(1, 3)}`

test('The header of a football match tells what the list tells', async () => {
  const world = createWorld({})
  const { football, clock } = world
  clock.set(evening, 0)
  // A match with videos is needed, or the video field would already be at its empty value before
  // the count is set to 0.
  const fixture = football.live(evening).find((it) => football.videoCount(it) > 0)!
  football.start(fixture, evening - 10 * 60_000)
  // The goal goes to the away side and the red card to the home side, so that fields with swapped
  // sides would show.
  football.add(fixture, evening, 'goal', false)
  football.add(fixture, evening, 'red', true)

  const path = `${folderOf(fixture.id)}/${fixture.id}.txt`
  const header = async (lang: string) =>
    String(await ask(matchHeaders(world), `/phone/txt/analysisheader/${lang}/${path}`, {})).split('^')
  const list = String(await ask(footballLists(world), '/phone/schedule_0_0.txt', {}))
  // The caret after the id keeps a longer id with the same beginning from matching.
  const listed = list.split(/!|\$\$/).find((it) => it.startsWith(`${fixture.id}^`))!
  const match = listed.split('^')
  const told = await header('cn')
  expect(told).toHaveLength(76)
  // These fields are the status, the score, the cards of both sides, the animation and the videos.
  const fromList = [2, 7, 8, 11, 12, 13, 14, 34, 53].map((field) => match[field])
  // Both texts hold the same values at different positions: field 4 of the header answers to field
  // 2 of the list, and field 75 to field 53.
  expect([4, 10, 11, 58, 59, 60, 61, 29, 75].map((field) => told[field])).toEqual(fromList)
  expect([told[0], told[25]]).toEqual([match[5], match[4]])
  // The pattern allows only ASCII letters, digits, underscores, spaces and hyphens, so a Chinese
  // name would fail.
  expect((await header('en'))[0]).toMatch(/^[\w\s-]+$/)
  const misplaced = await ask(matchHeaders(world), `/phone/txt/analysisheader/cn/0/00/${fixture.id}.txt`, {})
  expect(misplaced).toContain('404')

  football.setVideoCount(fixture, 0)
  expect((await header('cn'))[75]).toBe('000')
})

test('The header of a basketball match leaves out what has not begun, but no 0', async () => {
  const world = createWorld({})
  const { basketball, clock } = world
  clock.set(evening, 0)
  const fixture = basketball.live(evening).find((it) => basketball.state(it, evening).status === 0)!
  const path = `/phone/txt/lqanalysisheader/${folderOf(fixture.id)}/${fixture.id}.txt`
  const detail = async () =>
    fromBinary(VqAnalysisHeaderSchema, (await ask(matchHeaders(world), path, {})) as Uint8Array).detail!
  // Before the start the score of the first period is absent, not 0. After it the away side has a
  // real 0, while the second period is still absent.
  expect((await detail()).homeScore1).toBeUndefined()
  basketball.start(fixture, evening)
  basketball.score(fixture, evening, 3, true)
  const told = await detail()
  expect(told).toMatchObject({ matchState: 1, homeScore: 3, homeScore1: 3, awayScore1: 0 })
  expect(told.homeScore2).toBeUndefined()
  const list = String(await ask(basketballLists(world), '/phone/lqscore/schedule_0_0.txt', {}))
  const match = list
    .split(/!|\$\$/)
    .find((it) => it.startsWith(`${fixture.id}^`))!
    .split('^')
  expect([match[4], match[8], match[9]]).toEqual(['1', '3', '0'])
})
