import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { guessRouter } from '#/guess/router.tsx'
import { GuessRemoteService, IGuessRemoteService } from '#/guess/service/guess_remote_service.ts'
import { ISubscribeUserService, SubscribeUserService } from '#/guess/service/subscribe_user_service.ts'
import { getGuessTheme } from '#/guess/theme.ts'

export const guessModule: PackageModule = {
  routes: guessRouter,
  theme: { guess: getGuessTheme },
  register(container) {
    container.register(
      IGuessRemoteService,
      (it) => new GuessRemoteService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
    container.registerSingleton(ISubscribeUserService, () => new SubscribeUserService())
  },
}
