/*
 * Holds the generated message schemas against messages written by field number alone. Each entry
 * of `messages` pairs such numbered fields with the JSON that they must decode to, and further
 * entries are spread in from the files of the other areas. `write` turns the fields into bytes
 * without looking at any schema, the registry finds the schema by its full name, and the test
 * decodes the bytes with it. The numbers here are thus a second, independent record: when a test
 * fails, copying the number from the .proto file would defeat the comparison. A name that occurs
 * in two of the spread objects keeps only the later entry.
 */
import { createRegistry, type DescFile, fromBinary, toJson } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import { message } from './http/reply.ts'
import { cat } from './test_messages/cat.ts'
import { forum } from './test_messages/forum.ts'
import { guess } from './test_messages/guess.ts'
import { hub } from './test_messages/hub.ts'
import { matchDatabase } from './test_messages/match_database.ts'
import { matchDetail } from './test_messages/match_detail.ts'
import { matchDetailBasketball } from './test_messages/match_detail_basketball.ts'
import { matchDetailFootball } from './test_messages/match_detail_football.ts'
import type { Fields, Messages, Value } from './test_messages/messages.ts'
import { plan } from './test_messages/plan.ts'
import { prospect } from './test_messages/prospect.ts'
import { wallet } from './test_messages/wallet.ts'

/**
 * The app and its local servers share the .proto files, so a wrong field number there would pass every other test.
 * These messages are written as the real servers send them: by field number, each with its meaning. Each .proto file
 * needs at least one of them.
 *
 * A number with a fraction is a float. `{ 1: value }` also stands for a wrapped value or, in seconds, for a time.
 */
