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
 * How a remote service asks its servers. Reads end when the service is disposed of. An order changes something, so it
 * goes through to its answer although the user may have left the page. The HTTP method doesn't tell the two apart.
 * Neither waits longer than `whileWanted` does; a payment waits for its answer however late it comes.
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

  /** A read from a server that accepts only a POST. */
  protected readByPost<T>(address: string, read: Read<T>): Promise<Result<NonNullable<T>>> {
    return toResult(readWhileWanted(this.client, (it) => it.postAsJson(address, read)))
  }

  protected order(address: string, form?: HttpFields): Promise<Result> {
    return toResultVoid(this.sendOrder(address, HttpResult.fromJson, form))
  }

  /** An order whose answer carries data. */
  protected orderData<T>(address: string, read: Read<T>, form?: HttpFields): Promise<Result<NonNullable<T>>> {
    return toResult(this.sendOrder(address, read, form))
  }

  /** Gives the whole envelope, for the payment service. A late answer counts too: the user may have been charged. */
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
 * The ways to read a reply. Each makes the converter that a client's reader asks for:
 *
 *     toResult(client.getFromJson('/Account/GetUserBaseInfo', fromJsonHttpResult(User.fromJson)))
 *     toResult(client.getFromBytes('/chat/GetRooms', fromPayload(RoomListSchema, toRooms)))
 *     getText(client, '/phone/names.txt', decodeNames)
 *     toResultVoid(client.postAsJson('/member/feedback', HttpResult.fromJson, { content }))
 */

/** The data of a JSON reply. A refusal is thrown. */
export function fromJsonHttpResult<D, T>(convert: (data: D) => T): (json: unknown) => T {
  return (json) => {
    const { result, msg, data } = HttpResult.fromJson(json)
    if (!result) throw refusal(msg)
    if (data == null) throw new NullThrownError()
    return convert(data as D)
  }
}

/** The data of a JSON reply that is one page of a list. */
export const pageOf = <T>(read: Read<T>): Read<Paging<T>> =>
  fromJsonHttpResult((data) => {
    const page = fields(data)
    return new Paging(listOf(read)(page.ResultList), getNextPageIndex(page))
  })

/** The same for the records of a message, which also tells which page it is. */
export const toReadablePaging = <From, To>(
  records: readonly From[],
  convert: (record: From) => To,
  place: PagePlace,
): Paging<To> => toPaging(convertReadable(records, convert), place)

/** The message inside the envelope that most servers put around it. A refusal is thrown. */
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

/** For servers whose status says nothing: a reply is a refusal only if it has no payload either. */
export const ignoringStatus: EnvelopeOptions = { ignoresStatus: true }

/** No message begins with it. */
const jsonStart = '{'.charCodeAt(0)

export function getPayload(bytes: Uint8Array, { ignoresStatus = false }: EnvelopeOptions = {}): Uint8Array {
  // A server that wants a login first says so in JSON, whatever form its answers have.
  if (bytes[0] === jsonStart) {
    const { result, msg } = HttpResult.fromJson(JSON.parse(new TextDecoder().decode(bytes)))
    if (!result) throw refusal(msg)
  }
  const { status, message, payload } = fromBinary(ResponseProtoSchema, bytes)
  const isRefused = status !== 0 && !(ignoresStatus && payload.length > 0)
  if (isRefused) throw refusal(message)
  return payload
}

/** A text feed, which is always UTF-8, whatever its headers say. */
export function fromText<T>(decode: (text: string) => T): (bytes: Uint8Array) => T {
  return (bytes) => decode(new TextDecoder('utf-8', { fatal: true }).decode(bytes))
}

/** Asks for a text feed, which mostly lies among the servers' files. */
export function getText<T>(
  client: HttpClient,
  path: string,
  decode: (text: string) => T,
  query?: HttpFields,
  hostType: HttpRequestUrlType = HttpRequestUrlType.txt,
): Promise<Result<NonNullable<T>>> {
  return toResult(client.getFromBytes(getMarkUri(hostType, path, query), fromText(decode)))
}

/** The data of a reply that carries our signature. */
export function fromProtoSignData<T>(convert: (data: Uint8Array) => T): (bytes: Uint8Array) => Promise<T> {
  return async (bytes) => {
    const { sign, data } = fromBinary(SignDataSchema, bytes)
    if (data.length === 0) throw new NullThrownError()
    if (!(await HttpSecurityService.verifySignature(data, sign)))
      throw new HttpResponseDataSignatureException()
    return convert(data)
  }
}

/** What is thrown when the server says no, with its words if it has any. */
export const refusal = (message: string | undefined) =>
  message ? new HttpRefusalException({ title: message }) : new HttpResponseException()
