/*
 * Shows FootballMatchRow in the gallery with made-up matches, once for each layout. Each case
 * states only what differs from an ordinary match that hasn't started. propsOf fills in the rest,
 * and the Example draws the results. The cases share the sample data above them, so a change to
 * running or bookmaker alters several rows at once.
 */
import type { FootballMatchModel, FootballScheduleModel } from '#/match/model/football_match_model.ts'
import type { OddsModel } from '#/match/model/odds_model.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { OddsCompany } from '#/match/type/odds_company.ts'
import type { MatchRowProps } from '#/match_score/row/match_row.ts'
import { defaultFootballLiveSetting } from '#/match_score_football/model/football_live_setting_model.ts'
import type { SimpleProcessModel } from '#/match_score_football/model/simple_process_model.ts'
import { FootballLiveChangeType } from '#/match_score_football/type/football_live_change_type.ts'
import { FootballMatchRow, type FootballRow } from '#/match_score_football/view/score/football_match_row.tsx'
import { OddsType } from '#/pages/type/odds_type.ts'
import type { Section } from '#/ui/gallery/section.ts'

const { asian, overUnder, europe } = OddsType
/**
 * Counts back from the moment of the call, at 60,000 milliseconds a minute: 31 minutes are
 * 1,860,000.
 */
const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000)
/**
 * The row needs its handlers, but a tap in the gallery has nothing to do.
 */
const actions = { onItemTap() {}, onSelectTap() {}, onArticlesTap() {}, onNoteChanged() {} }

/**
 * The base of the cases in which play has begun. Each spreads it first and then overrides single
 * fields, such as the status. The start time is worked out once, when the module loads, so the
 * match gets older while the gallery stays open.
 */
const running: Partial<FootballMatchModel> = {
  status: FootballMatchStatus.secondHalf,
  actualStartTime: minutesAgo(31),
  homeScore: 2,
  awayScore: 1,
  homeHalfScore: 1,
  awayHalfScore: 1,
  homeCornerKick: 4,
  awayCornerKick: 11,
  letGoal: -0.75,
}
/**
 * Wraps odds for match 1, the id that propsOf gives to each match.
 */
const odds = (...oddsList: OddsModel[]) => ({ scheduleId: 1, companyId: OddsCompany.crown, oddsList })
/**
 * Has one entry for each of the three odds types that the row's default oddsSource asks for.
 */
const bookmaker = odds(
  { oddsType: asian, handicap: -0.75, firstOdds: 0.92, secondOdds: 0.98 },
  { oddsType: overUnder, handicap: 2.75, firstOdds: 1.02, secondOdds: 0.86 },
  { oddsType: europe, firstOdds: 1.85, drawOdds: 3.4, secondOdds: 14.5 },
)
/**
 * The earlier state of bookmaker, so that the row has something to compare. The asian handicap
 * went from -0.5 to -0.75 and both its odds moved. For overUnder only secondOdds differs, 0.88
 * against 0.86. There is no europe entry, which covers odds without an earlier value.
 */
const before = odds(
  { oddsType: asian, handicap: -0.5, firstOdds: 0.9, secondOdds: 1 },
  { oddsType: overUnder, handicap: 2.75, firstOdds: 1.02, secondOdds: 0.88 },
)
/**
 * The asian entry has drawOdds here, unlike the one in bookmaker, so this covers a handicap with
 * three outcomes.
 */
const lottery = odds(
  { oddsType: asian, handicap: -1, firstOdds: 2.1, drawOdds: 3.3, secondOdds: 2.9, isJc: true },
  { oddsType: europe, firstOdds: 1.4, drawOdds: 4.1, secondOdds: 6.75 },
)
/**
 * Events for the expanded row, with team 1 at home and team 2 away. They aren't in order of time:
 * minute 70 comes before minute 30. Event 6 has no eventType, which the model allows. Each key has
 * to stay unique within the match.
 */
