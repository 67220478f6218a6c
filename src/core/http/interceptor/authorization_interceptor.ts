import type { IHttpAuthenticationTokenManager } from '#/core/contract/http_authentication_token_manager.ts'
import { appTokenOf, withAppToken } from '#/core/http/app_token.ts'
import { LoginEndedException } from '#/core/http/http_errors.ts'
import { HttpResult, HttpResultType } from '#/core/http/http_result.ts'
import { httpTexts } from '#/core/http/http_texts.ts'
import { isOwnServer } from '#/core/http/server_url.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import type {
  HttpRequestMessage,
  IHttpMessageInterceptor,
  IHttpMessageInvocation,
} from '#/framework/vq_http/http_message.ts'
import type { HttpReply } from '#/framework/vq_http/http_reply.ts'

/** Adds the user's token to requests for our own servers. Ends the login when a server says that it has expired. */
export class AuthorizationInterceptor implements IHttpMessageInterceptor {
  private readonly tokenManager: IHttpAuthenticationTokenManager

  constructor(tokenManager: IHttpAuthenticationTokenManager) {
    this.tokenManager = tokenManager
  }

  async send(message: HttpRequestMessage, invocation: IHttpMessageInvocation): Promise<HttpReply> {
    // The request that asks whose a stored token is already has that token in its address.
    const token = this.tokenManager.authenticationToken.value ?? appTokenOf(message.uri)
    if (!token || !isOwnServer(message.uri)) return invocation.send(message)
    message.uri = withAppToken(message.uri, token)
    const reply = await invocation.send(message)
    const refusal = loginRefusalIn(reply)
    if (!refusal) return reply
    reply.refusal = refusal
    // This may be a late reply to a request of an earlier login. It must not end the present one.
    const { authenticationToken, unclaimedToken } = this.tokenManager
    const isHeld = token === (authenticationToken.value ?? unclaimedToken)
    if (isHeld) this.tokenManager.cleanAuthenticationToken()
    return reply
  }
}

/** Returns an error if the reply says that the login has expired. */
function loginRefusalIn(reply: HttpReply): LoginEndedException | undefined {
  // A quick check first, because a feed with a thousand matches would take long to decode as text.
  if (!reply.bodyBytes.subarray(0, 16).includes('{'.charCodeAt(0))) return undefined
  try {
    const text = reply.body.trim()
    if (!/^\{.*\}$/.test(text) || !/"result"\s*:/i.test(text)) return undefined
    const { result, type, msg } = HttpResult.fromJson(JSON.parse(text))
    if (result || type !== HttpResultType.login) return undefined
    return new LoginEndedException({ title: msg || currentTexts(httpTexts).httpResponseException })
  } catch {
    return undefined
  }
}
