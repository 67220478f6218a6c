import type { RedDotModel } from '#/core/contract/red_dot_service.ts'
import { toResult } from '#/core/http/to_result.ts'
import { whileWanted } from '#/core/http/while_wanted.ts'
import { RedDotType } from '#/core/type/red_dot_type.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import type { Result } from '#/framework/vq/result.ts'
import { toInt } from '#/framework/vq/value_ext.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'

/** What the servers do for members, apart from logging them in. */
export interface IMemberService {
  /** A picture with a code that only a person can read. The server remembers whom it has shown it to by a cookie. */
  getImageCode(wanted: AbortSignal): Promise<Result<Uint8Array<ArrayBuffer>>>
  getRedDotList(): Promise<Result<RedDotModel[]>>
  /** How many coupons are about to expire. */
  getExpiredCouponCount(): Promise<Result<number>>
}
export const IMemberService = serviceKey<IMemberService>('member.IMemberService')

interface RedDotJson {
  readonly Channel: number
  readonly Kind: number
  readonly Num: number
}

export class MemberService implements IMemberService {
  private readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  getImageCode(wanted: AbortSignal): Promise<Result<Uint8Array<ArrayBuffer>>> {
    const load = (signal: AbortSignal) =>
      this.client.until(signal).getFromBytes('account/VerifyImg', (bytes) => bytes)
    return toResult(whileWanted(load, wanted))
  }

  getRedDotList(): Promise<Result<RedDotModel[]>> {
    return toResult(this.client.getFromJson('/Member/GetAllRedpots', toRedDots))
  }

  getExpiredCouponCount(): Promise<Result<number>> {
    return toResult(this.client.getFromJson('/Member/GetTicketAboutExpire', toInt))
  }
}

/** Dots of places that this app doesn't have are left out. */
const toRedDots = (json: readonly RedDotJson[]): RedDotModel[] =>
  json.flatMap(({ Channel, Kind, Num }) => {
    const type = RedDotType.of(toInt(Channel), toInt(Kind))
    return type ? [{ type, num: toInt(Num) }] : []
  })
