/*
 * Turns stored predictions into the fields of the app's replies, for one user and one language.
 * The three public builders take the match's names, status and score, add the predictor's record
 * where the message has room for it, and ask the viewers' rules whether the chosen side may show.
 * Rankings and records come from standings built once per sport and shared by all rows of an
 * instance. The builders that take a list expect one person's predictions on one match, which is
 * how the grouping function at the end arranges them.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import type { HotUserJoinSchema, JoinDetailSchema, UserJoinSchema } from '#/guess/protos/predictions_pb.ts'
import type { User } from '../accounts.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { chinaTime } from '../clock.ts'
import type { Subject } from '../posts/match_articles.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { inLanguage } from '../season/names.ts'
import type { World } from '../world.ts'
import { type Kind, type Prediction, priceFor, stateOf } from './prediction.ts'
import { type Period, placeIn, Standings } from './standings.ts'
import { Viewers } from './viewers.ts'

/** The signs for the two sides of each market. */
const signs: Readonly<Record<Kind, readonly [string, string]>> = { 1: ['主', '客'], 2: ['大', '小'] }

/**
 * The side is an index into the pair of its market: kind 2 with side 1 gives "小".
 */
export const signOf = ({ kind, side }: Pick<Prediction, 'kind' | 'side'>): string => signs[kind][side]

/**
 * The names of a match's league and teams, each in two forms: in simplified Chinese, and in the language that the app
 * tells or else traditional Chinese.
 */
export function namesOf({ code, match: { competition, homeId, awayId } }: Subject, language: string) {
  const nameOf = code === 2 ? basketballTeamName : footballTeamName
  // Only "4" passes through. Any other value, say "2" or an empty string, becomes "1".
  const other = language === '4' ? language : '1'
  // Index 0 holds the form for the app's language and index 1 the simplified one. The builders
  // below rely on this order, and `as const` keeps the pairs as tuples.
  return {
    league: [inLanguage(competition.shortName, other), inLanguage(competition.shortName, 0)],
    home: [inLanguage(nameOf(homeId), other), inLanguage(nameOf(homeId), 0)],
    away: [inLanguage(nameOf(awayId), other), inLanguage(nameOf(awayId), 0)],
  } as const
}

const rankNames: Readonly<Record<Period, string>> = { week: '周榜', month: '月榜', season: '季榜' }
/** Only places up to this one are worth a mention. */
const mentioned = 20

/** Predictions in the form of the app's messages, as this user may see them. Each reply makes its own. */
export class ShownPredictions {
  private readonly world: World
  private readonly viewers: Viewers
  private readonly user: User | undefined
  private readonly language: string
  /**
   * Building standings works out the outcome of every prediction in a sport, so they are kept here
   * instead of being built again for each row.
   */
  private readonly standings = new Map<SportCode, Standings>()

  constructor(world: World, user: User | undefined, language: string) {
    this.world = world
    this.viewers = new Viewers(world)
    this.user = user
    this.language = language
  }

  standingsOf(code: SportCode): Standings {
    const standings = this.standings.get(code) ?? new Standings(this.world.predictions, code)
    this.standings.set(code, standings)
    return standings
  }

  /** The person's first good place in a ranking, with the name of that ranking. */
  private rankOf(userId: number, code: SportCode): { showRankName?: string; showRank?: string } {
    // The shortest period wins, even over a better place in a longer one: somebody 15th in the
    // month and 1st in the season is shown as 15th of "月榜".
    for (const period of ['week', 'month', 'season'] as const) {
      const place = placeIn(this.standingsOf(code).ranking(period), userId)
      // The place is text. "20" passes and "21" doesn't, while "-" becomes NaN, which fails the
      // comparison and moves on to the next period.
      if (Number(place) <= mentioned) return { showRankName: rankNames[period], showRank: place }
    }
    // Spread into the author's fields, an empty object leaves both rank fields out.
    return {}
  }

  private author(userId: number, code: SportCode) {
    const { name, picture } = this.world.accounts.faceOf(userId)
    // Without a period this counts all decided predictions in the sport, unlike the rank. A person
    // with none gets zeros.
    const { won, lost, run } = this.standingsOf(code).of(userId)
    return {
      userId,
      userName: name,
      headerPic: picture,
      ...this.rankOf(userId, code),
      straightWinNum: run,
      win: won,
      lose: lost,
      sportType: code,
    }
  }

