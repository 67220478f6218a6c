import { timestampDate } from '@bufbuild/protobuf/wkt'
import { convertReadable } from '#/core/text/convert_readable.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { type BallPubModel, type TopicRowModel, toTopicRowModel } from '#/forum/model/topic_models.ts'
import type {
  CommunityHead,
  FeedMatch,
  FeedTopic,
  HotMatch,
  Plate,
  PlatesHead,
} from '#/forum/protos/feeds_pb.ts'

/** A topic in a feed that mixes several boards. */
export interface ForumTopicItemModel extends TopicRowModel {
  /** The author's record and run of wins, in the server's words. */
  readonly desc: string
  readonly straightWin: string
  readonly matches: readonly ForumTopicMatchModel[]
}

/** A match that a topic is about. */
export interface ForumTopicMatchModel {
  readonly sportsType: SportsType
  readonly scheduleId: number
  readonly matchTime?: Date
  readonly leagueName: string
  readonly homeTeam: string
  readonly awayTeam: string
  /** The number of the match in the lottery. It may be empty. */
  readonly jcNo: string
  readonly matchState: number
  readonly matchStateText: string
  /** The colour as the servers write it. */
  readonly matchStateColor: string
  readonly homeScore: number
  readonly awayScore: number
}

/** A match that many topics are about. */
export interface ForumHomepageHotMatch
  extends Pick<
    ForumTopicMatchModel,
    'sportsType' | 'scheduleId' | 'matchTime' | 'leagueName' | 'homeTeam' | 'awayTeam'
  > {
  readonly topicNum: number
}

export interface ForumPlateModel extends BallPubModel {
  readonly topicNum: number
}

/** A category of topics. A feed shows one category at a time. */
export interface TopicCategory {
  readonly type: number
  readonly title: string
}

/** The data above the feed of the chosen boards. */
export interface PlateHeadModel {
  readonly plates: readonly ForumPlateModel[]
  /** The feed starts with the first category. */
  readonly categories: readonly TopicCategory[]
}

/** The data above the feed of the whole forum. */
export interface CommunityHeadModel extends PlateHeadModel {
  readonly hotMatches: readonly ForumHomepageHotMatch[]
}

export const toForumTopicItemModel = (topic: FeedTopic): ForumTopicItemModel => ({
  ...toTopicRowModel(topic),
  desc: topic.desc1,
  straightWin: topic.desc2,
  matches: convertReadable(topic.matches, toForumTopicMatchModel),
})

const toMatch = (match: FeedMatch | HotMatch) => ({
  sportsType: SportsType.of(match.sportType),
  scheduleId: match.scheduleId,
  matchTime: match.matchTime && timestampDate(match.matchTime),
  leagueName: match.sclassName,
  homeTeam: match.hTeam,
  awayTeam: match.gTeam,
})

const toForumTopicMatchModel = (match: FeedMatch): ForumTopicMatchModel => ({
  ...toMatch(match),
  jcNo: match.jcNo,
  matchState: match.matchState,
  matchStateText: match.matchStateStr,
  matchStateColor: match.matchStateColor,
  homeScore: match.hScore,
  awayScore: match.gScore,
})

const toForumHomepageHotMatch = (match: HotMatch): ForumHomepageHotMatch => ({
  ...toMatch(match),
  topicNum: match.themeNum,
})

const toForumPlateModel = ({ pubId, pubName, themeNum }: Plate): ForumPlateModel => ({
  pubId,
  pubName,
  topicNum: themeNum,
})

export const toPlateHeadModel = ({ pubs, cataMap }: PlatesHead | CommunityHead): PlateHeadModel => ({
  plates: pubs.map(toForumPlateModel),
  categories: cataMap.map(({ key, value }) => ({ type: key, title: value })),
})

export const toCommunityHeadModel = (head: CommunityHead): CommunityHeadModel => ({
  ...toPlateHeadModel(head),
  hotMatches: convertReadable(head.hotMatches, toForumHomepageHotMatch),
})
