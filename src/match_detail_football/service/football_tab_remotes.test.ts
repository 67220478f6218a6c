/*
 * Checks the exact address that each request of the five football remotes asks for. Each row pairs
 * a call with the expected text, which starts with the kind of host and goes on with path and
 * query. The rows are split by how the reply is wrapped, since `messageOf` and `fromText` read a
 * bare reply and `payloadOf` reads one inside an envelope. `testRequests` gets both lists and the
 * server that the remotes talk to.
 */
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { type TabRequest, testRequests } from '#/match_detail/service/test_requests.ts'
import { FootballAnalysisRemote } from '#/match_detail_football/service/football_analysis_remote.ts'
import { FootballLiveRemote } from '#/match_detail_football/service/football_live_remote.ts'
import { FootballOddsDetailRemote } from '#/match_detail_football/service/football_odds_detail_remote.ts'
import { FootballOddsRemote } from '#/match_detail_football/service/football_odds_remote.ts'
import { FootballTeamRemote } from '#/match_detail_football/service/football_team_remote.ts'
import { FootballJcOddsType } from '#/pages/type/football_jc_odds_type.ts'
import { OddsType } from '#/pages/type/odds_type.ts'

/**
 * In the addresses below, these appear as 1, 2, 4 and 0, in the order written here. Where a folder
 * has letters instead, Cantonese is "big" or "hk".
 */
const { cantonese, crown, english, mandarin } = LanguageType
const { asian, europe, overUnder } = OddsType

/**
 * One server is shared by all the remotes, so it receives what any of them asks for.
 */
const server = new TestServer()
const live = new FootballLiveRemote(server.client)
const analysis = new FootballAnalysisRemote(server.client)
const odds = new FootballOddsRemote(server.client)
const detail = new FootballOddsDetailRemote(server.client)
const team = new FootballTeamRemote(server.client)

/**
 * The parameters are expected in the order in which the remotes write them, so reordering an
 * object there changes the text here. The last two rows cover paging: without a year, no `year`
 * parameter appears, and with a page the part "after=a1" comes before "year=2025", because it is
 * joined to the path while the year is passed as a parameter. That path already has a question
 * mark, so the year must be added with "&".
 */
const alone: readonly TabRequest[] = [
  [() => live.fetchEvent(crown, 7), 'txt/phone/zq/airlive?lang=2&scheid=7&panel=abcefghijkp0123'],
  [() => live.fetchTextLive(mandarin, 7), 'txt/phone/txt/football/txtlive/0/70/00/7.txt'],
  [
    () => live.fetchTextLiveHistory(english, 99, 7),
    'pcf/bfmatch/api/info/fb/txtlive?scheId=7&pageSize=50&lang=4&lastId=99',
  ],
  [() => live.getOfficialLineup(cantonese, 7), 'txt/phone/zq/airlive?scheid=7&lang=1&panel=dor'],
  [() => live.getPredictedLineup(cantonese, 7), 'pcf/bfmatch/api/info/fb/perlineup?scheId=7&lang=1'],
  [
    () => analysis.getMatchProbabilityDetail(cantonese, 1234567),
    'txt/phone/txt/football/percent/1/76/54/1234567.txt',
  ],
  [() => odds.getGeneralOdds(7), 'apk/phone/FBOddsData/GeneralOdds.aspx?scheid=7'],
  [() => odds.getPenaltyCardOdds(7), 'apk/phone/FBOddsData/PenaltyCard.aspx?scheid=7'],
  [() => odds.fetchOpOdds(7), 'txt/1x2/7.js'],
  [() => odds.fetchOpDetailOdds(7, 99), 'txt/phone/1x2EuroDetail.aspx?ScheID=7&OddsID=99'],
  [
    () => detail.fetchCornerOddsHeader(cantonese, 1234567),
    'txt/phone/txt/lastcornersche/big/1/23/1234567.txt',
  ],
  [
    () => detail.fetchCornerOddsTrend(mandarin, 1234567, overUnder),
    'pcf/phone/txt/lastcorners2/cn/1/23/1234567.txt',
  ],
  [() => team.getTeamLineup(crown, 20), 'pcf/bfmatch/api/team/lineup?teamId=20&lang=2'],
  [
    () => team.getTeamTransfer(english, 20, '2026-2027'),
    'pcf/bfmatch/api/team/playerTransfer?teamId=20&lang=4&season=2026-2027',
  ],
  [
    () => team.getTeamSchedule(cantonese, 20),
    'pcf/bfmatch/api/team/schedules/v1?lang=1&teamId=20&pageSize=20',
  ],
  [
    () => team.getTeamSchedule(cantonese, 20, 2025, 'after=a1'),
    'pcf/bfmatch/api/team/schedules/v1?lang=1&teamId=20&pageSize=20&after=a1&year=2025',
  ],
]

