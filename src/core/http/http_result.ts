import { HttpResponseException } from '#/core/http/http_errors.ts'
import { fields, flag, optional, text } from '#/core/json/read_json.ts'
import { enumLookup } from '#/framework/vq/enum_lookup.ts'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'

/** What the user has to do after a refusal, such as buying coins or logging in. */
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

/** The common form of all JSON replies. */
export class HttpResult {
  readonly result: boolean
  /** A message for the user. */
  readonly msg?: string
  readonly data?: unknown
  readonly type?: HttpResultType

  constructor(values: { result: boolean; msg?: string; data?: unknown; type?: HttpResultType }) {
    this.result = values.result
    this.msg = values.msg
    this.data = values.data
    this.type = values.type
  }

  static fromJson(json: unknown): HttpResult {
    const { Result, Msg, data, Type } = fields(json)
    return new HttpResult({
      result: flag(Result),
      msg: optional(text)(Msg),
      data,
      type: HttpResultType.of(Type),
    })
  }

  /** For logs and messages to other programs. The keys differ from those of the servers. */
  toJson() {
    const { result, msg = null, data, type = null } = this
    return { result, msg, data: data == null ? null : JSON.stringify(data), type }
  }

  toResult(): Result {
    if (this.result) return new Success(undefined, this.msg)
    return this.msg ? new Failure({ message: this.msg }) : new Failure({ error: new HttpResponseException() })
  }
}
