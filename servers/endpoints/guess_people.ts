/*
 * Ranks and describes the people who predict, and lets users follow them. Most handlers build a
 * fresh `Standings` from all predictions for the requested sport, take a ranking or a run list
 * from it, and join each user number with a name and a picture from `accounts`. Two row builders
 * serve lists with different spellings of the same fields, and `hotOnes` feeds two endpoints that
 * differ only in their reply format. Following changes a set held by the user, and the other
 * handlers read that set for their follow flags, recommendations and fan counts.
 */
import { GuessRecommendUserListSchema, GuessUserFocusListSchema } from '#/guess/protos/predictors_pb.ts'
import type { User } from '../accounts.ts'
import { personOf, predictors } from '../cast.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { stateOf } from '../guess/prediction.ts'
import { type Period, periods, placeIn, type Ranked, Standings, type Tally } from '../guess/standings.ts'
import { Viewers } from '../guess/viewers.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { envelope, json, refusal, result, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { hour } from '../season/calendar.ts'
import { between, chance } from '../season/random.ts'

/**
 * For the two lists that are paged: winning runs and followed people.
 */
const pageSize = 20
/**
 * The two rankings cut off here aren't paged; later places are left out.
 */
const rankedCount = 50
/** How many people of each sport are recommended. Together they fill two rows. */
const hotCounts = { 1: 5, 2: 3 } as const
/**
 * The recommendations are drawn from a pool three times as large, the best 18 of the month.
 */
const randomCount = 6
/**
 * Counts today as day 0, so days 0 to 6 are recent.
 */
const recentDays = 7

/** The period of a ranking by "ranktype". */
const periodOf: Readonly<Record<string, Period>> = { 1: 'week', 2: 'month', 3: 'season' }

