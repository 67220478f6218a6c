import { beforeEach, describe, expect, test, vi } from 'vitest'
import type { IAppService } from '#/core/contract/app_service.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { memoryStorage } from '#/core/storage/memory_storage.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { EmptyFailure } from '#/framework/vq/empty_state.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { DatabaseContentBloc, leagueResultOf } from '#/match_database/bloc/database_content_bloc.ts'
import { HotLeaguesBloc } from '#/match_database/bloc/hot_leagues_bloc.ts'
import { LeagueDetailBloc } from '#/match_database/bloc/league_detail_bloc.ts'
import { SearchResultBloc } from '#/match_database/bloc/search_result_bloc.ts'
import type { DatabaseContentModel } from '#/match_database/model/database_content_model.ts'
import {
  LeagueDetails_Kind,
  LeagueDetailsSchema,
  TeamSearchSchema,
} from '#/match_database/protos/database_pb.ts'
import { DatabaseContentService } from '#/match_database/service/database_content_service.ts'
import { LeagueType } from '#/match_database/type/league_type.ts'

let server: TestServer
let app: IAppService
let index: Result<DatabaseContentModel>

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  app = { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.cantonese) } as IAppService
  const league = { type: LeagueType.league, seasonList: [] }
  index = new Success({
    countryList: [{ id: 1, name: 'England' }],
    leagueList: [
      { ...league, id: 1, countryId: 1, name: 'Star', fullName: 'English Star League' },
      { ...league, id: 2, countryId: 2, name: 'Sun' },
    ],
  })
})

const indexService = () => new DatabaseContentService(app, memoryStorage(), 'index', async () => index)

test('a hot league of an unknown kind is left out, and a refusal is a failure with the server’s words', async () => {
  const bloc = new HotLeaguesBloc(server.client, app, SportsType.basketball)
  server.answer = {
    Result: true,
    data: [
      { sclassID: 8, name: 'Cup', kind: 2, sclassPic: '/8.png' },
      { sclassID: 9, name: 'New', kind: 3 },
    ],
  }
  await bloc.load()
  expect(bloc.content.value).toEqual([{ id: 8, name: 'Cup', type: LeagueType.cup, image: '/8.png' }])
  expect(server.asked).toEqual(['api/info/sclasspop?lang=1&typeid=2'])
  server.answer = { Result: false, Msg: '维护中' }
  expect((await bloc.load()).message).toBe('维护中')
})

describe('The page of a league', () => {
  const open = () => new LeagueDetailBloc(server.client, app, SportsType.football, 8)
  const answer = (kind: LeagueDetails_Kind, seasonList: string[]) =>
    server.answerAlone(LeagueDetailsSchema, { id: 8, name: 'Star', kind, seasonList })

  test('begins with the newest season, and keeps the one that was chosen', async () => {
    const bloc = open()
    answer(LeagueDetails_Kind.LEAGUE, [])
    await bloc.load()
    expect(bloc.selectedSeasonSubject.value).toBeUndefined()
    answer(LeagueDetails_Kind.LEAGUE, ['2027', '2026'])
    await bloc.load()
    await Promise.resolve()
    expect(bloc.selectedSeasonSubject.value).toBe('2027')
    bloc.setSelectedSeason('2026')
    await bloc.load()
    await Promise.resolve()
    expect(bloc.selectedSeasonSubject.value).toBe('2026')
    expect(server.asked[0]).toBe('pcf/bfmatch/api/database/v1/leaguedetail?lang=1&sid=8&kind=1')
  })

  test('fails for a competition that is neither a league nor a cup', async () => {
    answer(LeagueDetails_Kind.UNKNOWN, ['2027'])
    expect(await open().load()).toBeInstanceOf(Failure)
  })
})

test('a country that is opened before the index has come shows its leagues when it comes', async () => {
  const found = index
  index = new Failure()
  const service = indexService()
  const bloc = new DatabaseContentBloc(service, leagueResultOf(1))
  await bloc.load()
  expect(bloc.contentEmptyState.value).toBeInstanceOf(EmptyFailure)
  index = found
  await service.ensureLoaded()
  expect(bloc.content.value).toMatchObject([{ id: 1 }])
})

describe('The search', () => {
  const search = async (keyword: string) => {
    const bloc = new SearchResultBloc(server.client, app, indexService(), 'fb', keyword)
    const result = await bloc.load()
    return { bloc, result, hits: bloc.content.value }
  }

  test.each([
    ['ENGLISH star', [1]],
    ['s', [1, 2]],
    ['moon', []],
  ])('for "%s" finds the leagues %j and what teams the server knows', async (keyword, leagues) => {
    server.answerAlone(TeamSearchSchema, { searchResult: [{ teamId: 19, teamName: 'Team' }] })
    const { hits } = await search(keyword)
    expect(hits?.leagueList.map(({ id }) => id)).toEqual(leagues)
    expect(hits?.teamList).toEqual([{ id: 19, name: 'Team' }])
    const query = new URLSearchParams({ lang: '1', key: keyword })
    expect(server.asked).toEqual([`pcf/bfmatch/api/info/fb/search?${query}`])
  })

  test('shows the leagues when the teams can’t be loaded, and says that it failed', async () => {
    server.answer = Uint8Array.of(0xff)
    const { result, hits } = await search('sun')
    expect([result instanceof Failure, hits?.leagueList.length]).toEqual([true, 1])
    expect((await search('moon')).bloc.contentEmptyState.value).toBeInstanceOf(EmptyFailure)
  })
})
