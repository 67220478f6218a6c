import { type DescMessage, fromBinary, type MessageShape } from '@bufbuild/protobuf'
import {
  HttpRefusalException,
  HttpResponseDataSignatureException,
  HttpResponseException,
  NullThrownError,
} from '#/core/http/http_errors.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { HttpResult } from '#/core/http/http_result.ts'
import { HttpSecurityService } from '#/core/http/http_security_service.ts'
import { ResponseProtoSchema } from '#/core/http/protos/response_pb.ts'
import { SignDataSchema } from '#/core/http/protos/server_map_pb.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { toResult, toResultVoid } from '#/core/http/to_result.ts'
import { askWhileWanted, readWhileWanted } from '#/core/http/while_wanted.ts'
import { fields, listOf, type Read } from '#/core/json/read_json.ts'
import { convertReadable } from '#/core/text/convert_readable.ts'
import type { IDispose } from '#/framework/vq/dispose.ts'
import { getNextPageIndex, type PagePlace, Paging, toPaging } from '#/framework/vq/paging.ts'
import type { Result } from '#/framework/vq/result.ts'
import type { HttpClient } from '#/framework/vq_http/http_client.ts'
import type { HttpFields } from '#/framework/vq_http/http_message.ts'

/**
 * The ways in which a remote service sends its requests. The HTTP method doesn't tell them apart.
 * - A read ends when the service is disposed of.
 * - An order changes something on the server. So it runs until its answer has come, even if the user has left the page.
 * - A payment does the same, and also waits for an answer that comes late. Reads and orders wait only as long as
 *   `whileWanted` does.
 */
export abstract class RemoteService implements IDispose {
  protected readonly client: HttpClient

  constructor(client: HttpClient) {
    this.client = client
  }

  dispose(): void {
    this.client.close()
  }

  protected getBytes<T>(address: string, read: (bytes: Uint8Array) => T): Promise<Result<NonNullable<T>>> {
    return toResult(readWhileWanted(this.client, (it) => it.getFromBytes(address, read)))
  }

  protected getJson<T>(address: string, read: Read<T>): Promise<Result<NonNullable<T>>> {
    return toResult(readWhileWanted(this.client, (it) => it.getFromJson(address, read)))
  }

  /** Sends a read to a server that only accepts POST. */
  protected readByPost<T>(address: string, read: Read<T>): Promise<Result<NonNullable<T>>> {
    return toResult(readWhileWanted(this.client, (it) => it.postAsJson(address, read)))
  }

  protected order(address: string, form?: HttpFields): Promise<Result> {
    return toResultVoid(this.sendOrder(address, toAccepted, form))
  }

  /** Sends an order whose answer contains data. */
  protected orderData<T>(address: string, read: Read<T>, form?: HttpFields): Promise<Result<NonNullable<T>>> {
    return toResult(this.sendOrder(address, read, form))
  }

  /**
   * Returns the whole `HttpResult` for the payment service. It waits for a late answer too, because the user may have
   * been charged.
   */
  protected pay(
    address: string,
    form?: HttpFields,
    read: Read<HttpResult> = HttpResult.fromJson,
  ): Promise<Result<HttpResult>> {
    return toResult(this.client.postAsJson(address, read, form))
  }

  private sendOrder<T>(address: string, read: Read<T>, form?: HttpFields): Promise<T> {
    return askWhileWanted(this.client, (it) => it.postAsJson(address, read, form))
  }
}

/**
 * The following functions make the `read` of a request:
 *
 *     this.getJson('/Account/GetUserBaseInfo', fromJsonHttpResult(User.fromJson))
 *     this.getBytes('/chat/GetRooms', fromPayload(RoomListSchema, toRooms))
 *     this.getBytes('/phone/names.txt', fromText(decodeNames))
 *
 * An order needs none, unless its answer contains data: `this.order('/member/feedback', { content })`.
 */