const messages: Messages = {
  'core.http.ResponseProto': [
    { 1: 3, 2: '维护中', 3: 'kairon' },
    { status: 3, message: '维护中', payload: 'a2Fpcm9u' },
  ],
  'core.http.SignData': [
    { 1: 'sign', 2: 'data' },
    { sign: 'c2lnbg==', data: 'ZGF0YQ==' },
  ],
  'core.http.DomainSettings': [
    { 1: [{ 1: 'api', 2: 'http://a' }, { 1: 'txt' }] },
    { domainItemList: [{ key: 'api', value: 'http://a' }, { key: 'txt' }] },
  ],

  'app.config.InitConfig': [
    {
      1: { 1: { 1: 'http://a', 3: 'http://p', 8: true, 10: '/vip', 11: 7 }, 33: { 11: 8 } },
      4: { 1: true, 2: 2, 3: [37, 5], 4: 'shop' },
      5: { 1: 1, 2: 60, 3: { 1: 8 }, 4: { 1: 22 }, 5: { 1: 1 }, 6: { 1: 2 } },
      7: { 5: { 1: 'taku', 2: true, 3: { 1: 3 }, 4: { 1: 4 }, 5: { 1: 5 } } },
    },
    {
      adverts: {
        liveSoccer: [{ website: 'http://a', imageName: 'http://p', isInside: true, route: '/vip', id: 7 }],
        depositActivity: { id: 8 },
      },
      fnList: { openMode: true, versionType: 2, fns: [37, 5], disableAppOpenChannels: ['shop'] },
      updateSettings: {
        mode: 1,
        intervalMinutes: 60,
        startHour: 8,
        endHour: 22,
        startDate: '1970-01-01T00:00:01Z',
        endDate: '1970-01-01T00:00:02Z',
      },
      adConfig: {
        platforms: [{ name: 'taku', enable: true, requestCount: 3, startHour: 4, endHour: 5 }],
      },
    },
  ],

  'match.RecommendScheduleList': [
    { 1: { 1: 2, 2: 70, 3: 5, 4: 9 } },
    { schedules: [{ sportType: 2, scheduleId: 70, articleNum: 5, guessNum: 9 }] },
  ],

  'match.MatchFavorites.CompareRequest': [
    { 1: 1001, 2: 1, 3: { 1: 70, 2: { 1: 1 } } },
    {
      userId: 1001,
      sportsKind: 'Football',
      idTimes: [{ scheduleId: 70, updateTime: '1970-01-01T00:00:01Z' }],
    },
  ],
  'match.MatchFavorites.CompareResponse': [
    { 1: [70, 71], 2: ['a', 'b'], 5: { 1: 72, 2: { 1: 1 } } },
    {
      uploadScheduleIds: [70, 71],
      downloadKeys: ['a', 'b'],
      deleteItems: [{ scheduleId: 72, delTime: '1970-01-01T00:00:01Z' }],
    },
  ],
  'match.MatchFavorites.UserFavorites': [
    {
      2: {
        1: {
          1: 70,
          3: 'Cup',
          4: 8,
          5: { 1: 1 },
          6: -1,
          7: '#123456',
          8: { 1: 'Home', 2: 12, 3: 13, 4: 14, 6: { 1: 16 }, 7: { 1: 17 }, 8: { 1: '18' } },
          9: { 1: 'Away', 9: { 1: { 1: 21 }, 2: { 1: 22 }, 3: { 1: 23 }, 4: { 1: 24 }, 5: { 1: 25 } } },
          10: { 1: 'tips' },
        },
        2: { 1: 'note' },
        3: { 1: 3, 2: { 1: 0.25 }, 3: { 1: 2.5 } },
        4: { 1: 2 },
      },
    },
    {
      items: [
        {
          match: {
            scheduleId: 70,
            sclassName: 'Cup',
            sclassId: 8,
            matchTime: '1970-01-01T00:00:01Z',
            matchState: -1,
            sclassColor: '#123456',
            home: {
              teamName: 'Home',
              score: 12,
              halfScore: 13,
              corner: 14,
              red: 16,
              yellow: 17,
              order: '18',
            },
            guest: {
              teamName: 'Away',
              basketScore: { oneScore: 21, twoScore: 22, threeScore: 23, fourScore: 24, otScore: 25 },
            },
            matchTips: 'tips',
          },
          note: 'note',
          pankous: [{ companyId: 3, letgoal: 0.25, total: 2.5 }],
          updateTime: '1970-01-01T00:00:02Z',
        },
      ],
    },
  ],
  'match.MatchFavorites.UserFavoritesUpload': [
    {
      1: 1001,
      2: { 1: 70, 2: 2, 3: { 1: 'note' }, 4: { 1: 3 }, 5: { 1: '5' }, 6: { 1: '6' }, 7: { 1: 1 } },
    },
    {
      userId: 1001,
      items: [
        {
          scheduleId: 70,
          sportsKind: 'Basketball',
          note: 'note',
          pankous: [{ companyId: 3 }],
          homeOrder: '5',
          guestOrder: '6',
          updateTime: '1970-01-01T00:00:01Z',
        },
      ],
    },
  ],

  'match_score_football.DateSchedules': [
    {
      1: {
        1: 70,
        2: 8,
        // In zigzag encoding, 1 stands for -1.
        3: 1,
        4: 104,
        5: 105,
        6: { 1: 1, 2: 'Home', 4: 4, 6: 6, 7: 7, 8: '8', 10: { 1: 4, 2: 'ENG1' }, 11: { 1: 11 } },
        7: { 2: 'Away' },
        8: { 1: 0.25, 2: 0.5, 3: 0.75 },
        9: { 1: 9.5 },
        16: 'remark',
        17: { 1: 17.5 },
        18: 18,
        20: true,
        21: '周一001',
        25: { 1: 2.5, 4: -1.5 },
        26: { 1: 26.5 },
        32: { 1: true },
        33: { 1: false },
      },
      2: { 1: 8, 2: 'Cup', 3: true, 4: 4, 5: 5, 6: 6, 9: 'The Cup', 11: '#123456' },
      3: { 1: 18, 2: 'Land', 3: 3, 4: 4 },
    },
    {
      matches: [
        {
          id: 70,
          leagueId: 8,
          matchState: -1,
          matchTime: '104',
          startTime: '105',
          homeTeam: {
            id: 1,
            name: 'Home',
            score: 4,
            redCardNumber: 6,
            yellowCardNumber: 7,
            cornerKicksNumber: '8',
            rankStr: { 4: 'ENG1' },
            halfScore: 11,
          },
          guestTeam: { name: 'Away' },
          asian: { homeOdds: 0.25, drawOdds: 0.5, awayOdds: 0.75 },
          ou: { homeOdds: 9.5 },
          additionalInformation: 'remark',
          euro: { homeOdds: 17.5 },
          countryId: 18,
          isNeutrality: true,
          lotteryNumber: '周一001',
          jcSf: { homeOdds: 2.5, polyGoal: -1.5 },
          jcWl: { homeOdds: 26.5 },
          isJcSingle1: true,
          isJcSingle2: false,
        },
      ],
      leagues: [
        {
          id: 8,
          shortName: 'Cup',
          isLevel1: true,
          count: 4,
          sort: 5,
          subLeagueId: 6,
          fullName: 'The Cup',
          color: '#123456',
        },
      ],
      countries: [{ id: 18, name: 'Land', sort: 3, count: 4 }],
    },
  ],
  'match_score_football.DateLeagues': [
    { 1: { 1: 2, 2: { 1: 8, 10: true } } },
    { leaguesInKind: [{ kind: 'JING_CAI', leagues: [{ id: 8, ifShow: true }] }] },
  ],
  'match_score_football.ConditionFilter': [
    { 1: { 1: 'row', 2: { 1: 'option', 2: [{ 1: 70 }, { 1: 71 }] } } },
    { itemFilters: [{ title: 'row', options: [{ title: 'option', matches: [{ id: 70 }, { id: 71 }] }] }] },
  ],

  'match_score_basketball.BasketballDateSchedules': [
    {
      1: {
        1: 70,
        2: { 1: 8, 2: 'Cup', 3: 'The Cup', 4: true, 5: 5, 7: '#123456' },
        3: -1,
        4: 104,
        5: '08:30',
        6: { 1: 1, 2: 'Home', 3: 3, 5: 5, 6: 6, 7: 7, 8: 8, 9: 9, 10: { 1: 4, 2: 'E1' } },
        7: { 2: 'Away' },
        8: { 1: 0.25, 2: 0.5, 3: 0.75 },
        9: { 1: 9.5 },
        10: '说明',
        11: 'remark',
        13: { 1: 13.5 },
        14: '周一301',
        18: { 1: 1, 2: true },
        19: { 1: 19.5 },
        20: { 1: 21.5 },
        21: { 1: 22.5 },
      },
    },
    {
      matches: [
        {
          id: 70,
          league: {
            id: 8,
            shortName: 'Cup',
            fullName: 'The Cup',
            isLevel1: true,
            count: 5,
            color: '#123456',
          },
          matchState: -1,
          matchTime: '104',
          remainTime: '08:30',
          homeTeam: {
            id: 1,
            name: 'Home',
            score: 3,
            score1: 5,
            score2: 6,
            score3: 7,
            score4: 8,
            scoreOt: 9,
            rank: { 4: 'E1' },
          },
          awayTeam: { name: 'Away' },
          asian: { homeOdds: 0.25, drawOdds: 0.5, awayOdds: 0.75 },
          ou: { homeOdds: 9.5 },
          textLive: '说明',
          textLiveEn: 'remark',
          euro: { homeOdds: 13.5 },
          matchLotteryId: '周一301',
          singleMap: { 1: true },
          jcRf: { homeOdds: 19.5 },
          jcOu: { homeOdds: 21.5 },
          jcWl: { homeOdds: 22.5 },
        },
      ],
    },
  ],
  'match_score_basketball.BasketballDateLeagues': [
    { 3: { 1: 1, 2: { 1: 8 } } },
    { leagueList: [{ kind: 'JING_CAI', leagues: [{ id: 8 }] }] },
  ],

  ...matchDatabase,
  ...matchDetail,
  ...matchDetailBasketball,
  ...matchDetailFootball,
  ...wallet,
  ...hub,
  ...cat,
  ...forum,
  ...prospect,
  ...guess,
  ...plan,
}

