import { serviceKey } from '#/framework/vq/object_container.ts'

/**
 * Sells a membership or an app without adverts. Each operation lets the user choose a package, and tells them how the
 * payment ended.
 */
export interface IMembershipService {
  buyVip(): Promise<void>
  /** Sells an app without adverts. */
  buyAdFree(): Promise<void>
}
export const IMembershipService = serviceKey<IMembershipService>('core.IMembershipService')