/** Reads the reply to an order. Throws if the server has refused. */
export function toAccepted(json: unknown): HttpResult {
  const reply = HttpResult.fromJson(json)
  if (!reply.result) throw refusal(reply.msg)
  return reply
}

/** Reads the data of a JSON reply. Throws if the server has refused. */
export function fromJsonHttpResult<D, T>(convert: (data: D) => T): (json: unknown) => T {
  return (json) => {
    const { data } = toAccepted(json)
    if (data == null) throw new NullThrownError()
    return convert(data as D)
  }
}

/** Reads a JSON reply that contains one page of a list. */
export const pageOf = <T>(read: Read<T>): Read<Paging<T>> =>
  fromJsonHttpResult((data) => {
    const page = fields(data)
    return new Paging(listOf(read)(page.ResultList), getNextPageIndex(page))
  })

/** Reads one page of a list from a message. Records that can't be read are left out. */
export const toReadablePaging = <From, To>(
  records: readonly From[],
  convert: (record: From) => To,
  place: PagePlace,
): Paging<To> => toPaging(convertReadable(records, convert), place)

/** Reads the message inside the envelope that most servers use. Throws if the server has refused. */
export function fromPayload<D extends DescMessage, T = MessageShape<D>>(
  schema: D,
  convert: (message: MessageShape<D>) => T = (message) => message as T,
  options?: EnvelopeOptions,
): (bytes: Uint8Array) => T {
  return (bytes) => convert(fromBinary(schema, getPayload(bytes, options)))
}

export interface EnvelopeOptions {
  readonly ignoresStatus?: boolean
}

/** For servers that may send any status with their data. Such a reply only counts as a refusal if it has no data. */
export const ignoringStatus: EnvelopeOptions = { ignoresStatus: true }

/** The first byte of a reply in JSON. No message begins with it. */
const jsonStart = '{'.charCodeAt(0)

export function getPayload(bytes: Uint8Array, { ignoresStatus = false }: EnvelopeOptions = {}): Uint8Array {
  // If a login is needed, the server says so in JSON, even if its other replies are messages.
  if (bytes[0] === jsonStart) {
    const { result, msg } = HttpResult.fromJson(JSON.parse(new TextDecoder().decode(bytes)))
    if (!result) throw refusal(msg)
  }
  const { status, message, payload } = fromBinary(ResponseProtoSchema, bytes)
  const isRefused = status !== 0 && !(ignoresStatus && payload.length > 0)
  if (isRefused) throw refusal(message)
  return payload
}

/** Reads a text feed. It is always in UTF-8, whatever the reply's headers say. */
export function fromText<T>(decode: (text: string) => T): (bytes: Uint8Array) => T {
  return (bytes) => decode(new TextDecoder('utf-8', { fatal: true }).decode(bytes))
}

/** Asks for a text feed. Most of these are files on the server `txt`. */
export function getText<T>(
  client: HttpClient,
  path: string,
  decode: (text: string) => T,
  query?: HttpFields,
  hostType: HttpRequestUrlType = HttpRequestUrlType.txt,
): Promise<Result<NonNullable<T>>> {
  return toResult(client.getFromBytes(getMarkUri(hostType, path, query), fromText(decode)))
}

/** Reads the data of a reply that must have our signature. */
export function fromProtoSignData<T>(convert: (data: Uint8Array) => T): (bytes: Uint8Array) => Promise<T> {
  return async (bytes) => {
    const { sign, data } = fromBinary(SignDataSchema, bytes)
    if (data.length === 0) throw new NullThrownError()
    if (!(await HttpSecurityService.verifySignature(data, sign)))
      throw new HttpResponseDataSignatureException()
    return convert(data)
  }
}

/** Creates the error for a refusal, with the server's message if there is one. */
export const refusal = (message: string | undefined) =>
  message ? new HttpRefusalException({ title: message }) : new HttpResponseException()
