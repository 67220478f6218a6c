import { enumLookup } from '#/framework/vq/enum_lookup.ts'

/** How the platform of the splash advert is chosen. */
export enum AdPlatformMode {
  time = 1,
  turn = 2,
}

export namespace AdPlatformMode {
  export const of = enumLookup<AdPlatformMode>(AdPlatformMode)
}
