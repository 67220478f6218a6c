/*
 * Answers with lists of predictions: for matches to come, by followed people, on one match, by one
 * person, and those that a user has opened. The handlers choose predictions from the shared store
 * with `ofSport` or a match lookup, and then pass them to `cards`, which groups them by match, or
 * to `record`, which adds a summary of the person. Both cut out a page first and turn only that
 * page into what the app shows. `ShownPredictions` is built for each request, since it depends on
 * the user and the language.
 */
import { HotUserJoinListSchema, UserJoinListSchema } from '#/guess/protos/predictions_pb.ts'
import type { SportCode } from '../chat/chat_rooms.ts'
import { chinaTime } from '../clock.ts'
import { isWon, Outcome, type Prediction, stateOf } from '../guess/prediction.ts'
import { byMatch, ShownPredictions } from '../guess/shown_predictions.ts'
import { periods, type Tally } from '../guess/standings.ts'
import { Viewers } from '../guess/viewers.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { envelope, result, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { languageOf } from '../http/web_page.ts'

const pageSize = 10

/**
 * Undefined for anything but "1" and "2". `ofSport` takes that as both sports, while the handlers
 * that need a single one fall back on football.
 */
const sportOf = (guesstype: string | undefined): SportCode | undefined =>
  guesstype === '1' ? 1 : guesstype === '2' ? 2 : undefined

/**
 * Mixes two spans: `TotalJoin` counts the predictions passed in as `ofWeek`, while the other
 * figures come from the tally, whatever the week.
 */
const summaryOf = ({ lastTen, run }: Tally, ofWeek: readonly Prediction[]) => ({
  TotalJoin: ofWeek.length,
  StraightWin: run,
  TopTenWin: lastTen.filter(({ outcome }) => isWon(outcome)).length,
  TopTenDraw: lastTen.filter(({ outcome }) => outcome === Outcome.even).length,
})

/** The lists of people's predictions. */
export default endpoints((world) => {
  const { clock, predictions, football, basketball, accounts } = world
  const viewers = new Viewers(world)
  const shownTo = (request: ServerRequest) => new ShownPredictions(world, request.user, languageOf(request))

  /** Predictions grouped by their matches, the newest first. */
  function cards(request: ServerRequest, found: readonly Prediction[]) {
    // Copies before sorting, because `sort` would reorder the caller's array. Of two predictions
    // made at the same moment, the one with the higher number comes first.
    const newest = byMatch([...found].sort((a, b) => b.at - a.at || b.id - a.id))
    // A page counts matches and not predictions: 12 matches make two pages, even if 40 predictions
    // were made on them.
    const { ResultList, PageIndex, PageCount } = pageOf(newest, request.query.pageIndex, pageSize)
    const shown = shownTo(request)
    return envelope(
      written(HotUserJoinListSchema, {
        list: ResultList.map((all) => shown.withMatch(all)),
        pageIndex: PageIndex,
        pageCount: PageCount,
      }),
    )
  }

  const ofSport = (guesstype: string | undefined) => {
    const code = sportOf(guesstype)
    return predictions.all.filter(({ subject }) => !code || subject.code === code)
  }

  /** One person's predictions, and the record that they add up to. */
  function record(request: ServerRequest, userId: number, playType?: string) {
    const { guesstype, pageIndex } = request.query
    // One sport has to be settled on here, since standings are kept by sport.
    const code = sportOf(guesstype) ?? 1
    const all = ofSport(String(code)).filter((it) => it.userId === userId)
    // Narrows only the rows. The summary is made from `all`, so it stays the same whichever
    // `playType` is chosen.
    const found = all.filter(({ kind }) => !playType || String(kind) === playType)
    const shown = shownTo(request)
    const ofWeek = all.filter((it) => predictions.daysSince(it) <= periods.week.days)
    const Summary = summaryOf(shown.standingsOf(code).of(userId), ofWeek)
    const page = pageOf(found, pageIndex, pageSize)
    // `ResultList` must follow the spread, so that the rows made for the app replace the raw
    // predictions of the page.
    return result({ ...page, Summary, ResultList: page.ResultList.map((it) => shown.asRecord(it)) })
  }

  return [
    /** Predictions for matches to come. "guesstype" 0 asks for both sports. */
    get('api', '/match/GetHotUserJoin3', (request) =>
      cards(
        request,
        ofSport(request.query.guesstype).filter(
          ({ subject }) => stateOf(world, subject, clock.now).status === 0,
        ),
      ),
    ),

    get('api', '/match/GetLatestGuess2', (request) => {
      const user = request.requireUser()
      // Marks the followed people's predictions as seen on every request, whichever page or sport
      // is asked for.
      user.predictionsSeenAt = clock.now
      const followed = user.followed.predictor
      return cards(
        request,
        ofSport(request.query.guesstype).filter(({ userId }) => followed.has(userId)),
      )
    }),

    get('api', '/match/UserJoinList2', (request) => {
      const { guesstype, matchID } = request.query
      const code = sportOf(guesstype) ?? 1
      const match = (code === 2 ? basketball : football).calendar.fixture(Number(matchID))
      const shown = shownTo(request)
      // An unknown match gives an empty list and not a refusal. This list isn't paged.
      const found = match ? byMatch(predictions.on(code, match)) : []
      return envelope(written(UserJoinListSchema, { list: found.map((all) => shown.inMatch(all)) }))
    }),

    /** "kind" 3 asks for the predictions that the user has opened, and 4 for the user's own. */
    post('api', '/member/guessrecord', (request) => {
      const user = request.requireUser()
      // Any `kind` but "3", or none at all, shows the user's own record.
      if (request.query.kind !== '3') return record(request, user.userId)
      const page = pageOf(viewers.viewedBy(user), request.query.pageIndex, pageSize)
      const shown = shownTo(request)
      // `at` and `coins` describe the viewing: when the user opened the prediction and what it
      // cost.
      return result({
        ...page,
        ResultList: page.ResultList.map(({ prediction, at, coins }) => {
          // The face is that of the person who made the prediction, not of the user who opened it.
          const { name, picture } = accounts.faceOf(prediction.userId)
          return {
            ...shown.asRecord(prediction),
            UserID: prediction.userId,
            UserName: name,
            HeaderPic: picture,
            Qiubi: coins,
            QueryTime: chinaTime(at),
          }
        }),
      })
    }),

    post('api', '/Member/UserGuess', (request) =>
      record(request, Number(request.query.otherUserId), request.query.JoinType),
    ),
  ]
})