/**
 * Loads every generated module under /src at once, as an object from path to exports. A new .proto
 * file needs no entry here: once its module is generated it takes part in both tests, and the last
 * one fails until a message for it is added.
 */
const generated = import.meta.glob<Record<string, { kind?: string }>>('/src/**/*_pb.ts', { eager: true })
/**
 * A generated module exports its file descriptor beside the schemas of its messages and its enums.
 * Only the descriptor is kept, since it leads to everything that the file declares. Exports such
 * as plain enum objects may have no `kind` at all, which is why the type marks it as optional.
 */
const files = Object.values(generated).flatMap((exports) =>
  Object.values(exports).filter((it): it is DescFile => it.kind === 'file'),
)
/**
 * Makes messages findable by their full name, with package and any outer message in front, such as
 * 'match.MatchFavorites.CompareRequest'. The keys of `messages` must be spelled in this way.
 */
const registry = createRegistry(...files)

/**
 * Encodes numbered fields, going down into nested ones. For { 1: 3, 2: '维护中', 3: 'kairon' } it
 * passes the pairs [1, 3], [2, '维护中'] and [3, 'kairon'] to `message`. Text and bytes look the same
 * on the wire, so the third field can be given as text here and still come out as the base64
 * string 'a2Fpcm9u', because its schema declares bytes.
 */
