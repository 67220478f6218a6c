import { beforeEach, describe, expect, test, vi } from 'vitest'
import { ILogger } from '#/framework/vq/logger.ts'
import { InjectorObjectContainer } from '#/framework/vq/object_container.ts'
import {
  addBallBasketballDbService,
  basketballDbUpgrades,
} from '#/match/store/basketball/basketball_db_service.ts'
import { addBallFootballDbService, footballDbUpgrades } from '#/match/store/football/football_db_service.ts'
import {
  IBasketballDAO,
  IFootballDAO,
  type StoredBasketballMatch,
  type StoredFootballMatch,
  unknownAuthor,
} from '#/match/store/match_store.ts'
import { database } from '#/platform/database.ts'
import { databaseInMemory } from '#/platform/database_files.ts'
import { disturb, replaceSide } from '#/platform/port.ts'

const logger = { d: vi.fn(), e: vi.fn() }
let football: IFootballDAO
let basketball: IBasketballDAO

beforeEach(async () => {
  logger.e.mockReset()
  replaceSide(database, await databaseInMemory())
  const container = new InjectorObjectContainer()
  container.registerSingleton(ILogger, () => logger)
  addBallFootballDbService(container)
  addBallBasketballDbService(container)
  football = container.getRequired(IFootballDAO)
  basketball = container.getRequired(IBasketballDAO)
})

const footballMatch = (fields: Partial<StoredFootballMatch> = {}): StoredFootballMatch => ({
  id: 1,
  matchStatus: 0,
  leagueId: 10,
  matchTime: new Date(2024, 11, 5, 20),
  homeTeam: 'Home',
  awayTeam: 'Away',
  isHasAnimationLive: false,
  isHasLineup: false,
  isHasHdLive: false,
  isNeutrality: false,
  isJcSinglePass: false,
  isRqSinglePass: false,
  ...fields,
})

const fullFootballMatch: Required<StoredFootballMatch> = {
  id: 2,
  matchStatus: 3,
  leagueId: 10,
  league: { id: 10, shortName: 'PL', fullName: 'Premier League', isLevel1: true, leagueColor: '#ff0000' },
  matchTime: new Date(2024, 11, 31, 23, 59),
  actualStartTime: new Date(2025, 0, 1, 0, 1),
  homeTeam: '主队',
  homeTeamId: 21,
  awayTeam: '客队',
  awayTeamId: 22,
  homeScore: 2,
  awayScore: 1,
  homeHalfScore: 1,
  awayHalfScore: 0,
  homeRedCard: 0,
  awayRedCard: 1,
  homeYellowCard: 3,
  awayYellowCard: 4,
  letgoal: -0.25,
  matchNo: '001',
  tvList: 'CCTV5',
  isHasLineup: true,
  homeRanking: '1',
  awayRanking: '20',
  explain: "it's over",
  homeCornerKick: 5,
  awayCornerKick: 6,
  explain2: 'second',
  overUnder: 3,
  countryId: 44,
  country: { id: 44, name: '英格兰', order: 7 },
  isHasAnimationLive: true,
  isHasHdLive: true,
  varExplain: 'goal checked',
  addedTime: '+4',
  isNeutrality: true,
  isJcSinglePass: true,
  isRqSinglePass: true,
  updateTime: new Date(2024, 11, 31, 12),
}

const fullBasketballMatch: Required<StoredBasketballMatch> = {
  id: 3,
  leagueId: 30,
  league: { id: 30, shortName: 'CBA', fullName: '中国职业联赛', isLevel1: false, leagueColor: '#00ff00' },
  matchTime: new Date(2024, 5, 1),
  matchStatus: 4,
  remainTimeString: '05:12',
  homeTeam: 'H',
  homeTeamId: 31,
  awayTeam: 'A',
  awayTeamId: 32,
  homeScore: 101,
  awayScore: 99,
  letGoal: 4.5,
  explain: 'overtime',
  matchNo: '301',
  stHomeScore: 20,
  stAwayScore: 21,
  ndHomeScore: 22,
  ndAwayScore: 23,
  rdHomeScore: 24,
  rdAwayScore: 25,
  thHomeScore: 26,
  thAwayScore: 27,
  otHomeScore: 9,
  otAwayScore: 3,
  isHasLive: true,
  overUnder: 200.5,
  homeRanking: 'E1',
  awayRanking: 'W2',
  leagueType: 1,
  isHasAnimationLive: true,
  updateTime: new Date(2024, 5, 2),
}

