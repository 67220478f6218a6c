import { endpoints, get, post } from '../http/endpoint.ts'
import { badOrder, html, json, type Reply, text } from '../http/reply.ts'
import { basketballTeamName } from '../season/basketball_competitions.ts'
import { type Fixture, hasTeams, minute } from '../season/calendar.ts'
import { footballTeamName } from '../season/football_competitions.ts'
import { LotteryGame } from '../season/lottery.ts'
import type { Names } from '../season/names.ts'
import { articleOrders } from './article_control.ts'
import { basketballOrders } from './basketball_control.ts'
import { footballOrders } from './football_control.ts'
import { forumOrders } from './forum_control.ts'

const usage = `<!doctype html><meta charset="utf-8"><title>Control</title><pre>
An order affects all clients that send the same header "x-world" as the order itself. Without this header, it affects
all clients that don't send one either.

POST /control/disturb   path=/account/validateuser or *odds* (without the host type; default: all paths)
                        query=panel=dor (a part of the query, if several requests have the same path)
                        how=fail | lost (carried out, but the connection breaks before the answer) | hang | empty
                        notFound | error | login | refuse | portal (a web page in place of the reply)
                        late (carried out after a while) | slow (carried out at once, but answered after a while)
                        times=1 or always  delayMs=3000 (for "late" and "slow")  msg=… (for "refuse")
POST /control/calm      ends all disturbances

POST /control/clock     now=2026-12-31T11:30Z or forwardMs=60000, and speed=60 (1 is real time)

POST /control/user/{id}            any of a profile's fields: msgCount=100 (unread
                                   messages)  FeedbackNum=2  IsVip=1  onSpotStatus=3
                                   MarketLink=…  canModifyUserName=0  yuanbao=5 (adds a row to the user's ledger)

POST /control/prices    factor=1.2 (changes all prices)
GET  /control/payments  all that users spent or exchanged, with the fields of each request

GET  /control/code      the code in the latest picture; the code in every SMS is 123456

POST /control/config    closed=37,5 (the codes of closed features)  openMode=1  force=1 | 2  oldUser=1
                        version=101  forcedUpdate=1  updateMode=1 | 2  popup= (none) or 0 to 4

GET  /control/football  the matches of the day; the same for basketball
GET  /control/followed  the matches for which devices want notifications
POST /control/football  running=200 (starts matches until this many are running); the same for basketball
${footballOrders}
${basketballOrders}

POST /control/sources/{match}      count=0 to 3 (live videos; the match may be of either sport)

GET  /control/chat      the open sockets of each room; "1-83767749-0" is the official room of a football match
POST /control/chat      how=drop (breaks all connections) | refuse (accepts no new connections) | silent (sends
                        nothing more to open connections) | calm (ends "refuse" and "silent")
POST /control/chat/{room}          what=say | event | join | cheer | recall | clearUser | clearAll | reject
                                   text=…  times=50  perSecond=20 (default: all at once)

POST /control/news      times=30 (publishes this many articles now)
POST /control/post/{id} what=comment | hostile (harmful HTML in comments and in the text) | close (allows no more
                                   comments on a topic)  times=30
POST /control/message/{user}       from=1002 (default: 系统通知)  text=…  route=/vip  times=1
${forumOrders}
${articleOrders}
</pre>`

/**
 * Orders for tests and developers, such as `curl -X POST
 * 'localhost:5173/control/football/83767749?what=goal&side=away'`.
 */
