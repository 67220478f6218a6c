import type { JsonValue } from '@bufbuild/protobuf'

export type Value = string | number | bigint | boolean | Float64Array | Fields
export interface Fields {
  readonly [number: number]: Value | readonly Value[]
}

/** The fields that are sent, and what they mean. */
export type Message = readonly [Fields, JsonValue]

/** By name. */
export type Messages = Record<string, Message>

/** A plain number with a fraction is a float. */
export const double = (value: number) => Float64Array.of(value)
