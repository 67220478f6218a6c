import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'

export interface CheckVersionOptions {
  /** Shows a new version whenever there is one. Set it when the user asks for a new version. */
  readonly forceShowVersionDialog?: boolean
  readonly onNoNewVersion?: () => void
}

export interface IVersionManager {
  /** Whether there is a new version that is only shown by a red point, without a dialog. */
  readonly showUpdateRedPoint: SeededSubject<boolean>
  /** The promise ends when the dialog has closed, or when there is none. */
  checkVersion(options?: CheckVersionOptions): Promise<void>
}
export const IVersionManager = serviceKey<IVersionManager>('core.IVersionManager')
