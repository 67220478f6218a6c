/*
 * Checks the address that each call of the four basketball remotes asks for. Two tables pair a
 * call with its expected address, which starts with the kind of host, and `testRequests` runs both
 * against the one server that all the remotes share.
 */
import { afterEach, beforeEach, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { type TabRequest, testRequests } from '#/match_detail/service/test_requests.ts'
import { BasketballAnalysisRemote } from '#/match_detail_basketball/service/basketball_analysis_remote.ts'
import { BasketballLiveRemote } from '#/match_detail_basketball/service/basketball_live_remote.ts'
import { BasketballOddsRemote } from '#/match_detail_basketball/service/basketball_odds_remote.ts'
import { BasketballTeamRemote } from '#/match_detail_basketball/service/basketball_team_remote.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

/**
 * Crown is the telling case: it is expected as 0 wherever `withoutCrown` applies, and as 2 in
 * `fetchTech`. Cantonese stays 1 and English stays 4.
 */
const { cantonese, crown, english } = LanguageType
const { asian, europe, overUnder } = OddsType

/**
 * Months count from 0, so this is 11 May 2024. It sets both the value of `flesh` and the current
 * year for the schedules.
 */
const now = new Date(2024, 4, 11)
const server = new TestServer()
const live = new BasketballLiveRemote(server.client)
const analysis = new BasketballAnalysisRemote(server.client)
const odds = new BasketballOddsRemote(server.client)
const team = new BasketballTeamRemote(server.client)

// With the real clock, `flesh` would differ on each run, and 2025 would not stay a future year.
beforeEach(() => {
  vi.useFakeTimers({ now })
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * The calls are wrapped in functions so that they can run after the clock is set, not while the
 * table is built. In the schedule rows, 2020 is not after 2024 and adds `state=2`, while 2025 adds
 * no state. With a `page` both `state` and `pageIndex` are dropped, but the year stays.
 */
const alone: readonly TabRequest[] = [
  [() => live.fetchMatchNow(crown, 7), 'txt/phone/lq/airlive?lang=0&scheid=7&panel=e'],
  [() => live.fetchTech(crown, 7), 'pcf/phone/lq/airlive?scheid=7&lang=2&panel=b'],
  [() => live.fetchNowTeamStatistic(1234567), `txt/jsdata/tech/1/23/1234567.js?flesh=${+now}`],
  [() => live.fetchTextLive(42), `txt/jsdata/txtlive/0/00/42.js?flesh=${+now}`],
  [() => live.fetchRefreshTextLive(42), `txt/jsdata/txtlive/0/00/42cg.js?flesh=${+now}`],
  [() => analysis.fetchJcOdds(1234567), 'txt/phone/txt/basketball/jcodds/76/54/1234567.txt'],
  [() => team.fetchTeamHomepage(crown, 20), 'pcf/bfmatch/api/team/lq/teamInfo/v1?lang=0&teamId=20'],
  [() => team.fetchLqTeamLineup(english, 20), 'pcf/bfmatch/api/team/lq/lineup?teamId=20&language=4'],
  [
    () => team.fetchTeamHomepageSchedule(cantonese, 20),
    'pcf/bfmatch/api/team/lq/schedules/v3?lang=1&teamId=20&pageSize=20&pageIndex=0',
  ],
  [
    () => team.fetchTeamHomepageSchedule(cantonese, 20, 2020),
    'pcf/bfmatch/api/team/lq/schedules/v3?lang=1&teamId=20&pageSize=20&year=2020&state=2&pageIndex=0',
  ],
  [
    () => team.fetchTeamHomepageSchedule(cantonese, 20, 2025),
    'pcf/bfmatch/api/team/lq/schedules/v3?lang=1&teamId=20&pageSize=20&year=2025&pageIndex=0',
  ],
  [
    () => team.fetchTeamHomepageSchedule(cantonese, 20, 2020, 'next=a1'),
    'pcf/bfmatch/api/team/lq/schedules/v3?lang=1&teamId=20&pageSize=20&next=a1&year=2020',
  ],
]

/**
 * Holds the calls that are read with `payloadOf`. Those read with `messageOf` or `plainText`
 * belong in `alone`. The last row shows that `isHalf: false` is sent as 0 and not dropped.
 */
const inEnvelopes: readonly TabRequest[] = [
  [() => live.fetchNow(crown, 7, 3), 'apk/phone/lqteamtechnic.aspx?id=7&v=1&lang=0&companyId=3'],
  [() => analysis.fetchAnalysis(crown, 1234567), 'txt/phone/txt/lqanalysis/cn/76/54/1234567.txt'],
  [() => analysis.fetchAnalysis(cantonese, 7), 'txt/phone/txt/lqanalysis/hk/70/00/7.txt'],
  [
    () => odds.fetchLetGoalOverUnder(7, overUnder, { section: 2 }),
    'apk/Phone/BBOddsData/MultiHandicap.aspx?scheid=7&oddskind=1&section=2',
  ],
  [
    () => odds.fetchLetGoalOverUnderDetail(7, 99, asian, { half: 1 }),
    'apk/phone/bboddsdata/multihandicapdetail.aspx?scheid=7&oddskind=0&oddsid=99&half=1',
  ],
  [() => odds.fetchOpOdds(crown, 7), 'apk/Phone/lq1x2.aspx?id=7&v=1&lang=0'],
  [() => odds.fetchOpOddsDetail(7, 99), 'apk/phone/bboddsdata/eurooddsdetail.aspx?scheid=7&oddsid=99'],
  [() => odds.fetchOddsDetails(7, europe), 'apk/phone/LqAnalyOddsDetail.aspx?scheid=7&oddsType=3'],
  [
    () => odds.fetchOddsDetails(7, asian, { isHalf: false, section: 2, companyId: 3 }),
    'apk/phone/LqAnalyOddsDetail.aspx?scheid=7&oddsType=1&isHalf=0&section=2&asianCId=3',
  ],
]

testRequests(server, { alone, inEnvelopes })
