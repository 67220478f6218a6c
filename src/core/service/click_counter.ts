import type { IDispose } from '#/framework/vq/dispose.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const quietMs = 1000

/** Counts taps that follow each other quickly. After a pause it begins at 0 again. */
export class ClickCounter implements IDispose {
  readonly countController = new ValueSubject(0)
  private timer: ReturnType<typeof setTimeout> | undefined

  onClick(): void {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.countController.next(0), quietMs)
    this.countController.next(this.countController.value + 1)
  }

  dispose(): void {
    clearTimeout(this.timer)
    this.countController.close()
  }
}
