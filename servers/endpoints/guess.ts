/*
 * Runs the prediction game for football and basketball: it lists matches, quotes the current odds,
 * takes predictions, opens those of others and resets a user's record. A match goes from its
 * number to a `Subject`, which the helpers then use to find its names, its state and the user's
 * own predictions. Offers are worked out from the clock on each request, so placing a prediction
 * checks the line again before storing it. Opening and resetting use up a ticket if the user has
 * one, and otherwise go through `pay` before their effect takes hold.
 */
import type { User } from '../accounts.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { chinaTime } from '../clock.ts'
import { isClosed, Kind, leastOdds, offerOn, priceFor, stateOf } from '../guess/prediction.ts'
import { namesOf, signOf } from '../guess/shown_predictions.ts'
import { Viewers } from '../guess/viewers.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { json, refusal, result } from '../http/reply.ts'
import { languageOf } from '../http/web_page.ts'
import { type Subject, subjectOf } from '../posts/match_articles.ts'
import { type Fixture, hasTeams } from '../season/calendar.ts'
import { gameProject } from '../wallet/coupons.ts'
import { pay } from '../wallet/pay.ts'

/** The game's numbers for matches differ from the usual ones by this. Code that mixes up the two finds no match. */
const idOffset = 1_000_000_000

/**
 * The letters that the app sends as `result`. `kind` picks the market out of an offer, and `side`
 * the price within it.
 */
const sides = {
  h: { kind: Kind.handicap, side: 0 },
  g: { kind: Kind.handicap, side: 1 },
  o: { kind: Kind.total, side: 0 },
  u: { kind: Kind.total, side: 1 },
} as const

