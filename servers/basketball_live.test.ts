/*
 * Drives one basketball match by orders and checks that its live feeds tell the same story. The
 * helper picks a match that hasn't begun and returns functions bound to it, one to give orders and
 * others to read the messages and text files. They share one world, so an order moves the clock
 * and the next reading sees its effect.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { VqLqAirliveSchema, VqMatchLiveDetailsSchema } from '#/match_detail_basketball/protos/live_pb.ts'
import basketballControl from './endpoints/basketball_control.ts'
import basketballLive from './endpoints/basketball_live.ts'
import basketballTexts from './endpoints/basketball_texts.ts'
import { ask, askPayload } from './test_ask.ts'
import { createWorld } from './world.ts'

function nextMatch() {
  const world = createWorld({})
  const { basketball, clock } = world
  clock.set(Date.parse('2026-12-31T12:30:00Z'), 0)
  const { id, homeId, awayId } = basketball
    .live(clock.now)
    .find((it) => it.competition.id !== 8 && basketball.state(it, clock.now).status === 0)!
  // The text files lie in folders made from the first three digits of the id: 1234567 would be
  // under "1/23".
  const folder = `${String(id)[0]}/${String(id).slice(1, 3)}`
  return {
    homeId,
    awayId,
    /** Gives an order a second after the last one, so that each has a time of its own. */
    async order(query: Record<string, string>) {
      clock.set(clock.now + 1000, 0)
      await ask(basketballControl(world), `/basketball/${id}`, { query })
    },
    async now() {
      const query = { id: String(id), companyId: '3' }
      return fromBinary(
        VqLqAirliveSchema,
        await askPayload(basketballLive(world), '/phone/lqteamtechnic.aspx', { query }),
      )
    },
    async details(panel: string) {
      const reply = await ask(basketballLive(world), '/phone/lq/airlive', {
        query: { scheid: String(id), panel },
      })
      return fromBinary(VqMatchLiveDetailsSchema, reply as Uint8Array)
    },
    async feed(path: string) {
      return String(
        await ask(basketballTexts(world), `/jsdata/${path.replace('ID', `${folder}/${id}`)}.js`, {}),
      )
    },
  }
}

test('All feeds of a basketball match tell the same', async () => {
  const match = nextMatch()
  expect((await match.now()).baseInfo).toMatchObject({ matchState: 0, homeTeamID: match.homeId })
  // Before the start there must be no events, and the text files answer with a 404 page instead of
  // an empty file.
  expect(await match.details('e')).not.toHaveProperty('events.events')
  for (const path of ['tech/ID', 'txtlive/ID', 'txtlive/IDcg'])
    expect(await match.feed(path)).toContain('404')

  await match.order({ what: 'start' })
  // A started quarter without points leaves its score out; it appears with the first order to
  // score.
  expect((await match.now()).baseInfo?.homeScore1).toBeUndefined()
  await match.order({ what: 'score', points: '3' })
  await match.order({ what: 'score', points: '2', side: 'away' })
  await match.order({ what: 'timeout', side: 'away' })
  const { baseInfo, odds } = await match.now()
  expect(baseInfo).toMatchObject({ matchState: 1, homeScore: 3, awayScore: 2, homeScore1: 3, awayScore1: 2 })
  // The opening odds come first and then the latest, three of each.
  expect(odds?.oddsList.map(({ isInitial }) => isInitial)).toEqual([true, true, true, false, false, false])

  const { events } = await match.details('e')
  // Events run from oldest to newest, so the timeout, which was the last order, stands at the end.
  expect(events?.events.at(-1)).toMatchObject({ teamId: match.awayId, kind: 2, matchState: 1 })
  const { techStat } = await match.details('b')
  // The order for three points must also count as one made three in the statistics, found by its
  // Chinese name.
  const threes = techStat?.sectionList[0]?.sectionDatas.find(({ name }) => name === '三分')
  expect(threes?.home).toMatchObject({ value: 1 })

  const [, home = '', away = ''] = (await match.feed('tech/ID')).split('$')
  // The first section is skipped. Field 21 is added up over a team's records and must give the
  // team's score, 3 and 2.
  const points = [home, away].map((team) =>
    team.split('!').reduce((sum, it) => sum + Number(it.split('^')[21]), 0),
  )
  expect(points).toEqual([3, 2])

  const last = async (path: string) => (await match.feed(path)).split('!').at(-1)!.split('^')
  const line = await last('txtlive/ID')
  expect(line.slice(1, 5)).toEqual(['2', '3', '2', baseInfo?.textLive])
  // Both text files carry the same last line, but the second has its last two fields the other way
  // round.
  expect(await last('txtlive/IDcg')).toEqual([...line.slice(0, 5), line[6], line[5]])

  await match.order({ commentary: 'off' })
  expect(await match.feed('txtlive/ID')).toContain('404')
})
