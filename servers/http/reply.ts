import { create, type DescMessage, type MessageInitShape, toBinary } from '@bufbuild/protobuf'
import { BinaryWriter, WireType } from '@bufbuild/protobuf/wire'

export interface Reply {
  readonly status?: number
  readonly type: string
  readonly body: string | Uint8Array
  /** The values of the "set-cookie" headers. */
  readonly cookies?: readonly string[]
  readonly headers?: Readonly<Record<string, string>>
  /** The connection breaks after these bytes, though the header promises more. */
  readonly isCutOff?: boolean
}

export const text = (body: string): Reply => ({ type: 'text/plain; charset=utf-8', body })

export const html = (body: string, status = 200): Reply => ({
  type: 'text/html; charset=utf-8',
  body,
  status,
})

export const notFound = (): Reply => html('<h1>404 Not Found</h1>', 404)

export const json = (value: unknown, status = 200): Reply => ({
  type: 'application/json; charset=utf-8',
  body: JSON.stringify(value),
  status,
})

/** The answer to an order of `/control/` that can't be carried out. */
export const badOrder = (title: string): Reply => json({ title, status: 400 }, 400)

export const xml = (body: string): Reply => ({ type: 'text/xml; charset=utf-8', body })

export const bytes = (body: Uint8Array, type = 'application/octet-stream'): Reply => ({ type, body })

export const svg = (body: string): Reply => ({ type: 'image/svg+xml; charset=utf-8', body })

/** What the app has to do about a refusal, or about a login that needs one more step. */
export type ResultType =
  'recharge' | 'login' | 'bindid' | 'simpledialog' | 'bindphone' | 'needsmscode' | 'changepwd'

/** The JSON envelope of an operation that succeeded. */
export const result = (data?: unknown, msg?: string, type?: ResultType): Reply =>
  json({ Result: true, Msg: msg, data, Type: type })

/** The JSON envelope of an operation that was refused. */
export const refusal = (msg: string, type?: ResultType): Reply =>
  json({ Result: false, Msg: msg, Type: type })

/**
 * The message envelope: {status = 1, message = 2, payload = 3}. Any status but 0 is a refusal. An empty payload is left
 * out: where a message carries the three fields itself, it would count as a payload.
 */
export function envelope(payload: Uint8Array, refused?: { status: number; message: string }): Reply {
  const head = message([1, refused?.status ?? 0], [2, refused?.message ?? ''])
  return bytes(payload.length > 0 ? Buffer.concat([head, message([3, payload])]) : head)
}

/** Encodes a message with its generated schema. */
export const written = <T extends DescMessage>(schema: T, value: MessageInitShape<T>): Uint8Array =>
  toBinary(schema, create(schema, value))

type FieldValue = string | number | bigint | boolean | Uint8Array | Float32Array | Float64Array

/**
 * Writes a message field by field, as `[number, value]`, where generated code would be too much. Whole numbers become
 * varints, other numbers doubles. A float field takes `Float32Array.of(value)`. A double field that may have a whole
 * number takes `Float64Array.of(value)`.
 */
export function message(...fields: readonly (readonly [number: number, value: FieldValue])[]): Uint8Array {
  const writer = new BinaryWriter()
  for (const [number, value] of fields) {
    if (typeof value === 'string') writer.tag(number, WireType.LengthDelimited).string(value)
    else if (value instanceof Uint8Array) writer.tag(number, WireType.LengthDelimited).bytes(value)
    else if (value instanceof Float32Array) writer.tag(number, WireType.Bit32).float(value[0]!)
    else if (value instanceof Float64Array) writer.tag(number, WireType.Bit64).double(value[0]!)
    else if (typeof value === 'bigint') writer.tag(number, WireType.Varint).int64(value)
    else if (typeof value === 'boolean') writer.tag(number, WireType.Varint).bool(value)
    else if (Number.isInteger(value)) writer.tag(number, WireType.Varint).int64(value)
    else writer.tag(number, WireType.Bit64).double(value)
  }
  return writer.finish()
}
