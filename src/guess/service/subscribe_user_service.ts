import type { IDispose } from '#/framework/vq/dispose.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'

/** The place for subscriptions to a predictor. The servers don't offer any yet. */
export type ISubscribeUserService = IDispose
export const ISubscribeUserService = serviceKey<ISubscribeUserService>('guess.ISubscribeUserService')

export class SubscribeUserService implements ISubscribeUserService {
  dispose(): void {}
}
