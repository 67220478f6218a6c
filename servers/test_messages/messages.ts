import type { JsonValue } from '@bufbuild/protobuf'

export type Value = string | number | bigint | boolean | Float64Array | Fields
export interface Fields {
  readonly [number: number]: Value | readonly Value[]
}

/** By name: the fields that are sent, and what they mean. */
export type Messages = Record<string, readonly [Fields, JsonValue]>

/** A plain number with a fraction is a float. */
export const double = (value: number) => Float64Array.of(value)
