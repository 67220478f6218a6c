import type { MessageInitShape } from '@bufbuild/protobuf'
import { beforeEach, expect, test, vi } from 'vitest'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { CommunityHeadSchema, CommunityTopicListSchema } from '#/forum/protos/feeds_pb.ts'
import { PlateDetailSchema } from '#/forum/protos/plate_detail_pb.ts'
import { SelectOddsSchema } from '#/forum/protos/publish_pb.ts'
import { ForumSettingsSchema } from '#/forum/protos/settings_pb.ts'
import { TopicDetailSchema, type TopicMatchSchema } from '#/forum/protos/topic_detail_pb.ts'
import { RankListSchema } from '#/forum/protos/users_pb.ts'
import { ForumRemoteService, type NewTopic } from '#/forum/service/forum_remote_service.ts'
import { ForumRankType } from '#/forum/type/forum_rank_type.ts'
import { FreeTopicViewType } from '#/forum/type/free_topic_view_type.ts'
import { TopicOrderType } from '#/forum/type/topic_order_type.ts'
import { dataOrThrow, Failure, Success } from '#/framework/vq/result.ts'
import { PlayType } from '#/match/type/play_type.ts'

const { english, mandarin } = LanguageType
const { football, basketball } = SportsType

let server: TestServer
let service: ForumRemoteService

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  server = new TestServer()
  service = new ForumRemoteService(server.client)
})

test.each<[string, () => Promise<unknown>]>([
  ['GET /BallPub/WebSetting', () => service.getForumConfig()],
  ['GET /NewBallPub/FirstPageHead', () => service.getCommunityHead()],
  ['GET /NewBallPub/FirstPageTheme?type=7&lang=4', () => service.getCommunityTopicList(7, english)],
  ['GET /NewBallPub/FirstPageTheme?lang=4', () => service.getCommunityTopicList(undefined, english)],
  ['GET /NewBallPub/NewBallBlockPageHead', () => service.getPlateHead()],
  [
    'GET /NewBallPub/NewBallBlockPageThemes?type=1&pageIndex=2&pubIds=3%2C7',
    () => service.getPlateTopicList(1, [3, 7], 2),
  ],
  ['GET /NewBallPub/NewBallBlockPageThemes?pubIds=', () => service.getPlateTopicList(undefined, [])],
  ['GET /NewBallPub/GetNewBallPubPage?PubId=3', () => service.getPlateDetailInfo(3)],
  [
    'GET /BallPub/PubThemeList?pageIndex=2&PubId=3&orderKind=1',
    () => service.getBallPubTopicPaging(3, TopicOrderType.latestReply, 2),
  ],
  ['GET /BallPub/MyPublish', () => service.getMyPublishBallPub()],
  ['GET /NewBallPub/NewUserThemes?pageIndex=2&userId=5', () => service.getUserPublishPaging(5, 2)],
  [
    'GET /info/GetThemesByScheduleId?sportType=2&scheduleId=9',
    () => service.getMatchTopicList(basketball, 9),
  ],
  [
    'POST /NewBallPub/GetThemeNumBySchId?sportType=2&scheduleId=9',
    () => service.getTopicCount(basketball, 9),
  ],
  ['GET /NewBallPub/NewBallPubPersonalPage?userId=5', () => service.getPersonalHomepageInfo(5)],
  [
    'GET /NewBallPub/NewUserComments?pageIndex=2&userId=5',
    () => service.getPersonalHomepageTopicComment(5, 2),
  ],
  ['GET /NewBallPub/NewBallpubUserLike?pageSize=20&pageIndex=2', () => service.getFocusUserList(2)],
  ['GET /NewBallPub/NewBallpubRank?ranktype=3', () => service.getRankList(ForumRankType.basketball)],
  ['POST /BallPub/PushUser?likeId=5&status=false', () => service.pushUser(5, false)],
  ['GET /NewBallPub/NewThemeDetail?themeId=25', () => service.getTopicDetail(25, english)],
  ['GET /BallPub/ThemeAdvertBegin', () => service.getPromoteTopicBeginTime()],
  [
    'GET /BallPub/GetAllSchedule?lang=4&BallType=2',
    () => service.getPublishTopicSelectableMatchList(english, basketball),
  ],
  ['GET /BallPub/GetOdds?BallType=2&scheduleId=9', () => service.getMatchRecommendInfoList(basketball, 9)],
  ['POST /NewBallPub/PrePublishTheme', () => service.getUserLeftPublishTopicCount()],
  ['POST /NewBallPub/GetValidPub', () => service.getPubList()],
  ['GET /NewBallPub/NewThemeEdit?ThemeId=25', () => service.getTopicEdit(25)],
])('%s', async (request, ask) => {
  await ask()
  const [{ method, uri }] = server.sent as [(typeof server.sent)[number]]
  expect(`${method} ${uri.replace('https://api.example', '')}`).toBe(request)
})

