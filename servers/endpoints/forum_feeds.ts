/*
 * Serves the boards of the forum and the lists of topics: the community's front page, the boards
 * with their filters, one board's details, a user's own or public topics, and the topics about a
 * match. A request picks topics from the shared store, filters and orders them, and cuts them to a
 * page or a fixed size. The remaining topics are then mapped to messages in one of two shapes, a
 * feed entry with its matches or a plain row with its review state. The authors' records are
 * computed once per reply and passed into that mapping. Lists for the public start from the passed
 * topics; only a user's own list starts from all.
 */
import type { MessageInitShape } from '@bufbuild/protobuf'
import { timestampFromMs } from '@bufbuild/protobuf/wkt'
import {
  CommunityHeadSchema,
  CommunityTopicListSchema,
  type FeedMatchSchema,
  type FeedTopicSchema,
  type HotMatchSchema,
  PlatesHeadSchema,
  PlatesTopicListSchema,
} from '#/forum/protos/feeds_pb.ts'
import { PlateDetailSchema } from '#/forum/protos/plate_detail_pb.ts'
import { MatchTopicListSchema, TopicListSchema, type TopicSchema } from '#/forum/protos/topics_pb.ts'
import { boards } from '../forum/boards.ts'
import { type AuthorRecord, Crowd, praise } from '../forum/crowd.ts'
import { matchNames } from '../forum/match_names.ts'
import { reviewStates, type Topic } from '../forum/topic.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { bytes, envelope, written } from '../http/reply.ts'
import type { ServerRequest } from '../http/request.ts'
import { languageOf } from '../http/web_page.ts'
import type { Subject } from '../posts/match_articles.ts'
import { LotteryGame } from '../season/lottery.ts'
import { inLanguage } from '../season/names.ts'

const pageSize = 20
/** The list of the whole community comes in one piece, with this many topics. */
const communitySize = 100

/**
 * The key and the name go to the app, which sends the key back as "type"; the function then
 * decides which topics belong.
 */
type Category = readonly [key: number, name: string, has: (topic: Topic) => boolean]

/** The categories of the lists. A page opens with the first one of its list, whatever number it has. */
const communityCategories: readonly Category[] = [
  [4, '推荐', () => true],
  [1, '足球', ({ sport }) => sport === 1],
  [2, '篮球', ({ sport }) => sport === 2],
  [3, '闲聊', ({ sport }) => !sport],
]
/**
 * The keys don't follow the order of the list: 2 stands first, so that is where a page of boards
 * opens.
 */
const boardCategories: readonly Category[] = [
  [2, '最新', () => true],
  [1, '免费', ({ price }) => price === 0],
  [3, '精选', ({ price }) => price > 0],
]

/**
 * A missing or unknown type finds no category, and the topic is let through. A category that says
 * false keeps its false, because ?? replaces only null and undefined.
 */
const isIn = (categories: readonly Category[], type: string | undefined, topic: Topic) =>
  categories.find(([key]) => String(key) === type)?.[2](topic) ?? true

/**
 * Leaves out the test function, which has no place in a message.
 */
const cataMap = (categories: readonly Category[]) => categories.map(([key, value]) => ({ key, value }))

/** A match's state and its colour. A colour may have any of these forms. */
const statusOf = (status: number) => {
  // The order matters: -1 has its own answer before the check for anything lower, and what is left
  // over is above 0, a match in play.
  if (status === 0) return { matchStateStr: '未开赛', matchStateColor: '#FF888888' }
  if (status === -1) return { matchStateStr: '完场', matchStateColor: '888888' }
  if (status < -1) return { matchStateStr: '未进行', matchStateColor: 'gray' }
  return { matchStateStr: '进行中', matchStateColor: '#e23f23' }
}

