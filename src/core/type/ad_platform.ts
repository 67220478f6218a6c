/*
 * Turns a raw value into one of two advertising platforms, or throws.
 */
import { strictEnumLookup } from '#/framework/vq/enum_lookup.ts'

export enum AdPlatform {
  lingye = 'lingye',
  taku = 'taku',
}

export namespace AdPlatform {
  export const of = strictEnumLookup<AdPlatform>('advertising platform', AdPlatform)
}