const topic: NewTopic = {
  pubId: 3,
  title: '50%',
  publicContent: '<p>a</p>',
  yuanbao: 0,
  viewType: FreeTopicViewType.unlimit,
  picks: [{ scheduleId: 1, playType: PlayType.rq, goal: -0.5, optionIndex: 1 }],
}
const plain = { PubId: 3, Title: '50%25', publicContent: '%3Cp%3Ea%3C%2Fp%3E', Yuanbao: 0 }
const pick = (playType: PlayType, goal: number, optionIndex: number) => ({
  scheduleId: 1,
  playType,
  goal,
  optionIndex,
})

test.each<[string, Partial<NewTopic>, object]>([
  ['without a sport has no picks', {}, plain],
  ['for likes', { viewType: FreeTopicViewType.like }, { ...plain, isLikeCheck: 1 }],
  ['for followers', { viewType: FreeTopicViewType.follow }, { ...plain, isFocusCheck: 1 }],
  [
    'for coins, with a hidden part',
    { content: 'b\n', yuanbao: 10 },
    { ...plain, Content: 'b%0A', Yuanbao: 10 },
  ],
  ['with half an emoji', { title: '\ud83d!' }, { ...plain, Title: '%EF%BF%BD!' }],
  [
    'with football picks',
    { sportsType: football, picks: [...topic.picks, pick(PlayType.dx, 3, 0), pick(PlayType.jc, 0, 1)] },
    { ...plain, SportType: 1, MatchInfo: '1,1,-0.5,g^1,2,3.0,o^1,3,0.0,d' },
  ],
  [
    'with a basketball pick',
    { sportsType: basketball, picks: [pick(PlayType.jc, -3.5, 1)] },
    { ...plain, SportType: 2, MatchInfo: '1,3,-3.5,l' },
  ],
])('a new topic %s', async (_, changes, form) => {
  server.answer = { Result: false, Msg: '没有次数' }
  const result = await service.publishTopic({ ...topic, ...changes })
  expect(server.sent[0]!.body).toEqual(form)
  expect(result).toMatchObject({ message: '没有次数' })
})

test('a new topic fails with the end of the login, which the app tells by itself', async () => {
  server.endLogin()
  expect(await service.publishTopic(topic)).toMatchObject({ error: server.refusal })
})

test('the forms of the other requests', async () => {
  server.answer = { Result: true, data: { picSrc: '/forum/31.png' } }
  const picture = new File(['x'], 'a.jpg', { type: 'image/jpeg' })
  expect(dataOrThrow(await service.uploadTopicImage(picture))).toBe('/forum/31.png')
  expect(server.sent[0]!.files).toEqual([expect.objectContaining({ field: 'fupload', fileName: 'a.jpg' })])
  await service.unlockTopic(25, { price: 10, realCost: 10 })
  await service.unlockTopic(25, { ticketId: 7, ticketYuanbao: 3, price: 10, realCost: 3 })
  await service.promoteTopic(25, 2)
  await service.editTopic(25, { title: '1 %', publicContent: 'a' })
  expect(server.sent.slice(1).map(({ body }) => body)).toEqual([
    { ThemeId: 25, yuanbao: 10 },
    { ThemeId: 25, yuanbao: 10, ticketId: 7, ticketYuanbao: '3.0' },
    { themeId: 25, hours: 2 },
    { ThemeId: 25, Title: '1%20%25', PublicContent: 'a' },
  ])
})

test.each<[string, unknown, () => Promise<unknown>, unknown]>([
  ['the publications left', { leftNum: 5 }, () => service.getUserLeftPublishTopicCount(), 5],
  ['no number', {}, () => service.getUserLeftPublishTopicCount(), 0],
  [
    'a refusal in place of a number',
    { Result: false, Msg: '请先登录' },
    () => service.getUserLeftPublishTopicCount(),
    '请先登录',
  ],
  [
    'the boards to write to',
    [{ PubId: 0, PubName: '英超' }],
    () => service.getPubList(),
    [{ pubId: 0, pubName: '英超' }],
  ],
  [
    'the start of a promotion',
    { Result: true, data: { BeginTime: '20261231193000' } },
    () => service.getPromoteTopicBeginTime(),
    new Date('2026-12-31T19:30+08:00'),
  ],
])('reads %s', async (_, answer, ask, read) => {
  server.answer = answer
  const result = await ask()
  expect(result instanceof Success ? result.data : (result as Failure).message).toEqual(read)
})

test('a refusal without a payload fails, whatever else the status says', async () => {
  server.answerWith(RankListSchema, {}, 5)
  expect(await service.getRankList(ForumRankType.popular)).toMatchObject({ message: '维护中' })
  server.answerWith(RankListSchema, { rankList: [{ rankType: 9 }, { rankType: 1, userId: 5 }] }, 5)
  expect(dataOrThrow(await service.getRankList(ForumRankType.popular))).toMatchObject([{ userId: 5 }])
})

