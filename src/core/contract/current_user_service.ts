import { distinctUntilChanged, map, type Observable, skip, startWith } from 'rxjs'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'

/** What several areas need of the user who is logged in. */
export interface CurrentUser {
  readonly userId: number
  readonly userName: string
  readonly headerPic: string
  /** The bound phone number, partly hidden; empty for who has none. */
  readonly handset: string
  readonly isVip: boolean
  /** Has paid for an app without adverts. */
  readonly closeAd?: boolean
  /** The identity is verified, which comments and topics require. */
  readonly isBindIdNumber: boolean
  /** The coin balance. */
  readonly yuanbao: number
}

/** Tells every area who is logged in. Only the accounts change that. */
export interface ICurrentUserService {
  /** Nothing while nobody is logged in. */
  readonly user: SeededSubject<CurrentUser | undefined>
}
export const ICurrentUserService = serviceKey<ICurrentUserService>('core.ICurrentUserService')

/** The ids of those who come after the present user: nothing when he has only left. */
export const laterUserIds = ({ user }: ICurrentUserService): Observable<number | undefined> =>
  user.pipe(
    startWith(user.value),
    map((it) => it?.userId),
    distinctUntilChanged(),
    skip(1),
  )
