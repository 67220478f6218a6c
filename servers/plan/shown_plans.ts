/*
 * Turns the periods of a planner's plan into the messages that the app reads: a short row for
 * lists and a full detail for the plan's own page. Both take the phase and the stages from the
 * world's plans, and the match's status and score as of the clock's present moment, so no result
 * is stored here. The detail first settles whether the user may read the period and hands that
 * answer to every stage, which then leaves out or includes the pick and its reason. When a match
 * has ended, the option that came true is worked out from its settled result.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import type { PlanMatchSchema, PlanPeriodDetailSchema } from '#/plan/protos/period_detail_pb.ts'
import type { PlanPeriodSchema } from '#/plan/protos/periods_pb.ts'
import type { User } from '../accounts.ts'
import { chinaTime } from '../clock.ts'
import { matchNames } from '../forum/match_names.ts'
import { type MatchPick, PickKind } from '../forum/picks.ts'
import { stateOf } from '../guess/prediction.ts'
import { hostileText } from '../posts/hostile_text.ts'
import { type SportTexts, textsFor } from '../posts/sport_texts.ts'
import { LotteryGame } from '../season/lottery.ts'
import { inLanguage } from '../season/names.ts'
import type { World } from '../world.ts'
import { Buyers } from './buyers.ts'
import type { PlannerRecord } from './planner_records.ts'
import { isRunning, type PlanPeriod, planPrice, type Stage, type StageOutcome } from './plans.ts'

/** The app's numbers for the state of a plan, as the user sees it. */
const Status = { locked: 1, open: 2, waiting: 3, black: 4, red: 5 } as const

/**
 * The app's numbers for how a stage went. They are separate from `Status`: 2 here is a win, there
 * an open plan.
 */
const outcomes: Readonly<Record<StageOutcome, number>> = { lost: 1, won: 2, even: 3 }

/**
 * Each pair holds the football wording first and the basketball wording second. The number of
 * pairs also serves as the divisor that picks a text by the period's id, so with two pairs, even
 * ids get the first and odd ids the second.
 */
const reasons: SportTexts = [
  [
    '<p>主队近五场比赛都在下半场进球，<b>体能占优</b>。</p><p>客队一周三赛，主力后卫停赛。</p>',
    '<p>主队近五场比赛都赢下了第四节，<b>体能占优</b>。</p><p>客队背靠背作战，主力中锋有伤。</p>',
  ],
  [
    '<p>两队上次交手节奏很慢，这次都没有退路。</p><p>盘口自开出后没有变过，机构的态度很明确。</p>',
    '<p>两队上次交手得分都不高，这次都没有退路。</p><p>盘口自开出后没有变过，机构的态度很明确。</p>',
  ],
]

/**
 * The odds of a pick, such as "-0.5,1.90,1.95": the line, then the price of each option. The lottery has two such rows
 * in one text.
 */
const oddsText = ({ markets }: MatchPick): string =>
  markets
    .flatMap(({ line = 0, home, draw, away }) => [
      String(line),
      ...[home, draw, away].flatMap((odds) => (odds === undefined ? [] : odds.toFixed(2))),
    ])
    .join(',')

/** Plans in the form of the app's messages. */
export class ShownPlans {
  private readonly world: World
  private readonly buyers: Buyers

  constructor(world: World) {
    this.world = world
    this.buyers = new Buyers(world)
  }

  /**
   * Rounded, so that the app gets a whole number even if today's price has a fraction. It doesn't
   * depend on the period.
   */
  get price(): number {
    return Math.round(this.world.packages.today(planPrice))
  }

  /** A plan as a row of a list, with the match of its last stage. */
  row(
    period: PlanPeriod,
    record: PlannerRecord,
    language: string,
  ): MessageInitShape<typeof PlanPeriodSchema> {
    const state = this.world.plans.stateOf(period)
    // A period needs at least one stage here. With an empty list, taking the last one apart would
    // throw.
    const { stage, outcome } = state.stages.at(-1)!
    const { subject, kind } = stage.pick
    const { status, score } = stateOf(this.world, subject, this.world.clock.now)
    const { hTeam, gTeam, sclassName } = matchNames(subject, language)
    // A row has its own numbers for the state: 3 is over, 2 is waiting and 1 is running. They
    // differ from `Status`, where 3 means waiting. For a plan that is over, `winOrLose` follows
    // the phase and not the last stage's own outcome: red gives 2, anything else 1, even if that
    // last stage was even.
    const isOver = !isRunning(state)
    return {
      periodId: period.id,
      periodNum: period.number,
      schNum: state.stages.length,
      status: isOver ? 3 : state.phase === 'waiting' ? 2 : 1,
      scheduleId: subject.match.id,
      kind,
      homeTeam: hTeam,
      awayTeam: gTeam,
      ...(status !== 0 && { homeScore: score[0], awayScore: score[1] }),
      matchState: status,
      winOrLose: isOver && outcome ? outcomes[state.phase === 'red' ? 'won' : 'lost'] : undefined,
      matchTime: chinaTime(subject.match.startsAt),
      publishTime: chinaTime(stage.publishedAt),
      sportType: subject.code,
      sclassName,
      sclassColor: subject.match.competition.color,
      isWin: state.phase === 'red',
      isEnd: isOver,
      recItem: record.headline,
    }
  }

