import { buildSettings } from '#/core/config/build_settings.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { ICookieManager } from '#/core/contract/cookie_manager.ts'
import { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import type { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { httpTexts } from '#/core/http/http_texts.ts'
import { AuthorizationInterceptor } from '#/core/http/interceptor/authorization_interceptor.ts'
import { CookieInterceptor } from '#/core/http/interceptor/cookie_interceptor.ts'
import { QueryParametersInterceptor } from '#/core/http/interceptor/query_parameters_interceptor.ts'
import { ResponseServerTimeInterceptor } from '#/core/http/interceptor/response_server_time_interceptor.ts'
import { UriInterceptor } from '#/core/http/interceptor/uri_interceptor.ts'
import { url } from '#/core/http/server_url.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { ClientExceptionInterceptor } from '#/framework/vq_http/client_exception_interceptor.ts'
import { HttpClient } from '#/framework/vq_http/http_client.ts'
import { HttpClientAction } from '#/framework/vq_http/http_client_action.ts'
import { LogInterceptor } from '#/framework/vq_http/log_interceptor.ts'
import { ResponseStatusCodeErrorInterceptor } from '#/framework/vq_http/response_status_code_error_interceptor.ts'

export const HttpService = {
  /**
   * Creates a client. Its paths belong to the given kind of server. Without a `hostType` it only accepts absolute
   * addresses.
   */
  createHttpClient(container: ObjectContainer, hostType?: HttpRequestUrlType): HttpClient {
    return new HttpClient(
      [
        new UriInterceptor(),
        new QueryParametersInterceptor(container.getRequired(IAppService)),
        new AuthorizationInterceptor(container.getRequired(IHttpAuthenticationTokenManager)),
        new LogInterceptor(buildSettings.isDevelopment),
        // The interceptors below this line also get replies with a status that means an error.
        new ResponseStatusCodeErrorInterceptor(),
        new ResponseServerTimeInterceptor(
          container.getRequired(ILogger),
          container.getRequired(ITimeService),
        ),
        new ClientExceptionInterceptor(() => currentTexts(httpTexts).noReply),
        new CookieInterceptor(container.getRequired(ICookieManager)),
      ],
      new HttpClientAction(),
      hostType && (() => url(hostType)),
    )
  },
}