describe('matches', () => {
  test('football keeps every column, with league and country where asked', async () => {
    const { country, league, ...match } = fullFootballMatch
    await football.insertMatchList([fullFootballMatch, footballMatch()])
    await football.insertLeagueList([league])
    await football.insertCountryList([country])
    expect(await football.getAllMatches()).toEqual([footballMatch(), match])
    const included = { isIncludeLeague: true, isIncludeCountry: true }
    expect(await football.getMatchesByIds([2, 2, 99], included)).toEqual([fullFootballMatch])
    expect(await football.getMatchesByIds([])).toEqual([])
  })

  test('basketball keeps every column, with the league where asked', async () => {
    const { league, ...match } = fullBasketballMatch
    await basketball.insertMatchList([fullBasketballMatch])
    await basketball.insertLeagueList([league])
    expect(await basketball.getAllMatches()).toEqual([match])
    expect(await basketball.getMatchList('2024-06')).toEqual([fullBasketballMatch])
  })

  test('a month reaches from its first moment to the next month', async () => {
    await football.insertMatchList([
      footballMatch({ id: 1, matchTime: new Date(2024, 10, 30, 23, 59, 59, 999) }),
      footballMatch({ id: 2, matchTime: new Date(2024, 11, 1) }),
      footballMatch({ id: 3, matchTime: new Date(2024, 11, 31, 23, 59, 59, 999) }),
      footballMatch({ id: 4, matchTime: new Date(2025, 0, 1) }),
    ])
    expect((await football.getMatchList('2024-12')).map(({ id }) => id)).toEqual([2, 3])
    await expect(football.getMatchList('2024-13')).rejects.toThrow('Not a month')
  })

  test('a list replaces rows of the same id and leaves the others', async () => {
    await football.insertMatchList([footballMatch({ id: 1 }), footballMatch({ id: 2, homeScore: 0 })])
    await football.insertMatchList([
      footballMatch({ id: 2, homeScore: 1 }),
      footballMatch({ id: 2, homeScore: 2 }),
    ])
    expect((await football.getAllMatches()).map(({ id, homeScore }) => [id, homeScore])).toEqual([
      [1, undefined],
      [2, 2],
    ])
    await football.deleteMatchList([])
    await football.deleteMatchList([2])
    expect(await football.getAllMatches()).toEqual([footballMatch()])
  })

  test('one bad match writes none of its list', async () => {
    const bad = footballMatch({ id: 2, matchTime: new Date('never') })
    await expect(football.insertMatchList([footballMatch(), bad])).rejects.toThrow('NOT NULL')
    expect(await football.getAllMatches()).toEqual([])
  })

  test('a row that cannot be read hides no other', async () => {
    await football.insertMatchList([footballMatch({ id: 1 }), footballMatch({ id: 2 })])
    await database.run('football.db', [{ sql: `UPDATE "match" SET matchTime = 'soon' WHERE id = 1` }])
    expect((await football.getAllMatches()).map(({ id }) => id)).toEqual([2])
    expect(logger.e).toHaveBeenCalledOnce()
  })
})

