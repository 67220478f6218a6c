import { serviceKey } from '#/framework/vq/object_container.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'

export interface SpotModel {
  /** The explanation of the prediction game. */
  readonly guessDesc?: string
  /** The rule for passwords. */
  readonly pwdTips?: string
}

/** Texts of the app that the servers can change. */
export interface ISpotService {
  readonly spot: ValueSubject<SpotModel>
}
export const ISpotService = serviceKey<ISpotService>('config.ISpotService')