test('a refusal isn’t read as the head of another board', async () => {
  server.answerAlone(PlateDetailSchema, { pubId: 5, pubName: '维护中' })
  expect(await service.getPlateDetailInfo(3)).toMatchObject({ message: '维护中' })
  server.answerAlone(PlateDetailSchema, { pubId: 3, prePubId: -1 })
  expect(dataOrThrow(await service.getPlateDetailInfo(3))).toMatchObject({
    prePubId: undefined,
    nextPubId: 0,
  })
})

test('categories keep their order, and matches of an unknown sport hide nothing', async () => {
  const cataMap = [{ key: 7, value: '热门' }, { key: 2 }]
  server.answerWith(CommunityHeadSchema, { cataMap, hotMatches: [{ sportType: 3 }, { sportType: 2 }] })
  const head = dataOrThrow(await service.getCommunityHead())
  expect(head.categories.map(({ type }) => type)).toEqual([7, 2])
  expect(head.hotMatches).toMatchObject([{ sportsType: basketball, matchTime: undefined }])

  server.answerWith(CommunityTopicListSchema, { hotThemes: [{ matches: [{ sportType: 3 }] }] })
  expect(dataOrThrow(await service.getCommunityTopicList(7, english))).toMatchObject([{ matches: [] }])
})

test('prices that are no numbers are left out of the settings', async () => {
  server.answerWith(ForumSettingsSchema, { themePayNumbers: '5,x,,20' })
  expect(dataOrThrow(await service.getForumConfig()).themePayNumbers).toEqual([5, 20])
})

const detail = '0,1.85,3.40,4.20,-1,3.10,3.60,1.95'
test.each<[string, MessageInitShape<typeof TopicMatchSchema>, [line: number, side?: number][]]>([
  ['a handicap', { kind: 1, goal: -0.25, result: '客' }, [[-0.25, 1]]],
  ['a total without a choice', { kind: 2, goal: 2.5 }, [[2.5, undefined]]],
  [
    'the second line of the lottery',
    { kind: 3, goal: -1, result: '平', detail },
    [
      [0, undefined],
      [-1, 1],
    ],
  ],
  [
    'a loss in basketball',
    { typeId: 2, kind: 3, goal: 0, result: '负', detail },
    [
      [0, 1],
      [-1, undefined],
    ],
  ],
  ['unreadable lines', { kind: 3, detail: '0,1.85,3.40,4.20,' }, []],
])('a pick on %s', async (_, match, lines) => {
  server.answerWith(TopicDetailSchema, {
    themeId: 25,
    matches: [
      { typeId: 1, ...match },
      { typeId: 1, kind: 9 },
    ],
  })
  const { matches } = dataOrThrow(await service.getTopicDetail(25, mandarin))
  expect(matches.map(({ options }) => options.map((it) => [it.goal, it.optionIndex]))).toEqual([lines])
})

test.each<[string, () => Promise<unknown>]>([
  ['topic', () => service.getTopicDetail(25, mandarin)],
  ['topic to edit', () => service.getTopicEdit(25)],
  ['person', () => service.getPersonalHomepageInfo(5)],
  ['setting', () => service.getForumConfig()],
])('an empty reply is no %s', async (_, ask) => {
  server.answerWith(TopicDetailSchema, {})
  expect(await ask()).toBeInstanceOf(Failure)
})

test.each([
  [english, 'H'],
  [LanguageType.cantonese, 'H'],
  [mandarin, 'HJ'],
  [LanguageType.crown, 'HJ'],
])('in language %i a team is called %s', async (language, homeTeam) => {
  const matches = [{ typeId: 1, kind: 1, hTeam: 'H', hTeamJ: 'HJ' }]
  server.answerWith(TopicDetailSchema, {
    themeId: 25,
    matches,
    likeToOpen: true,
    focusToOpen: true,
    adStatus: 6,
  })
  expect(dataOrThrow(await service.getTopicDetail(25, language))).toMatchObject({
    matches: [{ match: { homeTeam } }],
    freeViewType: FreeTopicViewType.like,
    promoteStatus: undefined,
  })
})

test('a match offers the lines that it has', async () => {
  server.answerWith(SelectOddsSchema, { isLetGoal: true, letGoal: -0.5, isJcGoal: true, jcGoal2: -1 })
  const lines = dataOrThrow(await service.getMatchRecommendInfoList(football, 9))
  expect(lines.map(({ playType, goal }) => [playType, goal])).toEqual([
    [PlayType.rq, -0.5],
    [PlayType.jc, 0],
    [PlayType.jc, -1],
  ])
})
