/** What the page's menu offers. */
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
  /** What a report is about. */
  readonly target?: AppBarActionTargetType
  readonly id?: number
}

/** Whom the page is about. */
export interface UserModel {
  readonly id: number
  readonly name: string
  /** May lack its host. */
  readonly avatarPath: string
  readonly isFollowed: boolean
}
