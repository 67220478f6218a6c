import { serviceKey } from '#/framework/vq/object_container.ts'

/** Sells what the user can have for some time, from the choice of a package on. Each tells him itself how it ended. */
export interface IMembershipService {
  buyVip(): Promise<void>
  /** An app without adverts. */
  buyAdFree(): Promise<void>
}
export const IMembershipService = serviceKey<IMembershipService>('core.IMembershipService')
