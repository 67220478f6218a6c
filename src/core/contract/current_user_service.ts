import { distinctUntilChanged, map, type Observable, skip, startWith } from 'rxjs'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'

/** The data of the logged-in user that several areas need. */
export interface CurrentUser {
  readonly userId: number
  readonly userName: string
  readonly headerPic: string
  /** The bound phone number, partly hidden. Empty if the user has none. */
  readonly handset: string
  readonly isVip: boolean
  /** Whether the user has paid for an app without adverts. */
  readonly closeAd?: boolean
  /** Whether the user's identity is verified. Writing comments and topics requires this. */
  readonly isBindIdNumber: boolean
  /** The number of the user's coins. */
  readonly yuanbao: number
}

/** Tells all areas who is logged in. Only the account area changes this. */
export interface ICurrentUserService {
  /** Undefined while nobody is logged in. */
  readonly user: SeededSubject<CurrentUser | undefined>
}
export const ICurrentUserService = serviceKey<ICurrentUserService>('core.ICurrentUserService')

/** Emits the id of each later user, but not that of the present one. Emits undefined after a logout. */
export const laterUserIds = ({ user }: ICurrentUserService): Observable<number | undefined> =>
  user.pipe(
    startWith(user.value),
    map((it) => it?.userId),
    distinctUntilChanged(),
    skip(1),
  )
