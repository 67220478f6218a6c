import { HttpRequestException } from '#/framework/vq_http/problem_details.ts'

/** A reply that should carry data carries none. */
export class NullThrownError extends Error {
  override readonly name = 'NullThrownError'
}

/** The server refused the request. The title gives its reason, for the user. */
export class HttpRefusalException extends HttpRequestException {}

/** The server refused the request since the login that it was sent with has ended. */
export class LoginEndedException extends HttpRefusalException {}

/** The server refused the request and gave no reason. */
export class HttpResponseException extends Error {
  override readonly name = 'HttpResponseException'
}

/** A reply that has to be signed isn't, or not by us. */
export class HttpResponseDataSignatureException extends Error {
  override readonly name = 'HttpResponseDataSignatureException'
}
