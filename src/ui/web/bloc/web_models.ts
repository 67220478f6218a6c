/** The entries of the page's menu. */
export enum AppBarActionType {
  share = 1,
  report = 2,
  floatingWindow = 3,
  prospectUserBlacklist = 4,
}

export enum AppBarActionTargetType {
  prospectArticle = 1,
}

export interface AppBarActionModel {
  readonly actions: readonly AppBarActionType[]
  /** What a report from this page is about. */
  readonly target?: AppBarActionTargetType
  readonly id?: number
}

/** The person whom the page is about. */
export interface UserModel {
  readonly id: number
  readonly name: string
  /** The path or the whole address of the picture. */
  readonly avatarPath: string
  readonly isFollowed: boolean
}