const process: SimpleProcessModel = {
  scheduleId: 1,
  homeTeamId: 1,
  awayTeamId: 2,
  version: '',
  status: FootballMatchStatus.secondHalf,
  events: [
    { key: '1', teamId: 1, minute: 12, dataType: 3, eventType: 1 },
    { key: '2', teamId: 1, minute: 70, dataType: 3, eventType: 1 },
    { key: '3', teamId: 1, minute: 30, dataType: 4, eventType: 9 },
    { key: '4', teamId: 2, minute: 33, dataType: 4, eventType: 2 },
    { key: '5', teamId: 2, minute: 41, dataType: 3, eventType: 8 },
    { key: '6', teamId: 2, minute: 52, dataType: 2 },
    { key: '7', teamId: 2, minute: 60, dataType: 4, eventType: 3 },
  ],
}

/**
 * Each case is a pair: fields of the match, then fields of the row. The second may be left out, as
 * in the first case. The last case joins long names with two-digit counts and many marks, to show
 * how the row copes when space is short.
 */
const cases: readonly [Partial<FootballMatchModel>, Partial<FootballRow>?][] = [
  [{ isHasLineup: true, matchNo: '周六001', isJcSinglePass: true, letGoal: 0.5, homeRanking: '英超3' }],
  [
    { ...running, awayRedCard: 1, homeYellowCard: 3, videoFlag1: true },
    { odds: bookmaker, oldOdds: before },
  ],
  [
    { ...running, isHasAnimationLive: true, varExplain: '进球有效' },
    {
      isFollowed: true,
      isExpanded: true,
      isSticked: true,
      extra: process,
      changeTypes: new Set([FootballLiveChangeType.homeScore]),
    },
  ],
  [
    { ...running, status: FootballMatchStatus.half, addedTime: '3', isNeutrality: true },
    { odds: lottery, oddsSource: { companyId: OddsCompany.jz, oddsTypeList: [asian, europe] } },
  ],
  [
    { ...running, status: FootballMatchStatus.end, explain: '90,2-1;4-3;1,3-1;5-4;1' },
    { articleNum: 2, note: { scheduleId: 1, text: '主队连胜' } },
  ],
  [
    { status: FootballMatchStatus.postpone, homeTeam: '圣彼得堡泽尼特青年队后备', awayRanking: '12' },
    { odds: odds({ oddsType: asian, isClosed: true }, { oddsType: overUnder, isClosed: true }) },
  ],
  [
    {
      ...running,
      matchNo: '周六001',
      isJcSinglePass: true,
      videoFlag1: true,
      homeTeam: '圣彼得堡泽尼特青年队后备',
      homeRanking: '英超11',
      awayRanking: '英冠24',
      homeRedCard: 1,
      awayRedCard: 2,
      homeYellowCard: 12,
      awayYellowCard: 3,
      homeHalfScore: 10,
      homeCornerKick: 10,
    },
    { odds: bookmaker, articleNum: 1 },
  ],
]

/**
 * Turns a case into full props. In both objects the defaults stand first and the case is spread
 * after them, so the case wins. A case without row fields spreads undefined, which adds nothing.
 */
function propsOf([match, row]: (typeof cases)[number], isVerticalMode: boolean) {
  const schedule: FootballScheduleModel = {
    league: { id: 36, shortName: '英格兰超级联赛', leagueColor: '#FF3333' },
    match: {
      id: 1,
      status: FootballMatchStatus.notStarted,
      matchTime: new Date(2024, 0, 5, 19, 30),
      homeTeam: '利物浦',
      awayTeam: '门兴格拉德巴赫',
      ...match,
    },
  }
  // The spread replaces whole fields and doesn't merge them. A case that gives an oddsSource
  // therefore has to give both companyId and oddsTypeList, as the one with the lottery odds does.
  const props: MatchRowProps<FootballScheduleModel, FootballRow> = {
    schedule,
    actions,
    row: {
      setting: { ...defaultFootballLiveSetting(''), isVerticalMode },
      isShowOdds: true,
      isFollowed: false,
      oddsSource: { companyId: OddsCompany.crown, oddsTypeList: [asian, overUnder, europe] },
      ...row,
    },
  }
  return props
}

const rowSection: Section = {
  FootballMatchRow: {
    use: 'A football match in a list, in both layouts and all states.',
    // Draws the seven cases in one layout and then in the other, fourteen rows in all. Each layout
    // has an array of its own, so the same indexes can serve as keys in both.
    Example: () =>
      [false, true].map((isVerticalMode) =>
        cases.map((example, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the examples never change places.
          <FootballMatchRow key={index} {...propsOf(example, isVerticalMode)} />
        )),
      ),
  },
}
export default rowSection
