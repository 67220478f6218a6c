/*
 * Tests the table sections of the football analysis from the server's reply to the lines on the
 * page. `show` puts a message into a fake remote, loads the real bloc and mounts the sections, and
 * the tests then read the shown lines and use the filters. Each test sends only the fields it is
 * about, so a part that isn't sent also shows how missing data looks.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf'
import { beforeAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { LanguageType } from '#/core/type/language_type.ts'
import { Success } from '#/framework/vq/result.ts'
import { analysisServices, mountSections, shownLines } from '#/match_detail/analysis/test_sections.tsx'
import { MatchDetailAnalysisBloc } from '#/match_detail_football/analysis/match_detail_analysis_bloc.ts'
import { useTableSections } from '#/match_detail_football/analysis/use_table_sections.tsx'
import {
  VqAnalysisPageSchema,
  VqNearMatchesSchema,
  VqVsMatchesSchema,
} from '#/match_detail_football/protos/analysis_pb.ts'
import type { FootballAnalysisRemote } from '#/match_detail_football/service/football_analysis_remote.ts'
import { installThemes } from '#/ui/theme/theme.ts'

beforeAll(() => installThemes())

/** Shows the sections that have data after this reply of the server. */
async function show(
  message: MessageInitShape<typeof VqAnalysisPageSchema>,
  languageType = LanguageType.mandarin,
) {
  // The language is given to the services, because the sections pick names and opinions by it.
  const services = analysisServices(languageType)
  // Has just the three requests that these tests need, which is why it is cast below. The odds of
  // the earlier matches succeed with empty messages, so they add no data of their own.
  const remote: Partial<FootballAnalysisRemote> = {
    fetchAnalysis: async () => new Success(create(VqAnalysisPageSchema, message)),
    getVsMatchesOdds: async () => new Success(create(VqVsMatchesSchema)),
    getNearMatchesOdds: async () => new Success(create(VqNearMatchesSchema)),
  }
  const bloc = new MatchDetailAnalysisBloc(services, remote as FootballAnalysisRemote, 7)
  // The page is loaded before the sections are mounted, so they start with the reply in place.
  await bloc.load.page.load()
  mountSections(services, { homeName: '主队', awayName: '客队' }, () => useTableSections(bloc))
}

/**
 * Clicks the checkbox, so a second call with the same name would clear it again.
 */
const tick = (name: string) => page.getByRole('checkbox', { name }).click()

test('The standings count whole matches or first halves, each team for itself', async () => {
  const row = { total: 9, win: 6, draw: 1, loss: 2, getGoal: 15, lossGoal: 7, point: 19 }
  // The long share is 66.7 as a 32-bit float gives it back, and it has to be shown as 66.7%. The
  // away team has no points in either list.
  await show({
    currentPoints: {
      homePoints: { points: [{ ...row, rank: 2, winScale: 66.69999694824219 }] },
      halfHomePoints: { points: [{ ...row, pointsKind: 3, winScale: 100 }, { pointsKind: 9 as never }] },
    },
  })
  // The first column's head names what is counted, the whole match or the first half. The other
  // heads stay the same.
  const [full, half] = ['全场', '半场'].map((first) => `${first} 总 胜 平 负 得 失 积分 排名 胜率`)
  // A team without rows keeps its name and the head of its table, with the text for no data below.
  await expect
    .poll(shownLines)
    .toEqual(['主队', full, '总 9 6 1 2 15 7 19 2 66.7%', '客队', full, '暂无数据'])
  await tick('半场')
  // The rank wasn't sent for the first half, so it is a dash and not 0. A row with an unknown
  // `pointsKind` is kept, with a dash for its name.
  await expect
    .poll(shownLines)
    .toEqual([
      '主队',
      half,
      '近 9 6 1 2 15 7 19 - 100.0%',
      '- 0 0 0 0 0 0 0 - 0.0%',
      '客队',
      half,
      '暂无数据',
    ])
})

