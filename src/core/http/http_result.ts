import { HttpResponseException } from '#/core/http/http_errors.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'

/** What the app has to do about a refusal. */
export enum HttpResultType {
  recharge = 'recharge',
  login = 'login',
  bindId = 'bindid',
  simpleDialog = 'simpledialog',
  bindPhone = 'bindphone',
  needsmscode = 'needsmscode',
  changePwd = 'changepwd',
}

export namespace HttpResultType {
  export const of = enumLookup<HttpResultType>(HttpResultType)
}

/** The envelope of the JSON replies. */
export class HttpResult {
  readonly result: boolean
  /** For the user. */
  readonly msg?: string
  readonly data?: unknown
  readonly type?: HttpResultType

  constructor(fields: { result: boolean; msg?: string; data?: unknown; type?: HttpResultType }) {
    this.result = fields.result
    this.msg = fields.msg
    this.data = fields.data
    this.type = fields.type
  }

  static fromJson(json: unknown): HttpResult {
    const { Result, Msg, data, Type } = json as Record<string, unknown>
    if (typeof Result !== 'boolean' || (Msg != null && typeof Msg !== 'string'))
      throw new TypeError('Not the result of an operation')
    return new HttpResult({ result: Result, msg: Msg ?? undefined, data, type: HttpResultType.of(Type) })
  }

  toResult(): Result {
    if (this.result) return new Success(undefined, this.msg)
    return this.msg ? new Failure({ message: this.msg }) : new Failure({ error: new HttpResponseException() })
  }
}