/** The boards of the forum, and all lists of topics. */
export default endpoints((world) => {
  const { accounts, basketball, clock, football, posts } = world
  const { topics } = posts
  const crowd = new Crowd(world)

  // Counts the passed topics anew for each reply, so a topic that waits for its review isn't in
  // the number.
  const headOf = (board: (typeof boards)[number]) => ({
    pubId: board.id,
    pubName: board.name,
    themeNum: topics.passed.filter(({ boardId }) => boardId === board.id).length,
  })

  function feedMatch(subject: Subject, language: string): MessageInitShape<typeof FeedMatchSchema> {
    const { code, match } = subject
    const sport = code === 2 ? basketball : football
    // Not each match has a number here; without one the field stays empty instead of being
    // translated.
    const number = sport.lottery.numberOf(match, LotteryGame.sports)
    const state = code === 2 ? basketball.state(match, clock.now) : football.state(match, clock.now)
    // The two sports name their result differently, "goals" or "score", and both hold the home
    // side first.
    const [hScore, gScore] = 'goals' in state ? state.goals : state.score
    return {
      ...matchNames(subject, language),
      sportType: code,
      scheduleId: match.id,
      matchTime: timestampFromMs(match.startsAt),
      jcNo: number && inLanguage(number, language),
      matchState: state.status,
      ...statusOf(state.status),
      hScore,
      gScore,
    }
  }

  // The fields that both shapes of a topic share.
  const common = (topic: Topic) => ({ ...crowd.headOf(topic), isAd: topics.isPromoted(topic) })

  // Takes the records and the request first and returns the function for a single topic, so a list
  // can map over it without computing the records again for each entry.
  const feedTopic =
    (records: ReadonlyMap<number, AuthorRecord>, request: ServerRequest) =>
    (topic: Topic): MessageInitShape<typeof FeedTopicSchema> => {
      // An author may have no record. The second label needs a run of at least two: a run of 3
      // reads "3连红", a run of 1 gives an empty text.
      const record = records.get(topic.author.userId)
      return {
        ...common(topic),
        desc1: praise(record),
        desc2: record && record.run > 1 ? `${record.run}连红` : '',
        matches: topic.picks.map(({ subject }) => feedMatch(subject, languageOf(request))),
      }
    }

  const row =
    (records: ReadonlyMap<number, AuthorRecord>) =>
    (topic: Topic): MessageInitShape<typeof TopicSchema> => {
      // The state is asked of the store rather than read from the topic, whose own field may be
      // undefined, as it is after an edit.
      const state = topics.stateOf(topic)
      return {
        ...common(topic),
        desc1: praise(records.get(topic.author.userId)),
        isTop: topic.isPinned,
        themeStatus: reviewStates[state].value,
        themeStatusTxt: reviewStates[state].text,
      }
    }

  // Cuts the page out before mapping, so rows are built only for the topics that are sent. The
  // caller has to bring the topics in their final order.
  function page(found: readonly Topic[], pageIndex: string | undefined) {
    const { ResultList, PageIndex, PageCount } = pageOf(found, pageIndex, pageSize)
    const themeList = ResultList.map(row(crowd.records()))
    return envelope(written(TopicListSchema, { themeList, pageIndex: PageIndex, pageCount: PageCount }))
  }

  /** The matches that everybody talks about: the day's big ones that aren't over. */
  const hotMatches = (language: string): MessageInitShape<typeof HotMatchSchema>[] =>
    ([1, 2] as const).flatMap((code) => {
      // Both sports go through the same steps, football first. A status below 0 drops a match,
      // which covers finished ones as well as those that don't take place.
      const sport = code === 2 ? basketball : football
      return sport
        .live(clock.now)
        .filter((match) => sport.isBig(match) && sport.state(match, clock.now).status >= 0)
        .map((match) => ({
          ...matchNames({ code, match }, language),
          sportType: code,
          scheduleId: match.id,
          matchTime: timestampFromMs(match.startsAt),
          themeNum: topics.about(code, match.id).length,
        }))
    })

  // Uses the first entry of the topic's comments, so it depends on the order in which the store
  // lists them. A topic without comments counts with its own time.
  const lastWordOn = (topic: Topic) => posts.commentsOf(topic)[0]?.at ?? topic.at

  return [
    get('api', '/NewBallPub/FirstPageHead', (request) =>
      envelope(
        written(CommunityHeadSchema, {
          pubs: boards.map(headOf),
          hotMatches: hotMatches(languageOf(request)),
          cataMap: cataMap(communityCategories),
        }),
      ),
    ),

    /** The topics of all boards. Those that their authors pay to promote stand first. */
    get('api', '/NewBallPub/FirstPageTheme', (request) => {
      // The filter makes a new array, so sorting leaves the store's order alone. The sort is
      // stable: promoted topics move up and both groups keep their order. The cut comes last, so
      // that a promoted topic from beyond the first hundred still gets in.
      const found = topics.passed
        .filter((topic) => isIn(communityCategories, request.query.type, topic))
        .sort((a, b) => Number(topics.isPromoted(b)) - Number(topics.isPromoted(a)))
        .slice(0, communitySize)
      const hotThemes = found.map(feedTopic(crowd.records(), request))
      return envelope(written(CommunityTopicListSchema, { hotThemes }))
    }),

    get('api', '/NewBallPub/NewBallBlockPageHead', () =>
      envelope(written(PlatesHeadSchema, { pubs: boards.map(headOf), cataMap: cataMap(boardCategories) })),
    ),

    /** The topics of the boards in "pubIds", or of all boards. */
    get('api', '/NewBallPub/NewBallBlockPageThemes', (request) => {
      const { type, pageIndex, pubIds } = request.query
      // The ids are compared as whole texts after the split: "1,12" matches the boards 1 and 12,
      // but not 2. An empty or missing "pubIds" sets no limit.
      const found = topics.passed.filter(
        (topic) =>
          isIn(boardCategories, type, topic) &&
          (!pubIds || pubIds.split(',').includes(String(topic.boardId))),
      )
      const { ResultList, PageIndex, PageCount } = pageOf(found, pageIndex, pageSize)
      const blockThemes = ResultList.map(feedTopic(crowd.records(), request))
      return envelope(
        written(PlatesTopicListSchema, { blockThemes, pageIndex: PageIndex, pageCount: PageCount }),
      )
    }),

    get('api', '/NewBallPub/GetNewBallPubPage', ({ query: { PubId } }) => {
      // An unknown id gives -1, and there is no board at that index, so the check below catches
      // it. The index is kept because the neighbours of the board are needed later.
      const place = boards.findIndex(({ id }) => String(id) === PubId)
      const board = boards[place]
      // Only this reply comes without an envelope. A refusal still needs one.
      if (!board) return envelope(new Uint8Array(), { status: 1, message: '板块不存在' })
      const found = topics.passed.filter(({ boardId }) => boardId === board.id)
      const records = crowd.records()
      // A Set keeps the order in which its members first appear, so the writers stand in the order
      // of their first topic in the list. The recent users are the first eight of them, and the
      // sort for the active users works on a copy to keep that order intact.
      const writers = [...new Set(found.map(({ author }) => author.userId))]
      const shown = (userId: number) => {
        const { name, picture } = accounts.faceOf(userId)
        return { userId, userName: name, headerPic: picture, desc1: praise(records.get(userId)) }
      }
      const topicsBy = (userId: number) => found.filter(({ author }) => author.userId === userId).length
      // The first and the last board have no neighbour on one side and send -1 for it. An official
      // board names no active users, but still its recent ones.
      return bytes(
        written(PlateDetailSchema, {
          pubId: board.id,
          pubName: board.name,
          prePubId: boards[place - 1]?.id ?? -1,
          nextPubId: boards[place + 1]?.id ?? -1,
          totalThemeNum: found.length,
          todayThemeNum: found.filter(
            ({ at }) => football.calendar.dayOf(at) === football.calendar.dayOf(clock.now),
          ).length,
          activeUsers: board.isOfficial
            ? []
            : [...writers]
                .sort((a, b) => topicsBy(b) - topicsBy(a))
                .slice(0, 8)
                .map(shown),
          recentUsers: writers.slice(0, 8).map(shown),
        }),
      )
    }),

    /** "orderKind" 1 sorts by the last reply, 2 by the age of the topic. */
    get('api', '/BallPub/PubThemeList', ({ query: { pageIndex, PubId, orderKind } }) => {
      const found = topics.passed.filter(({ boardId }) => String(boardId) === PubId)
      // The times are worked out once per topic before the sort; otherwise the comments would be
      // looked up again with each comparison.
      const timeOf = new Map(found.map((topic) => [topic, orderKind === '1' ? lastWordOn(topic) : topic.at]))
      // Pinned topics come first. If both or neither are pinned, the difference is 0 and the later
      // time decides. Sorting in place is fine here, since the filter made this array.
      found.sort(
        (a, b) =>
          Number(b.isPinned ?? false) - Number(a.isPinned ?? false) || timeOf.get(b)! - timeOf.get(a)!,
      )
      return page(found, pageIndex)
    }),

    get('api', '/BallPub/MyPublish', ({ query: { pageIndex }, requireUser }) => {
      const { userId } = requireUser()
      // Starts from all topics, so that authors also see those still under review or refused, with
      // their state in the row.
      return page(
        topics.all.filter(({ author }) => author.userId === userId),
        pageIndex,
      )
    }),

    get('api', '/NewBallPub/NewUserThemes', ({ query: { pageIndex, userId } }) =>
      page(
        topics.passed.filter(({ author }) => String(author.userId) === userId),
        pageIndex,
      ),
    ),

    get('api', '/info/GetThemesByScheduleId', ({ query: { sportType, scheduleId } }) => {
      // Any sport but "2" counts as football, also a missing one.
      const found = topics.about(sportType === '2' ? 2 : 1, Number(scheduleId))
      return envelope(written(MatchTopicListSchema, { themeList: found.map(row(crowd.records())) }))
    }),
  ]
})