/**
 * These replies are read with `payloadOf`, so a method that switches to `messageOf` has to move to
 * the list above. The rows pin the numbers that depend on the address: Asian odds are 0 in the
 * list of the odds tab, 3 for the changes on corners and 1 in `cornerdetail.aspx`. The row without
 * a bookmaker there expects the default `cid=8`. The two rows for a team's page show that `scheid`
 * disappears when no match is given.
 */
const inEnvelopes: readonly TabRequest[] = [
  [() => live.fetchCornerEvent(cantonese, 7), 'apk/phone/BigData/cornerOddsDetail.aspx?lang=1&id=7&v=3'],
  [() => analysis.fetchAnalysis(cantonese, 1234567), 'txt/phone/txt/zqanalysis/hk/76/54/1234567.txt'],
  [() => analysis.fetchAnalysisOdds(cantonese, 1234567), 'txt/phone/txt/zqfreshanaly/big/76/54/1234567.txt'],
  [() => analysis.getNearMatchesOdds(cantonese, 7), 'txt/phone/txt/zqanalysis_nearodds/hk/70/00/7.txt'],
  [() => analysis.getVsMatchesOdds(cantonese, 7), 'txt/phone/txt/zqanalysis_vsodds/hk/70/00/7.txt'],
  [
    () => odds.fetchLetGoalOverUnder(7, asian),
    'apk/Phone/FBOddsData/MultiHandicap.aspx?scheid=7&oddskind=0&half=0',
  ],
  [
    () => odds.fetchLetGoalOverUnder(7, overUnder, { isCorner: true, isHalf: true }),
    'apk/Phone/FBOddsData/MultiHandicap.aspx?scheid=7&oddskind=3&half=1',
  ],
  [
    () => odds.fetchLetGoalOverUnderDetail(7, 99, overUnder),
    'apk/Phone/FBOddsData/MultiHandicapDetail.aspx?scheid=7&oddsid=99&oddskind=1&half=0',
  ],
  [
    () => detail.fetchSBOddsDetail(7, europe, { companyId: 3 }),
    'apk/phone/AnalyOddsDetail.aspx?scheid=7&oddsType=4&isHalf=0&ver=V2&companyId=3',
  ],
  [
    () => detail.fetchSBCornerOddsDetail(7, asian, { isHalf: true }),
    'apk/phone/AnalyOddsDetail.aspx?scheid=7&oddsType=3&isHalf=1&json=0&ver=2025',
  ],
  [
    () => detail.fetchJcOddsDetail(7, FootballJcOddsType.rf),
    'apk/phone/AnalyJcOddsDetail.aspx?scheid=7&oddsType=0',
  ],
  [
    () => detail.fetchCornerOdds(mandarin, 7, asian),
    'apk/phone/cornerdetail.aspx?sid=7&kind=1&lang=0&v=1&cid=8',
  ],
  [
    () => team.fetchTeamHomepage(crown, 20, 7),
    'apk/phone/fbdatabase/teamleagueinfo.aspx?scheid=7&teamid=20&lang=2&ver=1',
  ],
  [
    () => team.fetchTeamHomepage(crown, 20),
    'apk/phone/fbdatabase/teamleagueinfo.aspx?teamid=20&lang=2&ver=1',
  ],
]

// The tests themselves are made here; a row in either list is enough to cover a new request.
testRequests(server, { alone, inEnvelopes })
