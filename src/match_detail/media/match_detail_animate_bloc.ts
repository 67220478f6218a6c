import { serviceKey } from '#/framework/vq/object_container.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'

const is3DKey = 'MatchDetail.matchDetailIsShow3DAnimate'

/**
 * The user's choices for animations, in every match of both sports. Whether a page shows the choice just now is kept by
 * that page, or the next match would open with it.
 */
export class MatchDetailAnimateBloc {
  readonly is3DAnimate: SeededSubject<boolean>
  /** Whether the animation stays visible while the page scrolls. */
  readonly isLockAnimate: boolean
  private readonly storage: IStorage

  constructor(storage: IStorage) {
    this.storage = storage
    this.is3DAnimate = new ValueSubject(storage.getBool(is3DKey, false))
    this.isLockAnimate = storage.getBool('MatchDetail.matchDetailIsLockAnimate', false)
  }

  setIs3DAnimate(is3D: boolean): void {
    if (is3D === this.is3DAnimate.value) return
    this.is3DAnimate.next(is3D)
    void this.storage.putBool(is3DKey, is3D)
  }
}

export const IMatchDetailAnimateBloc = serviceKey<MatchDetailAnimateBloc>(
  'match_detail.MatchDetailAnimateBloc',
)