export default endpoints(({ accounts, clock, codes, disturbances, football, basketball, packages }) => {
  const listed = (sport: typeof football | typeof basketball, nameOf: (teamId: number) => Names) =>
    json(
      sport.live(clock.now).map((fixture) => ({
        id: fixture.id,
        isHot: fixture.competition.isHot,
        isBig: sport.isBig(fixture),
        isInLottery: sport.lottery.numberOf(fixture, LotteryGame.sports) !== undefined,
        status: sport.state(fixture, clock.now).status,
        home: nameOf(fixture.homeId)[0],
        away: nameOf(fixture.awayId)[0],
      })),
    )

  /**
   * Starts the next matches until `wanted` ones are running. They get different kick-off times, as if they had begun
   * one after another.
   */
  function startMany(sport: typeof football | typeof basketball, wanted: number): Reply {
    const matches = sport.live(clock.now)
    const isRunning = (fixture: Fixture) => sport.state(fixture, clock.now).status > 0
    const missing = wanted - matches.filter(isRunning).length
    const waiting = matches.filter(
      (fixture) => sport.state(fixture, clock.now).status === 0 && hasTeams(fixture),
    )
    for (const [index, fixture] of waiting.slice(0, Math.max(missing, 0)).entries())
      sport.start(fixture, clock.now, clock.now - (index % 100) * minute)
    return json({ running: matches.filter(isRunning).length })
  }

  return [
    get('control', '/', () => html(usage)),

    post('control', '/disturb', ({ query }) => {
      const { path = '*', query: part, how = 'fail', times = 1, delayMs = 3000, msg: reason } = query
      const count = times === 'always' ? Number.POSITIVE_INFINITY : Number(times)
      disturbances.add({ path, query: part, how, times: count, delayMs: Number(delayMs), reason })
      return json({})
    }),
    post('control', '/calm', () => {
      disturbances.clear()
      return json({})
    }),

    post('control', '/clock', ({ query }) => {
      const now = query.now ? Date.parse(query.now) : clock.now + Number(query.forwardMs ?? 0)
      const speed = Number(query.speed ?? clock.speed)
      if (!Number.isFinite(now + speed)) return badOrder('No such time or speed')
      clock.set(now, speed)
      return json({ now: new Date(clock.now).toISOString(), speed: clock.speed })
    }),

    post('control', '/user/:id', ({ params, query }) => {
      const user = accounts.find(Number(params.id))
      if (!user) return badOrder('No such user')
      const { yuanbao, CouponNum, IsBind, ...profile } = accounts.profileOf(user)
      const told: Readonly<Record<string, unknown>> = { ...profile, yuanbao }
      const changed: Record<string, unknown> = {}
      for (const [field, value = ''] of Object.entries(query)) {
        const kind = typeof told[field]
        if (kind === 'boolean') changed[field] = value === '1'
        else if (kind === 'number' && value && Number.isFinite(Number(value))) changed[field] = Number(value)
        else if (kind === 'string') changed[field] = value
        else return badOrder(`${field} can't be "${value}"`)
      }
      const { yuanbao: coins = yuanbao, msgCount, ...fields } = changed
      Object.assign(user, fields)
      if (msgCount !== undefined) user.mailbox.fill(Number(msgCount))
      const more = Number(coins) - yuanbao
      if (more) user.purse.move(more > 0 ? 'prize' : 'payment', more, '系统调整')
      return json(accounts.profileOf(user))
    }),

    post('control', '/prices', ({ query }) => {
      const factor = Number(query.factor)
      if (!(factor > 0)) return badOrder(`No price is ${query.factor} times as high`)
      packages.factor = factor
      return json({ factor })
    }),
    get('control', '/payments', () =>
      json(
        accounts.all.flatMap(({ userId, purse }) =>
          purse.movements
            .filter(({ reason, request }) => request && reason !== 'topUp')
            .map(({ at, ...payment }) => ({ userId, at: new Date(at).toISOString(), ...payment })),
        ),
      ),
    ),

    get('control', '/code', () => text(codes.lastPicture)),

    get('control', '/football', () => listed(football, footballTeamName)),
    post('control', '/football', ({ query }) => startMany(football, Number(query.running))),
    get('control', '/basketball', () => listed(basketball, basketballTeamName)),
    post('control', '/basketball', ({ query }) => startMany(basketball, Number(query.running))),
  ]
})
