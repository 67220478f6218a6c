/*
 * Builds the running commentary of a football match as short texts in the reader's language. The
 * lines come from three sources: the phases of the timeline, the deeds of the match course, and
 * filler remarks at the times that quietMoments chooses. commentary joins them, drops those later
 * than now, sorts the rest by time and numbers them. The tables hold the templates in three
 * languages, and the written helper picks one and fills in its placeholders.
 */
import { type Fixture, minute } from '../season/calendar.ts'
import type { Football } from '../season/football.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { type FootballDeed, footballCourse } from '../season/football_course.ts'
import {
  decisionOf,
  type FootballPhase,
  FootballStatus,
  type FootballTimeline,
  footballStateAt,
  kickOffOf,
} from '../season/football_match.ts'
import { inLanguage, type Names } from '../season/names.ts'
import { player } from '../season/players.ts'
import { chance, pick } from '../season/random.ts'

export interface Line {
  /** Grows with the time of the event. So the other lines keep their numbers when a goal is taken back. */
  readonly id: number
  readonly at: number
  readonly text: string
}

/** The commentary for each kind of event. {0} is the team, {1} the player, {2} a second player, {3} the score. */
const deeds: Readonly<Record<FootballDeed['kind'], Names>> = {
  goal: [
    '进球！{0}的{1}破门得分，比分{3}',
    '進球！{0}的{1}破門得分，比分{3}',
    'Goal! {1} scores for {0}: {3}',
  ],
  penalty: [
    '{0}的{1}主罚点球命中，比分{3}',
    '{0}的{1}主罰點球命中，比分{3}',
    '{1} scores the penalty for {0}: {3}',
  ],
  missedPenalty: ['{0}的{1}罚丢点球', '{0}的{1}罰失點球', '{1} misses the penalty for {0}'],
  ownGoal: ['乌龙球！{1}自摆乌龙，比分{3}', '烏龍球！{1}自擺烏龍，比分{3}', 'Own goal by {1}: {3}'],
  yellow: ['{0}的{1}吃到黄牌', '{0}的{1}領到黃牌', 'Yellow card for {1} of {0}'],
  secondYellow: [
    '两黄变一红，{0}的{1}被罚下场',
    '兩黃變一紅，{0}的{1}被罰離場',
    'Second yellow card: {1} of {0} is sent off',
  ],
  red: ['红牌！{0}的{1}被直接罚下', '紅牌！{0}的{1}被直接罰離場', 'Red card! {1} of {0} is sent off'],
  corner: ['{0}获得角球', '{0}獲得角球', 'Corner for {0}'],
  change: ['{0}换人：{1}换下{2}', '{0}換人：{1}換下{2}', '{0} bring on {1} for {2}'],
  decision: ['视频裁判：{3}', '視頻裁判：{3}', 'Video referee: {3}'],
}

/**
 * A status without an entry gives no line. The score filled in here is the goals score, even at
 * the end of a match that went to penalties. Only the deeds are told with the shoot-out score.
 */
const phases: Readonly<Record<number, Names>> = {
  [FootballStatus.firstHalf]: ['比赛开始', '比賽開始', 'Kick-off'],
  [FootballStatus.half]: ['上半场结束，比分{3}', '上半場結束，比分{3}', 'Half-time: {3}'],
  [FootballStatus.secondHalf]: ['下半场开始', '下半場開始', 'The second half begins'],
  [FootballStatus.overtime]: ['进入加时赛', '進入加時賽', 'Extra time'],
  [FootballStatus.penalties]: ['进入点球大战', '進入點球大戰', 'Penalties will decide'],
  [FootballStatus.ended]: ['全场比赛结束，比分{3}', '全場比賽結束，比分{3}', 'Full time: {3}'],
  [FootballStatus.interrupted]: ['比赛中断', '比賽中斷', 'The match is interrupted'],
  [FootballStatus.cut]: ['比赛腰斩', '比賽腰斬', 'The match is abandoned'],
}

const addedTime: Names = ['补时{3}分钟', '補時{3}分鐘', '{3} minutes of added time']

/** Lines for the time when nothing happens. Among them are a long one and one that looks like HTML. */
const remarks: readonly Names[] = [
  ['{0}在后场耐心倒脚', '{0}在後場耐心傳球', '{0} pass the ball around at the back'],
  ['{0}从边路推进', '{0}從邊路推進', '{0} come down the wing'],
  ['{0}的传中被解围', '{0}的傳中被解圍', 'The cross from {0} is cleared'],
  ['{0}掷出界外球', '{0}擲出界外球', 'Throw-in for {0}'],
  ['双方在中场展开争夺', '雙方在中場展開爭奪', 'Both teams fight for the midfield'],
  ['{0}的反击速度<很快>', '{0}的反擊速度<很快>', 'A <quick> counter-attack by {0}'],
  [
    '{0}连续控球超过一分钟，从左路转移到右路，又从右路回到中路，始终没有找到对方防线的空当，只好把球回传给门将重新组织',
    '{0}連續控球超過一分鐘，從左路轉移到右路，又從右路回到中路，始終沒有找到對方防線的空檔，只好把球回傳給門將重新組織',
    '{0} keep the ball for more than a minute, from the left to the right and back through the middle, find no gap in the defence and start again with their goalkeeper',
  ],
]

