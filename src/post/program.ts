import { ICurrentUserService } from '#/core/contract/current_user_service.ts'
import type { PackageModule } from '#/core/contract/package_module.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { IPostCountsService, PostCountsService } from '#/post/service/post_counts_service.ts'
import { IPostService, PostService } from '#/post/service/post_service.ts'
import { IUnsentComments, UnsentComments } from '#/post/service/unsent_comments.ts'

export const postModule: PackageModule = {
  register(container) {
    container.registerSingleton(IPostCountsService, () => new PostCountsService())
    container.registerSingleton(
      IUnsentComments,
      (it) => new UnsentComments(it.getRequired(ICurrentUserService)),
    )
    container.register(
      IPostService,
      (it) => new PostService(HttpService.createHttpClient(it, HttpRequestUrlType.api)),
    )
  },
}