/** The game of results: what can be predicted, and what it costs to see what others predict. */
export default endpoints((world) => {
  const { football, basketball, clock, predictions, accounts } = world
  const viewers = new Viewers(world)

  // Takes the usual match number, without the offset. A fixture that fails `hasTeams` counts as
  // not found, so callers need only one check.
  function subject(code: SportCode, id: number): Subject | undefined {
    const match = (code === 2 ? basketball : football).calendar.fixture(id)
    return match && hasTeams(match) ? subjectOf(code, match) : undefined
  }

  /** What the user has predicted for a match, as the signs of its two markets. */
  function ordersOf({ code, match }: Subject, user: User | undefined) {
    // Without a user the list is empty, and both signs come out undefined.
    const own = user ? predictions.on(code, match).filter(({ userId }) => userId === user.userId) : []
    // Taking the first is enough, because a user can place only one prediction of each kind on a
    // match.
    const signFor = (kind: Kind) => own.filter((it) => it.kind === kind).map(signOf)[0]
    return { Order1: signFor(Kind.handicap), Order2: signFor(Kind.total) }
  }

  function listed(code: SportCode, match: Fixture, user: User | undefined, language: string) {
    // Read once, so that the state, the offer and the ranking in a row all belong to the same
    // moment.
    const { now } = clock
    const about = subjectOf(code, match)
    const { league, home, away } = namesOf(about, language)
    const { status, score } = stateOf(world, about, now)
    // Only football has a second kick-off time and added time. The 0 for basketball, or for a half
    // that has no start yet, becomes an empty `MatchTime2`.
    const { halfStart = 0, addedTime } =
      code === 1 ? football.state(match, now) : { halfStart: 0, addedTime: undefined }
    const sport = code === 2 ? basketball : football
    const offer = offerOn(code, match, now)
    const orders = ordersOf(about, user)
    // Carries both numbers of the match: `ScheduleID` 5 goes with `GuessID` 1000000005. The first
    // asks for odds, and the second places a prediction.
    return {
      GuessID: match.id + idOffset,
      ScheduleID: match.id,
      MatchSate: status,
      SclassID: match.competition.id,
      SclassName: league[0],
      SclassName_J: league[1],
      Color: match.competition.color,
      MatchTime: chinaTime(match.startsAt),
      MatchTime2: halfStart ? chinaTime(halfStart) : '',
      H_Team: home[0],
      H_Team_J: home[1],
      G_Team: away[0],
      G_Team_J: away[1],
      H_TeamFlag: `/image/team/${match.homeId}.svg`,
      G_TeamFlag: `/image/team/${match.awayId}.svg`,
      HomeScore: score[0],
      GuestScore: score[1],
      Home_Order: sport.rankingText(match.homeId, match, language, now) ?? '',
      Guest_Order: sport.rankingText(match.awayId, match, language, now) ?? '',
      IsEnd: isClosed(world, about, now),
      IsHasOrder: Object.values(orders).some(Boolean),
      LetGoal: offer[Kind.handicap].line,
      TotalGoal: offer[Kind.total].line,
      InjuryTime: addedTime,
      ...orders,
    }
  }

  /** All matches of the game. Those that can still be predicted stand first, and those that are over last. */
  const matchList = (code: SportCode) =>
    post('api', code === 2 ? '/BasketBall/MatchList' : '/match/MatchList', (request) => {
      const rows = predictions
        .matches(code)
        .map((match) => listed(code, match, request.user, languageOf(request)))
      // Negative states are those of matches that are over.
      const isOver = ({ MatchSate }: (typeof rows)[0]) => MatchSate < 0
      // The three filters must not overlap. That holds as long as a match that is over is also
      // closed; a row with a negative state but no `IsEnd` would be listed twice. Reversing puts
      // the last of the finished matches first, and touches only the filtered copy.
      return result([
        ...rows.filter(({ IsEnd }) => !IsEnd),
        ...rows.filter((row) => row.IsEnd && !isOver(row)),
        ...rows.filter(isOver).reverse(),
      ])
    })

  return [
    matchList(1),
    matchList(2),

    post('api', '/match/getguessodds', ({ query: { guesstype, matchID }, user }) => {
      // `matchID` is the usual number here, while `guessmatch` expects the one with the offset.
      // Any `guesstype` other than "2" means football.
      const about = subject(guesstype === '2' ? 2 : 1, Number(matchID))
      if (!about) return refusal('本场比赛暂不开放预测')
      // The keys 1 and 2 are the values of `Kind` for the two markets. In the total market, `home`
      // and `away` hold the prices for up and down.
      const { 1: handicap, 2: total } = offerOn(about.code, about.match, clock.now)
      return result({
        GuessID: about.match.id + idOffset,
        isEndGuess: isClosed(world, about, clock.now),
        ...ordersOf(about, user),
        odds: {
          letGoal: handicap.line,
          letHome: handicap.home,
          letGuest: handicap.away,
          totalGoal: total.line,
          totalUp: total.home,
          totalDown: total.away,
          minOdd: leastOdds,
        },
      })
    }),

    post('api', '/match/guessmatch', ({ query, requireUser }) => {
      const { userId } = requireUser()
      const code = query.guesstype === '2' ? 2 : 1
      // A `gid` of 1000000005 gives match 5. A usual number turns negative here and finds nothing.
      const about = subject(code, Number(query.gid) - idOffset)
      // Searching the entries, rather than indexing with the query, matches only the four letters
      // and leaves anything else undefined.
      const chosen = Object.entries(sides).find(([letter]) => letter === query.result)?.[1]
      if (!about || !chosen) return refusal('比赛不存在')
      if (isClosed(world, about, clock.now)) return refusal('本赛事已截止，请选择另一场')
      const { kind, side } = chosen
      // Looks at the kind but not the side, so a user may predict both markets of a match, but not
      // both sides of one.
      const isRepeated = predictions
        .on(code, about.match)
        .some((it) => it.userId === userId && it.kind === kind)
      if (isRepeated) return refusal('每场比赛的每种玩法只能预测一次')
      const market = offerOn(code, about.match, clock.now)[kind]
      // The line can move while the user decides. If the app showed 0.5 and the offer is now 0.75,
      // the prediction is refused rather than placed on terms the user hasn't seen. A `goal` that
      // isn't sent becomes NaN, which equals no line.
      if (Number(query.goal) !== market.line) return refusal('盘口已变动，请重新选择')
      if (priceFor(market, side) < leastOdds) return refusal(`数据低于${leastOdds}时不能预测`)
      // Stores the market as it stands now, and the price shown to viewers later is read from that
      // copy and not from a new offer.
      predictions.place({ userId, subject: about, kind, market, side })
      return result(undefined, '预测成功')
    }),

    /** Opens another user's prediction. The coins that it costs go to that user. */
    post('api', '/match/QueryMatch', (request) => {
      const user = request.requireUser()
      const prediction = predictions.find(Number(request.query.guid))
      if (!prediction) return refusal('该预测不存在或已删除')
      // A prediction that is already open to the user skips the whole block, so seeing it again
      // costs nothing.
      if (!viewers.isOpen(prediction, user)) {
        const price = viewers.priceOf(prediction)
        const { id, userId } = prediction
        if (price === 0 || user.queryTicket > 0) {
          // A ticket is spent only if there is a price to save. Free predictions leave the tickets
          // alone, but are noted as viewed too.
          if (price > 0) user.queryTicket--
          predictions.freeViews.push({ userId: user.userId, prediction, at: clock.now })
        } else {
          const bought = { kind: 'prediction', id } as const
          pay(request, { name: '查看预测', price, isPriceUntold: true, projectId: gameProject, bought })
          // Reads the movement that the payment has just made, so nothing may touch the purse in
          // between. A movement of -30 gives 30 to the author; one that took no coins gives
          // nothing. Authors without an account are passed over.
          const { coins } = user.purse.movements.at(-1)!
          if (coins < 0) accounts.find(userId)?.purse.move('prize', -coins, '预测被查看')
        }
      }
      const { home, away } = namesOf(prediction.subject, languageOf(request))
      // Names come in pairs: the first is for languages 1 and 4, and the second is the simplified
      // one for the rest.
      const isTraditional = ['1', '4'].includes(languageOf(request))
      return result(
        {
          guid: prediction.id,
          Result: signOf(prediction),
          teamName:
            prediction.kind === Kind.handicap
              ? (prediction.side === 0 ? home : away)[isTraditional ? 0 : 1]
              : undefined,
          odds: priceFor(prediction.market, prediction.side),
        },
        '查看成功',
      )
    }),

    get('api', '/Account/GetResetQiuBi', () => json({ Result: true, QueryMoney: viewers.resetPrice })),

    /** Resets the user's record in the game. A ticket is used up before any coins. */
    post('api', '/member/resetdata', (request) => {
      const user = request.requireUser()
      if (user.resetTicket > 0) user.resetTicket--
      else {
        const { resetPrice: price } = viewers
        pay(request, { name: '重置预测战绩', price, isPriceUntold: true, projectId: gameProject })
      }
      // Must stay below the payment: if `pay` throws, the record is kept.
      predictions.reset(user.userId)
      return result(undefined, '战绩已重置')
    }),
  ]
})