function write(fields: Fields): Uint8Array {
  const written = (value: Value) => {
    // This check must come before the one for objects. A typed array is an object too, and `write`
    // would take its indexes for field numbers. It goes to `message` as it is, for values that
    // need double precision.
    if (value instanceof Float64Array) return value
    // A nested object becomes the bytes of an embedded message. Map entries are written in the
    // same way, with the key as field 1 and the value as field 2: { 1: 4, 2: 'ENG1' } is expected
    // as { 4: 'ENG1' }. Arrays don't get here, since they are taken apart below.
    if (typeof value === 'object') return write(value)
    // The fraction alone tells a float from an integer: 0.25 becomes four bytes of a float, while
    // 5 stays a plain number. A float field therefore needs a test value with a fraction. Values
    // such as 0.25 or 9.5 are exact in single precision and come back unchanged, whereas 0.1 would
    // come back slightly different and fail the comparison.
    return typeof value === 'number' && !Number.isInteger(value) ? Float32Array.of(value) : value
  }
  // A list gives one pair for each item under the same number, so { 1: [70, 71] } becomes [1, 70]
  // and [1, 71]. Decoders accept numbers repeated in this way even where a field is declared as
  // packed. A single value is wrapped first and takes the same path, and an empty list writes
  // nothing. `flat` opens only real arrays, so a typed array stays whole. Keys are strings in
  // JavaScript, hence the conversion to a number.
  return message(
    ...Object.entries(fields).flatMap(([number, value]) =>
      [value].flat().map((item: Value) => [Number(number), written(item)] as const),
    ),
  )
}

// Each message becomes a test of its own with its name in the title, so one wrong number doesn't
// hide the results of the others.
test.each(Object.entries(messages))('%s has the numbers that the servers use', (name, [fields, meaning]) => {
  // A misspelled or removed name gives undefined here, and the decoding below then throws, so the
  // test fails instead of passing over the entry.
  const schema = registry.getMessage(name)!
  // A field with an unknown number is left out of the JSON, and one with the number of another
  // field appears under that field's name or fails to decode. Either way the comparison fails. The
  // JSON follows the rules of protobuf: 64-bit integers become strings, bytes become base64, enum
  // values become names and wrapped values stand bare. Neighbouring fields of one type need
  // different test values, or a swap between them would go unnoticed. Fields that an entry doesn't
  // mention aren't checked.
  expect(toJson(schema, fromBinary(schema, write(fields)))).toEqual(meaning)
})

test('each .proto file is held against the bytes of a message', () => {
  // Collects the files that the tested messages belong to. The descriptors are compared by
  // identity, which works because the registry was built from the same objects as `files`. An
  // unknown name adds undefined, which equals no file.
  const held = new Set(Object.keys(messages).map((name) => registry.getMessage(name)?.file))
  // Compares names instead of a count, so a failure prints which files still lack a message. A
  // file that declares only enums would be listed too, since only messages can be looked up here.
  expect(files.filter((file) => !held.has(file)).map(({ name }) => name)).toEqual([])
})
