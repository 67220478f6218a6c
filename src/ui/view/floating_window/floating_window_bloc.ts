import type { ILogger } from '#/framework/vq/logger.ts'
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import {
  type FloatingWindowMatchModel,
  FloatingWindowModel,
  isFloating,
} from '#/ui/view/floating_window/floating_window_model.ts'

const keys = {
  floatingWindow: 'View.floatingWindow',
  floatingWindowOffset: 'View.floatingWindowOffset',
}
const mostWindows = 5

/** The pages that the user has parked in floating windows. The phone stores them and the place of the windows. */
export class FloatingWindowBloc {
  readonly isUnfoldSubject = new ValueSubject(false)
  /** The parked pages, the oldest first. */
  readonly floatingWindowSubject: SeededSubject<readonly FloatingWindowModel[]>
  /** The distance of the folded windows from the bottom of the screen, in pixels. */
  readonly offsetSubject: SeededSubject<number>
  private readonly storage: IStorage

  constructor(storage: IStorage, logger: ILogger) {
    this.storage = storage
    const readStored = () =>
      storage.getStringList(keys.floatingWindow).flatMap((text) => {
        try {
          return [FloatingWindowModel.fromJson(JSON.parse(text))]
        } catch (error) {
          logger.e('A stored floating window can not be read', error)
          return []
        }
      })
    this.floatingWindowSubject = new ValueSubject<readonly FloatingWindowModel[]>(readStored())
    this.offsetSubject = new ValueSubject(storage.getDouble(keys.floatingWindowOffset) ?? 100)
    storage.onChangeElsewhere(keys.floatingWindow, () => this.floatingWindowSubject.next(readStored()))
  }

  /** Parks a page. If there is no room for another one, `onLimit` is called with the largest number of windows. */
  addFloatingWindow(window: FloatingWindowModel, onLimit: (limit: number) => void): void {
    const windows = this.floatingWindowSubject.value
    if (isFloating(windows, window.route)) return
    if (windows.length < mostWindows) this.change([...windows, window])
    else onLimit(mostWindows)
  }

  removeFloatingWindow(route: string): void {
    const rest = this.floatingWindowSubject.value.filter((window) => window.route !== route)
    this.change(rest)
    if (rest.length === 0) this.isUnfoldSubject.next(false)
  }

  /** Updates the score of a match, if a window shows it. */
  updateFloatingWindowMatch(match: FloatingWindowMatchModel): void {
    const windows = this.floatingWindowSubject.value
    const isSame = ({ match: other }: FloatingWindowModel) =>
      other?.sportsType === match.sportsType && other.scheduleId === match.scheduleId
    const index = windows.findIndex(isSame)
    if (index >= 0) this.change(windows.with(index, { ...windows[index]!, match }))
  }

  setFloatingWindowOffset(offset: number): void {
    this.offsetSubject.next(offset)
    void this.storage.putDouble(keys.floatingWindowOffset, offset)
  }

  setUnfolded(isUnfolded: boolean): void {
    this.isUnfoldSubject.next(isUnfolded)
  }

  private change(windows: readonly FloatingWindowModel[]): void {
    this.floatingWindowSubject.next(windows)
    const texts = windows.map((window) => JSON.stringify(FloatingWindowModel.toJson(window)))
    void this.storage.putStringList(keys.floatingWindow, texts)
  }
}