test('Teams are compared by as many matches as chosen; one without so many is left out', async () => {
  // Kind 0 goes with 5 matches here and kind 1 with 10. The average 1.26 has to be rounded to 1.3,
  // and fields that are left out show as 0.
  const sample = (kind: number, total: number) => ({ kind, total, avgGetGoal: 1.26, winScale: 100 })
  await show({
    constract: {
      normal: [
        { teamName: '甲', datas: [sample(0, 5), sample(1, 10)] },
        { teamName: '乙', datas: [sample(0, 5)] },
      ],
    },
  })
  // Leaves out the first line, the head, so that only the teams are compared.
  const rows = () => shownLines().slice(1)
  const figures = '0 1.3 0 0.0 100.0% 0.0% 0.0%'
  await expect.poll(rows).toEqual([`甲 5 ${figures}`, `乙 5 ${figures}`])
  await page.getByRole('radio', { name: '10场' }).click()
  // The second team has a sample of 5 matches but none of 10. It disappears instead of standing
  // there with zeros.
  await expect.poll(rows).toEqual([`甲 10 ${figures}`])
  await tick('同主客')
  // The message has only the `normal` comparison, so the one for the same home or away side has
  // nothing to show.
  await expect.poll(shownLines).toEqual(['暂无数据'])
})

test('The record against the lines has one head for its first column', async () => {
  // `underScale` is left out and has to read 0.0%, while the count of 6 beside it stays.
  const panlus = [{ name: '总', win: 4, zou: 2, loss: 3, winScale: 44.4, over: 2, overScale: 25, under: 6 }]
  await show({
    leaguePanlu: { homePanlus: { teamName: '甲', panlus, near6Letgoal: ['赢', '走'], near6Ou: ['大'] } },
  })
  const [full, half] = ['全场', '半场'].map((first) => `${first} 胜 走 负 让胜率 大 大率 小 小率`)
  const row = '总 4 2 3 44.4% 2 25.0% 6 0.0%'
  // The team name in the message goes before the one of the page: the home table is headed 甲,
  // while the away table falls back to 客队. The last six results are joined into one line, with 赢
  // and 走 written as 胜 and 平.
  await expect.poll(shownLines).toEqual(['甲', full, row, '近6胜平大', '客队', full, '暂无数据'])
  await tick('半场')
  await expect.poll(shownLines).toEqual(['主队', half, '暂无数据', '客队', half, '暂无数据'])
})

test('Of a referee only what counts some match is told', async () => {
  // The two names differ in their script, which shows that the Cantonese app reads `hk` here.
  const referee = { id: 1, name: { cn: '裁判员', hk: '裁判員' } }
  const homeStatistics = { win: 3, draw: 1, loss: 2 }
  await show(
    {
      referee: {
        referee,
        homeStatistics,
        awayStatistics: {},
        matchScale: { near: 10, shangScale: 55 },
        avgYellow: {},
      },
    },
    LanguageType.cantonese,
  )
  // The away team and the yellow cards have messages without any match, so their lines are
  // missing. The home team's line counts 3, 1 and 2.
  await expect.poll(shownLines).toEqual(['裁判裁判員', '主队执法胜3平1负2', '近10场执法赛事上盘率55.0%'])
})

test('An opinion is read in the language of the app, as it was written', async () => {
  // For an opinion the Cantonese app reads `big`, unlike the referee's name, which comes from
  // `hk`. The line break and the tags are part of the text and must come out unchanged, not as
  // markup.
  const recommend = { cn: '简体', big: '第一行\n<b>第二行</b>', hk: 'not here' }
  await show({ xinShuiRecommend: { recommend } }, LanguageType.cantonese)
  await expect.poll(shownLines).toEqual([recommend.big])
})

test('A section without a row has no data, though its message has come', async () => {
  // Each message is present but holds no row, only things like a team's id or name. A check for
  // the message alone would show these sections without content.
  await show({
    currentPoints: { homePoints: { teamId: 1 }, awayPoints: {} },
    cupPoints: {},
    matchFeature: { matchNumber: 10 },
    xinShuiRecommend: { recommend: { cn: '', en: 'Not in Chinese' } },
    constract: { normal: [{ teamName: '甲' }] },
    leagueStatistics: {},
    leaguePanlu: { homePanlus: { teamId: 1 } },
    theSamePanKou: { homeMatches: {} },
    referee: { referee: {}, homeStatistics: { teamName: '甲' } },
    future3Matches: {},
  })
  expect(document.querySelectorAll('section')).toHaveLength(0)
})
