import { HttpRequestException } from '#/framework/vq_http/problem_details.ts'

/** The reply should contain data but doesn't. */
export class NullThrownError extends Error {
  override readonly name = 'NullThrownError'
}

/** The server has refused the request. The title is its reason in words for the user. */
export class HttpRefusalException extends HttpRequestException {}

/** The server has refused the request because the user's login has ended. */
export class LoginEndedException extends HttpRefusalException {}

/** The server has refused the request without a reason. */
export class HttpResponseException extends Error {
  override readonly name = 'HttpResponseException'
}

/** The reply should have our signature, but has none or a wrong one. */
export class HttpResponseDataSignatureException extends Error {
  override readonly name = 'HttpResponseDataSignatureException'
}