/** The people who predict: their rankings, their figures, and whom a user follows. */
export default endpoints((world) => {
  const { accounts, clock, predictions } = world
  const viewers = new Viewers(world)

  const sportOf = ({ query }: ServerRequest): SportCode => (query.guesstype === '2' ? 2 : 1)
  // Built anew for each request, so a prediction or a reset made since the last one is counted.
  const standingsFor = (request: ServerRequest) => new Standings(predictions, sportOf(request))
  // A request without a user follows nobody.
  const follows = (user: User | undefined, userId: number) => user?.followed.predictor.has(userId) ?? false

  /** How many predictions of each person are for matches that haven't begun. */
  function openCounts(code: SportCode): ReadonlyMap<number, number> {
    // People without an open prediction get no entry, so readers of the map have to supply the 0
    // themselves.
    const counts = new Map<number, number>()
    for (const { userId, subject } of predictions.all)
      if (subject.code === code && stateOf(world, subject, clock.now).status === 0)
        counts.set(userId, (counts.get(userId) ?? 0) + 1)
    return counts
  }

  /** The best people of the month in both sports. */
  function hotOnes() {
    // Gives up to five people of football and then up to three of basketball. Someone who is good
    // at both appears twice, with a different `code`.
    return ([1, 2] as const).flatMap((code) => {
      const open = openCounts(code)
      const standings = new Standings(predictions, code)
      // The month only decides who is chosen and in what order. The tally sent along is read
      // without a period, so its figures needn't be those of the month.
      return standings
        .ranking('month')
        .slice(0, hotCounts[code])
        .map(({ userId }) => ({ code, userId, tally: standings.of(userId), open: open.get(userId) ?? 0 }))
    })
  }

  /** A person for the lists whose fields begin with a small letter. */
  const small = ({ userId, tally }: Ranked, standings: Standings, user: User | undefined) => {
    const { name, picture } = accounts.faceOf(userId)
    // These two are read without a period, while `winRate` comes from the ranking's own tally. A
    // weekly ranking thus shows the week's win rate next to a run that isn't tied to it.
    const { recentText, run } = standings.of(userId)
    return {
      userId,
      userName: name,
      headerPic: picture,
      todayJoin: standings.todayOf(userId),
      isLikeUser: follows(user, userId),
      LatestTenStr: recentText,
      StraightWinNum: run,
      winRate: tally.winRate,
    }
  }
  const large = (userId: number, standings: Standings, user: User | undefined) => {
    const { name, picture } = accounts.faceOf(userId)
    return {
      UserId: userId,
      UserName: name,
      HeaderPic: picture,
      TodayJoin: standings.todayOf(userId),
      IsLikeUser: follows(user, userId),
    }
  }

  // People of the cast start from a number worked out from their user number, and the accounts
  // that follow them come on top: 120 and two followers make 122. Others have only their
  // followers.
  const fansOf = (userId: number) =>
    (predictors.some((it) => it.userId === userId) ? between(3, 400, 191, userId) : 0) +
    accounts.all.filter((user) => follows(user, userId)).length

  // Returns the handler itself, so one body serves both following and unfollowing.
  const setFollow = (isFollowed: boolean) => (request: ServerRequest) => {
    const { followed, userId } = request.requireUser()
    const id = Number(request.form.likeId)
    if (id === userId) return refusal('不能关注自己')
    // Cast members may lack an account and users aren't in the cast, so either one is enough. A
    // `likeId` that isn't a number becomes NaN and ends here too.
    if (!personOf(id) && !accounts.find(id)) return refusal('用户不存在')
    // A set keeps the order of insertion, on which the list of followed people relies. Following
    // someone twice changes nothing, but unfollowing and following again moves them to the newest
    // place.
    if (isFollowed) followed.predictor.add(id)
    else followed.predictor.delete(id)
    return result(undefined, isFollowed ? '关注成功' : '已取消关注')
  }

  return [
    post('api', '/match/Rank', (request) => {
      const standings = standingsFor(request)
      // An unknown or absent `ranktype` gives the ranking of the week.
      const ranking = standings.ranking(periodOf[request.query.ranktype ?? ''] ?? 'week')
      // `num` is the position in the list, so equal people still get different places. `CountNum`
      // leaves out predictions that came out even: 6 won, 3 lost and 1 even give 9.
      return result(
        ranking.slice(0, rankedCount).map((ranked, index) => ({
          ...small(ranked, standings, request.user),
          num: index + 1,
          CountNum: ranked.tally.won + ranked.tally.lost,
          Win: ranked.tally.won,
          Loss: ranked.tally.lost,
        })),
      )
    }),

    post('api', '/match/GetStraightWin', (request) => {
      const { pageIndex, hasGuess } = request.query
      const standings = standingsFor(request)
      // Ranks are given before the filter below, so someone in third place stays third even if the
      // two above have no prediction today and are left out.
      const rows = standings.runs.map(({ userId, tally }, index) => ({
        ...large(userId, standings, request.user),
        Rank: index + 1,
        WinNum: tally.run,
        MaxWinNum: tally.longestRun,
      }))
      return result(
        pageOf(hasGuess === '1' ? rows.filter(({ TodayJoin }) => TodayJoin > 0) : rows, pageIndex, pageSize),
      )
    }),

    /** Ranks people by how often others opened their recent predictions. */
    post('api', '/match/GetPopularRank', (request) => {
      const code = sportOf(request)
      const standings = standingsFor(request)
      const views = new Map<number, { count: number; views: number }>()
      for (const prediction of predictions.all) {
        const { userId, subject } = prediction
        const daysAgo = predictions.daysSince(prediction)
        // A negative age is left out as well as one of seven days or more.
        if (subject.code !== code || daysAgo < 0 || daysAgo >= recentDays) continue
        const known = views.get(userId) ?? { count: 0, views: 0 }
        // Each prediction adds 1 to the count even if nobody opened it, so a person with no views
        // can still be ranked, at the bottom.
        views.set(userId, { count: known.count + 1, views: known.views + viewers.viewsOf(prediction) })
      }
      // People with equal views keep the order in which their first recent prediction was found,
      // since sorting is stable.
      const ranking = [...views].sort(([, a], [, b]) => b.views - a.views).slice(0, rankedCount)
      return result(
        ranking.map(([userId, sum], index) => ({
          ...large(userId, standings, request.user),
          Rank: index + 1,
          Desc1: standings.of(userId).recentText,
          StraightWinNum: standings.of(userId).run,
          QueryTimes: sum.views,
          CountNum: sum.count,
        })),
      )
    }),

    /** Recommends good people whom the user doesn't follow yet. The choice changes every hour. */
    get('api', '/match/GetRecommandUser', (request) => {
      const standings = standingsFor(request)
      // Depends only on the hour and the person, so it gives the same value each time the sort
      // asks and the same choice on each request within the hour.
      const luck = ({ userId }: Ranked) => chance(192, Math.floor(clock.now / hour), userId)
      // The pool is cut before the filter, so a user who already follows 14 of the best 18 gets at
      // most 4 recommendations, not lower-ranked people to fill the gap.
      const found = standings
        .ranking('month')
        .slice(0, 3 * randomCount)
        .filter(({ userId }) => userId !== request.user?.userId && !follows(request.user, userId))
        .sort((a, b) => luck(a) - luck(b))
        .slice(0, randomCount)
      return result(found.map((ranked) => small(ranked, standings, request.user)))
    }),

    get('api', '/match/GetHotRank', () =>
      json(
        hotOnes().map(({ code, userId, tally, open }) => {
          const { name, picture } = accounts.faceOf(userId)
          return {
            UserId: userId,
            UserName: name,
            HeaderPic: picture,
            desc: tally.recentText,
            JoinNum: open,
            SportKind: code,
          }
        }),
      ),
    ),

    get('api', '/Match/GetGuessUserRecommend', () =>
      envelope(
        written(GuessRecommendUserListSchema, {
          list: hotOnes().map(({ code, userId, tally, open }) => {
            const { name, picture } = accounts.faceOf(userId)
            return {
              userId,
              userName: name,
              headerPic: picture,
              onSale: open,
              desc: tally.recentText,
              sportType: code,
            }
          }),
        }),
      ),
    ),

    /** The people whom the user follows, those followed last at the top. */
    get('api', '/match/GetFocusUsers', ({ query: { pageIndex, hasGuess }, requireUser }) => {
      // No sport is given, so these figures aren't limited to one.
      const standings = new Standings(predictions)
      // Reverses a copy made by the spread, and leaves the user's own set in its order.
      const found = [...requireUser().followed.predictor]
        .reverse()
        .filter((userId) => hasGuess !== '1' || standings.todayOf(userId) > 0)
      const { ResultList, PageIndex, PageCount } = pageOf(found, pageIndex, pageSize)
      const list = ResultList.map((userId) => {
        const { name, picture } = accounts.faceOf(userId)
        return {
          userId,
          userName: name,
          headerPic: picture,
          desc: standings.of(userId).recentText,
          todayJoin: standings.todayOf(userId),
        }
      })
      return envelope(written(GuessUserFocusListSchema, { list, pageIndex: PageIndex, pageCount: PageCount }))
    }),

    /** Finds people by their names. Their ranks are those in football, which their own pages show first. */
    post('api', '/match/SearchUser', ({ query: { UserName = '' } }) => {
      // A blank name becomes an empty text, which the filter below turns into no results.
      // Otherwise it would be part of every name and list everyone.
      const wanted = UserName.trim().toLowerCase()
      const standings = new Standings(predictions, 1)
      // The set joins the cast with everybody who has predicted, so a person in both groups is
      // found once. An account that has never predicted isn't found.
      const ids = new Set([
        ...predictors.map(({ userId }) => userId),
        ...predictions.all.map(({ userId }) => userId),
      ])
      // Works out the rankings once, before any person is looked at. Each period gives two fields:
      // "week" becomes `WeekWinRank` and `WeekBonusRank`, the second sorted by profit.
      const places = Object.keys(periods).flatMap((name) => {
        const period = name as Period
        const title = `${name[0]!.toUpperCase()}${name.slice(1)}`
        return [
          [`${title}WinRank`, standings.ranking(period)],
          [`${title}BonusRank`, standings.ranking(period, ({ profit }: Tally) => profit)],
        ] as const
      })
      const found = [...ids]
        .map((userId) => accounts.faceOf(userId))
        .filter(({ name }) => wanted && name.toLowerCase().includes(wanted))
      return result(
        found.map(({ userId, name, picture }) => ({
          userId,
          userName: name,
          headerPic: picture,
          todayJoin: standings.todayOf(userId),
          LatestTenStr: standings.of(userId).recentText,
          ...Object.fromEntries(places.map(([key, ranking]) => [key, placeIn(ranking, userId)])),
        })),
      )
    }),

    post('api', '/Member/GetUserInfoByUserId', (request) => {
      const userId = Number(request.query.otherUserId)
      const person = personOf(userId)
      const account = accounts.find(userId)
      // Refuses only if the number belongs to neither group; below, either `person` or `account`
      // may still be undefined.
      if (!person && !account) return refusal('用户不存在')
      const standings = standingsFor(request)
      const { name, picture } = accounts.faceOf(userId)
      const over = (period: Period) => {
        const { won, lost, winRate } = standings.of(userId, period)
        const place = placeIn(standings.ranking(period), userId)
        // Spreading `false` adds no field. Someone without a won or lost prediction in the period
        // gets no `winRate`, rather than a misleading 0, and someone outside the ranking, whose
        // place is "-", gets no `winRank`.
        return { ...(won + lost > 0 && { winRate }), ...(place !== '-' && { winRank: place }) }
      }
      // The account's own values come first and the cast's fill in. Because of `??`, an
      // `IsExperter` of false in the account is kept.
      return result({
        userId,
        userName: name,
        headerPic: picture,
        fans: fansOf(userId),
        desc: account?.desc ?? person?.about,
        IsExperter: account?.IsExperter ?? person?.role !== 'fan',
        isMsg: false,
        islikeUser: follows(request.user, userId),
        week: over('week'),
        month: over('month'),
        season: over('season'),
      })
    }),

    post('api', '/match/likeUser', setFollow(true)),
    post('api', '/match/unlikeUser', setFollow(false)),
  ]
})
