/*
 * Shows the basketball row in the gallery with made-up matches. Each case gives only what differs
 * from a plain match that has not started, and propsOf fills in the rest for one layout. The
 * section then draws every case in every layout, so a new case or layout needs just one more entry
 * in its array.
 */
import type { BasketballMatchModel, BasketballScheduleModel } from '#/match/model/basketball_match_model.ts'
import { BasketballMatchStatus } from '#/match/type/basketball_match_status.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import type { MatchRowProps } from '#/match_score/row/match_row.ts'
import { defaultLiveSetting } from '#/match_score/setting/live_setting_service.ts'
import { BasketballLiveChangeType } from '#/match_score_basketball/type/basketball_live_change_type.ts'
import {
  BasketballMatchRow,
  type BasketballRow,
} from '#/match_score_basketball/view/score/basketball_match_row.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'

import type { Section } from '#/ui/gallery/section.ts'

const { asian, overUnder } = OddsType
/**
 * The row needs its callbacks, but in the gallery a tap should do nothing.
 */
const actions = { onItemTap() {}, onSelectTap() {}, onArticlesTap() {}, onNoteChanged() {} }

/**
 * The quarters add up to the totals: 25 + 30 + 23 = 78 and 24 + 41 + 36 = 101. Cases that spread
 * this object must put their own values after it to replace these.
 */
const running: Partial<BasketballMatchModel> = {
  status: BasketballMatchStatus.third,
  remainTimeString: '05:32',
  homeScore: 78,
  awayScore: 101,
  stHomeScore: 25,
  stAwayScore: 24,
  ndHomeScore: 30,
  ndAwayScore: 41,
  rdHomeScore: 23,
  rdAwayScore: 36,
  letGoal: -3.5,
  overUnder: 212.5,
}
const odds = {
  scheduleId: 1,
  companyId: OddsCompany.crown,
  oddsList: [
    { oddsType: asian, handicap: -3.5, firstOdds: 0.9, secondOdds: 0.94 },
    { oddsType: overUnder, handicap: 212.5, firstOdds: 0.88, secondOdds: 0.96 },
  ],
}

/**
 * The first part of a pair changes the match, the optional second part the row around it. Long
 * team names, long rankings and tenths of a second are there to show how the row copes with little
 * room.
 */
const cases: readonly [Partial<BasketballMatchModel>, Partial<BasketballRow>?][] = [
  [{ matchNo: '周日301', isJcSinglePass: true, letGoal: 4, homeRanking: '西2', awayRanking: '东11' }],
  [
    { ...running, matchNo: '周日302', isRqSinglePass: true, videoFlag2: true },
    { odds, changeTypes: new Set([BasketballLiveChangeType.awayScore]) },
  ],
  [
    { ...running, status: BasketballMatchStatus.halftime },
    { isFollowed: true, isSticked: true },
  ],
  [
    {
      ...running,
      status: BasketballMatchStatus.end,
      thHomeScore: 41,
      thAwayScore: 18,
      otHomeScore: 12,
      otAwayScore: 9,
      explain: '加时赛后主队获胜<br>客队五人六犯离场',
    },
    { extra: true, articleNum: 1 },
  ],
  [
    {
      ...running,
      matchNo: '周日303',
      isJcSinglePass: true,
      videoFlag1: true,
      remainTimeString: '00:04.7',
      awayTeam: '明尼苏达森林狼青年队',
      homeRanking: '西11',
      awayRanking: '西部15',
    },
    { odds, articleNum: 1 },
  ],
]

const layouts = [
  { isVerticalMode: false, isProfessional: true },
  { isVerticalMode: true, isProfessional: false },
  { isVerticalMode: true, isProfessional: true },
]

/**
 * The case is spread last in both the match and the row, so it wins over the defaults. The layout
 * is laid over the default live settings in the same way.
 */
function propsOf([match, row]: (typeof cases)[number], layout: (typeof layouts)[number]) {
  const props: MatchRowProps<BasketballScheduleModel, BasketballRow> = {
    schedule: {
      league: { id: 1, shortName: 'NBA', leagueColor: '#1D428A' },
      match: {
        id: 1,
        status: BasketballMatchStatus.notStarted,
        matchTime: new Date(2024, 0, 5, 19, 30),
        homeTeam: '洛杉矶湖人',
        awayTeam: '俄克拉荷马城雷霆',
        ...match,
      },
    },
    actions,
    row: {
      setting: { ...defaultLiveSetting(''), ...layout },
      isShowOdds: true,
      isFollowed: false,
      oddsSource: { companyId: OddsCompany.crown, oddsTypeList: [asian, overUnder] },
      ...row,
    },
  }
  return props
}

const rowSection: Section = {
  BasketballMatchRow: {
    use: 'A basketball match in a list, in all layouts and states.',
    // The cases are grouped by layout: three layouts of five cases make 15 rows.
    Example: () =>
      layouts.map((layout) =>
        cases.map((example, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the examples never change places.
          <BasketballMatchRow key={index} {...propsOf(example, layout)} />
        )),
      ),
  },
}
export default rowSection