  private detail(prediction: Prediction): MessageInitShape<typeof JoinDetailSchema> {
    const { id, kind, market, side, userId } = prediction
    // Asked once, so that price, sign and `isPay` agree. It is true once the match status is below
    // 0, and before that only for the predictor or a user who has opened the prediction.
    const isOpen = this.viewers.isOpen(prediction, this.user)
    const views = this.viewers.viewsOf(prediction)
    return {
      id,
      kind,
      goal: market.line,
      upOdds: market.home,
      downOdds: market.away,
      // The price would tell which side was predicted.
      odds: isOpen ? priceFor(market, side) : 0,
      result: isOpen ? signOf(prediction) : '',
      isPay: isOpen,
      isMyOrder: userId === this.user?.userId,
      queryNum: views > 0 ? String(views) : '',
      qiubi: this.viewers.priceOf(prediction),
      winOrLose: this.world.predictions.outcomeOf(prediction),
    }
  }

  /** A person's predictions on one match. */
  withMatch(all: readonly Prediction[]): MessageInitShape<typeof HotUserJoinSchema> {
    // The list must not be empty, since the first prediction supplies the person and the match for
    // the whole message.
    const { userId, subject } = all[0]!
    const { code, match } = subject
    const { league, home, away } = namesOf(subject, this.language)
    // Status 0 blanks both scores, and other values show them. Only -1 counts as the end.
    const { status, score } = stateOf(this.world, subject, this.world.clock.now)
    return {
      ...this.author(userId, code),
      scheduleId: match.id,
      sclassName: league[0],
      sclassNameJ: league[1],
      hTeam: home[0],
      hTeamJ: home[1],
      hTeamId: match.homeId,
      gTeam: away[0],
      gTeamJ: away[1],
      gTeamId: match.awayId,
      hScore: status === 0 ? '' : String(score[0]),
      gScore: status === 0 ? '' : String(score[1]),
      matchTime: chinaTime(match.startsAt),
      isEnd: status === -1,
      color: match.competition.color,
      desc1: this.standingsOf(code).of(userId).recentText,
      joinList: all.map((prediction) => this.detail(prediction)),
    }
  }

  /**
   * Needs the same kind of list as `withMatch`, but gives no match fields, and the recent record
   * goes out as letters: won, lost, even becomes "WLD".
   */
  inMatch(all: readonly Prediction[]): MessageInitShape<typeof UserJoinSchema> {
    const { userId, subject } = all[0]!
    return {
      ...this.author(userId, subject.code),
      latestTen: this.standingsOf(subject.code).of(userId).recentLetters,
      joinList: all.map((prediction) => this.detail(prediction)),
    }
  }

  /** A row in the list of one person's predictions. */
  asRecord(prediction: Prediction) {
    const { id, kind, market, side, subject } = prediction
    const { code, match } = subject
    const { league, home, away } = namesOf(subject, this.language)
    // Here the scores are present only at status -1. Otherwise `false` is spread, which adds no
    // fields at all.
    const { status, score } = stateOf(this.world, subject, this.world.clock.now)
    const isOpen = this.viewers.isOpen(prediction, this.user)
    return {
      ScheduleID: match.id,
      SportType: code,
      SclassName: league[0],
      SclassName_J: league[1],
      H_Team: home[0],
      H_Team_J: home[1],
      G_Team: away[0],
      G_Team_J: away[1],
      MatchTime: chinaTime(match.startsAt),
      IsEnd: status === -1,
      ...(status === -1 && { H_Score: score[0], G_Score: score[1] }),
      GUID: id,
      Kind: kind,
      Qiubi: this.viewers.priceOf(prediction),
      Goal: market.line,
      Result: isOpen ? signOf(prediction) : '',
      WinOrLose: this.world.predictions.outcomeOf(prediction),
      Odds: isOpen ? String(priceFor(market, side)) : '0',
      QueryNum: String(this.viewers.viewsOf(prediction) || ''),
    }
  }
}

/** Groups each person's predictions on the same match. A group stands where its first prediction stood. */
export function byMatch(predictions: readonly Prediction[]): Prediction[][] {
  const groups = new Map<string, Prediction[]>()
  for (const prediction of predictions) {
    const { userId, subject } = prediction
    // The sport is part of the key, so equal match ids in two sports don't fall into one group.
    const key = `${userId} ${subject.code} ${subject.match.id}`
    const group = groups.get(key)
    if (group) group.push(prediction)
    else groups.set(key, [prediction])
  }
  // A map keeps the order in which keys were first set, which gives the groups their order.
  // Sorting in place touches only the arrays made here, not the caller's list, and puts kind 1
  // before kind 2.
  return [...groups.values()].map((group) => group.sort((a, b) => a.kind - b.kind))
}
