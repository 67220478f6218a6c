import { timestampDate } from '@bufbuild/protobuf/wkt'
import { fields, filledText, integer, optional, text } from '#/core/json/read_json.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { leagueColorOf } from '#/match/helper/league_color.ts'
import type {
  ArticleUserRecord,
  AuthorDesc,
  AuthorPageHeadPro,
  FocusAuthor,
  HotAuthor,
  MatchWarRecord,
  OpinionExpert,
} from '#/prospect/protos/authors_pb.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'

export interface AuthorModel {
  /** The tag id of the author. It isn't a user id. All requests about authors use it. */
  readonly id: number
  readonly name: string
  /** For `UserPicture`. */
  readonly avatar?: string
  readonly introduce?: string
  /** The number of articles that the author has on sale. */
  readonly articleNum?: number
  readonly records?: readonly AuthorRecordModel[]
  /** Whether the user is notified of the author's new articles. */
  readonly isPush: boolean
  readonly isFocus: boolean
}

/** Something that the author has achieved, shown as a badge. */
export interface AuthorRecordModel {
  readonly text: string
  readonly subText?: string
  readonly type?: AuthorRecordType
  readonly sportsType?: SportsType
}

/** A badge on the author's own page. */
export interface AuthorTagModel {
  readonly descText?: string
  readonly descValue?: string
  readonly backgroundColor?: string
  readonly backgroundColorLight?: string
  readonly type?: AuthorRecordType
  /** Identifies the matches that the badge was counted from. */
  readonly recordId?: number
}

export interface AuthorHomeModel {
  readonly author: AuthorModel
  /** The author's results in single leagues. */
  readonly leagueRecords: readonly AuthorTagModel[]
  readonly normalRecords: readonly AuthorTagModel[]
  /** Whether users can subscribe to the author's tips right before matches. */
  readonly isShowLinChang: boolean
}

export interface ProspectRankModel {
  readonly author: AuthorModel
  /** The name of the figure that the authors are ranked by, in the server's words. */
  readonly statsKey: string
  readonly statsValue: string
}

/** A match that an author has written about, with its result. */
export interface AuthorMatchRecordModel {
  readonly homeName: string
  readonly awayName: string
  readonly homeScore?: number
  readonly awayScore?: number
  readonly isWin: boolean
  readonly leagueName: string
  readonly matchTime?: Date
  readonly articleId?: number
}

/** Leaves out badges without a text. */
export const toRecords = (
  badges: readonly Pick<AuthorDesc, 'desc' | 'descType' | 'descSportType'>[],
): AuthorRecordModel[] =>
  badges.flatMap(({ desc, descType, descSportType }) =>
    desc
      ? { text: desc, type: AuthorRecordType.of(descType), sportsType: SportsType.ofOrNull(descSportType) }
      : [],
  )

export const toHotAuthor = (author: HotAuthor): AuthorModel => ({
  id: author.tagId,
  name: author.authorName,
  avatar: author.authorPic,
  articleNum: author.articleNum,
  records: toRecords([author]),
  isPush: false,
  isFocus: false,
})

export const toFocusAuthor = (author: FocusAuthor): AuthorModel => ({
  id: author.tagId,
  name: author.authorName,
  avatar: author.authorPic,
  introduce: author.introduce,
  articleNum: author.articleNum,
  records: toRecords(author.descList),
  isPush: author.isPush,
  isFocus: true,
})

export function toAuthorHomeModel(head: AuthorPageHeadPro): AuthorHomeModel {
  const records = head.recordList.map(toAuthorTagModel)
  const isOfLeague = ({ type }: AuthorTagModel) => type === AuthorRecordType.leagueWinRate
  return {
    author: {
      id: head.authorId,
      name: head.authorName,
      avatar: head.authorPic,
      introduce: head.introduce,
      isPush: head.isPush,
      isFocus: head.isFocus,
    },
    leagueRecords: records.filter(isOfLeague),
    normalRecords: records.filter((record) => !isOfLeague(record)),
    isShowLinChang: head.isShowLinChang,
  }
}

const toAuthorTagModel = (record: ArticleUserRecord): AuthorTagModel => ({
  descText: record.descText,
  descValue: record.descValue,
  backgroundColor: leagueColorOf(record.backgroundColor),
  backgroundColorLight: leagueColorOf(record.backgroundColorLight),
  type: AuthorRecordType.of(record.descType),
  recordId: record.recordId,
})

export const toProspectRankModel = (expert: OpinionExpert): ProspectRankModel => ({
  author: {
    id: expert.writerId,
    name: expert.writerName,
    avatar: expert.writerAvatar,
    introduce: expert.profile,
    isPush: false,
    isFocus: false,
  },
  statsKey: expert.statsKey,
  statsValue: expert.statsValue,
})

export const toAuthorMatchRecordModel = (record: MatchWarRecord): AuthorMatchRecordModel => ({
  homeName: record.hTeam ?? '',
  awayName: record.gTeam ?? '',
  homeScore: record.hTeamScore,
  awayScore: record.gTeamScore,
  isWin: record.isWin,
  leagueName: record.sclassName ?? '',
  matchTime: record.matchTime && timestampDate(record.matchTime),
  articleId: record.articleId || undefined,
})

/** Reads an author from the list of all authors. Throws if the id or the name is missing. */
export function toAuthorOfAll(json: unknown): AuthorModel {
  const author = fields(json)
  const record = (note: unknown, type: unknown): AuthorRecordModel[] => {
    const text = filledText(note)
    return text ? [{ text, type: AuthorRecordType.of(optional(integer)(type)) }] : []
  }
  return {
    id: integer(author.id),
    name: text(author.name),
    avatar: filledText(author.picturePath),
    introduce: filledText(author.descr),
    records: [...record(author.note, author.noteType), ...record(author.note2, author.note2Type)],
    isPush: false,
    isFocus: false,
  }
}
