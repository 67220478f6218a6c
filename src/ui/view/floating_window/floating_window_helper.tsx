import { ILogger } from '#/framework/vq/logger.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'
import type { SeededSubject } from '#/framework/vq/subject.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { FloatingWindowBloc } from '#/ui/view/floating_window/floating_window_bloc.ts'
import type {
  FloatingWindowMatchModel,
  FloatingWindowModel,
} from '#/ui/view/floating_window/floating_window_model.ts'
import { FloatingWindowWidget } from '#/ui/view/floating_window/floating_window_widget.tsx'

let bloc: FloatingWindowBloc | undefined
const getBloc = () => (bloc ??= new FloatingWindowBloc(Ioc.getRequired(IStorage), Ioc.getRequired(ILogger)))
let isPlaced = false

/**
 * The pages that the user has parked. Each has a small window that floats over every screen and leads back to the page.
 */
export const FloatingWindowHelper = {
  get floatingWindowList(): SeededSubject<readonly FloatingWindowModel[]> {
    return getBloc().floatingWindowSubject
  },

  /** Parks a page. If there is no room for another one, `onLimit` is called with the largest number of windows. */
  add: (window: FloatingWindowModel, onLimit: (limit: number) => void): void =>
    getBloc().addFloatingWindow(window, onLimit),

  remove: (route: string): void => getBloc().removeFloatingWindow(route),

  /** Updates the score of a match, if a window shows it. Call it after each refresh. */
  updateMatch: (match: FloatingWindowMatchModel): void => getBloc().updateFloatingWindowMatch(match),

  /** Shows the windows from now on. */
  init(): void {
    if (isPlaced) return
    isPlaced = true
    router.showLayer(() => <FloatingWindowWidget bloc={getBloc()} />, { level: 'floating' })
  },
}
