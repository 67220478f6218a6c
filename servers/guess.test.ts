/*
 * Plays the prediction game over HTTP, as the app would, and checks that its lists, figures and
 * balances agree with one another. The servers start once and every test shares their address,
 * then gets its own client for one user through `appOf`. A test reads a state, acts by a request
 * or by `control`, which moves the clock, matches, prices or balances, and reads again. The order
 * of these steps matters, since a refusal or a charge proves something only if no earlier step
 * explains it.
 */
import { expect, test } from 'vitest'
import { HotUserJoinListSchema, UserJoinListSchema } from '#/guess/protos/predictions_pb.ts'
import { GuessUserFocusListSchema } from '#/guess/protos/predictors_pb.ts'
import { CouponSelListSchema } from '#/wallet/protos/coupons_pb.ts'
import { chinaTime } from './clock.ts'
import { loneAppOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

/** The time on the servers' clock. */
const evening = Date.parse('2026-12-31T12:30:00Z')

/**
 * `WinOrLose` holds the numbers of `Outcome`: 0 is open, 2 and 4 are won or half won, 1 and 5 lost
 * or half lost, and 3 is even.
 */
interface Row {
  readonly GUID: number
  readonly Qiubi: number
  readonly ScheduleID: number
  readonly SportType: number
  readonly WinOrLose: number
  readonly Result: string
  readonly MatchTime: string
}

async function appOf(userId: number) {
  const app = await loneAppOf(base, userId)
  const hot = (query = 'guesstype=0') => app.read(HotUserJoinListSchema, `/match/GetHotUserJoin3?${query}`)
  // Joins all pages in the server's order, which callers rely on when they take the first rows.
  // The path must already have a query, because the page number is appended with `&`. The summary
  // is that of the first page.
  const listOf = async (path: string) => {
    const first = (await app.post(path)).data
    const rows: Row[] = [...first.ResultList]
    for (let page = 2; page <= first.PageCount; page++)
      rows.push(...(await app.post(`${path}&pageIndex=${page}`)).data.ResultList)
    return { rows, summary: first.Summary }
  }
  const user = async () => (await app.get('/Account/GetUserBaseInfo')).data
  /** A prediction that the user can't see yet, at a price that `isWanted` accepts. */
  const hidden = async (isWanted: (price: number) => boolean) => {
    const first = await hot()
    for (let page = 1; page <= first.pageCount; page++) {
      const { list } = await hot(`guesstype=0&pageIndex=${page}`)
      const found = list
        .flatMap(({ joinList, userId }) => joinList.map((pick) => ({ ...pick, userId })))
        .find((it) => it.result === '' && isWanted(it.qiubi))
      if (found) return found
    }
    throw new Error('None is hidden')
  }
  return { ...app, hot, listOf, user, hidden }
}

test('The records that praise a predictor agree with the list of predictions', async () => {
  const { post, listOf } = await appOf(1003)
  const { data: ranking } = await post('/match/Rank?guesstype=2&kind=2&ranktype=3')
  expect(ranking.length).toBeGreaterThan(30)
  for (const { userId, LatestTenStr, StraightWinNum, Win, Loss } of ranking.slice(0, 2)) {
    const { rows, summary } = await listOf(`/Member/UserGuess?kind=4&guesstype=2&otherUserId=${userId}`)
    expect(summary.StraightWin).toBe(StraightWinNum)
    // Times are compared as strings, so both sides need the same sortable format. The two bounds
    // leave open at which hour the summary's week begins: a start anywhere from 7 to 8 days ago
    // passes.
    const playedWithin = (days: number) =>
      rows.filter(({ MatchTime }) => MatchTime > chinaTime(evening - days * 86_400_000)).length
    expect(summary.TotalJoin).toBeGreaterThanOrEqual(playedWithin(7))
    expect(summary.TotalJoin).toBeLessThanOrEqual(playedWithin(8))
    // Open predictions have the outcome 0 and drop out here. Even ones stay, so they take up
    // places among the last ten without counting as won.
    const decided = rows.map(({ WinOrLose }) => WinOrLose).filter(Boolean)
    const won = (outcomes: number[]) => outcomes.filter((it) => it === 2 || it === 4).length
    expect(`近10中${won(decided.slice(0, 10))}`).toBe(LatestTenStr)
    // An even outcome neither ends the streak nor adds to it. For 2, 3, 4, 1, 2 the slice stops
    // before the 1, and the streak is 2.
    expect(
      won(
        decided.slice(
          0,
          decided.findIndex((it) => it === 1 || it === 5),
        ),
      ),
    ).toBe(StraightWinNum)
    expect(won(decided)).toBe(Win)
    // Even outcomes belong to neither `Win` nor `Loss`, so they are taken out before the sum is
    // compared.
    expect(decided.filter((it) => it !== 3)).toHaveLength(Win + Loss)
  }
})

test('A prediction is taken once, before the match, and settled when that ends', async () => {
  const { post, control, listOf } = await appOf(1001)
  const own = () => listOf('/member/guessrecord?kind=4&guesstype=1')
  const ofOtherSport = await listOf('/member/guessrecord?kind=4&guesstype=2')
  const before = await own()
  // The user has one generated prediction a day for the 90 remembered days, except on days whose
  // number divides by three. That makes 60 over both sports.
  expect(before.rows.length + ofOtherSport.rows.length).toBe(60)
  // Fetches the list anew on each call to see the present state. It uses `match`, which is
  // declared further down, so it must not be called before that.
  const row = async () =>
    (await post('/match/MatchList')).data.find(
      (it: { ScheduleID: number }) => it.ScheduleID === match.ScheduleID,
    )
  const { data } = await post('/match/MatchList')
  const match = data.find(({ IsEnd }: { IsEnd: boolean }) => !IsEnd)
  const { odds, GuessID } = (await post(`/match/getguessodds?guesstype=1&matchID=${match.ScheduleID}`)).data
  const predict = (result: string, goal: number) =>
    post(`/match/guessmatch?guesstype=1&gid=${GuessID}&result=${result}&goal=${goal}`)
  // A side that pays less than `minOdd` can't be taken, so the guest side is chosen when the home
  // side pays too little.
  const [letter, other] = odds.letHome < odds.minOdd ? ['g', 'h'] : ['h', 'g']

  // The wrong line comes first, while nothing is taken yet. After an accepted prediction, the
  // refusal could come from that instead.
  expect(await predict(letter, odds.letGoal + 1)).toMatchObject({ Result: false })
  expect(await predict(letter, odds.letGoal)).toMatchObject({ Result: true })
  expect(await predict(other, odds.letGoal)).toMatchObject({ Result: false })
  const sign = letter === 'h' ? '主' : '客'
  expect(await row()).toMatchObject({ Order1: sign, IsHasOrder: true, IsEnd: false })

  await control(`football/${match.ScheduleID}?what=start`)
  // `IsEnd` turns true at the start of the match, so it means that predictions are closed and not
  // that the match is over.
  expect(await row()).toMatchObject({ Order1: sign, IsEnd: true })
  // The user has not predicted the total yet, so this refusal comes from the start of the match
  // and not from the earlier pick.
  expect(await predict('o', odds.totalGoal)).toMatchObject({ Result: false })
  expect((await own()).rows[0]).toMatchObject({ WinOrLose: 0, Result: sign })
  await control(`football/${match.ScheduleID}?what=end`)
  const { rows, summary } = await own()
  expect(rows.find(({ ScheduleID }) => ScheduleID === match.ScheduleID)!.WinOrLose).toBeGreaterThan(0)
  // Of the four attempts only the accepted one counts.
  expect(summary.TotalJoin).toBe(before.summary.TotalJoin + 1)
})

test('What is paid for a look at a prediction goes to its author', async () => {
  const { post, user, other, control } = await appOf(1002)
  const seller = other(1001)
  const coins = async () => (await seller.get('/Account/GetUserBaseInfo')).data.yuanbao
  const { data } = await post('/match/MatchList')
  const open = data.filter(({ IsEnd }: { IsEnd: boolean }) => !IsEnd).slice(0, 6)
  // The replies are not checked, since one accepted side per match is enough. The second side
  // helps where the first is refused.
  for (const { GuessID, TotalGoal } of open)
    for (const side of ['o', 'u'])
      await seller.post(`/match/guessmatch?guesstype=1&gid=${GuessID}&result=${side}&goal=${TotalGoal}`)
  const mine = (await seller.post('/member/guessrecord?kind=4&guesstype=1')).data.ResultList
  // A free prediction would move no coins, so one with a price is needed, on a match that is still
  // undecided.
  const { GUID, Qiubi } = mine.find((row: Row) => row.Qiubi > 0 && row.WinOrLose === 0)
  // Without tickets the look has to be paid in coins. A ticket would be used up first and leave
  // both balances as they are.
  await control('user/1002?queryTicket=0')
  const before = { buyer: (await user()).yuanbao, seller: await coins() }
  expect(await post(`/match/QueryMatch?guid=${GUID}`)).toMatchObject({ Result: true })
  expect((await user()).yuanbao).toBe(before.buyer - Qiubi)
  expect(await coins()).toBe(before.seller + Qiubi)
})

test('A look at a prediction costs once, and a free one nothing', async () => {
  const { post, control, hidden, user, listOf, read } = await appOf(1002)
  const look = (id: number) => post(`/match/QueryMatch?guid=${id}`)
  const before = await user()
  const first = await hidden((price) => price === 8)
  expect(await look(first.id)).toMatchObject({ Result: true, data: { guid: first.id } })
  // The ticket pays for the whole look, so the coins stay the same.
  expect(await user()).toMatchObject({ yuanbao: before.yuanbao, queryTicket: before.queryTicket - 1 })

  await control('user/1002?queryTicket=0&yuanbao=5')
  const second = await hidden((price) => price === 8)
  // The odds are withheld along with the choice.
  expect(second.odds).toBe(0)
  expect(await look(second.id)).toMatchObject({ Result: false, Type: 'recharge' })
  await control('user/1002?yuanbao=20')
  // Ten looks at once must all succeed but be charged once: 20 - 8 = 12. The balance would cover a
  // second charge, which would leave 4 and fail the check below.
  const taps = await Promise.all(Array.from({ length: 10 }, () => look(second.id)))
  expect(taps.every(({ Result }) => Result)).toBe(true)
  expect((await user()).yuanbao).toBe(12)
  const { rows } = await listOf('/member/guessrecord?kind=3')
  // Looks paid by ticket and by coins stand in the same list, the latest look first.
  expect(rows.map(({ GUID }) => GUID)).toEqual([second.id, first.id])
  expect(rows.every(({ Result }) => Result !== '')).toBe(true)

  const { list } = await read(
    UserJoinListSchema,
    `/match/UserJoinList2?guesstype=${rows[0]!.SportType}&matchID=${rows[0]!.ScheduleID}`,
  )
  // The match's public list must now show the choice to this user too. `rows[0]` is the second
  // prediction, as checked above.
  const opened = list.flatMap(({ joinList }) => joinList).find(({ id }) => id === second.id)
  expect(opened?.result).toBe(rows[0]!.Result)
})

test('A reset takes the ticket, then coins, and leaves nothing of the record', async () => {
  const { post, get, control, user, listOf, read } = await appOf(1001)
  const { yuanbao } = await user()
  const figures = async () => (await post('/Member/GetUserInfoByUserId?guesstype=1&otherUserId=1001')).data
  // Makes sure that there is a rank to lose, or the empty season after the reset would prove
  // nothing.
  expect((await figures()).season.winRank).toBeDefined()
  expect(await post('/member/resetdata?api=2')).toMatchObject({ Result: true })
  expect(await user()).toMatchObject({ yuanbao, resetTicket: 0 })
  expect((await listOf('/member/guessrecord?kind=4&guesstype=1')).summary.TotalJoin).toBe(0)
  expect((await figures()).season).toEqual({})
  await control('prices?factor=2')
  expect(await get('/Account/GetResetQiuBi')).toMatchObject({ QueryMoney: 36 })
  // The request still names 18 coins, but the answer must follow the doubled price of 36.
  const sheet = '/member/CouponSelectList?project=2&fun=2&id=-1&yuanbao=18.0'
  expect((await read(CouponSelListSchema, sheet)).price).toBe(36)
  expect(await post('/member/resetdata?api=2')).toMatchObject({ Result: true })
  expect((await user()).yuanbao).toBe(yuanbao - 36)
})

test('A predictor who is followed in the game is in the list of all followed users', async () => {
  const { read, post, get } = await appOf(1002)
  const followed = () => read(GuessUserFocusListSchema, '/match/GetFocusUsers')
  const { pageCount, list } = await followed()
  expect([pageCount, list.length]).toEqual([2, 20])
  const { userId } = list[0]!
  expect(await post('/match/unlikeUser', { likeId: userId })).toMatchObject({ Result: true })
  expect((await followed()).list[0]!.userId).not.toBe(userId)
  expect(await post('/match/likeUser', { likeId: userId })).toMatchObject({ Result: true })
  // Following again puts the person at the top of the general list, which shows that the game's
  // follows reach it.
  expect((await get('/member/GetFollowList?type=3')).data.list[0].UserId).toBe(userId)
})

test('A red dot shows new predictions by followed users, until the user has seen them', async () => {
  const { read, get, control } = await appOf(1002)
  const isTold = async () =>
    (await get('/Member/GetAllRedpots')).some(
      ({ Channel, Kind }: { Channel: number; Kind: number }) => Channel === 1 && Kind === 1,
    )
  expect(await isTold()).toBe(true)
  await read(HotUserJoinListSchema, '/match/GetLatestGuess2?guesstype=1')
  expect(await isTold()).toBe(false)
  // Two hours later, followed users have made predictions that the last reading could not include,
  // so the dot returns.
  await control('clock?forwardMs=7200000')
  expect(await isTold()).toBe(true)
})