  /**
   * Without a user, `isFocus` stays undefined. The origin is needed only for the hostile text that
   * may stand in for a stage's reason.
   */
  detail(
    period: PlanPeriod,
    user: User | undefined,
    record: PlannerRecord,
    language: string,
    origin: string,
  ): MessageInitShape<typeof PlanPeriodDetailSchema> {
    const { planner } = period
    const { phase, stages } = this.world.plans.stateOf(period)
    const { name, picture } = this.world.accounts.faceOf(planner.userId)
    const mayRead = this.buyers.mayRead(period, user)
    // The order of the tests matters. A finished plan shows red or black to everybody, so a black
    // plan that the user hasn't bought gives 4 and not 1. Only then does the lock count, and it
    // hides the difference between waiting and open from those who may not read.
    const status =
      phase === 'red' || phase === 'black'
        ? Status[phase]
        : !mayRead
          ? Status.locked
          : phase === 'waiting'
            ? Status.waiting
            : Status.open
    // The stage that the badges speak of. While the plan waits, it is the one to come: two stages
    // so far give 3. Otherwise it is the newest one, here 2.
    const next = phase === 'waiting' ? stages.length + 1 : stages.length
    return {
      periodId: period.id,
      periodNum: period.number,
      userId: planner.userId,
      userName: name,
      userPhoto: picture,
      isFocus: user?.followed.planner.has(planner.userId),
      payYuanbao: this.price,
      status,
      payTips1: status === Status.locked ? '一期最多三场，红一场即止' : undefined,
      browseNum: this.buyers.browseNum(period),
      userPics: this.buyers.of(period).map((buyer) => buyer.picture),
      records: record.badges,
      stageRecs: record.stageBadges(next),
      winRateRec: record.headline,
      schNum: stages.length,
      // The newest stage stands first.
      matches: stages
        .map(({ stage, outcome }) => this.stage(period, stage, outcome, mayRead, language, origin))
        .reverse(),
    }
  }

  /** A stage with its match. Once the match has decided, everybody may see the pick. */
  private stage(
    period: PlanPeriod,
    { number, publishedAt, pick, second, hasOdds, isReasonHostile }: Stage,
    outcome: StageOutcome | undefined,
    mayRead: boolean,
    language: string,
    origin: string,
  ): MessageInitShape<typeof PlanMatchSchema> {
    const { football, basketball, clock } = this.world
    const { subject, kind, line, option } = pick
    const { code, match } = subject
    const { status, score } = stateOf(this.world, subject, clock.now)
    const { sclassId, sclassName, hTeam, gTeam, hTeamId, gTeamId } = matchNames(subject, language)
    const sport = code === 2 ? basketball : football
    const jcNo = sport.lottery.numberOf(match, LotteryGame.sports)
    // Decided for each stage on its own: in a plan that is still locked, the earlier stages with
    // an outcome are readable while the undecided one stays hidden.
    const isOpen = mayRead || outcome !== undefined
    // Drops the four characters of the year, then takes pairs for month, day, hour and minute:
    // 03091830 after the year becomes "03-09 18:30".
    const publishTime = chinaTime(publishedAt).replace(/^.{4}(..)(..)(..)(..).*$/, '$1-$2 $3:$4')
    return {
      scheduleId: match.id,
      matchTime: timestampFromMs(match.startsAt),
      sportType: code,
      kind,
      ...(isOpen && {
        result1: option,
        result2: second,
        priviteContent: isReasonHostile
          ? hostileText(origin)
          : textsFor(code, reasons)[period.id % reasons.length],
      }),
      goal: line,
      detail: hasOdds ? oddsText(pick) : '',
      isShowOdds: hasOdds,
      winOrLose: outcome && outcomes[outcome],
      // No option comes true in a match that is called off.
      calcResult: outcome && status === -1 ? trueOption(pick, sport.resultOf(match)!.settled) : undefined,
      isEnd: status === -1,
      matchState: status,
      ...(status !== 0 && { hScore: score[0], gScore: score[1] }),
      hTeam,
      gTeam,
      hTeamId,
      gTeamId,
      sclassId,
      sclassName,
      hTeamFlag: `/image/team/${match.homeId}.svg`,
      gTeamFlag: `/image/team/${match.awayId}.svg`,
      periodNum: period.number,
      schNum: number,
      jcNo: jcNo && inLanguage(jcNo, language),
      title: `${hTeam}对${gTeam}`,
      publishTime,
    }
  }
}

/** The option that came true, in the row of the pick's line. There is none if the result is exactly on the line. */
function trueOption({ kind, line }: MatchPick, [home, away]: readonly [number, number]): number | undefined {
  // Options count from 0 as home, draw, away, and the line is added to the home side. A 2:1 with
  // line -1 gives 2 - 1 - 1 = 0, so option 1, the draw. This branch always has an answer.
  if (kind === PickKind.lottery) return 1 - Math.sign(home - away + line)
  // Here the line is subtracted, unlike in the lottery. A 2:1 against a total of 2.5 leaves 0.5,
  // which is option 0; against a handicap of 1.5 it leaves -0.5, which is option 1.
  const over = kind === PickKind.total ? home + away - line : home - away - line
  return over === 0 ? undefined : Number(over < 0)
}
