import { type BallPubModel, toAuthorModel } from '#/forum/model/topic_models.ts'
import type { ActiveUser, PlateDetail } from '#/forum/protos/plate_detail_pb.ts'
import type { AuthorModel } from '#/post/model/author_model.ts'

/** The data at the top of a board's page. */
export interface PlateDetailInfoModel extends BallPubModel {
  readonly nextPubId?: number
  readonly prePubId?: number
  readonly totalTopicNum: number
  readonly activeUsers: readonly PlateDetailActiveUser[]
}

export interface PlateDetailActiveUser extends AuthorModel {
  /** The user's record, in the server's words. It may be empty. */
  readonly desc: string
}

export const toPlateDetailInfoModel = (plate: PlateDetail): PlateDetailInfoModel => ({
  pubId: plate.pubId,
  pubName: plate.pubName,
  nextPubId: boardOrNone(plate.nextPubId),
  prePubId: boardOrNone(plate.prePubId),
  totalTopicNum: plate.totalThemeNum,
  activeUsers: plate.activeUsers.map(toPlateDetailActiveUser),
})

/** 0 is a board too. Negative numbers mean that there is none. */
const boardOrNone = (pubId: number) => (pubId < 0 ? undefined : pubId)

const toPlateDetailActiveUser = (user: ActiveUser): PlateDetailActiveUser => ({
  ...toAuthorModel({ ...user, userPhoto: user.headerPic }),
  desc: user.desc1,
})
