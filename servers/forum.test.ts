/*
 * Runs the forum's HTTP interface end to end against servers started once for the whole file.
 * Requests go out as user 1001 unless another id is given, most answers are decoded with protobuf
 * schemas, and `order` posts to the control routes to move the clock or act as an operator. Coins,
 * likes, topics, settings and the clock stay as a test leaves them, so the tests depend on running
 * from top to bottom. Expected figures are mostly worked out from other answers of the same server
 * rather than written down.
 */
import { fromBinary } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import {
  CommunityHeadSchema,
  CommunityTopicListSchema,
  PlatesTopicListSchema,
} from '#/forum/protos/feeds_pb.ts'
import { PlateDetailSchema } from '#/forum/protos/plate_detail_pb.ts'
import { SelectMatchListSchema, SelectOddsSchema } from '#/forum/protos/publish_pb.ts'
import { ForumSettingsSchema } from '#/forum/protos/settings_pb.ts'
import { type TopicDetail, TopicDetailSchema } from '#/forum/protos/topic_detail_pb.ts'
import { TopicListSchema } from '#/forum/protos/topics_pb.ts'
import { RankListSchema } from '#/forum/protos/users_pb.ts'
import { BoughtArticleListSchema } from '#/wallet/protos/bought_articles_pb.ts'
import { appOf } from './test_app.ts'
import { startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

const { bytes } = appOf(base, 1001)
const payload = (path: string, userId = 1001) => appOf(base, userId).payload(path)

/**
 * `query` goes into the address as it is, so callers give complete `name=value` pairs.
 */
const boardFeed = async (query: string) =>
  fromBinary(PlatesTopicListSchema, await payload(`/NewBallPub/NewBallBlockPageThemes?${query}`))

const send = (path: string, form?: Record<string, string>, userId = 1001) =>
  appOf(base, userId).post(path, form)
const order = async (path: string) => (await fetch(`${base}/control/${path}`, { method: 'POST' })).json()
/**
 * Without a `userId`, undefined is handed on and the default of `payload` applies, so the topic is
 * seen as 1001 sees it.
 */
const detail = async (id: number, userId?: number) =>
  fromBinary(TopicDetailSchema, await payload(`/NewBallPub/NewThemeDetail?themeId=${id}`, userId))
const community = async () =>
  fromBinary(CommunityTopicListSchema, await payload('/NewBallPub/FirstPageTheme?type=4&lang=0')).hotThemes
const profile = async () => (await appOf(base, 1001).get('/Account/GetUserBaseInfo')).data
const coins = async (): Promise<number> => (await profile()).yuanbao

test('about three hundred topics stand on eight boards, and every count is true', async () => {
  const head = fromBinary(CommunityHeadSchema, await payload('/NewBallPub/FirstPageHead'))
  expect(head.pubs).toHaveLength(8)
  const first = await boardFeed('type=2&pubIds=')
  // The first answer is read only for `pageCount`. Page numbers start at 1, so a count of 3
  // requests pages 1, 2 and 3, all at the same time.
  const pages = Array.from({ length: first.pageCount }, (_, index) =>
    boardFeed(`type=2&pageIndex=${index + 1}`),
  )
  const topics = (await Promise.all(pages)).flatMap(({ blockThemes }) => blockThemes)
  // A topic that appeared on two pages would make the set smaller than the list.
  expect(new Set(topics.map(({ themeId }) => themeId)).size).toBe(topics.length)
  expect(topics.length).toBeGreaterThan(250)
  for (const { pubId, themeNum } of head.pubs)
    expect(topics.filter((topic) => topic.pubId === pubId)).toHaveLength(themeNum)
  // A topic with several matches counts once for each of them, so these figures needn't add up to
  // the number of topics.
  for (const { scheduleId, themeNum } of head.hotMatches)
    expect(topics.filter(({ matches }) => matches.some((it) => it.scheduleId === scheduleId))).toHaveLength(
      themeNum,
    )
  expect(
    (await boardFeed('type=2&pubIds=3,4')).blockThemes.every(({ pubId }) => [3, 4].includes(pubId)),
  ).toBe(true)
})

test('swiping on leads past every board', async () => {
  const visited: number[] = []
  // Board 0 is a real board, so only a negative number ends the walk; a test for truthiness would
  // stop at the second board.
  for (let next = 3; next >= 0; ) {
    const board = fromBinary(PlateDetailSchema, await bytes(`/NewBallPub/GetNewBallPubPage?PubId=${next}`))
    // `??` matters here: after boards 3 and 0, board 5 must name 0 as its predecessor, and `||`
    // would turn that 0 into -1. Only the first board has no predecessor and expects -1.
    expect(board.prePubId).toBe(visited.at(-1) ?? -1)
    visited.push(board.pubId)
    next = board.nextPubId
  }
  expect(new Set(visited).size).toBe(8)
})

test('coins, a like or a follow open the hidden part, but only for the user who gave them', async () => {
  const topics = await Promise.all((await community()).map(({ themeId }) => detail(themeId)))
  // The candidates must still be closed to 1001 and come from an author not yet followed.
  // Otherwise the content could be readable before the test has done anything for it.
  const closed = (kind: (topic: TopicDetail) => boolean) =>
    topics.find((topic) => !topic.isMyTheme && !topic.content && !topic.isFocus && kind(topic))!
  const paid = closed(({ yuanbao }) => yuanbao > 0)
  const liked = closed(({ likeToOpen }) => likeToOpen)
  const followed = closed(({ focusToOpen }) => focusToOpen)

  await send('/BallPub/LikeTheme', { fid: `${liked.themeId}`, status: 'true' })
  await send(`/BallPub/FocusUser?likeId=${followed.userId}&status=true`)
  // Read after the like and the follow, so that the difference below comes from the purchase
  // alone.
  const before = await coins()
  const unlock = { ThemeId: `${paid.themeId}`, yuanbao: `${paid.yuanbao}` }
  expect(await send('/NewBallPub/NewUnLockTheme', unlock, 1003)).toMatchObject({ Type: 'recharge' })
  // Five equal requests run at once. Exactly one may succeed and the price may be taken once, even
  // though all of them may arrive before the first is settled.
  const replies = await Promise.all(
    Array(5)
      .fill(unlock)
      .map((form) => send('/NewBallPub/NewUnLockTheme', form)),
  )
  expect(replies.filter(({ Result }) => Result)).toHaveLength(1)
  expect(await coins()).toBe(before - paid.yuanbao)

  // User 1003 checks that nothing has opened for others. `Number(true)` is 1, so the expected
  // `queryNum` rises by one for the bought topic and stays unchanged for the other two.
  for (const { themeId, queryNum } of [paid, liked, followed]) {
    expect((await detail(themeId)).content).not.toBe('')
    expect(await detail(themeId, 1003)).toMatchObject({
      content: '',
      queryNum: queryNum + Number(themeId === paid.themeId),
    })
  }
  const { articleList } = fromBinary(BoughtArticleListSchema, await payload('/BallPub/MyArticle?types=0'))
  expect(articleList[0]).toMatchObject({ articleId: paid.themeId, title: paid.title, userId: paid.userId })
})

test('a promoted topic leads the community until its time is over', async () => {
  const mine = fromBinary(TopicListSchema, await payload('/BallPub/MyPublish')).themeList
  const states = await Promise.all(mine.map(({ themeId }) => detail(themeId)))
  expect(new Set(states.map(({ adStatus }) => adStatus))).toEqual(new Set([-1, 0, 1, 2, 3, 4, 5]))
  expect(new Set(states.map(({ themeStatus }) => themeStatus))).toEqual(new Set([1, 2, 3]))

  // -1 means never promoted and 2 means passed, so this topic can still be promoted.
  const { themeId } = states.find(({ adStatus, themeStatus }) => adStatus === -1 && themeStatus === 2)!
  const before = await coins()
  expect(await send('/BallPub/ThemeAdvertising', { themeId: `${themeId}`, hours: '2' })).toMatchObject({
    Result: true,
  })
  // Two hours cost 40 coins, which is 20 an hour. The last test raises that price to 30, so it has
  // to run after this one.
  expect(await coins()).toBe(before - 40)
  // Another topic of this user starts with a promotion already running, so the new one may stand
  // in either of the first two places.
  const leading = async () => (await community()).slice(0, 2).map((topic) => topic.themeId)
  expect(await leading()).toContain(themeId)
  // 2.1 hours are 7,560,000 ms, six minutes more than the two hours paid for. The clock isn't set
  // back afterwards.
  await order(`clock?forwardMs=${2.1 * 3_600_000}`)
  expect(await leading()).not.toContain(themeId)
  expect(await detail(themeId)).toMatchObject({ adStatus: 5 })
})

test('the ranks follow from the picks', async () => {
  const rank = async (type: number) =>
    fromBinary(RankListSchema, await payload(`/NewBallPub/NewBallpubRank?ranktype=${type}`)).rankList
  const [popular, football] = await Promise.all([rank(1), rank(2)])
  expect(popular.map(({ queryNum }) => queryNum)).toEqual(
    popular.map(({ queryNum }) => queryNum).sort((a, b) => b - a),
  )
  const [best] = football
  expect(best!.winRate).toBeGreaterThan(50)
  const written = fromBinary(
    TopicListSchema,
    await payload(`/NewBallPub/NewUserThemes?userId=${best!.userId}`),
  ).themeList
  // The rate is worked out again from the author's topics: football picks with a non-zero
  // `winOrLose` form the divisor, and those with 1 are the wins. Three wins in four picks would
  // give 75. This needs the list to hold every topic that the rank counts.
  const picks = (await Promise.all(written.map(({ themeId }) => detail(themeId))))
    .flatMap(({ matches }) => matches)
    .filter(({ typeId, winOrLose }) => typeId === 1 && winOrLose !== 0)
  expect((picks.filter(({ winOrLose }) => winOrLose === 1).length / picks.length) * 100).toBeCloseTo(
    best!.winRate,
    4,
  )
})

test('a new topic is reviewed, passes, is answered and can be corrected', async () => {
  const { matchList } = fromBinary(
    SelectMatchListSchema,
    await payload('/BallPub/GetAllSchedule?lang=0&BallType=2'),
  )
  const offers = await Promise.all(
    matchList.map(async ({ scheduleId }) =>
      fromBinary(SelectOddsSchema, await payload(`/BallPub/GetOdds?BallType=2&scheduleId=${scheduleId}`)),
    ),
  )
  const { scheduleId, jcGoal2 } = offers.find(({ isJcGoal }) => isJcGoal)!
  // The texts hold characters that show a wrong number of decodings: a bare `%` makes
  // `decodeURIComponent` throw, and form decoding reads a bare `+` as a space.
  const form = {
    SportType: '2',
    PubId: '9',
    Title: encodeURIComponent('100% 是主队'),
    publicContent: encodeURIComponent('<p>\u3000\u3000+1 &amp; 同意</p>'),
    Content: encodeURIComponent('第一行\n第二行'),
    Yuanbao: '0',
    isLikeCheck: '1',
    MatchInfo: `${scheduleId},3,${jcGoal2.toFixed(1)},l`,
  }
  const publish = (changes: Partial<typeof form>, userId?: number) =>
    send('/NewBallPub/NewPublishTheme', { ...form, ...changes }, userId)
  expect(await publish({}, 1003)).toMatchObject({ Type: 'bindid' })
  // Each entry changes one field of a form that is otherwise accepted, so the refusal can only
  // come from that field.
  for (const wrong of [
    { Title: '' },
    { publicContent: '<p><br/></p>' },
    { PubId: '20' },
    { MatchInfo: `${scheduleId},3,0.0,` },
    { MatchInfo: '' },
    { Yuanbao: '3' },
  ])
    expect(await publish(wrong)).toMatchObject({ Result: false })
  // Read after the six refusals and again after the success, `leftNum` falls by exactly one.
  expect(await send('/NewBallPub/PrePublishTheme')).toEqual({ leftNum: 5 })
  expect(await publish({})).toMatchObject({ Result: true })
  expect(await send('/NewBallPub/PrePublishTheme')).toEqual({ leftNum: 4 })

  const [{ topicId, fields }] = await (await fetch(`${base}/control/forum`)).json()
  expect(fields.Title).toBe('100% 是主队')
  const written = await detail(topicId)
  expect(written).toMatchObject({
    themeStatus: 1,
    publicContent: '<p>\u3000\u3000+1 &amp; 同意</p>',
    content: '第一行<br>第二行',
    likeToOpen: true,
  })
  const [match] = written.matches
  expect(match).toMatchObject({ typeId: 2, kind: 3, goal: jcGoal2, result: '负' })
  expect(match!.detail.split(',').map(Number)).toHaveLength(8)
  // The line is sent with one decimal but comes back in its shortest form: -1 goes out as `-1.0`
  // and is expected as `-1`.
  expect(match!.detail.split(',')[4]).toBe(`${jcGoal2}`)
  // While the topic is under review, others get a message whose `themeId` is 0, protobuf's default
  // for a number.
  expect(await detail(topicId, 1002)).toMatchObject({ themeId: 0 })

  const { msgCount } = await profile()
  // 121,000 ms is one second over two minutes. By then the topic has passed, its author has one
  // more message and the first comment is there.
  await order('clock?forwardMs=121000')
  expect(await profile()).toMatchObject({ msgCount: msgCount + 1 })
  expect(await detail(topicId, 1002)).toMatchObject({ themeStatus: 2, content: '', commentNum: 1 })
  const text = encodeURIComponent('<p>改过了</p>')
  // `Content` is left out on purpose: the hidden part must survive such an edit, while the topic
  // goes back to status 1.
  const edit = { ThemeId: `${topicId}`, Title: '改', PublicContent: text }
  expect(await send('/NewBallPub/NewDoEditTheme', edit, 1002)).toMatchObject({ Result: false })
  expect(await send('/NewBallPub/NewDoEditTheme', edit)).toMatchObject({ Result: true })
  expect(await detail(topicId)).toMatchObject({ title: '改', themeStatus: 1, content: '第一行<br>第二行' })
  await send('/NewBallPub/NewDoEditTheme', { ...edit, Content: encodeURIComponent('第三行\n第四行') })
  expect(await detail(topicId)).toMatchObject({ content: '第三行<br>第四行' })
})

test('the operators close, refuse and price', async () => {
  const { themeId } = (await community()).findLast(({ matches }) => matches.length > 0)!
  await order(`post/${themeId}?what=close`)
  const comment = { ThemeId: `${themeId}`, Content: '好' }
  expect(await send('/NewBallPub/NewPublishComment', comment)).toMatchObject({ Result: false })
  expect(await order(`topic/${themeId}?price=12&promotion=running`)).toMatchObject({ price: 12 })
  expect((await community()).find((topic) => topic.themeId === themeId)).toMatchObject({
    yuanbao: 12,
    isAd: true,
  })
  await order(`topic/${themeId}?state=refused`)
  expect((await community()).map((topic) => topic.themeId)).not.toContain(themeId)
  // `1,x` must come back unchanged although `x` isn't a number, and the maximum of 12 hours, which
  // isn't named here, must keep its value.
  await order('forum?pricePerHour=30&prices=1,x')
  const settings = fromBinary(ForumSettingsSchema, await payload('/BallPub/WebSetting'))
  expect(settings).toMatchObject({ themeTopYuanbao: 30, themePayNumbers: '1,x', themeTopMaxHours: 12 })
})
