/*
 * Registers what HTTP requests share: the token manager, the source of the server configuration
 * and the cookies.
 */
import { ICookieManager } from '#/core/contract/cookie_manager.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { CookieManager } from '#/core/http/cookie_manager.ts'
import { HttpAuthenticationTokenManager } from '#/core/http/http_authentication_token_manager.ts'
import { HttpService } from '#/core/http/http_service.ts'
import {
  IServerConfigRemoteService,
  ServerConfigRemoteService,
} from '#/core/http/server_config_remote_service.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { IStorage } from '#/framework/vq/storage.ts'

export function addBallHttpService(container: ObjectContainer): void {
  // The storage is fetched with `get`, whereas the time service is required.
  container.registerSingleton(
    IHttpAuthenticationTokenManager,
    (it) => new HttpAuthenticationTokenManager(it.get(IStorage), it.getRequired(ITimeService)),
  )
  // Unlike its neighbours this is no singleton, so a lookup builds a new object with its own HTTP
  // client.
  container.register(
    IServerConfigRemoteService,
    (it) => new ServerConfigRemoteService(HttpService.createHttpClient(it)),
  )
  // Must be a singleton, because the cookies live in a map inside the object. A second one would
  // start empty.
  container.registerSingleton(
    ICookieManager,
    (it) => new CookieManager(it.getRequired(ILogger), it.getRequired(ITimeService)),
  )
}
