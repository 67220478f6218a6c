import type { JsonValue } from '@bufbuild/protobuf'

export type Value = string | number | bigint | boolean | Float64Array | Fields
export interface Fields {
  readonly [number: number]: Value | readonly Value[]
}

/** The fields of a message as they are sent, and what they mean. */
export type Message = readonly [Fields, JsonValue]

/** Messages by their names. */
export type Messages = Record<string, Message>

/** Makes a double field. A plain number with a fraction would become a float. */
export const double = (value: number) => Float64Array.of(value)