/**
 * Breaks, interruptions and the shoot-out don't count as play, so they get no quiet lines.
 */
const isPlayed = ({ status }: FootballPhase) =>
  status === FootballStatus.firstHalf ||
  status === FootballStatus.secondHalf ||
  status === FootballStatus.overtime

/** When the lines for quiet times come: one in each minute of play. */
function quietMoments({ phases }: FootballTimeline, id: number): number[] {
  // The parameter phases hides the table of the same name above. Here it is the list of the
  // timeline's entries.
  return phases.flatMap((phase, index) => {
    if (!isPlayed(phase)) return []
    // The last phase has no successor, so it ends where it starts and gives no moments. A phase of
    // 47.5 minutes gives 47.
    const end = phases[index + 1]?.at ?? phase.at
    // With a chance from 0 to 1, each moment lies between 0.1 and 0.9 of its minute, so neighbours
    // stay at least 0.2 minutes apart. The keys name the match, phase and minute but not the
    // present time.
    return Array.from({ length: Math.floor((end - phase.at) / minute) }, (_, number) =>
      Math.floor(phase.at + (number + 0.1 + 0.8 * chance(70, id, index, number)) * minute),
    )
  })
}

/** The commentary up to now, the oldest line first. */
export function commentary(football: Football, fixture: Fixture, now: number, lang: string): Line[] {
  const timeline = football.timeline(fixture)
  const kickOff = kickOffOf(timeline)
  // The ids below count from the kick-off, so there can be no lines without one.
  if (kickOff === undefined || !football.hasCommentary(fixture)) return []
  const teamOf = (isHome: boolean) =>
    inLanguage(footballTeamName(isHome ? fixture.homeId : fixture.awayId), lang)
  const nameOf = (id: number | undefined) => (id === undefined ? '' : inLanguage(player(id).names, lang))
  const scoreAt = (at: number) => {
    const { goals, shootOut, status } = footballStateAt(timeline, at)
    return (status === FootballStatus.penalties ? shootOut : goals).join(':')
  }
  // The first value fills {0}, the next {1} and so on, and a missing value leaves nothing. Because
  // replace gets a function, a dollar sign in a name stays plain text.
  const written = (names: Names, ...values: readonly string[]) =>
    inLanguage(names, lang).replace(/\{(\d)\}/g, (_, index) => values[Number(index)] ?? '')

  // The order of the sources matters. The sort is stable, so at equal times a phase comes before a
  // deed, and a deed before a remark.
  const lines = [
    ...timeline.phases.flatMap((phase, index) => {
      const { at, status, addedTime: added } = phase
      // An entry with added time gives only the line about its minutes, not the phase's own line.
      if (added !== undefined) return { at, text: written(addedTime, '', '', '', String(added)) }
      // When an entry repeats the status of the one before, the phase isn't announced again.
      const names = timeline.phases[index - 1]?.status === status ? undefined : phases[status]
      return names
        ? { at, text: written(names, '', '', '', footballStateAt(timeline, at).goals.join(':')) }
        : []
    }),
    ...footballCourse(fixture, timeline.events).map((deed) => {
      const { at, kind, isHome, playerId, otherId } = deed
      // For a decision, the ruling takes the place of the score in {3}.
      const told = kind === 'decision' ? inLanguage(decisionOf(deed), lang) : scoreAt(at)
      return { at, text: written(deeds[kind], teamOf(isHome), nameOf(playerId), nameOf(otherId), told) }
    }),
    ...quietMoments(timeline, fixture.id).map((at) => ({
      at,
      text: written(pick(remarks, 71, at), teamOf(chance(72, at) < 0.5)),
    })),
  ]
  let last = 0
  return lines
    .filter(({ at }) => at <= now)
    .sort((a, b) => a.at - b.at)
    .map((line) => {
      // This needs the lines in time order. A line at the kick-off gets 1 and one that comes 5000
      // later gets 5001. A second line at that same time gets 5002, so no id occurs twice.
      last = Math.max(Math.floor(line.at - kickOff) + 1, last + 1)
      return { ...line, id: last }
    })
}
