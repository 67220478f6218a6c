import type { IDispose } from '#/framework/vq/dispose.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { BottomNoticeModel } from '#/ui/view/notice/bottom_notice_widget.tsx'

/** The notices above the tab bar, one at a time in the order in which they came. */
export class BottomNotices implements IDispose {
  readonly shown = new ValueSubject<BottomNoticeModel | undefined>(undefined)
  private readonly waiting: BottomNoticeModel[] = []

  add(notice: BottomNoticeModel): void {
    const queued: BottomNoticeModel = {
      ...notice,
      onClose: () => {
        // A second tap must not close the next one.
        if (this.shown.value !== queued) return
        this.shown.next(this.waiting.shift())
        notice.onClose()
      },
    }
    if (this.shown.value) this.waiting.push(queued)
    else this.shown.next(queued)
  }

  dispose(): void {
    this.shown.close()
  }
}
