import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface SpotModel {
  /** How the prediction game works. */
  readonly guessDesc?: string
  /** What a password may look like. */
  readonly pwdTips?: string
}

/** Texts of the app that the servers can change. */
export interface ISpotService {
  readonly spot: ValueSubject<SpotModel>
}
export const ISpotService = serviceKey<ISpotService>('config.ISpotService')