describe('notes', () => {
  test('typing fast leaves one note, which keeps its id', async () => {
    await Promise.all(['a', 'ab', 'abc'].map((text) => football.insertOrReplaceNote({ scheduleId: 5, text })))
    await football.insertOrReplaceNoteList([
      { scheduleId: 5, text: 'abcd' },
      { scheduleId: 6, text: 'other', updateTime: new Date(2024, 0, 1) },
    ])
    const [note, other] = await football.getAllNotes(undefined)
    expect(note).toEqual({ id: 1, scheduleId: 5, text: 'abcd' })
    expect(await football.getNotesByScheduleIds([6, 7], undefined)).toEqual([other])
  })

  test('a late write with the id of a deleted note spares the notes of other matches', async () => {
    await football.insertOrReplaceNote({ scheduleId: 5, text: 'first' })
    const [deleted] = await football.getAllNotes(undefined)
    await football.deleteNoteList([deleted!.id!])
    await football.insertOrReplaceNote({ scheduleId: 6, text: 'second' })
    await football.insertOrReplaceNote({ ...deleted!, text: 'late' })
    expect((await football.getAllNotes(undefined)).map(({ text }) => text).sort()).toEqual(['late', 'second'])
  })
})

describe('files of older versions', () => {
  const note = `INSERT INTO note (scheduleId, text) VALUES (1, 'kept')`

  test.each([1, 2, 3, 4, 5])('football %i', async (version) => {
    await database.open('football.db', footballDbUpgrades.slice(0, version))
    const match = `INSERT INTO "match" (id, matchStatus, leagueId, matchTime, homeTeam, awayTeam, isHasLineup)
      VALUES (1, 0, 10, ${footballMatch().matchTime.getTime()}, 'Home', 'Away', 0)`
    await database.run('football.db', [{ sql: match }, { sql: note }])
    await football.insertMatchList([fullFootballMatch])
    await football.insertCountryList([fullFootballMatch.country])
    const { country: _country, league: _league, ...added } = fullFootballMatch
    expect(await football.getAllMatches()).toEqual([footballMatch(), added])
    expect((await football.getAllNotes(unknownAuthor)).map(({ text }) => text)).toEqual(['kept'])
  })

  test.each([1, 2, 3])('basketball %i', async (version) => {
    await database.open('basketball.db', basketballDbUpgrades.slice(0, version))
    const match = `INSERT INTO "match" (id, matchStatus, leagueId, matchTime, homeTeam, awayTeam, isHasLive)
      VALUES (1, 4, 30, 0, 'H', 'A', 1)`
    await database.run('basketball.db', [{ sql: match }, { sql: note }])
    await basketball.insertMatchList([fullBasketballMatch])
    expect((await basketball.getAllMatches()).map(({ id, isHasLive }) => [id, isHasLive])).toEqual([
      [1, true],
      [3, true],
    ])
    expect((await basketball.getAllNotes(unknownAuthor)).map(({ text }) => text)).toEqual(['kept'])
  })
})

test('a write waits ten seconds for the one before it, then fails and changes nothing', async () => {
  await football.getAllNotes(undefined)
  vi.useFakeTimers()
  try {
    disturb(database, 'run', { delayMs: 15_000 })
    const slow = football.insertOrReplaceNote({ scheduleId: 1, text: 'slow' })
    await vi.advanceTimersByTimeAsync(0)
    disturb(database, 'run')
    const impatient = football.insertOrReplaceNote({ scheduleId: 2, text: 'impatient' })
    const refused = expect(impatient).rejects.toThrow('10 s')
    await vi.advanceTimersByTimeAsync(6_000)
    const patient = football.insertOrReplaceNote({ scheduleId: 3, text: 'patient' })
    await vi.advanceTimersByTimeAsync(4_000)
    await refused
    expect(logger.e).toHaveBeenCalledWith(
      expect.stringContaining('FootballDAO - 写Football数据库发生错误 '),
      expect.any(Error),
    )
    expect(await football.getAllNotes(undefined)).toEqual([])
    await vi.advanceTimersByTimeAsync(5_000)
    await Promise.all([slow, patient])
    expect((await football.getAllNotes(undefined)).map(({ text }) => text)).toEqual(['slow', 'patient'])
  } finally {
    vi.useRealTimers()
  }
})
