import { serviceKey } from '#/framework/vq/object_container.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'

export interface CheckVersionOptions {
  /** For a person who asks: shows a new version at any time. */
  readonly forceShowVersionDialog?: boolean
  readonly onNoNewVersion?: () => void
}

export interface IVersionManager {
  /** A new version waits that no dialog tells of. */
  readonly showUpdateRedPoint: SeededSubject<boolean>
  /** Ends when the dialog, if there is one, has closed. */
  checkVersion(options?: CheckVersionOptions): Promise<void>
}
export const IVersionManager = serviceKey<IVersionManager>('core.IVersionManager')
