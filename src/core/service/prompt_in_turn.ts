import { filter, firstValueFrom } from 'rxjs'
import { ILogger } from '#/framework/vq/logger.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { wait } from '#/framework/vq/wait.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'

/** If a prompt has shown nothing after this time, the next one gets its turn. */
const longestTurnUnseenMs = 30_000

const homePageIsFree = () => firstValueFrom(router.screen.pipe(filter(([home]) => !home?.isBlocked)))

let last: Promise<unknown> = Promise.resolve()

/**
 * For everything that the app shows by itself: updates, adverts and questions. They are shown one at a time in the
 * order of the calls, and only while nothing covers the home page. The promise of `show` must last until the user is
 * done with it.
 */
export function promptInTurn(show: () => Promise<unknown>): void {
  last = last.then(homePageIsFree).then(() => {
    const shown = show().catch((error) => Ioc.get(ILogger)?.e('Something could not come up', error))
    return Promise.race([shown, wait(longestTurnUnseenMs).then(homePageIsFree)])
  })
}
