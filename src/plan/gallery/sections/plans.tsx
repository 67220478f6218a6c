import type { CSSProperties } from 'react'
import { SportsType } from '#/core/type/sports_type.ts'
import { FootballMatchStatus } from '#/match/type/football_match_status.ts'
import { PlayType } from '#/match/type/play_type.ts'
import type { PlanModel } from '#/plan/model/plan_models.ts'
import type { AuthorModel } from '#/plan/model/planner_models.ts'
import { planModule } from '#/plan/program.ts'
import { AuthorRecordType } from '#/plan/type/author_record_type.ts'
import { PeriodResultType } from '#/plan/type/period_result_type.ts'
import { PlanMatchStatus } from '#/plan/type/plan_match_status.ts'
import { AuthorInfoWidget } from '#/plan/view/author_info_widget.tsx'
import { AuthorPlanWidget } from '#/plan/view/author_plan_widget.tsx'
import { MatchWidget } from '#/plan/view/match_widget.tsx'
import { OptionWidget } from '#/plan/view/option_widget.tsx'
import { RecordFlagWidget } from '#/plan/view/record_badges.tsx'
import { ResultStamp } from '#/plan/view/result_stamp.tsx'
import type { Section } from '#/ui/gallery/section.ts'
import { installAreaThemes } from '#/ui/theme/theme.ts'

installAreaThemes([planModule])

const records = [
  { value: '近7天 82%', type: AuthorRecordType.winRateW1 },
  { value: '5连红', type: AuthorRecordType.winningStreak },
  { value: '近10中8', type: AuthorRecordType.recentRecord },
  { value: '120%', type: AuthorRecordType.profitRate },
  { value: '历史9连红', type: AuthorRecordType.historyWinningStreak },
]
const author: AuthorModel = {
  id: 1,
  name: '老王说球从来不看赔率',
  onSaleCount: 2,
  records,
  winRateRecord: { value: '82%', text: '近7天胜率' },
  isFocus: false,
}
const match = {
  sportsType: SportsType.football,
  scheduleId: 1,
  matchState: FootballMatchStatus.firstHalf,
  homeName: '伍尔弗汉普顿流浪者',
  homeScore: 2,
  awayName: '伯恩利',
  awayScore: 1,
  leagueId: 36,
  leagueName: '英超',
  matchTime: new Date(2026, 11, 31, 19, 30),
}
const onSale: PlanModel = {
  periodId: 1,
  periodNum: 128,
  matchCount: 3,
  matchStatus: PlanMatchStatus.haveMatch,
  match,
  playType: PlayType.rq,
  isOnSale: true,
  record: { value: '82%', text: '胜率' },
}
const coming: PlanModel = {
  ...onSale,
  periodId: 2,
  match: undefined,
  matchStatus: PlanMatchStatus.notHaveMatch,
  isOnSale: false,
  record: undefined,
}
const past: PlanModel = {
  ...onSale,
  periodId: 3,
  matchStatus: PlanMatchStatus.matchEnd,
  isOnSale: false,
  result: PeriodResultType.win,
}

const row: CSSProperties = { display: 'flex', flexWrap: 'wrap', gap: 4, paddingTop: 8 }

const planSection: Section = {
  AuthorPlanWidget: {
    use: 'An author with their plans, in most lists.',
    Example: () => <AuthorPlanWidget model={{ author, plans: [onSale, coming, past] }} />,
  },
  AuthorInfoWidget: {
    use: 'The author of a plan. The page of the plan shows all of their records.',
    Example: () => (
      <>
        <AuthorInfoWidget author={{ ...author, onSaleCount: undefined }} isWhole />
        <AuthorInfoWidget author={{ id: 2, name: '小李', records: [], isFocus: false }} />
      </>
    ),
  },
  RecordFlagWidget: {
    use: 'What an author has to show, in its lists without the icon of its kind.',
    Example: () => (
      <div style={row}>
        {records.map((record) => (
          <RecordFlagWidget key={record.value} record={record} hasIcon />
        ))}
      </div>
    ),
  },
  MatchWidget: {
    use: 'The match of a stage.',
    Example: () => <MatchWidget match={match} />,
  },
  OptionWidget: {
    use: 'A side that a stage can pick, or what its row is about.',
    Example: () => (
      <div style={row}>
        <OptionWidget title="让球" subtitle="-1" width={52} />
        <OptionWidget title="主胜" subtitle="1.85" flag="主推" isHighlighted isTicked />
        <OptionWidget title="平" subtitle="3.20" isTicked />
        <OptionWidget title="客胜" />
      </div>
    ),
  },
  ResultStamp: {
    use: 'What became of a plan or of a stage.',
    Example: () => (
      <div style={row}>
        <ResultStamp result={PeriodResultType.win} />
        <ResultStamp result={PeriodResultType.draw} />
        <ResultStamp result={PeriodResultType.lose} />
        <ResultStamp result={PeriodResultType.lose} isOnlyStage />
      </div>
    ),
  },
}
export default planSection
